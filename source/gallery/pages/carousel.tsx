/*
 * Tries the carousel in three set-ups: looping, with two ends, and looping with only two slides.
 * All share one renderSlide and one size, and a press on a slide in any of them puts its name into
 * the single pressed state, shown under the first. The second carousel is also driven from
 * outside, through a ref.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Carousel, type CarouselRef } from '../../components/scrolling/carousel';
import { color, DEVICE_WIDTH, font, indent } from '../../components/theme/style.constants';
import { NoteText } from '../note-text';
import { Sample } from '../sample';

type Slide = { name: string; ground: string };

/**
 * The inset is taken off twice, for the left and the right edge: with a window of 400 and an inset
 * of 20, a slide would be 360 wide.
 */
const size = { width: DEVICE_WIDTH - 2 * indent.default, height: 110 };
const slides: Slide[] = [
  { name: 'A', ground: color.primary },
  { name: 'B', ground: color.green },
  { name: 'C', ground: color.orange },
  { name: 'D', ground: color.colorViber },
];
const pair = slides.slice(0, 2);

export default function CarouselPage() {
  // Null until the carousel has mounted, hence the optional call in the button's handler. Indexes
  // count from zero: the carousel opens at 2, slide C, and the button scrolls to 0, slide A.
  const plain = useRef<CarouselRef<Slide>>(null);
  const [pressed, setPressed] = useState('none');
  const renderSlide = ({ item: { name, ground } }: { item: Slide }) => (
    <Pressable onPress={() => setPressed(name)} style={[styles.slide, { backgroundColor: ground }]}>
      <Text style={styles.name}>{name}</Text>
    </Pressable>
  );

  return (
    <>
      <Sample title="endless">
        <Carousel testID="endless" isLoop data={slides} renderItem={renderSlide} {...size} />
        <NoteText>pressed: {pressed}</NoteText>
      </Sample>
      <Sample title="with two ends, opened at the third page">
        <Carousel testID="plain" ref={plain} initialScrollIndex={2} data={slides} renderItem={renderSlide} {...size} />
        <Button whiteBordered onPress={() => plain.current?.scrollToIndex({ index: 0, animated: true })}>
          <ButtonText>To the first</ButtonText>
        </Button>
      </Sample>
      <Sample title="too few to go round">
        <Carousel testID="pair" isLoop data={pair} renderItem={renderSlide} {...size} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: font.largeFont, fontWeight: 'bold', color: color.white },
});

/*
 * Lays each variant of the edge shadows over a row of tiles that scrolls sideways, so that its
 * effect on moving content can be seen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { InnerBlockShadows } from '../../components/scrolling/inner-block-shadows';
import { color, indent } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { Sample } from '../sample';

const { Horizontal, Left, Right, Bottom, Custom } = InnerBlockShadows;
/**
 * The keys are both titles and React keys. Custom gets a different colour for each theme, which
 * makes a switch of theme visible.
 */
const fades = {
  Horizontal: <Horizontal />,
  'Left, 48': <Left value={48} />,
  'Right, 48': <Right value={48} />,
  Bottom: <Bottom />,
  Custom: <Custom lightThemeColor={[color.orange, 'transparent']} darkThemeColor={[color.green, 'transparent']} />,
};

export default function FadesPage() {
  const backgroundColor = useTone().block;
  // The fade comes after the ScrollView inside the same View, so it is drawn on top of the tiles.
  // Eight tiles of 90 make 720 without the gaps.
  return Object.entries(fades).map(([title, fade]) => (
    <Sample key={title} title={title}>
      <View style={{ backgroundColor }}>
        <ScrollView horizontal contentContainerStyle={styles.row} showsHorizontalScrollIndicator={false}>
          {Array.from({ length: 8 }, (_, index) => (
            <View key={index} style={styles.tile} />
          ))}
        </ScrollView>
        {fade}
      </View>
    </Sample>
  ));
}

const styles = StyleSheet.create({
  row: { gap: indent.medial, paddingTop: indent.medial },
  tile: { width: 90, height: 56, borderRadius: indent.small, backgroundColor: color.blue },
});

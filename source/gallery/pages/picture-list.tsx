import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Icon } from '../../components/icons/icon';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { PriceMemo } from '../../components/prices/price';
import { color, indent } from '../../components/theme/style.constants';
import { NoteText } from '../note-text';
import { getMissingPicture, getSamplePicture } from '../sample-pictures';

export const isWholeScreen = true;

const SIZE = 96;
const numbers = Array.from({ length: 300 }, (_, number) => number);
const renderRow: ListRenderItem<number> = ({ item }) => <Row number={item} />;

/** Recycled rows. In every seventh row, the picture fails to load. */
export default function PictureListPage() {
  return <FlashList testID="picture-list" data={numbers} keyExtractor={String} renderItem={renderRow} />;
}

function Row({ number }: { number: number }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const address = number % 7 === 3 ? getMissingPicture(number) : getSamplePicture(number);
  return (
    <View testID={`row-${number}`} style={styles.row}>
      <Picture uri={getImageMobile(address, SIZE, SIZE)} width={SIZE} height={SIZE} style={styles.picture} />
      <View style={styles.facts}>
        <View style={styles.line}>
          <NoteText style={styles.name}>№ {number}</NoteText>
          <Icon name="starFill" fill={color.orange} width={16} />
          <Icon name="heartEmpty" width={20} />
        </View>
        <PriceMemo price={1990 + number * 10} salePrice={number % 2 && 990 + number} />
        <Button primary onPress={redraw} style={styles.button}>
          <ButtonText>Redraw the row</ButtonText>
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: indent.doubleMiddle, padding: indent.doubleMiddle },
  picture: { borderRadius: indent.medial },
  facts: { flex: 1, justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center', gap: indent.medial },
  name: { flex: 1 },
  button: { height: 36 },
});

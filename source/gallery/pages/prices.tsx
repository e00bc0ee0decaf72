import { StyleSheet } from 'react-native';
import { PriceMemo } from '../../components/prices/price';
import { color, font } from '../../components/theme/style.constants';
import { NoteText } from '../note-text';
import { Sample } from '../sample';

const SALE = { price: 12990, salePrice: 9990 };

export default function PricesPage() {
  return (
    <>
      <Sample title="no sale">
        <PriceMemo price={999} />
        <PriceMemo price={12990} salePrice={12990} />
        <PriceMemo price={1234.5} />
      </Sample>
      <Sample title="sale">
        <PriceMemo {...SALE} />
        <PriceMemo price={1299} salePrice={999.99} />
      </Sample>
      <Sample title="newPrice">
        <PriceMemo {...SALE} part="newPrice" />
      </Sample>
      <Sample title="oldPrice">
        <PriceMemo {...SALE} part="oldPrice" />
      </Sample>
      <Sample title="with styles and children">
        <PriceMemo {...SALE} externalSalePriceTextStyle={styles.loud} externalChildrenWrapStyle={styles.wrap}>
          <NoteText>−23%</NoteText>
        </PriceMemo>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  loud: { fontSize: font.largeFont, color: color.alert },
  wrap: { alignItems: 'flex-end' },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProposesSectionsProducts } from '../../cart/proposals/proposes-sections-products.block';
import { indent } from '../../components/theme/style.constants';
import { useNavigation } from '../../routing/navigation.model';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

/** By the slugs of the shop's special products. */
const KINDS = { 'Three rows': 'sale', 'One row': 'plain', None: 'one-size', 'Unknown product': 'unknown' };

export default function AddedToCartPage() {
  const { push } = useNavigation();
  return (
    <>
      <Sample title="The sheet after a product has been added" row>
        {Object.entries(KINDS).map(([name, unique]) => (
          <SampleButton key={unique} name={name} onPress={() => push('modalAddToCartScreen', { unique })} />
        ))}
      </Sample>
      <CartSample />
    </>
  );
}

/** The block with its neighbours, as the cart has it: the lists are fresh ones at each draw. */
function CartSample() {
  const [unique, setUnique] = useState('sale');
  const [ids, setIds] = useState([10_001]);
  const [draws, setDraws] = useState(1);
  return (
    <Sample title="In the cart">
      <View style={styles.buttons}>
        {Object.entries(KINDS).map(([name, slug]) => (
          <SampleButton key={slug} name={`Cart: ${name}`} onPress={() => setUnique(slug)} />
        ))}
        <SampleButton name="Cart: another product" onPress={() => setIds([...ids, 10_001 + 3 * ids.length])} />
        <SampleButton name="Cart: another amount" onPress={() => setDraws(draws + 1)} />
      </View>
      <View style={styles.wide}>
        <ProposesSectionsProducts unique={unique} ableProductsIds={[...ids]} />
      </View>
      <NoteText>What stands below it in the cart</NoteText>
    </Sample>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: indent.doubleMiddle },
  // As on a screen: the block reaches to both edges.
  wide: { marginHorizontal: -indent.default },
});

/*
 * Stacks the data blocks under one heading; the page holds no state and passes them no props, so a
 * new block only has to be added to this list.
 */
import { Heading } from '../../components/text/heading';
import { CustomerBlock } from '../shop-data/customer.block';
import { DictionariesBlock } from '../shop-data/dictionaries.block';
import { GoodsBlock } from '../shop-data/goods.block';
import { QuestionsBlock } from '../shop-data/questions.block';

/** What the app's own stores hold, as plain text. */
export default function ShopDataPage() {
  return (
    <>
      <Heading>Shop data</Heading>
      <CustomerBlock />
      <DictionariesBlock />
      <QuestionsBlock />
      <GoodsBlock />
    </>
  );
}

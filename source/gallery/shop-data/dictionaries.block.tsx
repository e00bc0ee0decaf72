import { useEffect } from 'react';
import { useToaster } from '../../core/toaster/toaster.provider';
import { Sample } from '../sample';
import { Actions, Facts } from './plain-parts';
import { useDictionaries } from './use-dictionaries';

export function DictionariesBlock() {
  const shop = useDictionaries();
  const bug = useToaster((toaster) => toaster.bug);
  const { getShops } = shop;
  // The start of the app loads all the others.
  useEffect(() => void getShops().catch(bug), [getShops, bug]);

  const dictionaries = [
    ['sections', shop.sectionsList, shop.getSections],
    ['brands', shop.brandsList, shop.getBrands],
    ['product types', shop.productsTypesList, shop.getProductsTypes],
    ['colours', shop.productsColorsList, shop.getProductsColors],
    ['sizes', shop.manualSizes, shop.getManualSizes],
    ['seasons', shop.seasonsList, shop.getSeasons],
    ['tags', shop.tagsList, shop.getTags],
    ['materials', shop.materialsList, shop.getMaterials],
    ['promotions', shop.promotionsList, shop.getPromotions],
    ['collections', shop.collectionsList, shop.getCollections],
    ['cities', shop.citiesList, shop.getCities],
    ['shops', shop.shopsList, shop.getShops],
    ['top products', shop.topProductsList, shop.getTopProducts],
    ['features', shop.featuresList, shop.getFeaturesData],
  ] as const;

  return (
    <Sample title="Dictionaries">
      <Facts facts={Object.fromEntries(dictionaries.map(([name, list]) => [name, list?.length]))} />
      <Actions actions={{ 'Reload dictionaries': () => Promise.all(dictionaries.map(([, , load]) => load())) }} />
    </Sample>
  );
}

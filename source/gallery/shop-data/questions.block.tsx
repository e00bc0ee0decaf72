import { useState } from 'react';
import { TextField } from '../../components/forms/text-field';
import { Sample } from '../sample';
import { Actions, Facts } from './plain-parts';
import { useDictionaries } from './use-dictionaries';

const emptyCart = { cart: { promoCode: '', paidType: '' }, products: [] };

/** Calls that take one value, and what the stores hold after them. */
export function QuestionsBlock() {
  const [value, setValue] = useState('');
  const shop = useDictionaries();

  return (
    <Sample title="Ask for one thing">
      <TextField label="Slug, barcode, section or city" autoCapitalize="none" value={value} onChangeText={setValue} />
      <Actions
        actions={{
          Product: () => shop.getProduct(value),
          Barcode: () => shop.getProductInfoByBarcode(value, true),
          'Top of section': () => shop.getTopProducts(value),
          'Pickup shops': () => shop.getPickupShopsByCity(value, emptyCart),
        }}
      />
      <Facts
        facts={{
          product: shop.product?.unique,
          barcode: shop.barcodeProduct?.unique,
          'pickup shops': shop.pickupShops?.map(({ name }) => name).join(', '),
        }}
      />
    </Sample>
  );
}

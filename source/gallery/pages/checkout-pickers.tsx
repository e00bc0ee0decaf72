/*
 * Opens each picker of checkout from a button and keeps what it returns in the page's state. The
 * state goes round: a title shows the choice, and the next opening hands it back to the picker as
 * the starting value. Pickers are opened by the navigate functions of their hooks, which take a
 * callback for the result. No order form is involved.
 */
import { useState } from 'react';
import { useShopsContext } from '../../catalog-data/shops/shops.provider';
import type { DeliveryType } from '../../core/delivery/delivery.schema';
import type { SelectOption } from '../../checkout/form/order-form.schema';
import { useComment } from '../../checkout/pickers/use-comment';
import { useSelectCity } from '../../checkout/pickers/use-select-city';
import { useSelectCourier } from '../../checkout/pickers/use-select-courier';
import { useSelectDepartment } from '../../checkout/pickers/use-select-department';
import { useSelectShop } from '../../checkout/pickers/use-select-shop';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

const indexCOATSU = '8000000000';
/**
 * The const assertion keeps the literal types, without which the delivery and screen types would
 * widen to string and no longer fit the picker's parameters.
 */
const points = [
  ['Branch', 'novaPoshta', 'department'],
  ['Parcel locker', 'meestPostmat', 'postmat'],
] as const;
const couriers: [string, DeliveryType][] = [
  ['Courier of Nova Poshta', 'novaPoshtaTD'],
  ['Courier of Meest', 'meestTD'],
];
const wholeCart = { cart: { promoCode: '', paidType: '' }, products: [] };

/** Every picker of checkout, for Kyiv. What was chosen last stands in the buttons' title and opens marked. */
export default function CheckoutPickersPage() {
  const [city, setCity] = useState('');
  // One point serves both buttons, so a branch chosen first is handed as the initial value to the
  // parcel locker picker too.
  const [point, setPoint] = useState<SelectOption | null>(null);
  const [shop, setShop] = useState<SelectOption | null>(null);
  // Kept as one object because the courier picker takes the three fields by spread and gives them
  // back together through setAddress. Both couriers share it.
  const [address, setAddress] = useState<{ deliveryStreet: SelectOption | null; house: string; flat: string }>({
    deliveryStreet: null,
    house: '',
    flat: '',
  });
  const [comment, setComment] = useState('');

  const { navigateToSelectCity } = useSelectCity();
  const { navigateToSelectDepartment } = useSelectDepartment();
  const { navigateToSelectCourier } = useSelectCourier();
  const { navigateToSelectShop } = useSelectShop();
  const { navigateToComment } = useComment();
  const getPickupShopsByCity = useShopsContext((shops) => shops.getPickupShopsByCity);
  // Opens the picker with what the shops store holds at that moment. The first shop button
  // therefore waits for getPickupShopsByCity to resolve before it calls this, while the second
  // calls it straight away. Null as the id means that no shop has been chosen yet.
  const openShops = () => navigateToSelectShop({ initialShopId: shop?.shopTrpointId ?? null, onSelect: setShop });

  return (
    <>
      <Sample title={`City: ${city}`} row>
        <SampleButton name="City" onPress={() => navigateToSelectCity(city, setCity)} />
      </Sample>
      <Sample title={`Point: ${point?.label ?? ''}`} row>
        {points.map(([name, deliveryType, screenType]) => (
          <SampleButton
            key={name}
            name={name}
            onPress={() =>
              navigateToSelectDepartment({
                indexCOATSU,
                deliveryType,
                screenType,
                initialValue: point?.value ?? null,
                onSelect: setPoint,
              })
            }
          />
        ))}
      </Sample>
      <Sample title={`Address: ${address.deliveryStreet?.label ?? ''} ${address.house} ${address.flat}`} row>
        {couriers.map(([name, deliveryType]) => (
          <SampleButton
            key={name}
            name={name}
            onPress={() => navigateToSelectCourier({ indexCOATSU, deliveryType, ...address, onSelect: setAddress })}
          />
        ))}
      </Sample>
      <Sample title={`Shop: ${shop?.label ?? ''}`} row>
        <SampleButton name="Shop" onPress={() => void getPickupShopsByCity('kiev', wholeCart).then(openShops)} />
        <SampleButton name="The shops as they are" onPress={openShops} />
      </Sample>
      <Sample title={`Comment: ${comment}`} row>
        <SampleButton name="Comment" onPress={() => navigateToComment(comment, setComment)} />
      </Sample>
    </>
  );
}

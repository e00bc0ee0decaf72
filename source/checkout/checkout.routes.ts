import type { PickupShop } from '../catalog-data/shop.schema';
import type { DeliveryType } from '../core/delivery.schema';
import type { DeliveryPoint, DeliveryStreet, DirectoryCity } from './delivery.schema';
import type { Routes } from '../navigation/navigation.model';

type Settlement = { indexCOATSU: string; deliveryType: DeliveryType };

export type CheckoutRouteParams = {
  createOrder: { monobankProduct?: { articul: string; size: string } } | undefined;
  selectCity: { initialValue?: DirectoryCity } | undefined;
  selectCourier: Settlement & {
    deliveryStreet?: DeliveryStreet;
    selectedBuildingNumber?: string;
    selectedFlatNumber?: string;
  };
  selectStreet: Settlement & { addressRef?: string };
  selectDepartment: Settlement & { initialValue?: DeliveryPoint; screenType: string };
  commentScreen: { initialValue?: string } | undefined;
  selectShop: { initialValue?: PickupShop } | undefined;
};

export const checkoutRoutes: Routes<CheckoutRouteParams> = {
  createOrder: { presentation: 'card' },
  selectCity: { presentation: 'modal' },
  selectCourier: { presentation: 'modal' },
  selectStreet: { presentation: 'modal' },
  selectDepartment: { presentation: 'modal' },
  commentScreen: { presentation: 'sheet' },
  selectShop: { presentation: 'sheet' },
};

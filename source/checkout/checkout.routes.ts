import type { PickupShop } from '../catalog-data/shops/shop.schema';
import type { DeliveryType } from '../core/delivery/delivery.schema';
import type { Routes } from '../routing/route.types';
import type { DeliveryPoint, DeliveryStreet, DirectoryCity } from './delivery.schema';

type Settlement = { indexCOATSU: string; deliveryType: DeliveryType };

type CheckoutRouteParams = {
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

declare module '../routing/route.types' {
  interface RouteParams extends CheckoutRouteParams {}
}

export const checkoutRoutes: Routes<CheckoutRouteParams> = {
  createOrder: { presentation: 'card' },
  selectCity: { presentation: 'modal' },
  selectCourier: { presentation: 'modal' },
  selectStreet: { presentation: 'modal' },
  selectDepartment: { presentation: 'modal' },
  commentScreen: { presentation: 'sheet' },
  selectShop: { presentation: 'sheet' },
};

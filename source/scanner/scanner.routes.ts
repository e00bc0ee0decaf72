import type { BarcodeProduct } from '../catalog-data/products/product.schema';
import type { Shop } from '../catalog-data/shops/shop.schema';
import type { Routes } from '../routing/route.types';

type ScannerRouteParams = {
  barcodeScannerScreen: { prefferedShop: Shop };
  manualBarcodeInputScreen: undefined;
  aboutScannedProductScreen: { productData: BarcodeProduct; prefferedShop: Shop };
};

declare module '../routing/route.types' {
  interface RouteParams extends ScannerRouteParams {}
}

export const scannerRoutes: Routes<ScannerRouteParams> = {
  barcodeScannerScreen: { presentation: 'barcode' },
  manualBarcodeInputScreen: { presentation: 'card' },
  aboutScannedProductScreen: { presentation: 'card' },
};

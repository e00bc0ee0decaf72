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
  barcodeScannerScreen: {
    presentation: 'barcode',
    screen: () => import('./reading/barcode-scanner.screen').then((file) => file.BarcodeScannerScreen),
  },
  manualBarcodeInputScreen: {
    presentation: 'card',
    screen: () => import('./reading/manual-barcode-input.screen').then((file) => file.ManualBarcodeInputScreen),
  },
  aboutScannedProductScreen: {
    presentation: 'card',
    screen: () => import('./product/about-scanned-product.screen').then((file) => file.AboutScannedProductScreen),
  },
};

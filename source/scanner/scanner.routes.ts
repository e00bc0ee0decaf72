import type { BarcodeProduct } from '../catalog-data/product.schema';
import type { Shop } from '../catalog-data/shop.schema';
import type { Routes } from '../navigation/navigation.model';

export type ScannerRouteParams = {
  barcodeScannerScreen: { prefferedShop: Shop };
  manualBarcodeInputScreen: undefined;
  aboutScannedProductScreen: { productData: BarcodeProduct; prefferedShop: Shop };
};

export const scannerRoutes: Routes<ScannerRouteParams> = {
  barcodeScannerScreen: { presentation: 'barcode' },
  manualBarcodeInputScreen: { presentation: 'card' },
  aboutScannedProductScreen: { presentation: 'card' },
};

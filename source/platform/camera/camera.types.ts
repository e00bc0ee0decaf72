import type { StyleProp, ViewStyle } from 'react-native';

/** "restricted": forbidden by whoever manages the phone. */
export type CameraPermissionStatus = 'granted' | 'denied' | 'restricted' | 'not-determined';

export type CameraPermission = {
  read(): Promise<CameraPermissionStatus>;
  /** Asks the customer, unless the phone already knows their answer. */
  request(): Promise<CameraPermissionStatus>;
};

export type HasBackCamera = () => Promise<boolean>;

export type BarcodeCameraProps = {
  /** The camera runs and scans only while this is true. */
  isActive: boolean;
  isTorchOn: boolean;
  /** Called repeatedly while a product's barcode is in view; with "" if the barcode can't be read. */
  onScan: (code: string) => void;
  style?: StyleProp<ViewStyle>;
};

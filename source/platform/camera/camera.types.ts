import type { StyleProp, ViewStyle } from 'react-native';

/** "restricted": forbidden by whoever manages the phone. */
export type CameraPermissionStatus = 'granted' | 'denied' | 'restricted' | 'not-determined';

export type CameraPermission = {
  read(): Promise<CameraPermissionStatus>;
  /** Asks the customer, unless the phone knows his answer. */
  request(): Promise<CameraPermissionStatus>;
};

/** Whether the phone has a camera that looks away from the customer. */
export type HasBackCamera = () => Promise<boolean>;

export type BarcodeCameraProps = {
  /** The camera runs and reads only while this holds. */
  isActive: boolean;
  isTorchOn: boolean;
  /** Called again and again for as long as a product's barcode is in sight; with "" when that can't be read. */
  onScan: (code: string) => void;
  style?: StyleProp<ViewStyle>;
};

import type { PermissionResponse } from 'expo';
import { Camera, CameraView, type BarcodeSettings } from 'expo-camera';
import { hasPlatformFeatureAsync } from 'expo-device';
import { View } from 'react-native';
import type { BarcodeCameraProps, CameraPermission, HasBackCamera } from './camera.types';

const statusOf = ({ granted, status }: PermissionResponse) =>
  granted ? 'granted' : status === 'undetermined' ? 'not-determined' : 'denied';

export const cameraPermission: CameraPermission = {
  read: async () => statusOf(await Camera.getCameraPermissionsAsync()),
  request: async () => statusOf(await Camera.requestCameraPermissionsAsync()),
};

export const hasBackCamera: HasBackCamera = () => hasPlatformFeatureAsync('android.hardware.camera');

const productCodes: BarcodeSettings = { barcodeTypes: ['upc_e', 'ean13'] };

export function BarcodeCamera({ isActive, isTorchOn, onScan, style }: BarcodeCameraProps) {
  // Android releases the camera only when the camera's view is removed.
  if (!isActive) return <View style={style} />;
  return (
    <CameraView
      facing="back"
      enableTorch={isTorchOn}
      barcodeScannerSettings={productCodes}
      // A code without a value arrives as the string "null".
      onBarcodeScanned={({ data }) => onScan(data === 'null' ? '' : data)}
      style={style}
    />
  );
}

import { useEffect } from 'react';
import { View } from 'react-native';
import { createEmitter } from '../emitter';
import { askPhone } from '../page/phone-records';
import type { BarcodeCameraProps, CameraPermission, CameraPermissionStatus, HasBackCamera } from './camera.types';

const codes = createEmitter<string>();
export const scan = codes.send;

// The customer's answer to the permission request, remembered as a phone would remember it.
let known: CameraPermissionStatus | undefined;

export const cameraPermission: CameraPermission = {
  async read() {
    const status = await askPhone('cameraPermission', known ?? 'not-determined');
    known = status === 'not-determined' ? undefined : status;
    return status;
  },
  request: async () => (known = await askPhone('cameraPermission', known ?? 'granted')),
};

export const hasBackCamera: HasBackCamera = () => askPhone('backCamera', true);

export function BarcodeCamera({ isActive, isTorchOn, onScan, style }: BarcodeCameraProps) {
  useEffect(() => (isActive ? codes.subscribe(onScan) : undefined), [isActive, onScan]);
  if (!isActive) return <View style={style} />;
  return <View testID="camera" style={[{ backgroundColor: isTorchOn ? 'silver' : 'dimgray' }, style]} />;
}

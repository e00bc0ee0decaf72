import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { modelName, osName, osVersion } from 'expo-device';
import { Platform } from 'react-native';
import type { Device } from './device.types';

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  systemName: osName ?? '',
  systemVersion: osVersion ?? '',
  apiLevel: Platform.OS === 'android' ? Platform.Version : null,
  model: modelName ?? '',
  appVersion: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
};

import { PixelRatio } from 'react-native';
import { device } from './device';

export const IS_IOS = device.os === 'ios';
export const IS_ANDROID = device.os === 'android';
/** The system's major version; NaN if the version string does not begin with a digit. */
export const SYSTEM_VERSION = parseInt(device.systemVersion, 10);
export const OS_INFO = `${device.os} (${device.systemVersion})`;
export const DEVICE_VERSION = device.appVersion;
export const BUILD_INFO = `${device.model} - ${device.appVersion} (${device.buildNumber})`;
export const PIXEL_RATIO_ONE = PixelRatio.get() < 2;
export const IS_OUTDATED_ANDROID_API_LEVEL = IS_ANDROID && device.apiLevel !== null && device.apiLevel <= 28;
/** Whether this is Android 6 or older, where the app assumes that it may show notifications. */
export const HAS_AUTO_PERMISSIONS = device.apiLevel !== null && device.apiLevel <= 23;

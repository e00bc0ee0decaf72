import type { NativeStackNavigationOptions as Options } from '@react-navigation/native-stack';
import { IS_IOS } from '../../platform/device/device.constants';
import type { Presentation } from '../../routing/route.types';

// The app is drawn from edge to edge: both system bars show the screen's own background, so they have no colour here.
export const screenOptions: Options = {
  headerShown: false,
  animation: 'slide_from_right',
  statusBarAnimation: 'slide',
};
export const verticalScreenOptions: Options = { headerShown: false, animation: 'slide_from_bottom' };
export const modalScreenOptions: Options = {
  ...screenOptions,
  presentation: 'modal',
  animation: IS_IOS ? 'slide_from_bottom' : 'fade_from_bottom',
};
export const modalizePreset: Options = { presentation: 'transparentModal', gestureEnabled: false, animation: 'none' };
export const fadeModalPreset: Options = { ...modalizePreset, animation: 'fade' };
export const promotionScreenOptions: Options = { ...verticalScreenOptions, statusBarHidden: true };
export const productScreenOptions: Options = { ...screenOptions, statusBarStyle: 'dark' };
export const barcodeScreenOptions: Options = { ...screenOptions, statusBarStyle: 'light' };

export const presets: Record<Presentation, Options> = {
  card: screenOptions,
  modal: modalScreenOptions,
  sheet: modalizePreset,
  fade: fadeModalPreset,
  vertical: verticalScreenOptions,
  product: productScreenOptions,
  promotion: promotionScreenOptions,
  barcode: barcodeScreenOptions,
};

/** The options with which every stack starts. A route's own options override them. */
export const getTabScreenOptions = (isDark: boolean): Options => ({
  ...screenOptions,
  statusBarStyle: isDark ? 'light' : 'dark',
});

/**
 * When the customer applies new filters, a new list replaces the current one. The new list fades in instead of sliding
 * in.
 */
export const productListOptions =
  (options: Options) =>
  ({ route }: { route: { params?: { animationDisabled?: boolean } } }): Options =>
    route.params?.animationDisabled ? { ...options, animation: 'fade' } : options;

import { StyleSheet } from 'react-native';
import { indent } from '../../components/theme/style.constants';
import { IS_OUTDATED_ANDROID_API_LEVEL } from '../../platform/device/device.constants';

/**
 * For the view around a card's picture and everything that is drawn over it. On Android 9 and older, the picture is not
 * clipped to the rounded corners.
 */
export const { pictureFrame } = StyleSheet.create({
  pictureFrame: {
    borderTopLeftRadius: indent.small,
    borderTopRightRadius: indent.small,
    overflow: IS_OUTDATED_ANDROID_API_LEVEL ? 'visible' : 'hidden',
  },
});

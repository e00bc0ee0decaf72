import { StyleSheet } from 'react-native';
import { indent } from '../../components/theme/style.constants';
import { IS_OUTDATED_ANDROID_API_LEVEL } from '../../platform/device/device.constants';

/** Holds a card's picture with all that lies over it. Android 9 and older go without the rounded clip. */
export const { pictureFrame } = StyleSheet.create({
  pictureFrame: {
    borderTopLeftRadius: indent.small,
    borderTopRightRadius: indent.small,
    overflow: IS_OUTDATED_ANDROID_API_LEVEL ? 'visible' : 'hidden',
  },
});

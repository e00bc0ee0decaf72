import { StyleSheet, View } from 'react-native';
import { Icon } from '../icons/icon';
import { color, DEVICE_WIDTH, indent } from '../theme/style.constants';
import { useColorValue } from '../theme/theme.provider';

export function HeaderLogo() {
  const fill = useColorValue(color.dark, color.white);
  return (
    <View style={styles.frame}>
      <Icon name="zelvoraLogoClean" width={DEVICE_WIDTH / 2.35} fill={fill} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', width: '100%', paddingTop: indent.doubleMiddle, paddingBottom: indent.medial },
});

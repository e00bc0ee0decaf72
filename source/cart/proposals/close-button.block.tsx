import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { dimWhenPressed, HIT_SLOPS, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';

/** The header of a sheet that has no title: a row with a close cross. */
export function CloseButton({ onClose }: { onClose: () => void }) {
  const { i18n } = useLocalesContext();
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={i18n._('p+2NGb') /* Закрити */}
        onPress={() => onClose()}
        style={(state) => [styles.button, dimWhenPressed(state)]}
      >
        <Icon name="cross" width={14} height={14} />
      </Pressable>
    </View>
  );
}

const HEIGHT = 40;
const CROSS = 14;
// In a browser, `hitSlop` has no effect, so padding enlarges the touch area.
const SLOP = HIT_SLOPS.default.top;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', height: HEIGHT, zIndex: 1 },
  button: { padding: SLOP, marginRight: indent.default - SLOP, marginVertical: (HEIGHT - CROSS) / 2 - SLOP },
});

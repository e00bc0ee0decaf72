import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '../components/icons/icon';
import { color, DEVICE_WIDTH, indent, pressableStyle } from '../components/theme/style.constants';
import { useLocalesContext } from '../core/languages/locales.provider';
import { keyboard } from '../platform/keyboard/keyboard';
import { EventCard } from './event-card';
import { SALE_END, type Informer } from './informers.model';
import { PreviewCard } from './preview-card';

type SeasonalCardProps = {
  type: Informer;
  onClose: () => void;
  /** Milliseconds since 1970. */
  saleEnd?: number;
};

/** The sale's card, on a dark backdrop over the screen below. */
export function SeasonalCard({ type, onClose, saleEnd = SALE_END }: SeasonalCardProps) {
  const { i18n } = useLocalesContext();
  const { top, bottom } = useSafeAreaInsets();
  const paddingBottom = Math.max(keyboard.useCoveredHeight(), bottom);

  return (
    <View {...keyboard.keepFocusProps} style={[styles.backdrop, { paddingTop: top, paddingBottom }]}>
      <View style={styles.card}>
        <Pressable
          role="button"
          aria-label={i18n._('p+2NGb') /* Закрити */}
          onPress={onClose}
          style={(state) => [styles.close, pressableStyle(state)]}
        >
          <Icon name="cross" width={24} height={24} fill={color.white} />
        </Pressable>
        {type === 'preview' ? <PreviewCard /> : <EventCard saleEnd={saleEnd} />}
      </View>
    </View>
  );
}

const HEADER_HEIGHT = 46;

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: color.darkBackdrop },
  card: { flexShrink: 1, width: DEVICE_WIDTH - indent.big, height: 800 },
  close: {
    alignSelf: 'flex-end',
    alignItems: 'flex-end',
    justifyContent: 'center',
    width: HEADER_HEIGHT,
    height: HEADER_HEIGHT,
  },
});

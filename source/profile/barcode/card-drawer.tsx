import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { LoaderDots } from '../../components/loading/loader-dots';
import { color, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { CLIPPED } from '../../platform/views/overflow';
import { DC_WIDTH, DRAWER_SPRING } from '../pager/card-geometry.constants';
import type { BarcodeStatus } from './barcode-status.model';
import { CardBars } from './card-bars';
import { NotSuccessBlock } from './not-success';
import { useCardBarcode } from './use-card-barcode';

const WIDTH = DC_WIDTH - 2 * indent.doubleMiddle;
const ROW_HEIGHT = 41;
const BARS_HEIGHT = 46;
const BARCODE_HEIGHT: Record<BarcodeStatus, number> = {
  loading: ROW_HEIGHT,
  error: ROW_HEIGHT,
  outdated: ROW_HEIGHT,
  success: BARS_HEIGHT + 2 * indent.doubleMiddle,
};

export function CardDrawer({ isShow }: { isShow: boolean }) {
  const { i18n } = useLocalesContext();
  const { status, bars, handleLoadBarcode } = useCardBarcode(isShow, WIDTH);
  const refresh = () => void handleLoadBarcode();

  const barcodeHeight = useSharedValue(0);
  const target = isShow ? BARCODE_HEIGHT[status] : 0;
  useEffect(() => barcodeHeight.set(withSpring(target, DRAWER_SPRING)), [barcodeHeight, target]);
  const opening = useAnimatedStyle(() => ({ height: barcodeHeight.get() }));

  return (
    <Animated.View style={[styles.drawer, opening]}>
      <View style={[styles.content, { height: BARCODE_HEIGHT[status] }]}>
        {status === 'loading' && <LoaderDots style={styles.dots} />}
        {status === 'error' && (
          <NotSuccessBlock title={i18n._('QjslNb') /* Не вдалося отримати штрихкод */} onRefresh={refresh} />
        )}
        {status === 'outdated' && (
          <NotSuccessBlock title={i18n._('9w9WKr') /* Час дії штрихкоду закінчився */} onRefresh={refresh} />
        )}
        {status === 'success' && bars && <CardBars bars={bars} height={BARS_HEIGHT} />}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // White in both themes, because scanners need dark bars on a light background. `flex-end`: while the drawer opens,
  // the lower edge of its content appears first.
  drawer: {
    justifyContent: 'flex-end',
    width: WIDTH,
    ...CLIPPED,
    borderBottomLeftRadius: 15,
    borderBottomRightRadius: 15,
    backgroundColor: color.white,
  },
  content: { alignItems: 'center', justifyContent: 'center' },
  dots: { transform: [{ scale: 0.4 }] },
});

import { Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { FullOrder } from '../order.schema';
import { useOrderContext } from '../store/order.provider';
import { getPayArea } from './pay-area.model';
import { useOpenPayPage } from './use-open-pay-page';
import { useRepeatPay } from './use-repeat-pay';

/**
 * Reads the order from the store instead of getting it as a prop. So when a load changes the time left to pay, the sums
 * around this area aren't redrawn.
 */
export function PayArea() {
  const order = useOrderContext((store) => store.order);
  const styles = useStyles();
  const area = order && getPayArea(order);
  if (!area) return null;
  return (
    <View testID="pay-area" style={styles.area}>
      {area === 'pay' && <PayButton order={order} />}
      {area === 'repeat' ? (
        <RepeatPayButton order={order} />
      ) : (
        Boolean(order.payTimer) && <Text style={styles.timer}>{order.payTimer}</Text>
      )}
    </View>
  );
}

function PayButton({ order }: { order: FullOrder }) {
  const { i18n } = useLocalesContext();
  const openPayPage = useOpenPayPage();
  return (
    // Opens the page directly from the tap: after any wait, a browser would block the new tab.
    <Button primary onPress={() => openPayPage(order)}>
      <ButtonText>{i18n._('HSHg+D') /* Оплатити */}</ButtonText>
    </Button>
  );
}

function RepeatPayButton({ order }: { order: FullOrder }) {
  const { i18n } = useLocalesContext();
  const { isBusy, repeatPay } = useRepeatPay(order);
  return (
    <Button primary isProgress={isBusy} onPress={repeatPay}>
      <ButtonText>{i18n._('9Vy3ZD') /* Відновити та оплатити */}</ButtonText>
    </Button>
  );
}

const useStyles = createStyle(({ tone }) => ({
  area: { gap: indent.medial },
  timer: {
    fontSize: font.smallFont,
    textAlign: 'center',
    color: tone.paleInk,
  },
}));

/*
 * Opens the sheets of the cart from a row of buttons, without a cart behind them. Each sheet has
 * its own open state from useModalState, so one can be opened and closed apart from the others.
 * The last button leaves the page for the cart screen and hands it a personal code.
 */
import { MonobankPayPartsModal } from '../../cart/pay-parts/monobank-pay-parts.modal';
import { UnpaidOrdersModal } from '../../cart/unpaid/unpaid-orders.modal';
import { useModalState } from '../../components/sheets/use-modal-state';
import { useNavigation } from '../../routing/navigation.model';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';
import { usePayPartsSamples } from '../use-pay-parts-samples';

export default function CartSheetsPage() {
  const { navigate } = useNavigation();
  const products = usePayPartsSamples();
  const [isChoiceOpen, choice] = useModalState();
  const [isLongChoiceOpen, longChoice] = useModalState();
  const [isReminderOpen, reminder] = useModalState();

  // Both the main action and closing are wired to the same close, so choosing something in a sheet
  // only shuts it. The two sheets for paying in parts differ just in length: at most two products
  // against the whole list.
  return (
    <Sample title="Sheets of the cart" row>
      <SampleButton name="Pay in parts" onPress={choice.open} />
      <MonobankPayPartsModal
        products={products.slice(0, 2)}
        isOpen={isChoiceOpen}
        onClosed={choice.close}
        onPressHandler={choice.close}
      />
      <SampleButton name="Many to pay in parts" onPress={longChoice.open} />
      <MonobankPayPartsModal
        products={products}
        isOpen={isLongChoiceOpen}
        onClosed={longChoice.close}
        onPressHandler={longChoice.close}
      />
      <SampleButton name="Unpaid order" onPress={reminder.open} />
      <UnpaidOrdersModal isOpen={isReminderOpen} onClosed={reminder.close} onPress={reminder.close} />
      <SampleButton
        name="The cart with a personal code"
        onPress={() => navigate('basket', { selectedPromocode: 'SVYATO20' })}
      />
    </Sample>
  );
}

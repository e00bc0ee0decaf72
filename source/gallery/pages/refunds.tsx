/*
 * Lists the signed-in customer's refundable orders as buttons that open the refund screen, and
 * adds a button that opens a sample receipt. The page reads the customer's id from the session and
 * keys the order provider with it, so a change of customer discards the old store. The list takes
 * its loader from that store and must therefore be rendered inside the provider.
 */
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { appConfig } from '../../core/config';
import { useSession } from '../../core/stores/app.provider';
import { useLoad } from '../../core/stores/use-load';
import { OrderProvider, useOrderContext } from '../../orders/store/order.provider';
import { useNavigation } from '../../routing/navigation.model';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

/** Screens of orders that nothing in the app opens. */
export default function RefundsPage() {
  const { navigate } = useNavigation();
  const customerId = useSession()?.id;
  return (
    <>
      <Sample title="Refund of an order" row>
        {/* Another customer has other orders. */}
        <OrderProvider key={customerId}>
          <RefundableOrders />
        </OrderProvider>
      </Sample>
      <Sample title="E-receipt" row>
        <SampleButton
          name="A receipt"
          onPress={() => navigate('echeckViewScreen', { echeck: `${appConfig.appUrl}/echeck/1/` })}
        />
      </Sample>
    </>
  );
}

function RefundableOrders() {
  const { navigate } = useNavigation();
  const getOrders = useOrderContext((store) => store.getOrders);
  const { value, error, isLoading, reload } = useLoad(() => getOrders({ withPaidType: true }), [getOrders]);

  if (error) return <LoadFailedBlock error={error} isLoading={isLoading} onRetry={reload} />;
  const orders = Object.values(value?.orders ?? {}).filter(({ refundAvailability }) => refundAvailability);
  // An empty list has two meanings: while the load runs it shows the dots, and afterwards it means
  // that no order passed the filter.
  if (orders.length === 0)
    return <NoteText>{isLoading ? '…' : 'The customer has none that can be sent back.'}</NoteText>;
  return orders.map((order) => (
    <SampleButton key={order.id} name={`№ ${order.id}`} onPress={() => navigate('refundScreen', { order })} />
  ));
}

/*
 * Gathers features that need a signed-in customer or a sample address to be tried: refunds, the
 * receipt screen and the change of a phone number. The refund part has its own order store, from
 * which the inner list loads the orders and passes a chosen one on to the refund screen. The phone
 * form hands its number back to the page, which shows it.
 */
import { useState } from 'react';
import { AuthByPhoneBlock } from '../../account/sign-in/auth-by-phone.block';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { appConfig } from '../../core/config';
import { useSession } from '../../core/stores/app.provider';
import { useLoad } from '../../core/stores/use-load';
import { OrderProvider, useOrderContext } from '../../orders/store/order.provider';
import { useNavigation } from '../../routing/navigation.model';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

/** Features that customers can't reach yet, because no screen links to them. */
export default function UnlinkedPage() {
  const { navigate } = useNavigation();
  // Undefined while there is no session, so signing in or out changes the provider's key as well
  // and remounts the list.
  const customerId = useSession()?.id;
  const [proved, setProved] = useState('');
  return (
    <>
      <Sample title="Refund of an order" row>
        {/* Each customer gets a new store, because their orders differ. */}
        <OrderProvider key={customerId}>
          <RefundableOrders />
        </OrderProvider>
      </Sample>
      <Sample title="E-receipt, which Android shows in the browser">
        <SampleButton
          name="A receipt"
          onPress={() => navigate('echeckViewScreen', { echeck: `${appConfig.appUrl}/receipts/1/` })}
        />
      </Sample>
      <Sample title="A new number for the customer: sent when complete, like its code">
        <AuthByPhoneBlock isEditUser callBackPhone={setProved} />
        <NoteText>{proved ? `Proved: ${proved}` : 'No new number yet'}</NoteText>
      </Sample>
    </>
  );
}

function RefundableOrders() {
  const { navigate } = useNavigation();
  const getOrders = useOrderContext((store) => store.getOrders);
  // The loader from the store is the only dependency, since the arguments are constant.
  const { value, error, isLoading, reload } = useLoad(() => getOrders({ withPaidType: true }), [getOrders]);

  // The error is checked first: after a failed load the value may be missing, and the list would
  // wrongly claim that there is nothing to refund.
  if (error) return <LoadFailedBlock error={error} isLoading={isLoading} onRetry={reload} />;
  // The missing value of the first render becomes an empty object, so the filter can run before
  // any order has arrived.
  const orders = Object.values(value?.orders ?? {}).filter(({ refundAvailability }) => refundAvailability);
  if (orders.length === 0)
    return <NoteText>{isLoading ? '…' : 'The customer has none that can be sent back.'}</NoteText>;
  return orders.map((order) => (
    <SampleButton key={order.id} name={`№ ${order.id}`} onPress={() => navigate('refundScreen', { order })} />
  ));
}

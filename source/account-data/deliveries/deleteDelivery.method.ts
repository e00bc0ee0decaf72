import { accountOperation } from '../account-operation';

export default accountOperation(
  'deleteDelivery',
  async ({ api, change }, deliveryId: number) => {
    await api(['/user/deliveryList/:deliveryId/', { deliveryId }], { method: 'DELETE' });
    change(
      ({ userDeliveryHistory: held }) => held && { userDeliveryHistory: held.filter(({ id }) => id !== deliveryId) },
    );
    return true;
  },
  (i18n) => ({ defaultMessage: i18n._('PRN6xB') }), // Не вдалося видалити доставку, спробуйте пізніше
);

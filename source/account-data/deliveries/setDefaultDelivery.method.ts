import { accountOperation } from '../account-operation';

export default accountOperation(
  'setDefaultDelivery',
  async ({ api, change }, deliveryId: number) => {
    await api(['/user/deliveryList/:deliveryId/defaultDelivery/', { deliveryId }], { method: 'POST' });
    change(
      ({ userDeliveryHistory: held }) =>
        held && { userDeliveryHistory: held.map((entry) => ({ ...entry, isDefault: entry.id === deliveryId })) },
    );
    return true;
  },
  (i18n) => ({ defaultMessage: i18n._('70vuqv') }), // Не вдалося змінити доставку за замовчуванням, спробуйте пізніше
);

import type { DeliveryType } from '../../core/delivery/delivery.schema';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { SelectOption } from '../form/order-form.schema';
import { validationDeliveryCourierTypeSchema, type CourierAddress } from '../order/submit-rules.schema';
import { useAnswer } from './shared/use-answer';

type Question = {
  indexCOATSU: string;
  deliveryType: DeliveryType;
  deliveryStreet: SelectOption | null;
  house: string;
  flat: string;
  onSelect: (address: CourierAddress) => void;
};

export function useSelectCourier() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const answer = useAnswer('AppEvent.selectCourier', validationDeliveryCourierTypeSchema);
  return {
    navigateToSelectCourier({ onSelect, deliveryStreet, house, flat, ...settlement }: Question) {
      answer.listen(onSelect, {
        message: i18n._('a5a3XC'), // Не вдалось вибрати дані доставки. Зверніться в підтримку
        scope: 'useSelectCourier -> emit event AppEvent.selectCourier',
      });
      navigate('selectCourier', {
        ...settlement,
        deliveryStreet: deliveryStreet ?? undefined,
        selectedBuildingNumber: house,
        selectedFlatNumber: flat,
      });
    },
    onSelectEvent: answer.send,
    removeAllListeners: answer.forget,
  };
}

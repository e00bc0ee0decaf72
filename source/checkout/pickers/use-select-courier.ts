import type { DeliveryType } from '../../core/delivery/delivery.schema';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { SelectSearchOption } from '../form/order-form.schema';
import { validationDeliveryCourierTypeSchema, type CourierAddress } from '../order/submit-rules.schema';
import { usePickerResult } from './shared/use-picker-result';

type Question = {
  indexCOATSU: string;
  deliveryType: DeliveryType;
  deliveryStreet: SelectSearchOption | null;
  house: string;
  flat: string;
  onSelect: (address: CourierAddress) => void;
};

export function useSelectCourier() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const result = usePickerResult('AppEvent.selectCourier', validationDeliveryCourierTypeSchema);
  return {
    navigateToSelectCourier({ onSelect, deliveryStreet, house, flat, ...settlement }: Question) {
      result.listen(onSelect, {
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
    onSelectEvent: result.send,
    removeAllListeners: result.forget,
  };
}

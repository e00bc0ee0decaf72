import { useState } from 'react';
import { courierDeliveryTypeSchema } from '../../core/delivery/delivery.schema';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useLoad } from '../../core/stores/use-load';
import type { ScreenProps } from '../../routing/route.types';
import { useDeliveryContext } from '../directory/delivery.provider';
import { logWarning } from './shared/log-warning';
import { PickerFrame } from './shared/picker-frame';
import { getNoStreetsText } from './shared/picker-options.model';
import { SelectListModule } from './shared/select-list';
import { useLeavePicker } from './shared/use-leave-picker';
import { useSelectStreet } from './use-select-street';

export function SelectStreetScreen({ route }: ScreenProps<'selectStreet'>) {
  const { indexCOATSU, deliveryType, addressRef } = route.params;
  const { i18n } = useLocalesContext();
  const { onSelectStreenEvent, removeAllListeners } = useSelectStreet();
  const close = useLeavePicker(removeAllListeners);
  const getDeliveryStreets = useDeliveryContext((directory) => directory.getDeliveryStreets);

  const [text, setText] = useState('');
  const { value, error, isLoading, reload } = useLoad(
    async () => {
      if (!indexCOATSU || !courierDeliveryTypeSchema.safeParse(deliveryType).success) return [];
      const streets = await getDeliveryStreets(text, indexCOATSU, deliveryType);
      return streets.map(({ name, addressRef }) => ({ label: name, value: addressRef }));
    },
    [getDeliveryStreets, text, indexCOATSU, deliveryType],
    logWarning('SelectStreetScreen -> getStreets [select-street.screen]'),
  );

  return (
    <PickerFrame title={i18n._('ihabzK') /* Вулиця */} onClose={close}>
      <SelectListModule
        dataList={value ?? []}
        selectedValue={addressRef}
        searchTitle={i18n._('4uB/Kg') /* Введіть вулицю */}
        autoFocus
        onSearch={setText}
        onSelect={onSelectStreenEvent}
        onClose={close}
        emptyText={getNoStreetsText(i18n, deliveryType, text)}
        isLoading={isLoading}
        error={error}
        onRetry={reload}
      />
    </PickerFrame>
  );
}

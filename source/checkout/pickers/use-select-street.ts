import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { RouteParams } from '../../routing/route.types';
import { selectSearchOptionSchema, type SelectSearchOption } from '../form/order-form.schema';
import { usePickerResult } from './shared/use-picker-result';

type Question = RouteParams['selectStreet'] & { onStreetSelect: (street: SelectSearchOption) => void };

export function useSelectStreet() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const result = usePickerResult('AppEvent.selectStreet', selectSearchOptionSchema);
  return {
    navigateToSelectStreet({ onStreetSelect, ...params }: Question) {
      result.listen(onStreetSelect, {
        message: i18n._('owYJqG'), // Не вдалося вибрати вулицю. Спробуйте ще раз
        scope: 'useSelectStreet -> navigateToSelectStreet [use-select-street]',
      });
      navigate('selectStreet', params);
    },
    onSelectStreenEvent: result.send,
    removeAllListeners: result.forget,
  };
}

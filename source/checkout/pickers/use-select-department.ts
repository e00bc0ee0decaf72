import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { RouteParams } from '../../routing/route.types';
import { selectSearchOptionSchema, type SelectSearchOption } from '../form/order-form.schema';
import { usePickerResult } from './shared/use-picker-result';

type Question = RouteParams['selectDepartment'] & { onSelect: (point: SelectSearchOption) => void };

export function useSelectDepartment() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const result = usePickerResult('AppEvent.selectDepartment', selectSearchOptionSchema);
  return {
    navigateToSelectDepartment({ onSelect, ...params }: Question) {
      result.listen(onSelect, {
        message:
          params.screenType === 'department'
            ? i18n._('y2JiJ1') // Не вдалося вибрати відділення. Зверніться в підтримку
            : i18n._('NFstFt'), // Не вдалося вибрати поштомат. Зверніться в підтримку
        scope: 'useSelectDepartment -> navigateToSelectDepartment [use-select-department]',
      });
      navigate('selectDepartment', params);
    },
    selectDepartmentEvent: result.send,
    removeListeners: result.forget,
  };
}

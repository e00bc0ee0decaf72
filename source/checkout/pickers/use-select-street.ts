import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { RouteParams } from '../../routing/route.types';
import { selectSearchOptionSchema, type SelectOption } from '../form/order-form.schema';
import { useAnswer } from './shared/use-answer';

type Question = RouteParams['selectStreet'] & { onStreetSelect: (street: SelectOption) => void };

export function useSelectStreet() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const answer = useAnswer('AppEvent.selectStreet', selectSearchOptionSchema);
  return {
    navigateToSelectStreet({ onStreetSelect, ...params }: Question) {
      answer.listen(onStreetSelect, {
        message: i18n._('owYJqG'), // Не вдалося вибрати вулицю. Спробуйте ще раз
        scope: 'useSelectStreet -> navigateToSelectStreet [use-select-street]',
      });
      navigate('selectStreet', params);
    },
    onSelectStreenEvent: answer.send,
    removeAllListeners: answer.forget,
  };
}

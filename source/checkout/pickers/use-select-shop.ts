import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { selectSearchOptionSchema, type SelectOption } from '../form/order-form.schema';
import { useAnswer } from './shared/use-answer';

type Question = {
  /** The chosen shop's `trpoint`. */
  initialShopId: number | null;
  onSelect: (shop: SelectOption) => void;
};

export function useSelectShop() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const answer = useAnswer('AppEvent.selectShop', selectSearchOptionSchema);
  return {
    navigateToSelectShop({ initialShopId, onSelect }: Question) {
      answer.listen(onSelect, {
        message: i18n._('MumxE1'), // Не вдалося вибрати магазин. Спробуйте пізніше
        scope: 'useSelectShop -> navigateToSelectShop [use-select-shop]',
      });
      navigate('selectShop', { initialValue: initialShopId });
    },
    onSelectEvent: answer.send,
    removeAllListeners: answer.forget,
  };
}

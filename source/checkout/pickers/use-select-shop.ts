import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { selectSearchOptionSchema, type SelectSearchOption } from '../form/order-form.schema';
import { usePickerResult } from './shared/use-picker-result';

type Question = {
  /** The chosen shop's `trpoint`. */
  initialShopId: number | null;
  onSelect: (shop: SelectSearchOption) => void;
};

export function useSelectShop() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const result = usePickerResult('AppEvent.selectShop', selectSearchOptionSchema);
  return {
    navigateToSelectShop({ initialShopId, onSelect }: Question) {
      result.listen(onSelect, {
        message: i18n._('MumxE1'), // Не вдалося вибрати магазин. Спробуйте пізніше
        scope: 'useSelectShop -> navigateToSelectShop [use-select-shop]',
      });
      navigate('selectShop', { initialValue: initialShopId });
    },
    onSelectEvent: result.send,
    removeAllListeners: result.forget,
  };
}

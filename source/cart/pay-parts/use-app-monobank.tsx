import { useModalState } from '../../components/sheets/use-modal-state';
import { useSettingsSwitch } from '../../core/settings/settings.provider';
import { useNavigation } from '../../routing/navigation.model';
import { MonoPayPartsButton } from './mono-pay-parts-button';
import { MonobankPayPartsModal } from './monobank-pay-parts.modal';
import { getLineSize, type PayPartsProduct } from './pay-parts.model';

/** The way to pay one of these in parts: a button, if there is any or may be, and the sheet that it opens. */
export function useAppMonobank(
  products: PayPartsProduct[] | null,
  onOpenChange?: (isOpen: boolean) => void,
  isAwaited = false,
) {
  const { navigate } = useNavigation();
  const isAvailableMonobankPayParts = useSettingsSwitch('monobank') && products?.length !== 0;
  const [isOpen, { open, close }] = useModalState();

  const order = (product: PayPartsProduct) => {
    close();
    navigate('createOrder', { monobankProduct: { articul: product.articul, size: getLineSize(product) } });
  };

  return {
    MonobankButton: isAvailableMonobankPayParts && (
      <MonoPayPartsButton onPress={open} isProgress={isAwaited || !products} />
    ),
    MonobankModal: (
      <MonobankPayPartsModal
        products={products ?? []}
        // The last of them may be sold out while the customer chooses.
        isOpen={isOpen && isAvailableMonobankPayParts}
        onClosed={close}
        onOpenChange={onOpenChange}
        onPressHandler={order}
      />
    ),
  };
}

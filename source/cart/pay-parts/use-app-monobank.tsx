import { useModalState } from '../../components/sheets/use-modal-state';
import { useSettingsSwitch } from '../../core/settings/settings.provider';
import { useNavigation } from '../../routing/navigation.model';
import { MonoPayPartsButton } from './mono-pay-parts-button';
import { MonobankPayPartsModal } from './monobank-pay-parts.modal';
import { getLineSize, type PayPartsProduct } from './pay-parts.model';

/**
 * Returns the button for paying for one of the products in parts, and the sheet that the button opens. If `products` is
 * empty, there is no button. While `products` is null, the button shows that the products are still loading.
 */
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
        // The last of the products may sell out while the customer is choosing.
        isOpen={isOpen && isAvailableMonobankPayParts}
        onClosed={close}
        onOpenChange={onOpenChange}
        onPressHandler={order}
      />
    ),
  };
}

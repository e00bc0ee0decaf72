import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { FoldingPart } from '../../components/scrolling/folding-part';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { PayPartsProduct } from '../pay-parts/pay-parts.model';
import { useAppMonobank } from '../pay-parts/use-app-monobank';

type SubmitCartButtonsBlockProps = {
  isOrderEnabled: boolean;
  isAwaited: boolean;
  payPartsProducts: PayPartsProduct[] | null;
  onPayPartsOpenChange?: (isOpen: boolean) => void;
};

/** The buttons that lead to checkout: with the whole cart, or with one product to pay for in parts. */
export function SubmitCartButtonsBlock({
  isOrderEnabled,
  isAwaited,
  payPartsProducts,
  onPayPartsOpenChange,
}: SubmitCartButtonsBlockProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const { MonobankButton, MonobankModal } = useAppMonobank(payPartsProducts, onPayPartsOpenChange, isAwaited);
  return (
    <View>
      <FoldingPart>
        {isOrderEnabled && (
          <Button primary isProgress={isAwaited} onPress={() => navigate('createOrder')}>
            <ButtonText>{i18n._('GTmYHF') /* Оформити замовлення */}</ButtonText>
          </Button>
        )}
      </FoldingPart>
      <FoldingPart>{MonobankButton && <View style={styles.payParts}>{MonobankButton}</View>}</FoldingPart>
      {MonobankModal}
    </View>
  );
}

const styles = StyleSheet.create({ payParts: { paddingTop: indent.doubleMiddle } });

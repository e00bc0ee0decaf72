import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { FoldingPart } from './folding-part';

/** The ways to checkout. */
export function SubmitCartButtonsBlock({ isOrderEnabled }: { isOrderEnabled: boolean }) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  return (
    <FoldingPart>
      {isOrderEnabled && (
        <Button primary onPress={() => navigate('createOrder')}>
          <ButtonText>{i18n._('GTmYHF') /* Оформити замовлення */}</ButtonText>
        </Button>
      )}
    </FoldingPart>
  );
}

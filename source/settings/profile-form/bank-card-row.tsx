import { StyleSheet } from 'react-native';
import { LoaderDots } from '../../components/loading/loader-dots';
import { SectionHeading } from '../../components/text/section-heading';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useUserBankCard } from '../../orders/refund/use-user-bank-card';
import { useNavigation } from '../../routing/navigation.model';
import { getBankCardInfo } from '../bank-card/bank-card.model';
import { FormLink } from './form-link';

/** The bank card to which the shop pays refunds. */
export function BankCardRow() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const { bankCardNumber, isLoadingBankCardNumber } = useUserBankCard();
  const getAction = () => {
    if (bankCardNumber) return i18n._('u/CpTO'); // Змінити
    return isLoadingBankCardNumber ? '…' : i18n._('7NwxLf'); // Додати
  };
  return (
    <>
      <SectionHeading
        heading={i18n._('xmn0NL') /* Банківська картка */}
        subheading={isLoadingBankCardNumber && <LoaderDots style={styles.dots} />}
      />
      <FormLink
        title={getBankCardInfo(bankCardNumber) || i18n._('qjWGDi') /* Номер банківської картки */}
        text={getAction()}
        isBorderHidden
        disabled={isLoadingBankCardNumber}
        onPress={() => navigate('bankCardScreen')}
      />
    </>
  );
}

const styles = StyleSheet.create({ dots: { transform: [{ scale: 0.5 }] } });

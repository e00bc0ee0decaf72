import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { useCloseWithSession } from '../../account/use-close-with-session';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { AppScreen } from '../../components/frame/app-screen';
import { Icon } from '../../components/icons/icon';
import { Loader } from '../../components/loading/loader';
import { color, font, GLOBAL_STYLES, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { USER_ROLES } from '../../core/session/session.schema';
import { useAppOperations, useSession } from '../../core/stores/app.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { useUserBankCard } from '../../orders/refund/use-user-bank-card';
import { showAlert } from '../../platform/dialogs/alert';
import { SwitchOptionBlock } from '../switch-option.block';
import { getBankCardInfo } from './bank-card.model';

/** The bank card to which the shop pays refunds. */
export function BankCardScreen() {
  const { i18n } = useLocalesContext();
  const { checkAccess } = useAppOperations();
  const session = useSession();
  useCloseWithSession();
  const styles = useStyles();
  const { bankCardNumber, isLoadingBankCardNumber, isLoadingDeleteBankCard, handleDeleteUserBankCard } =
    useUserBankCard();
  const isSignedIn = checkAccess(USER_ROLES, true, session?.role);

  const askToDelete = () =>
    showAlert({
      title: i18n._('Jts6SF'), // Видалити картку?
      buttons: [
        { text: i18n._('K4GvdW') /* Ні */, isCancel: true },
        { text: i18n._('3JzM8K') /* Видалити */, onPress: () => void handleDeleteUserBankCard() },
      ],
      isLasting: true,
    });

  return (
    <AppScreen title={i18n._('xmn0NL') /* Банківська картка */}>
      {isLoadingBankCardNumber ? (
        <Loader fullsScreen hideTitle />
      ) : (
        <>
          <ScrollView
            showsVerticalScrollIndicator={false}
            style={GLOBAL_STYLES.flex}
            contentContainerStyle={styles.content}
          >
            {isSignedIn && (bankCardNumber ? <SavedCard number={bankCardNumber} /> : <NoCard />)}
            <Text style={styles.note}>
              {/* Для того, щоб ми могли переконатися, що ваша картка дійсна, і ми зможемо зарахувати на неї гроші, буде проведена нульова транзакція. */}
              {i18n._('zXy6xh')}
            </Text>
            <Text style={styles.note}>
              {/* Введення інформації картки безпечне - ZELVORA не доступні ці дані. … */}
              {i18n._('1tuxex')}
            </Text>
          </ScrollView>
          {isSignedIn && bankCardNumber !== '' && (
            <Button
              whiteBordered
              isProgress={isLoadingDeleteBankCard}
              onPress={askToDelete}
              style={styles.deleteButton}
            >
              <ButtonText>{i18n._('mUVSY4') /* Видалити картку */}</ButtonText>
            </Button>
          )}
        </>
      )}
    </AppScreen>
  );
}

function SavedCard({ number }: { number: string }) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Icon name="card" width={46} height={32} fill={styles.text.color} />
      <View style={GLOBAL_STYLES.flex}>
        <Text style={[styles.text, styles.bold]}>{getBankCardInfo(number)}</Text>
        {/* Основна картка, на яку ми повернемо вам гроші за повернений товар */}
        <Text style={styles.text}>{i18n._('ojQwm0')}</Text>
      </View>
    </View>
  );
}

function NoCard() {
  const { i18n } = useLocalesContext();
  const warning = useToaster((toaster) => toaster.warning);
  const styles = useStyles();
  const [hasConsent, setHasConsent] = useState(true);

  const add = () => {
    // Для додавання картки потрібно погодиться з правилами і умовами надання та використання даних Вашої банківської картки
    if (!hasConsent) warning(i18n._('11RvDE'));
  };
  return (
    <>
      <Pressable role="button" onPress={add}>
        {({ pressed }) => {
          const ink = pressed ? color.orange : styles.text.color;
          return (
            <View style={[styles.card, styles.addTile, { borderColor: ink }]}>
              <View style={[styles.ring, { borderColor: ink }]}>
                <Icon name="plusThin" width={24} height={24} fill={ink} />
              </View>
              <Text style={[styles.text, { color: ink }]}>{i18n._('R7doGJ') /* Додати картку */}</Text>
            </View>
          );
        }}
      </Pressable>
      {/* Я згоден з правилами і умовами надання та використання даних моєї банківської картки */}
      <SwitchOptionBlock title={i18n._('0z5dz/')} value={hasConsent} onValueChange={setHasConsent} />
    </>
  );
}

const useStyles = createStyle(({ tone }) => ({
  content: { gap: indent.default, padding: indent.default },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.default,
    padding: indent.default,
    borderWidth: 1,
    borderRadius: indent.medial,
    borderColor: tone.border,
    backgroundColor: tone.block,
  },
  addTile: { borderStyle: 'dashed' },
  ring: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderWidth: 1, borderRadius: 20 },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
  bold: { fontWeight: '700' },
  note: {
    fontSize: font.smallFont,
    lineHeight: lineHeight.preDefault,
    color: tone.paleInk,
  },
  deleteButton: { margin: indent.default },
}));

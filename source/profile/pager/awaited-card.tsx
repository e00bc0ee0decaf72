import { StyleSheet, Text, View } from 'react-native';
import { useUserContext } from '../../account-data/user.provider';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Loader } from '../../components/loading/loader';
import { color, font, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { retryFailed } from '../../core/lifecycle/retry-failed';
import { useSession } from '../../core/stores/app.provider';
import { useExclusiveTask } from '../../core/stores/use-exclusive-task';

/** Shown instead of the club card until the customer's record has loaded. */
export function AwaitedCard() {
  const { i18n } = useLocalesContext();
  const customerId = useSession()?.id;
  const isFailed = useUserContext((account) => account.isUserLoadFailed);
  const getUser = useUserContext((account) => account.getUser);
  const { isBusy, run } = useExclusiveTask({ noTimeout: true });
  if (!isFailed) return <Loader />;

  const retry = () => {
    void run('AwaitedCard', async () => void (await getUser(customerId)));
    retryFailed();
  };
  return (
    <View style={styles.failure}>
      {/* Не вдалося отримати дані облікового запису, спробуйте перевантажити сторінку */}
      <Text style={styles.reason}>{i18n._('3S4LTC')}</Text>
      <Button primary isProgress={isBusy} onPress={retry} style={styles.button}>
        <ButtonText>{i18n._('o5kd37') /* Ще раз */}</ButtonText>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { alignItems: 'center', gap: indent.default, paddingHorizontal: indent.extraLarge },
  // The background is light in both themes.
  reason: { fontSize: font.defaultFont, textAlign: 'center', color: color.dark },
  button: { minWidth: 160 },
});

import { SafeAreaView } from 'react-native-safe-area-context';
import { useGoBack } from '../components/frame/use-go-back';
import { ModalizeEasyHeader } from '../components/sheets/modalize-easy-header';
import { GLOBAL_STYLES, MODAL_EDGES } from '../components/theme/style.constants';
import { useLocalesContext } from '../core/languages/locales.provider';

/** Where the prompts in a list of goods lead. */
export function AddSubscriptionScreen() {
  const { i18n } = useLocalesContext();
  const goBack = useGoBack();
  return (
    <SafeAreaView edges={MODAL_EDGES} style={GLOBAL_STYLES.flex}>
      <ModalizeEasyHeader title={i18n._('WfsgnV') /* Підписки */} closeAction={goBack} />
    </SafeAreaView>
  );
}

import { SafeAreaView } from 'react-native-safe-area-context';
import { ModalizeEasyHeader } from '../components/modalize-easy-header';
import { GLOBAL_STYLES, MODAL_EDGES } from '../components/style.constants';
import { useGoBack } from '../components/use-go-back';
import { useLocalesContext } from '../core/locales.provider';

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

import { StyleSheet, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { AppScreen } from '../../components/frame/app-screen';
import { Loader } from '../../components/loading/loader';
import { color, font, GLOBAL_STYLES, indent } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useBoolean } from '../../components/use-boolean';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { WebPage } from '../../platform/views/web-page';
import { isWebUrl } from '../../platform/views/web-page.types';
import type { ScreenProps } from '../../routing/route.types';
import { openEcheck } from './open-echeck';

/** Shows the web page of an e-receipt. If `echeck` is not a web URL, it is shown as text. */
export function EcheckViewScreen({ route: { params } }: ScreenProps<'echeckViewScreen'>) {
  const { i18n } = useLocalesContext();
  const { ink } = useTone();
  const [isLoaded, page] = useBoolean();
  const { echeck } = params;

  return (
    <AppScreen title={i18n._('SSfVvc') /* Чек */}>
      {isWebUrl(echeck) ? (
        <View style={styles.page}>
          <WebPage uri={echeck} onLoad={page.on} />
          {!isLoaded && (
            <View style={styles.loader}>
              <Loader />
            </View>
          )}
        </View>
      ) : (
        <Text selectable style={[GLOBAL_STYLES.flex, styles.text, { color: ink }]}>
          {echeck}
        </Text>
      )}
      <Button whiteBordered onPress={() => void openEcheck(echeck)} style={styles.button}>
        <ButtonText>{i18n._('DB9xAn') /* Зберегти */}</ButtonText>
      </Button>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  // Receipt pages are made for a white background, but few of them set one.
  page: { flex: 1, backgroundColor: color.white },
  loader: { alignItems: 'center', padding: indent.default },
  text: { padding: indent.default, fontSize: font.defaultFont },
  button: { margin: indent.default },
});

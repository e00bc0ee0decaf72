import { StyleSheet, Text } from 'react-native';
import Animated, { FadeInUp, FadeOutDown } from 'react-native-reanimated';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Icon } from '../../components/icons/icon';
import { Loader } from '../../components/loading/loader';
import { Heading } from '../../components/text/heading';
import { font, indent } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { DEFAULT_FILTER_PARAMS } from '../../routing/filter-params.model';
import { useNavigation } from '../../routing/navigation.model';

// Delayed until the lines, which were in the same position, have faded out.
const ENTERING = FadeInUp.delay(150);

/** `isLoading`: lines are still being added to the cart. */
export function EmptyCartBlock({ isLoading }: { isLoading: boolean }) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const { paleInk } = useTone();

  const openCatalogue = () =>
    navigate('productList', {
      headerTitle: i18n._('vj2qy5'), // Каталог
      filterParams: DEFAULT_FILTER_PARAMS,
      prevScreen: 'basket',
    });

  return (
    <>
      <Animated.View entering={ENTERING} exiting={FadeOutDown} style={styles.block}>
        <Icon name="basketSad" width={72} fill={paleInk} style={styles.basket} />
        <Heading level={2} center>
          {i18n._('L8UiTC') /* Кошик порожній */}
        </Heading>
        <Text style={[styles.text, { color: paleInk }]}>{i18n._('gFjxya') /* Почніть покупки зараз! */}</Text>
        <Button primary disabled={isLoading} onPress={openCatalogue} style={styles.button}>
          <ButtonText>{i18n._('QpBNQU') /* В Каталог */}</ButtonText>
        </Button>
      </Animated.View>
      {isLoading && <Loader fullsScreen containerAdditionalStyles={styles.veil} />}
    </>
  );
}

const styles = StyleSheet.create({
  // As large as the container. A larger loader would make the scroll view scrollable.
  veil: { width: '100%', height: '100%' },
  block: { alignItems: 'center', gap: indent.medial, padding: indent.default },
  basket: { marginBottom: indent.medial },
  text: { fontSize: font.defaultFont, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: indent.default },
});

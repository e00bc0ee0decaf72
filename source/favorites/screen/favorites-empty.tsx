import { useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet, Text, View, type RefreshControlProps } from 'react-native';
import Animated, { FadeIn, FadeInUp, FadeOut, FadeOutUp } from 'react-native-reanimated';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Heading } from '../../components/text/heading';
import { font, GLOBAL_STYLES, HALF_DEVICE_HEIGHT, indent, lineHeight } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { createScrollSignals } from '../../product/lists/scroll-signals.model';
import { useNavigation } from '../../routing/navigation.model';
import { LastViewedPile } from './last-viewed-pile';

type FavoritesEmptyBlockProps = { hasPile: boolean; refreshControl: ReactElement<RefreshControlProps> };

export function FavoritesEmptyBlock({ hasPile, refreshControl }: FavoritesEmptyBlockProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const { ink } = useTone();
  const [signals] = useState(() => createScrollSignals());
  return (
    <Animated.View entering={FadeInUp} exiting={FadeOutUp} style={GLOBAL_STYLES.flex}>
      <ScrollView
        testID="favorites-empty"
        refreshControl={refreshControl}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => signals.follow(nativeEvent.contentOffset.y)}
      >
        <View style={styles.message}>
          <Heading level={2} center>
            {i18n._('wScGoC') /* Список обраних товарів порожній */}
          </Heading>
          <Text style={[styles.text, { color: ink }]}>
            {i18n._('nHyEDF') /* Натисніть ❤️ на товарі, який вам сподобався і ми збережемо його тут */}
          </Text>
          <Button primary onPress={() => navigate('initialCatalogScreen')} style={styles.button}>
            <ButtonText>{i18n._('hpLIOd') /* Перейти в каталог */}</ButtonText>
          </Button>
        </View>
        {hasPile && (
          <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.pile}>
            <LastViewedPile signals={signals} />
          </Animated.View>
        )}
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  message: {
    justifyContent: 'center',
    minHeight: Math.max(320, HALF_DEVICE_HEIGHT),
    paddingVertical: indent.extraLarge2,
    paddingHorizontal: 42,
  },
  text: { marginTop: indent.default, fontSize: font.defaultFont, lineHeight: lineHeight.default, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: indent.extraLarge2 },
  pile: { paddingBottom: indent.doubleMiddle },
});

import { memo } from 'react';
import { Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { font, indent, SHADOW_CONFIG } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { PRODUCT_CARD_WIDTH } from '../../product-cards/product-card.constants';
import type { Category } from './list-rows.model';

/** A banner as wide as the list. It offers to subscribe to the category's news by e-mail. */
export const CategorySubscriptionBannerBlock = memo(function CategorySubscriptionBannerBlock(category: Category) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View testID="subscription-banner" style={[styles.box, styles.banner]}>
      <Text style={[styles.text, styles.bannerTitle]}>
        {i18n._('GTPSHV') /* В пошуках тієї самої ідеальної покупки? */} 🥺
      </Text>
      <Text style={[styles.text, styles.bannerDescription]}>
        {i18n._('PLHmhb') /* Оформіть підписку на категорію та отримуйте новинки щотижня на пошту */}
      </Text>
      <SubscribeButton {...category} />
    </View>
  );
});

/** A box in the place of a product card. It offers to subscribe to the category's news by e-mail. */
export const CardBlock = memo(function CardBlock(category: Category) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View testID="subscription-card" style={[styles.box, styles.card]}>
      <View style={styles.cardTexts}>
        <Text style={[styles.text, styles.emoji]}>🧐</Text>
        <Text style={[styles.text, styles.cardTitle]}>{i18n._('MNjqcz') /* Не вдалось знайти що шукали? */}</Text>
        <Text style={styles.text}>
          {i18n._('PLHmhb') /* Оформіть підписку на категорію та отримуйте новинки щотижня на пошту */}
        </Text>
      </View>
      <SubscribeButton {...category} />
    </View>
  );
});

function SubscribeButton({ sectionId, gender }: Category) {
  const { i18n } = useLocalesContext();
  const navigation = useNavigation();
  const styles = useStyles();
  return (
    <Button
      primary
      style={styles.button}
      onPress={() => navigation.navigate('addSubscriptionScreen', { sectionId, gender })}
    >
      <ButtonText style={styles.buttonText}>{i18n._('aDeW7I') /* Хочу новинки! */}</ButtonText>
    </Button>
  );
}

const useStyles = createStyle(({ tone }) => ({
  box: {
    justifyContent: 'center',
    paddingHorizontal: indent.doubleMiddle,
    backgroundColor: tone.block,
  },
  banner: { paddingVertical: indent.extraLarge2, borderRadius: indent.small, ...SHADOW_CONFIG.activeCardShadow },
  card: { flexGrow: 1, width: PRODUCT_CARD_WIDTH, borderRadius: 5 },
  text: { fontSize: font.defaultFont, textAlign: 'center', color: tone.ink },
  bannerTitle: { fontSize: font.largeFont, fontWeight: '700' },
  bannerDescription: { marginTop: indent.medial, marginBottom: 10 },
  cardTexts: { gap: indent.medial },
  emoji: { fontSize: 36 },
  cardTitle: { fontSize: font.pastDefaultFont, fontWeight: '700' },
  button: { height: 49, marginTop: indent.medium },
  buttonText: { fontSize: font.pastDefaultFont },
}));

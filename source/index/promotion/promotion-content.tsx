import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LOG_VIEW_PROMOTION } from '../../analytics/analytics-events.constants';
import { sendAnalyticsEvent } from '../../analytics/use-mobile-analitics';
import type { Promotion } from '../../catalog-data/promotions/promotion.schema';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { useModalState } from '../../components/sheets/use-modal-state';
import { Heading } from '../../components/text/heading';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { PromotionDetailsScreen } from '../../product/offers/promotion-details.modal';
import { DEFAULT_HEIGHT_SET, DEFAULT_WIDTH_SET } from '../banners/banner.constants';
import { SaleSetsProvider } from '../sale-sets/sale-sets.provider';
import { PromotionSaleSets } from './promotion-sale-sets';

export function PromotionContent({ promotion }: { promotion: Promotion }) {
  const { i18n } = useLocalesContext();
  const { ink } = useTone();
  const [areTermsOpen, terms] = useModalState();
  const { id, unique, name, image, shortDescription, description } = promotion;

  useEffect(() => {
    if (!name) return;
    void sendAnalyticsEvent(LOG_VIEW_PROMOTION, {
      creative_name: 'Экран акции',
      creative_slot: 'Преход с банера акции',
      promotion_id: unique,
      promotion_name: name,
    });
  }, [unique, name]);

  return (
    <>
      <View style={styles.content}>
        <Heading level={1} center styleView={styles.inset}>
          {name}
        </Heading>
        {!!image && (
          <Picture
            uri={getImageMobile(image, DEFAULT_WIDTH_SET, DEFAULT_HEIGHT_SET, true)}
            width={DEFAULT_WIDTH_SET}
            height={DEFAULT_HEIGHT_SET}
            resizeMode="cover"
          />
        )}
        {!!shortDescription && <Text style={[styles.text, styles.inset, { color: ink }]}>{shortDescription}</Text>}
        {!!description && (
          <Button whiteBordered onPress={terms.open} style={styles.terms}>
            <ButtonText>{i18n._('PhlY0e') /* Умови акції */}</ButtonText>
          </Button>
        )}
      </View>
      <SaleSetsProvider>
        <PromotionSaleSets promotionId={id} />
      </SaleSetsProvider>
      <PromotionDetailsScreen isOpen={areTermsOpen} unique={unique} onClose={terms.close} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: indent.default, paddingBottom: indent.default },
  inset: { paddingHorizontal: indent.default },
  text: { fontSize: font.defaultFont, lineHeight: lineHeight.default, textAlign: 'center' },
  terms: { marginHorizontal: indent.default },
});

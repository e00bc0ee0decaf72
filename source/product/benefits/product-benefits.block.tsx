import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { IconName } from '../../components/icons/all-drawings';
import { Icon } from '../../components/icons/icon';
import { FadedRow } from '../../components/scrolling/faded-row';
import { DARK_GRADIENT, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { useNavigation } from '../../routing/navigation.model';
import { CustomerRatingBlock } from './customer-rating';
import { getDeliveryText, LINE_BREAK } from './delivery-text';
import { ProductBenefitsItem } from './product-benefits-item';

type ProductBenefitsProps = { rating?: number; unique?: string; price?: number; reviewsNumber?: number };

/** A row of tiles on subjects such as delivery, returns and care. A tap on a tile opens more information. */
export const ProductBenefits = memo(function ProductBenefits({
  rating = 0,
  unique = '',
  price = 0,
  reviewsNumber = 0,
}: ProductBenefitsProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const freeDeliverySumm = useSettingsContext(({ settings }) => settings.freeDeliverySumm);
  const deliveryText = getDeliveryText(price, freeDeliverySumm, i18n);
  const showPage = (page: string) => () => navigate('staticPage', { unique: page });

  return (
    <FadedRow darkColorPreset={DARK_GRADIENT} style={styles.scroll} contentStyle={styles.row}>
      {rating > 0 && <CustomerRatingBlock rating={rating} unique={unique} reviewsNumber={reviewsNumber} />}
      {deliveryText !== null && (
        <ProductBenefitsItem icon={sign('free-delivery')} text={deliveryText} onPress={showPage('dostavka')} />
      )}
      <ProductBenefitsItem
        icon={sign('details')}
        text={i18n._('0N3JfR', { LINE_BREAK }) /* Опис та особливості */}
        onPress={() => navigate('productInfoModal')}
      />
      <ProductBenefitsItem
        icon={sign('giveBack')}
        text={i18n._('YQAYGI', { LINE_BREAK }) /* Гарантія повернення */}
        onPress={showPage('povernennya-tovaru')}
      />
      <ProductBenefitsItem
        icon={sign('credit-card')}
        text={i18n._('o0q/oN', { LINE_BREAK }) /* Зручна оплата */}
        onPress={showPage('oplata')}
      />
      <ProductBenefitsItem
        icon={sign('genuine')}
        text={i18n._('vfqevv', { LINE_BREAK }) /* Оригінальні товари */}
        onPress={showPage('sertifikati-yakosti')}
      />
      <ProductBenefitsItem
        icon={sign('washTub')}
        text={i18n._('ln1LMC', { LINE_BREAK }) /* Склад та догляд */}
        onPress={() => navigate('compositionAndCareModal')}
      />
    </FadedRow>
  );
});

const sign = (name: IconName) => <Icon name={name} width={26} height={26} />;

const styles = StyleSheet.create({
  scroll: { height: 112 },
  row: { alignItems: 'center', gap: indent.medial, paddingHorizontal: indent.doubleMiddle },
});

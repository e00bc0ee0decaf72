import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ProductCard } from '../../../catalog-data/products/product.schema';
import { Button } from '../../../components/buttons/button';
import { ButtonText } from '../../../components/buttons/button-text';
import { getImageMobile } from '../../../components/pictures/image-url';
import { Picture } from '../../../components/pictures/picture';
import { PriceMemo } from '../../../components/prices/price';
import { color, darkTone, font, getCustomFontSize, indent, lightTone } from '../../../components/theme/style.constants';
import { useThemeContext } from '../../../components/theme/theme.provider';
import { useLocalesContext } from '../../../core/languages/locales.provider';
import { BadgeRow } from '../../../product-cards/badges.block';
import { LabelStrip } from '../../../product-cards/labels.block';
import { Likes } from '../../../product-cards/likes';
import { pictureFrame } from '../../../product-cards/picture/picture-frame.styles';
import { getNote } from '../../../product-cards/product-card.model';
import { isReservationOnly } from '../../../product-cards/product-marks.model';
import { ProductTitle } from '../../../product-cards/title/product-title.block';
import { SLIDER_CARD_IMAGE_SIZE as SIZE } from '../slider.constants';
import { useProductMarks } from '../use-product-marks';
import { slideStyles } from './slide.styles';

type SliderProductCardProps = { product: ProductCard; isDeclinated?: boolean; onPress: () => void };

/** The big card of the full-screen slider. */
export const SliderProductCard = memo(function SliderProductCard({
  product,
  isDeclinated = true,
  onPress,
}: SliderProductCardProps) {
  const { i18n } = useLocalesContext();
  const isDark = useThemeContext((theme) => theme.isDark);
  const { badges, label } = useProductMarks(product);
  const { published, price, salePrice, totalLikesAmount } = product;
  const isReserved = isReservationOnly(product);
  const note = getNote(published, isReserved);

  return (
    <Pressable
      testID="slider-card"
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={[slideStyles.card, isDark && slideStyles.cardDARK]}
    >
      <View style={pictureFrame}>
        <Picture
          uri={getImageMobile(product.images[0], SIZE, SIZE, false)}
          width={SIZE}
          height={SIZE}
          resizeMode="cover"
        />
        <LabelStrip label={label} />
        {published && !isReserved && <BadgeRow {...badges} rowStyle={styles.badges} />}
        {published && (
          <Likes
            product={product}
            count={totalLikesAmount > 0 ? String(totalLikesAmount) : null}
            style={styles.likes}
          />
        )}
      </View>
      <View style={styles.text}>
        {published && <ProductTitle product={product} isDeclinated={isDeclinated} style={styles.title} />}
        {published && price !== 0 ? (
          <PriceMemo
            price={price}
            salePrice={salePrice}
            style={styles.priceRow}
            externalSalePriceTextStyle={styles.price}
            externalPriceTextStyle={styles.price}
            oldPriceContainerStyle={styles.oldPrice}
          />
        ) : (
          <Text style={styles.noPrice}>{i18n._('NDSyyz') /* Немає в наявності */}</Text>
        )}
        {note && <Text style={[styles.note, isDark && styles.noteDARK]}>{i18n._(note)}</Text>}
      </View>
      <Button primary onPress={onPress} style={slideStyles.button}>
        <ButtonText style={slideStyles.buttonText}>{i18n._('oyKR8l') /* Замовити собі */}</ButtonText>
      </Button>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  badges: { top: indent.doubleMiddle, left: indent.doubleMiddle },
  likes: { top: indent.doubleMiddle, right: indent.doubleMiddle },
  // No vertical padding, so that the note fits as a third line below the title and the price.
  text: { flex: 1, justifyContent: 'center', paddingHorizontal: indent.doubleMiddle },
  title: { marginBottom: indent.middle, fontSize: font.pastDefaultFont, lineHeight: getCustomFontSize(18) + 1 },
  priceRow: { justifyContent: 'flex-start', gap: indent.medial },
  oldPrice: { paddingHorizontal: 0 },
  price: { fontSize: font.pastDefaultFont, lineHeight: getCustomFontSize(24) },
  noPrice: { fontSize: font.middleFont, color: color.checkbox },
  note: { marginTop: indent.mini, fontSize: font.middleFont, color: lightTone.paleInk },
  noteDARK: { color: darkTone.paleInk },
});

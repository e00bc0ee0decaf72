import { memo, useEffect } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { LOG_VIEW_ITEM_LIST } from '../../analytics/analytics-events.constants';
import { sendAnalyticsEvent } from '../../analytics/use-mobile-analitics';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { getAnalyticsItem } from '../../catalog-data/products/analytics-items.model';
import type { SectionProposals } from '../../catalog-data/products/product.schema';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { FadedRow } from '../../components/scrolling/faded-row';
import { Heading } from '../../components/text/heading';
import { DARK_GRADIENT, LIGHT_GRAY_GRADIENT } from '../../components/theme/style.constants';
import { EasyProductCard } from './easy-product-card';
import { LastCard } from './last-card';
import { getProposalsListName, type ProposalsOrigin } from './proposals.model';
import { useRowStyles } from './proposals.styles';

type ComplementaryProductsProps = { sections: SectionProposals[]; from: ProposalsOrigin };

/** The recommendations, with a row of products for each section. */
export const ComplementaryProducts = memo(function ComplementaryProducts({
  sections,
  from,
}: ComplementaryProductsProps) {
  const styles = useRowStyles();
  return (
    <Animated.View entering={FadeIn} style={styles.area}>
      {sections.map(({ sectionId, proposals, products }) => (
        <ComplementaryProductsBlock
          key={sectionId}
          title={proposals}
          products={products}
          sectionId={sectionId}
          from={from}
        />
      ))}
    </Animated.View>
  );
});

type ComplementaryProductsBlockProps = Pick<SectionProposals, 'products' | 'sectionId'> & {
  title: string;
  from: ProposalsOrigin;
};

const ComplementaryProductsBlock = memo(function ComplementaryProductsBlock({
  title,
  products,
  sectionId,
  from,
}: ComplementaryProductsBlockProps) {
  const styles = useRowStyles();
  const isFocused = useIsScreenFocused();
  const brands = useBrandsContext((store) => store.brands);
  const list = getProposalsListName(from, title);
  const lastProduct = products.at(-1);

  useEffect(() => {
    if (!isFocused || products.length === 0) return;
    const items = products.map((product) => getAnalyticsItem(product, brands));
    void sendAnalyticsEvent(LOG_VIEW_ITEM_LIST, { item_list_name: list, items });
  }, [isFocused, products, brands, list]);

  return (
    <View testID="proposals-row" style={styles.row}>
      <Heading level={2} styleView={styles.heading}>
        {title}
      </Heading>
      {lastProduct && (
        <FadedRow lightColorPreset={LIGHT_GRAY_GRADIENT} darkColorPreset={DARK_GRADIENT} contentStyle={styles.cards}>
          {products.map((product) => (
            <EasyProductCard key={product.id} product={product} list={list} />
          ))}
          <LastCard sectionId={sectionId} product={lastProduct} from={from} />
        </FadedRow>
      )}
    </View>
  );
});

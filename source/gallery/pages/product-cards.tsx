import { FlashList } from '@shopify/flash-list';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ProductCard as ProductRecord } from '../../catalog-data/products/product.schema';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { color, font, GLOBAL_STYLES, indent } from '../../components/theme/style.constants';
import { DISPLAY_OPTIONS, type DisplayOption } from '../../product-cards/display-options.constants';
import { ProductCard } from '../../product-cards/product-card.block';
import { useCardFacts } from '../../product-cards/use-card-facts';
import { createVisibleRows, VisibleRowsProvider } from '../../product-cards/visible-rows.provider';
import { useSpecialProducts } from '../use-special-products';

export const isWholeScreen = true;

const VIEWABILITY = { minimumViewTime: 0 };

export default function ProductCardsPage() {
  const { value, error, reload } = useSpecialProducts();
  const products = useMemo(() => Object.values(value?.productsData ?? {}), [value]);
  const getCardFacts = useCardFacts();
  const [rows] = useState(createVisibleRows);
  const [displayOption, setDisplayOption] = useState<DisplayOption>(DISPLAY_OPTIONS.default);
  const [isOneColumn, setIsOneColumn] = useState(false);
  const [hasFavorite, setHasFavorite] = useState(true);

  const renderCard = ({ item: product }: { item: ProductRecord }) => (
    <View testID={`sample-${product.unique}`} style={styles.cell}>
      <Text style={styles.caption}>{product.unique}</Text>
      <ProductCard
        {...{ product, displayOption, hasFavorite }}
        {...getCardFacts(product)}
        shouldDisplayInOneColumn={isOneColumn}
        list="gallery"
      />
    </View>
  );

  return (
    <View style={GLOBAL_STYLES.flex}>
      <ScrollView horizontal style={styles.bar} contentContainerStyle={styles.choices}>
        <Choice name="one column" isOn={isOneColumn} onPress={() => setIsOneColumn(!isOneColumn)} />
        <Choice name="hasFavorite" isOn={hasFavorite} onPress={() => setHasFavorite(!hasFavorite)} />
        <Choice name="load again" onPress={reload} />
        {Object.values(DISPLAY_OPTIONS).map((option) => (
          <Choice key={option} name={option} isOn={option === displayOption} onPress={() => setDisplayOption(option)} />
        ))}
      </ScrollView>
      {error && <LoadFailedBlock error={error} onRetry={reload} />}
      <VisibleRowsProvider value={rows}>
        <FlashList
          key={String(isOneColumn)}
          testID="samples"
          data={products}
          numColumns={isOneColumn ? 1 : 2}
          keyExtractor={({ unique }) => unique}
          renderItem={renderCard}
          viewabilityConfig={VIEWABILITY}
          onViewableItemsChanged={({ viewableItems }) =>
            rows.setState({ keys: new Set(viewableItems.map(({ item }) => item.id)) })
          }
          contentContainerStyle={styles.list}
        />
      </VisibleRowsProvider>
    </View>
  );
}

function Choice({ name, isOn = false, onPress }: { name: string; isOn?: boolean; onPress: () => void }) {
  return (
    <Text role="button" onPress={onPress} style={[styles.choice, isOn && styles.chosen]}>
      {name}
    </Text>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  choices: { gap: indent.small, padding: indent.medial },
  choice: {
    paddingHorizontal: indent.medial,
    paddingVertical: indent.middle,
    borderRadius: indent.small,
    fontSize: font.smallFont,
    color: color.dark,
    backgroundColor: color.grayLight,
  },
  chosen: { backgroundColor: color.yellowAccent },
  list: { paddingHorizontal: indent.middle },
  cell: { alignItems: 'center', gap: indent.mini, paddingBottom: indent.medial },
  caption: { fontSize: font.smallFont, color: color.gray },
});

import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useCloseWithSession } from '../../account/use-close-with-session';
import { Product } from '../../catalog-data/products/product.model';
import { sectionsContext } from '../../catalog-data/sections/sections.provider';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { line, sign } from '../../components/icons/drawing';
import { Icon } from '../../components/icons/icon';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { ModalizeEasyHeader } from '../../components/sheets/modalize-easy-header';
import { Heading } from '../../components/text/heading';
import { color, font, GLOBAL_STYLES, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useRequiredContext } from '../../core/stores/store';
import { isInStock } from '../../product/page/buying/main-action.model';
import { useSizesGrid } from '../../product/sizes/use-sizes-grid';
import { useNavigation } from '../../routing/navigation.model';
import type { ScreenProps } from '../../routing/route.types';
import { getFollowedSizes } from './followed-sizes.model';
import { SelectSizesListBlock } from './select-sizes-list';
import { useSaveSizes } from './use-save-sizes';

/** Lets the customer choose the sizes of a favourite for which they want notifications. */
export function FavoriteSizesSelectModal({ route, navigation }: ScreenProps<'selectFavoriteSizes'>) {
  const { product } = route.params;
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const { navigate, goBack } = useNavigation();
  const sections = useRequiredContext(sectionsContext);
  useCloseWithSession();
  const [selectedSizes, setSelectedSizes] = useState(() => getFollowedSizes(product.favoriteSizes));

  const grid = useSizesGrid(product.sizesGridId, 'FavoriteSizesSelectModal -> loadSizesGrid', product.id);
  useGridInFront(grid.sizesGrid);

  const { isSaving, saveSizes } = useSaveSizes(product.id, (sizes) => {
    if (!navigation.isFocused()) return;
    navigate('subscribeSuccessScreen', {
      screenType: 'favorites',
      productSizes: Object.keys(product.sizes),
      selectedSizes: sizes,
      section: sections.getState().sections[product.sectionId],
      gender: Product.getExactGender(product),
    });
  });
  const isWaitingForStock = selectedSizes.length > 0 && !selectedSizes.some((size) => isInStock(product, size));

  return (
    <View style={styles.screen}>
      <ModalizeEasyHeader closeAction={goBack} isOnScreen containerStyles={styles.header} />
      <View style={styles.heading}>
        <Icon drawing={BELL} />
        <Heading level={1}>{i18n._('9JIyI+') /* Підписка на розмір */}</Heading>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        style={GLOBAL_STYLES.flex}
        contentContainerStyle={styles.content}
      >
        <SelectSizesInfoBlock />
        {grid.error ? (
          <LoadFailedBlock error={grid.error} isLoading={grid.isLoading} onRetry={grid.reload} />
        ) : (
          // A size chosen while saving would be lost when the screen closes.
          <View style={isSaving && styles.untouchable}>
            <SelectSizesListBlock
              product={product}
              sizesGrid={grid.sizesGrid}
              selectedSizes={selectedSizes}
              onSizeSelect={setSelectedSizes}
            />
          </View>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <Button primary disabled={!grid.sizesGrid} isProgress={isSaving} onPress={() => void saveSizes(selectedSizes)}>
          <ButtonText>
            {
              isWaitingForStock
                ? i18n._('rdT4jX') /* Повідомити про надходження */
                : i18n._('d+6Znu') /* Зберегти підписки */
            }
          </ButtonText>
        </Button>
      </View>
    </View>
  );
}

/**
 * The size table shows the size grid that is in the store, but another screen may have put its own grid there. So
 * whenever this screen comes to the front, it puts its grid into the store.
 */
function useGridInFront(sizesGrid: ReturnType<typeof useSizesGrid>['sizesGrid']) {
  const setSizesGrid = useSizesGridContext((store) => store.setSizesGrid);
  const isFocused = useIsScreenFocused();
  useEffect(() => {
    if (isFocused) setSizesGrid(sizesGrid);
  }, [isFocused, setSizesGrid, sizesGrid]);
}

function SelectSizesInfoBlock() {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View style={styles.info}>
      {/* Виберіть один або декілька розмірів, щоб отримати сповіщення про знижки або наявності товару */}
      <Text style={styles.infoText}>{i18n._('UeoaX5')}</Text>
    </View>
  );
}

const BELL = sign(
  line('M12 2.5V4M5.5 10.5a6.5 6.5 0 0 1 13 0c0 3.8 1.1 5.5 2.5 7H3c1.4-1.5 2.5-3.2 2.5-7z'),
  line('M9.5 20.5a2.8 2.8 0 0 0 5 0'),
);

const useStyles = createStyle(({ colorValue, insets, tone }) => ({
  screen: {
    flex: 1,
    paddingTop: insets.top,
    paddingBottom: insets.bottom,
    backgroundColor: tone.surface,
  },
  header: { paddingBottom: 0 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: indent.medial,
    paddingHorizontal: indent.default,
    paddingBottom: indent.default,
  },
  content: { flexGrow: 1, gap: indent.default, paddingBottom: indent.default },
  info: {
    marginHorizontal: indent.doubleMiddle,
    padding: indent.doubleMiddle,
    borderRadius: indent.small,
    backgroundColor: colorValue(color.attentionInfoBlock, color.colorDiscountsBgDarkBlue),
  },
  infoText: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: tone.ink,
  },
  untouchable: { pointerEvents: 'none' },
  footer: { padding: indent.doubleMiddle, paddingBottom: indent.default },
}));

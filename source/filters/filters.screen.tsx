import { useRef, type ComponentRef, type RefObject } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NeedsReference } from '../catalog-data/reference/needs-reference.block';
import { useFiltersData } from '../catalog/list/use-filters-data';
import { LoadFailedBlock } from '../components/loading/load-failed.block';
import { Loader } from '../components/loading/loader';
import { Collapsible } from '../components/scrolling/collapsible';
import { color, GLOBAL_STYLES, indent } from '../components/theme/style.constants';
import { createStyle } from '../components/theme/theme.provider';
import { useStableCallback } from '../components/use-stable-callback';
import { useLocalesContext } from '../core/languages/locales.provider';
import { keyboard } from '../platform/keyboard/keyboard';
import { Navigation } from '../routing/navigation.model';
import type { ScreenProps } from '../routing/route.types';
import { ApplyFilterButton } from './apply-filter-button';
import { SelectedFiltersLabels } from './chips/selected-filters-labels';
import { FilterHeader } from './filter-header';
import type { PriceEditor } from './price/price-range';
import { PriceSelectBlock } from './price/price-select';
import { FilterSections } from './sections/filter-sections';
import { revealSectionContext, useRevealSection } from './sections/reveal-section';
import { hasChoice, type FilterChange } from './selection/selection.model';
import { useFilterCounts } from './selection/use-filter-counts';
import { useFilterSelection } from './selection/use-filter-selection';

type Scroller = ComponentRef<typeof ScrollView>;
type FiltersProps = Pick<ScreenProps<'filtersModal'>, 'route'>;

/** The reference data in which the values of a filter are looked up. */
const DICTIONARIES = [
  'getSections',
  'getBrands',
  'getSeasons',
  'getCollections',
  'getPromotions',
  'getMaterials',
  'getTags',
  'getProductsColors',
] as const;

/** Keeps the rows under the finger in place when something unfolds above them. A browser does this by itself. */
const KEEP_IN_PLACE = { minIndexForVisible: 0 };

export function FiltersScreen({ route }: FiltersProps) {
  const styles = useStyles();
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, keyboard.useCoveredHeight());
  const scroller = useRef<Scroller>(null);

  return (
    // In a browser, these props keep the focus in a price field when the customer taps a button or a checkbox. If the
    // field lost the focus, it would apply the typed price and load new counts. The sections are disabled meanwhile,
    // and would ignore the tap.
    <View {...keyboard.keepFocusProps} style={[styles.screen, { paddingBottom }]}>
      <FilterHeader scrollRef={scroller} />
      <NeedsReference
        loads={DICTIONARIES}
        waiting={
          <>
            <View testID="filters-loader" style={styles.waiting}>
              <Loader />
            </View>
            <ApplyFilterButton isLoading />
          </>
        }
      >
        <FiltersForm route={route} scroller={scroller} />
      </NeedsReference>
    </View>
  );
}

function FiltersForm({ route, scroller }: FiltersProps & { scroller: RefObject<Scroller | null> }) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const priceEditor = useRef<PriceEditor>(null);
  const start = useRef<ViewInstance>(null);
  const revealSection = useRevealSection(scroller, start);
  const { selection, filterParams, lastChanged, change, clear, getListParams } = useFilterSelection(route.params);
  const { reply, productsCount, error, isLoading, reload } = useFilterCounts(filterParams, route.params);
  const { filtersLimits, selectedSection } = useFiltersData(reply, filterParams, { hasDeeperSections: true });

  // Every tap that changes or applies the filters first ends the typing in a price field. The typed price is applied
  // too, unless the customer clears all filters.
  const finishTyping = () => priceEditor.current?.finish() ?? [];
  const handleFilterValue = useStableCallback((changes: FilterChange[]) => change([...finishTyping(), ...changes]));
  const handleClearAll = useStableCallback(() => {
    finishTyping();
    clear();
  });
  const handleApplyFilters = () =>
    Navigation.replaceOpener(route.key, route.params.targetScreen, getListParams(finishTyping()));

  /** The price is the last section, so scrolling to the end shows its fields and the slider above the keyboard. */
  const keepPriceInView = () => {
    if (!priceEditor.current?.isEditing) return;
    keyboard.scrollToEnd(scroller.current);
  };

  return (
    <>
      {/* Outside the scroll view, because a customer who has just moved the price slider is far from the top. */}
      {error && (
        <LoadFailedBlock
          error={error}
          retryText={i18n._('nuijKr') /* Оновити */}
          isLoading={isLoading}
          onRetry={reload}
          style={styles.failure}
        />
      )}
      <ScrollView
        ref={scroller}
        testID="filter-sections"
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={KEEP_IN_PLACE}
        onLayout={keepPriceInView}
        style={GLOBAL_STYLES.flex}
        contentContainerStyle={styles.content}
      >
        <View ref={start} style={styles.top} />
        <Collapsible isOpen={hasChoice(selection)}>
          <SelectedFiltersLabels
            selectedFilters={selection}
            selectedSection={selectedSection}
            handleFilterValue={handleFilterValue}
            handleClearAll={handleClearAll}
          />
        </Collapsible>
        <revealSectionContext.Provider value={revealSection}>
          <FilterSections
            selection={selection}
            limits={filtersLimits}
            isLoading={isLoading}
            lastChanged={lastChanged}
            handleFilterValue={handleFilterValue}
          />
          <PriceSelectBlock
            editorRef={priceEditor}
            {...filtersLimits.price}
            selectedPriceFrom={selection.price_from}
            selectedPriceTo={selection.price_to}
            handleFilterValue={change}
          />
        </revealSectionContext.Provider>
      </ScrollView>
      <ApplyFilterButton productsCount={productsCount} isLoading={isLoading} handleApplyFilters={handleApplyFilters} />
    </>
  );
}

const useStyles = createStyle(({ colorValue, insets, tone }) => ({
  screen: { flex: 1, paddingTop: insets.top, backgroundColor: tone.surface },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failure: {
    flexGrow: 0,
    gap: indent.doubleMiddle,
    padding: indent.default,
    backgroundColor: colorValue(color.grayLighter, color.colorBlockColorPrimary),
  },
  // The scroll view keeps its first visible row in place when something unfolds. At the very top, this empty row is the
  // first one, so the chips unfold below it and come into view.
  top: { height: 1 },
  content: { paddingBottom: indent.extraLarge },
}));

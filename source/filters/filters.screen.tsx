import { useRef, type ComponentRef, type RefObject } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFiltersData } from '../catalog/list/use-filters-data';
import { useFilterContext } from '../catalog-data/filter/filter.provider';
import { LoadFailedBlock } from '../components/loading/load-failed.block';
import { Loader } from '../components/loading/loader';
import { Collapsible } from '../components/scrolling/collapsible';
import { color, GLOBAL_STYLES, indent } from '../components/theme/style.constants';
import { createStyle } from '../components/theme/theme.provider';
import { useLocalesContext } from '../core/languages/locales.provider';
import { keyboard } from '../platform/keyboard/keyboard';
import { Navigation } from '../routing/navigation.model';
import type { ScreenProps } from '../routing/route.types';
import { ApplyFilterButton } from './apply-filter-button';
import { SelectedFiltersLabels } from './chips/selected-filters-labels';
import { FilterHeader } from './filter-header';
import { PriceSelectBlock } from './price/price-select';
import type { PriceEditor } from './price/price-range';
import { FilterSections } from './sections/filter-sections';
import { hasChoice } from './selection/selection.model';
import { useFilterCounts } from './selection/use-filter-counts';
import { useFilterSelection } from './selection/use-filter-selection';

type Scroller = ComponentRef<typeof ScrollView>;
type FiltersProps = Pick<ScreenProps<'filtersModal'>, 'route'>;

export function FiltersScreen({ route }: FiltersProps) {
  const styles = useStyles();
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, keyboard.useCoveredHeight());
  const areDictionariesLoaded = useFilterContext((store) => store.areDictionariesLoaded);
  const scroller = useRef<Scroller>(null);

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <FilterHeader scrollRef={scroller} />
      {areDictionariesLoaded ? (
        <FiltersForm route={route} scroller={scroller} />
      ) : (
        <>
          <View testID="filters-loader" style={styles.waiting}>
            <Loader />
          </View>
          <ApplyFilterButton isLoading />
        </>
      )}
    </View>
  );
}

function FiltersForm({ route, scroller }: FiltersProps & { scroller: RefObject<Scroller | null> }) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const priceEditor = useRef<PriceEditor>(null);
  const { selection, filterParams, lastChanged, handleFilterValue, handleClearAll, getListParams } = useFilterSelection(
    route.params,
  );
  const { reply, productsCount, error, isLoading, reload } = useFilterCounts(filterParams, route.params);
  const { filtersLimits, selectedSection } = useFiltersData(reply, filterParams);

  const handleApplyFilters = () =>
    Navigation.replaceOpener(route.key, route.params.targetScreen, getListParams(priceEditor.current?.finish() ?? []));

  return (
    <>
      {/* Outside what scrolls: whoever has just moved a thumb is far from the top. */}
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
        onLayout={keyboard.revealFocusedField}
        style={GLOBAL_STYLES.flex}
        contentContainerStyle={styles.content}
      >
        <Collapsible isOpen={hasChoice(selection)}>
          <SelectedFiltersLabels
            selectedFilters={selection}
            selectedSection={selectedSection}
            handleFilterValue={handleFilterValue}
            handleClearAll={handleClearAll}
          />
        </Collapsible>
        <FilterSections
          selection={selection}
          limits={filtersLimits}
          isDisabled={(kind) => isLoading && kind !== lastChanged}
          handleFilterValue={handleFilterValue}
        />
        <PriceSelectBlock
          editorRef={priceEditor}
          {...filtersLimits.price}
          selectedPriceFrom={selection.price_from}
          selectedPriceTo={selection.price_to}
          handleFilterValue={handleFilterValue}
          scrollToEnd={() => scroller.current?.scrollToEnd()}
        />
      </ScrollView>
      <ApplyFilterButton productsCount={productsCount} isLoading={isLoading} handleApplyFilters={handleApplyFilters} />
    </>
  );
}

const useStyles = createStyle(({ colorValue, insets }) => ({
  screen: { flex: 1, paddingTop: insets.top, backgroundColor: colorValue(color.white, color.colorBlockWhite) },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failure: {
    flexGrow: 0,
    gap: indent.doubleMiddle,
    padding: indent.default,
    backgroundColor: colorValue(color.grayLighter, color.colorBlockColorPrimary),
  },
  content: { paddingBottom: indent.extraLarge },
}));

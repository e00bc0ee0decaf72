import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { BottomSheetModal } from '../../components/sheets/bottom-sheet.modal';
import { useModalState } from '../../components/sheets/use-modal-state';
import {
  color,
  DEVICE_WIDTH,
  font,
  indent,
  pressableStyle,
  SMALL_DEVICE,
} from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { calculateNumberOfSelectedFilters } from '../../routing/filter-params.model';
import { useNavigation } from '../../routing/navigation.model';
import type { RouteName } from '../../routing/route.types';
import type { ProductListParams } from '../catalog.routes';
import { SortScreen } from './sort.screen';

export type SortAndFilterProps = {
  routeParams: Pick<ProductListParams, 'filterParams' | 'activeSpecialCategory' | 'newArrivals' | 'outlet'>;
  /** The route that the filters screen opens with the chosen filters, in place of this list. */
  targetScreen: RouteName;
  searchQuery?: string;
  /** Loads the products again. Set only if they have failed to load in the chosen sort order. */
  retryOrder?: () => unknown;
};

const HORIZONTAL_HIT_SLOP = SMALL_DEVICE ? 4 : 12;
const DEFAULT_HIT_SLOP = { top: 0, left: HORIZONTAL_HIT_SLOP, bottom: 0, right: HORIZONTAL_HIT_SLOP };
const SORT_AND_FILTERS_ICON_PARAMS = {
  sort: { name: 'sort-icon', width: 14, height: 14 },
  filter: { name: 'settings', width: 12, height: 12 },
} as const;
const BADGE_SIZE = 20;

/** The sort and filter buttons above a product grid. */
export const SortAndFilterBlock = memo(function SortAndFilterBlock({
  routeParams,
  targetScreen,
  searchQuery,
  retryOrder,
}: SortAndFilterProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();
  const [isSortOpen, sortSheet] = useModalState();
  const { filterParams, activeSpecialCategory, newArrivals, outlet } = routeParams;
  const sortTitle = i18n._('vAq2ko'); // Сортування

  const openFilters = () =>
    navigate('filtersModal', {
      filterParams,
      ...(activeSpecialCategory && { activeSpecialCategory }),
      ...(newArrivals && { newArrivals }),
      ...(outlet && { outlet }),
      targetScreen,
      searchQuery,
    });

  return (
    <View style={styles.bar}>
      <Tab kind="sort" title={sortTitle} onPress={sortSheet.open} />
      <Tab
        kind="filter"
        title={i18n._('DoJLID') /* Фільтри */}
        count={calculateNumberOfSelectedFilters(filterParams)}
        onPress={openFilters}
      />
      <BottomSheetModal title={sortTitle} isOpen={isSortOpen} onClosed={sortSheet.close} adjustToContentHeight>
        <SortScreen routeParams={routeParams} retryOrder={retryOrder} onClosed={sortSheet.close} />
      </BottomSheetModal>
    </View>
  );
});

type TabProps = { kind: keyof typeof SORT_AND_FILTERS_ICON_PARAMS; title: string; count?: number; onPress: () => void };

function Tab({ kind, title, count = 0, onPress }: TabProps) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      hitSlop={DEFAULT_HIT_SLOP}
      onPress={() => onPress()}
      style={(state) => [styles.tab, pressableStyle(state)]}
    >
      <Icon {...SORT_AND_FILTERS_ICON_PARAMS[kind]} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {count > 0 && (
        <View testID="filters-count" style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      )}
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: indent.medial, height: 72 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: indent.medial,
    width: (DEVICE_WIDTH - 3 * indent.medial) / 2,
    height: 44,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: tone.border,
    backgroundColor: tone.block,
  },
  title: {
    flexShrink: 1,
    fontSize: font.defaultFont,
    fontWeight: '600',
    color: tone.ink,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: BADGE_SIZE,
    height: BADGE_SIZE,
    paddingHorizontal: indent.small,
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: color.yellowAccent,
  },
  count: { fontSize: font.smallFont, fontWeight: '700', color: color.dark },
}));

import { Fragment, memo, useMemo, type ReactNode } from 'react';
import type { FilterLimits } from '../../catalog-data/filter/filter-limits.model';
import type { FilterSelection } from '../../catalog-data/filter/filter-selection.model';
import { useFilterDictionaries } from '../../catalog-data/filter/use-filter-dictionaries';
import { getSectionListFirstLevel } from '../../catalog-data/sections/section.model';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ListKind, RecordKind } from '../../routing/filter-params.model';
import { CategorysSelect } from '../categories/categorys-select';
import { ColorsSelectBlock } from '../colors/colors-select';
import type { FilterChange, HandleFilterValue } from '../selection/selection.model';
import { FilterSelectBlock, TagsSelectBlock } from './dictionary-sections';
import { GendersSelectBlock } from './genders-select';
import { splitSizesByFamily, type Counts } from './sections.model';
import { SizesSelectBlock } from './sizes-select';

type FilterSectionsProps = {
  selection: FilterSelection;
  limits: FilterLimits;
  isLoading: boolean;
  /** The kind of filter that was changed last. Its section stays enabled while new counts load. */
  lastChanged: FilterChange['name'] | undefined;
  handleFilterValue: HandleFilterValue;
};

type DictionaryKind = Exclude<RecordKind, 'sections'>;

const useSizesManualSections = ({ sizesManual }: FilterLimits) =>
  useMemo(() => splitSizesByFamily(sizesManual), [sizesManual]);

/** A section for each kind of filter whose values are chosen from a list. */
export const FilterSections = memo(function FilterSections({
  selection,
  limits,
  isLoading,
  lastChanged,
  handleFilterValue,
}: FilterSectionsProps) {
  const { i18n } = useLocalesContext();
  const dictionaries = useFilterDictionaries();
  const sectionsFirstLevel = getSectionListFirstLevel(dictionaries.sections, dictionaries.sectionsList);
  const { shoes, clothes, accessories } = useSizesManualSections(limits);

  const of = (kind: ListKind) => ({ handleFilterValue, disabled: isLoading && kind !== lastChanged });
  const sizes = { ...of('sizes'), selectedFilterSizes: selection.sizes };
  const dictionary = (name: DictionaryKind, productsLimits: Counts) => ({
    ...of(name),
    name,
    data: dictionaries[name],
    list: limits[`${name}List`],
    selectedFiltersList: selection[name],
    productsLimits,
  });

  // In the sequence in which the screen shows them.
  const blocks: Record<ListKind, ReactNode> = {
    sections: (
      <CategorysSelect
        {...of('sections')}
        sectionsFirstLevel={sectionsFirstLevel}
        selectedFilters={selection}
        productsSections={limits.productsSections}
      />
    ),
    genders: (
      <GendersSelectBlock
        {...of('genders')}
        selectedFilterGenders={selection.genders}
        productsGenders={limits.productsGenders}
      />
    ),
    sizes: (
      <>
        <SizesSelectBlock {...sizes} title={i18n._('9x3whq') /* Розмір взуття */} sizesManualsSection={shoes} isShoes />
        <SizesSelectBlock {...sizes} title={i18n._('52VMGK') /* Розмір одягу */} sizesManualsSection={clothes} />
        <SizesSelectBlock
          {...sizes}
          title={i18n._('1zBSdQ') /* Розмір аксесуарів */}
          sizesManualsSection={accessories}
        />
      </>
    ),
    brands: <FilterSelectBlock {...dictionary('brands', limits.productsBrands)} title={i18n._('gUw02H') /* Бренд */} />,
    seasons: (
      <FilterSelectBlock {...dictionary('seasons', limits.productsSeasons)} title={i18n._('K8ApDt') /* Сезон */} />
    ),
    colors: (
      <ColorsSelectBlock
        {...of('colors')}
        filteredColors={limits.colorsList}
        selectedFiltersColors={selection.colors}
        productsColorsLimit={limits.productsColors}
      />
    ),
    collections: (
      <FilterSelectBlock
        {...dictionary('collections', limits.productsCollections)}
        title={i18n._('78K9M3') /* Колекція */}
      />
    ),
    promotions: (
      <FilterSelectBlock
        {...dictionary('promotions', limits.productsPromotions)}
        title={i18n._('xkrKKt') /* Акції */}
      />
    ),
    tags: (
      <TagsSelectBlock
        {...of('tags')}
        tagsList={limits.tagsList}
        selectedFiltersTags={selection.tags}
        selectedFiltersSections={selection.sections}
        sectionsFirstLevel={sectionsFirstLevel}
        productsTagsLimits={limits.productsTags}
      />
    ),
    materials: (
      <FilterSelectBlock
        {...dictionary('materials', limits.productsMaterials)}
        title={i18n._('w88o66') /* Матеріал */}
      />
    ),
  };
  return Object.entries(blocks).map(([kind, block]) => <Fragment key={kind}>{block}</Fragment>);
});

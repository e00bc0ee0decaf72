import { useTagsContext } from '../../catalog-data/tags/tags.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ListKind } from '../../routing/filter-params.model';
import type { FilterValue } from '../selection/selection.model';
import { OptionsSection, type SectionProps } from './options-section';
import { getOfferedTags, getOptions, type Counts } from './sections.model';

type FilterSelectBlockProps = SectionProps & {
  title: string;
  name: ListKind;
  data: Record<string, { name: string }>;
  /** The keys of the values for which the server has returned a number of products. */
  list: FilterValue[];
  selectedFiltersList?: FilterValue[];
  productsLimits: Counts;
};

/** The values of a dictionary: brands, seasons and the like. */
export function FilterSelectBlock({
  name,
  data,
  list,
  selectedFiltersList = [],
  productsLimits,
  ...section
}: FilterSelectBlockProps) {
  return (
    <OptionsSection
      {...section}
      kind={name}
      options={getOptions(list, (key) => data[key]?.name, productsLimits)}
      chosen={selectedFiltersList}
      isHidden={list.length === 0}
    />
  );
}

type TagsSelectBlockProps = SectionProps & {
  tagsList: string[];
  selectedFiltersTags?: string[];
  selectedFiltersSections?: number[];
  sectionsFirstLevel: number[];
  productsTagsLimits: Counts;
};

export function TagsSelectBlock({
  tagsList,
  selectedFiltersTags,
  selectedFiltersSections = [],
  sectionsFirstLevel,
  productsTagsLimits,
  ...section
}: TagsSelectBlockProps) {
  const { i18n } = useLocalesContext();
  const tags = useTagsContext((store) => store.tags);
  return (
    <FilterSelectBlock
      {...section}
      title={i18n._('Kt2ucF') /* Особливості */}
      name="tags"
      data={tags}
      list={getOfferedTags(tagsList, tags, selectedFiltersSections, sectionsFirstLevel)}
      selectedFiltersList={selectedFiltersTags}
      productsLimits={productsTagsLimits}
    />
  );
}

import type { SizeManual } from '../../catalog-data/filter/filter.schema';
import { isParentClothes, isParentShoes } from '../../catalog-data/sections/section.model';
import type { Tag } from '../../catalog-data/tags/tag.schema';
import type { FilterValue } from '../selection/selection.model';

export type Counts = Partial<Record<string, number>>;

/** A value that a section offers. */
export type Option = { value: FilterValue; name: string; count: number };

/** Sums up the chosen names: "Klyvar, +2" for three. */
export const getSummary = ([first = '', ...others]: string[]) =>
  others.length > 0 ? `${first}, +${others.length}` : first;

/** Returns an option for each key that has products and a name, in the sequence of the keys. */
export const getOptions = (
  keys: FilterValue[],
  getName: (key: FilterValue) => string | undefined,
  counts: Counts,
): Option[] =>
  keys.flatMap((value) => {
    const [name, count] = [getName(value), counts[value]];
    return name && count ? { value, name, count } : [];
  });

/**
 * Returns the names in the sequence in which they were chosen. A value that has no products any more is not among the
 * options, so it is left out.
 */
export const getChosenNames = (options: Option[], chosen: FilterValue[]) =>
  chosen.flatMap((key) => options.find(({ value }) => value === key)?.name ?? []);

/**
 * Returns the tags to offer. Until a subsection is chosen, these are only the tags that are marked as `key`, because
 * the others make sense only for some kinds of products.
 */
export function getOfferedTags(tagsList: string[], tags: Record<string, Tag>, chosen: number[], firstLevel: number[]) {
  const [section] = chosen;
  const isWithinSubsection = section !== undefined && !firstLevel.includes(section);
  return isWithinSubsection ? tagsList : tagsList.filter((unique) => tags[unique]?.key);
}

export const splitSizesByFamily = (sizes: SizeManual[]) => ({
  shoes: sizes.filter(({ sectionId }) => isParentShoes(sectionId)),
  clothes: sizes.filter(({ sectionId }) => isParentClothes(sectionId)),
  accessories: sizes.filter(({ sectionId }) => !isParentShoes(sectionId) && !isParentClothes(sectionId)),
});

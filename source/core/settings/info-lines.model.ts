import type { InfoLine } from './settings.schema';

type Lines = InfoLine[] | null | undefined;

/**
 * Only the info lines up to this index of the settings' list can be shown. Indexes start at 0, so these are the first
 * four lines.
 */
export const MAX_INFOLINES = 3;

export const getFilteredInfoLines = (lines: Lines, flag: 'showInHeader' | 'showInCatalog') =>
  (lines ?? []).filter((line, position) => position <= MAX_INFOLINES && line[flag]);

/** All info lines at the top of the home screen have the colours of the first line of type "header". */
export const getFindHeaderInfoLineColorThemeId = (lines: Lines) =>
  lines?.find(({ type }) => type === 'header')?.colorThemeId ?? 0;

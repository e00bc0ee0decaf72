import type { InfoLine } from './settings.schema';

type Lines = InfoLine[] | null | undefined;

/** The last index that counts in the settings' list of info lines. Indexes start at 0, so four lines count. */
export const MAX_INFOLINES = 3;

export const getFilteredInfoLines = (lines: Lines, flag: 'showInHeader' | 'showInCatalog') =>
  (lines ?? []).filter((line, position) => position <= MAX_INFOLINES && line[flag]);

/** All info lines at the top of the home screen have the colours of the first line of type "header". */
export const getFindHeaderInfoLineColorThemeId = (lines: Lines) =>
  lines?.find(({ type }) => type === 'header')?.colorThemeId ?? 0;

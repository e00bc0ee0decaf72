import type { InfoLine } from './settings.schema';

type Lines = InfoLine[] | null | undefined;

/** The last position in the settings' list that counts, so four lines do. */
export const MAX_INFOLINES = 3;

export const getFilteredInfoLines = (lines: Lines, flag: 'showInHeader' | 'showInCatalog') =>
  (lines ?? []).filter((line, position) => position <= MAX_INFOLINES && line[flag]);

/** All lines at the top of the home screen share the colours of one. */
export const getFindHeaderInfoLineColorThemeId = (lines: Lines) =>
  lines?.find(({ type }) => type === 'header')?.colorThemeId ?? 0;

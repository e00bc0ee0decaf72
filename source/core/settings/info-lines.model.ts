import type { InfoLine } from './settings.schema';

/** The last position in the settings' list that counts, so four lines do. */
export const MAX_INFOLINES = 3;

export const getFilteredInfoLines = (lines: InfoLine[] | null | undefined, flag: 'showInHeader' | 'showInCatalog') =>
  (lines ?? []).filter((line, position) => position <= MAX_INFOLINES && line[flag]);

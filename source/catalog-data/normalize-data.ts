/**
 * Converts a list from the server to the format of the stores: the records by key, and the keys in the list's sequence.
 */
export const normalizeDataByKey = <Name extends string, Item extends Record<Name, string | number>>(
  items: Item[],
  name: Name,
): [Record<string, Item>, Item[Name][]] => [
  Object.fromEntries(items.map((item) => [item[name], item])),
  items.map((item) => item[name]),
];

export const normalizeData = <Item extends { id: number }>(items: Item[]) => normalizeDataByKey(items, 'id');

// Shared, because on the phone each `localeCompare` creates a new collator, and the app sorts hundreds of names when it
// starts.
const collator = new Intl.Collator();
export const compareTexts = (first: string, second: string) => collator.compare(first, second);

/** Returns a copy, sorted by name. */
export const sortByName = <Item extends { name: string }>(items: Item[]) =>
  [...items].sort((first, second) => compareTexts(first.name, second.name));

/** Returns a copy, sorted by position. Records without a position come first. */
export const sortByPosition = <Item extends { position: number | null }>(items: Item[]) =>
  [...items].sort((first, second) => (first.position ?? 0) - (second.position ?? 0));

/** Converts keys back to records, in the sequence of the keys. Keys without a record are left out. */
export const pickRecords = <Item>(records: Record<string, Item>, keys: readonly (string | number)[]): Item[] =>
  keys.flatMap((key) => records[key] ?? []);

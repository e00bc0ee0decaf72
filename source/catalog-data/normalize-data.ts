/** A list of the server as the stores hold it: its records by key, and the keys in the list's order. */
export const normalizeDataByKey = <Name extends string, Item extends Record<Name, string | number>>(
  items: Item[],
  name: Name,
): [Record<string, Item>, Item[Name][]] => [
  Object.fromEntries(items.map((item) => [item[name], item])),
  items.map((item) => item[name]),
];

export const normalizeData = <Item extends { id: number }>(items: Item[]) => normalizeDataByKey(items, 'id');

// One for all: on the phone each `localeCompare` makes a collator of its own, and the start sorts hundreds of names.
const collator = new Intl.Collator();
export const compareTexts = (first: string, second: string) => collator.compare(first, second);

/** A copy in the order of the names. */
export const sortByName = <Item extends { name: string }>(items: Item[]) =>
  [...items].sort((first, second) => compareTexts(first.name, second.name));

/** A copy in the order of the positions; a record without one comes first. */
export const sortByPosition = <Item extends { position: number | null }>(items: Item[]) =>
  [...items].sort((first, second) => (first.position ?? 0) - (second.position ?? 0));

/** The way back: the records of the keys, in their order, without those that the map lacks. */
export const pickRecords = <Item>(records: Record<string, Item>, keys: readonly (string | number)[]): Item[] =>
  keys.flatMap((key) => records[key] ?? []);

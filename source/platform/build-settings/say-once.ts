const said = new Set<string>();

/** Tells whoever builds the app what it goes without, and no more than once. */
export function sayOnce(text: string) {
  if (said.has(text)) return;
  said.add(text);
  console.info(text); // eslint-disable-line no-console
}

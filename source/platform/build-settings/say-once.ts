const said = new Set<string>();

/** Logs what this build lacks, for whoever builds the app. Each text is logged only once. */
export function sayOnce(text: string) {
  if (said.has(text)) return;
  said.add(text);
  console.info(text); // eslint-disable-line no-console
}

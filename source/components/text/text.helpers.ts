export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The noun of a section's name, which ends it: "Жіночі кросівки". */
export const extractSectionByName = (name: string) => name.split(' ').at(-1)!;

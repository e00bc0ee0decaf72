export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Returns the noun in a section's name. It is the last word, as in "Жіночі кросівки". */
export const extractSectionByName = (name: string) => name.split(' ').at(-1)!;

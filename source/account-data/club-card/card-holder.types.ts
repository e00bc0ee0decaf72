/** The person to whom a club card is issued. */
export type CardHolder = {
  surname: string;
  name: string;
  /** "dd.mm.yyyy". */
  birthday: string;
};

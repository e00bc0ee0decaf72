/** Whom a club card is made out to. */
export type CardHolder = {
  surname: string;
  name: string;
  /** "dd.mm.yyyy". */
  birthday: string;
};

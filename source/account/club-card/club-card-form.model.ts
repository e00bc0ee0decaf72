import type { CardHolder } from '../../account-data/club-card/card-holder.types';
import type { User } from '../../core/user/user.schema';

type Nullable<Fields> = { [Key in keyof Fields]: Fields[Key] | null };

/** The form's initial values, from the record of the customer or of their club card. */
export const toCardHolder = (record: Nullable<CardHolder> | null): CardHolder => ({
  surname: record?.surname ?? '',
  name: record?.name ?? '',
  birthday: record?.birthday ?? '',
});

/** Removes the space that phone keyboards often add after a name, because the server refuses it. */
export const trimNames = ({ surname, name, birthday }: CardHolder): CardHolder => ({
  surname: surname.trim(),
  name: name.trim(),
  birthday,
});

export const findEmptyField = ({ surname, name, birthday }: CardHolder) =>
  (!surname && 'surname') || (!name && 'name') || (!birthday && 'birthday') || null;

/** Whether the customer has a card and the profile already has this data, so that there is nothing to send. */
export const isHolderUpToDate = (holder: CardHolder, user: User | null) =>
  Boolean(user?.card) &&
  user?.surname === holder.surname &&
  user.name === holder.name &&
  user.birthday === holder.birthday;

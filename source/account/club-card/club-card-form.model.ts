import type { CardHolder } from '../../account-data/club-card/card-holder.types';
import type { User } from '../../core/user/user.schema';

type Nullable<Fields> = { [Key in keyof Fields]: Fields[Key] | null };

/** The form as the server's record fills it: the customer's own, or that of his card. */
export const toCardHolder = (record: Nullable<CardHolder> | null): CardHolder => ({
  surname: record?.surname ?? '',
  name: record?.name ?? '',
  birthday: record?.birthday ?? '',
});

/** The phone's keyboard likes to end a name with a blank, which the server refuses. */
export const trimNames = ({ surname, name, birthday }: CardHolder): CardHolder => ({
  surname: surname.trim(),
  name: name.trim(),
  birthday,
});

export const findEmptyField = ({ surname, name, birthday }: CardHolder) =>
  (!surname && 'surname') || (!name && 'name') || (!birthday && 'birthday') || null;

/** A card holder whose profile says the same already: there is nothing to send. */
export const isHolderUpToDate = (holder: CardHolder, user: User | null) =>
  Boolean(user?.card) &&
  user?.surname === holder.surname &&
  user.name === holder.name &&
  user.birthday === holder.birthday;

import type { I18n } from '@lingui/core';
import type { Section } from '../../catalog-data/sections/section.schema';
import { User } from '../../core/user/user.model';
import type { UserNotifications } from '../../core/user/user.schema';
import type { SectionFavorite } from './subscription.schema';

export const isSameSubscription = (one: SectionFavorite, other: SectionFavorite) =>
  one.sectionId === other.sectionId && one.sex === other.sex;

const getGenderWord = (gender: string, i18n: I18n) => {
  const words: Record<string, string> = User.getGenderWhoseNames(i18n);
  return words[gender] ?? '';
};

/** The name of a subscription, such as "Жіночі кросівки"; only the first word if the shop no longer has the section. */
export const getSubscriptionName = (gender: string, section: Section | undefined, i18n: I18n) =>
  `${getGenderWord(gender, i18n)} ${(section?.plural || section?.name || '').toLowerCase()}`.trim();

export const CHANNELS = [
  'emailNotifications',
  'smsNotifications',
  'viberNotifications',
  'mobilePushNotifications',
] as const;
export const KINDS = ['promotions', 'lowStocks', 'discounts', 'favoriteSections'] as const;
export type Channel = (typeof CHANNELS)[number];
export type Kind = (typeof KINDS)[number];

/** `unsubscriptionTypes` lists the kinds of notification that are switched off. */
export const isKindOn = ({ unsubscriptionTypes }: UserNotifications, kind: Kind) =>
  !unsubscriptionTypes?.includes(kind);

export function switchKind(record: UserNotifications, kind: Kind, isOn: boolean): UserNotifications {
  const others = record.unsubscriptionTypes?.filter((other) => other !== kind) ?? [];
  return { ...record, unsubscriptionTypes: isOn ? others : [...others, kind] };
}

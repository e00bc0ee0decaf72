import { buildSettings } from '../../platform/build-settings/build-settings';

/** The numbers that the phone popup lists: as they are shown, and as they are dialled. */
export const SUPPORT_PHONES = buildSettings.supportPhones;
export const SUPPORT_PHONE_NUMBERS = SUPPORT_PHONES.map(({ title, phone }) => ({ title, link: `tel:${phone}` }));

export const TELEGRAM_CHAT_BOT_LINK = buildSettings.telegramChatBotLink;
export const VIBER_CHAT_BOT_LINK = `viber://pa?chatURI=${buildSettings.viberAccount}`;
export const VIBER_SUPPORT_LINK = buildSettings.viberSupportLink;

export const SUPPORT_APPLICATION_EMAIL = buildSettings.supportApplicationEmail;
export const MAILTO_SUPPORT_APPLICATION_EMAIL = `mailto:${SUPPORT_APPLICATION_EMAIL}`;
export const SUPPORT_GENERAL_EMAIL = buildSettings.supportGeneralEmail;
export const MAILTO_SUPPORT_GENERAL_EMAIL = `mailto:${SUPPORT_GENERAL_EMAIL}`;

import type { BuildSettings } from '../source/platform/build-settings/build-settings.types';

/**
 * The app's settings in a browser. They come from the same environment variables as those of a phone's build. If the
 * URL of the site, the marketing service or the video player is not set, the app uses this server instead. `site` is
 * the URL by which the browser has reached this server.
 *
 * If `CHAIN_SITE` is set, the app sends its requests to this server, which passes them on. `CHAIN_SITE` itself counts as
 * the stage site, so that links to it open in the app.
 */
export function readBuildSettings(site: string): BuildSettings {
  const { env } = process;
  return {
    buildEnv: env.EXPO_PUBLIC_BUILD_ENV ?? 'development',
    productionSite: env.CHAIN_SITE ? site : (env.EXPO_PUBLIC_PRODUCTION_SITE ?? site),
    stageSite: env.CHAIN_SITE ?? env.EXPO_PUBLIC_STAGE_SITE ?? site,
    devSite: env.EXPO_PUBLIC_DEV_SITE ?? site,
    marketingUrl: env.EXPO_PUBLIC_MARKETING_URL ?? `${site}/marketing`,
    marketingCredential: env.EXPO_PUBLIC_MARKETING_CREDENTIAL ?? 'shop-server',
    videoPlayerUrl: env.EXPO_PUBLIC_VIDEO_PLAYER_URL ?? `${site}/video/`,
    botCheckSiteKey: env.EXPO_PUBLIC_BOT_CHECK_SITE_KEY ?? 'shop-server',
    googleWebClientId: env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? 'shop-server',
    googleIosClientId: env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? 'shop-server',
    playStoreLink: env.EXPO_PUBLIC_PLAY_STORE_LINK ?? 'market://details?id=ua.zelvora',
    appStoreLink: env.EXPO_PUBLIC_APP_STORE_LINK ?? '',
    hotPhone: env.EXPO_PUBLIC_HOT_PHONE ?? '0 800 500 700',
    adminPhones: JSON.parse(env.EXPO_PUBLIC_ADMIN_PHONES ?? 'null') ?? [
      { title: '(044) 390 50 10', phone: '+380443905010' },
      { title: '(050) 390 50 10', phone: '+380503905010' },
      { title: '(067) 390 50 10', phone: '+380673905010' },
    ],
    supportPhones: JSON.parse(env.EXPO_PUBLIC_SUPPORT_PHONES ?? 'null') ?? [
      { title: '+38 050 390 50 20', phone: '+380503905020' },
      { title: '+38 067 390 50 20', phone: '+380673905020' },
      { title: '+38 063 390 50 20', phone: '+380633905020' },
      { title: '0 800 500 700', phone: '0800500700' },
    ],
    supportApplicationEmail: env.EXPO_PUBLIC_SUPPORT_APPLICATION_EMAIL ?? 'app@zelvora.example',
    supportGeneralEmail: env.EXPO_PUBLIC_SUPPORT_GENERAL_EMAIL ?? 'support@zelvora.example',
    telegramChatBotLink: env.EXPO_PUBLIC_TELEGRAM_CHAT_BOT_LINK ?? 'https://t.me/zelvora_example_bot',
    viberAccount: env.EXPO_PUBLIC_VIBER_ACCOUNT ?? 'zelvora-example',
    viberSupportLink: env.EXPO_PUBLIC_VIBER_SUPPORT_LINK ?? 'https://viber.example/zelvora',
  };
}

import { existsSync } from 'node:fs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import { withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

// Adds to app.json what depends on the build's settings, and what it has no words for.

const googleServicesFile =
  process.env.GOOGLE_SERVICES_FILE ?? (existsSync('google-services.json') ? 'google-services.json' : undefined);

const { EXPO_PUBLIC_PRODUCTION_SITE, EXPO_PUBLIC_STAGE_SITE, EXPO_PUBLIC_DEV_SITE } = process.env;
const siteHosts = [EXPO_PUBLIC_PRODUCTION_SITE, EXPO_PUBLIC_STAGE_SITE, EXPO_PUBLIC_DEV_SITE].flatMap((site) =>
  site?.startsWith('https://') ? new URL(site).hostname : [],
);

/** Links to the chain's site open the app. One filter a host: a host that fails Android's check spoils its filter. */
const intentFilters = [...new Set(siteHosts)].map((host) => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: { scheme: 'https', host },
}));

/** Android tells whether an address can be opened only for the schemes that the app has named. */
const withKnownSchemes: ConfigPlugin<string[]> = (config, schemes) =>
  withAndroidManifest(config, (mod) => {
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    mod.modResults.manifest.queries = [{ intent }];
    return mod;
  });

export default function completeConfig({ config }: ConfigContext) {
  const completed = { ...config, android: { ...config.android, googleServicesFile, intentFilters } } as ExpoConfig;
  return withKnownSchemes(completed, ['http', 'https', 'mailto', 'market', 'tel', 'tg', 'viber']);
}

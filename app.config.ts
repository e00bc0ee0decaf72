import { existsSync } from 'node:fs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withMainActivity,
  withPlugins,
  type ConfigPlugin,
} from 'expo/config-plugins';

// Adds to app.json what depends on the build's settings, and what it has no words for.

const versionCode = Number(process.env.VERSION_CODE || 1);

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

/** Said outright, so that no package can allow it. A debug build overrides it, to reach the shop server. */
const withoutCleartext: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).$['android:usesCleartextTraffic'] = 'false';
    return mod;
  });

/**
 * Android renews an activity with the link or the pressed notification of its first launch, and a shared cart would come
 * twice. A new link it hands over at once: where JavaScript does not run yet, the intent has to keep it.
 */
const withFreshIntents: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const start = '    super.onCreate(null)\n  }\n';
    const changed = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)
${start}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
    const { contents } = mod.modResults;
    if (contents.includes(changed)) return mod;
    if (!contents.includes(start)) throw new Error('The main activity does not start as expected');
    mod.modResults.contents = contents
      .replace(start, changed)
      .replace('import ', 'import android.content.Intent\nimport ');
    return mod;
  });

const withSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    const line = "apply from: '../../scripts/signing.gradle'";
    if (!mod.modResults.contents.includes(line)) mod.modResults.contents += `\n${line}\n`;
    return mod;
  });

export default function completeConfig({ config }: ConfigContext) {
  const android = { ...config.android, versionCode, googleServicesFile, intentFilters };
  return withPlugins({ ...config, android } as ExpoConfig, [
    [withKnownSchemes, ['http', 'https', 'mailto', 'market', 'tel', 'tg', 'viber']],
    withoutCleartext,
    withFreshIntents,
    withSigning,
  ]);
}

// What a build for customers needs of its settings. Plain JavaScript, because the bundler's config reads it too.

const SIGNING = ['SIGNING_KEY_ALIAS', 'SIGNING_KEY_PASSWORD', 'VERSION_CODE'];

/**
 * The sentence that says why these settings make no release, if they don't.
 * @param {Record<string, string | undefined>} settings
 */
function findReleaseFault(settings) {
  const { EXPO_PUBLIC_PRODUCTION_SITE: site, VERSION_CODE: versionCode, SIGNING_KEY_FILE: keyFile } = settings;
  if (!site || !/^https:\/\/\S*[^\s/]$/.test(site) || !URL.canParse(site)) {
    const state = site ? `"${site}"` : 'not set';
    return `A release needs the chain's https address, without a slash at the end, in EXPO_PUBLIC_PRODUCTION_SITE, which is ${state}.`;
  }
  if (versionCode && !/^[1-9]\d*$/.test(versionCode)) {
    return `VERSION_CODE has to be a whole number from 1 up, and is "${versionCode}".`;
  }
  const missing = keyFile ? SIGNING.filter((name) => !settings[name]) : [];
  if (missing.length > 0) return `A release that is signed for the store also needs ${missing.join(', ')}.`;
}

function stopWrongRelease() {
  const fault = findReleaseFault(process.env);
  if (!fault) return;
  // A thrown error would bury the sentence under the tools' stack.
  console.error(fault);
  process.exit(1);
}

/**
 * Every release passes the bundler, whether our command, Gradle or Android Studio began it.
 * @param {import('expo/metro-config').MetroConfig} config
 */
function guardRelease(config) {
  const { getTransformOptions } = config.transformer;
  config.transformer.getTransformOptions = (entries, options, ...rest) => {
    if (options.platform !== 'web' && !options.dev) stopWrongRelease();
    return getTransformOptions(entries, options, ...rest);
  };
  return config;
}

module.exports = { findReleaseFault, guardRelease, stopWrongRelease };

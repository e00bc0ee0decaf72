/* eslint-disable @typescript-eslint/no-require-imports */

// The phone's engine may come without plural rules. They are large, so they wait for the first text with a
// number in it; the library that asks for them does so while drawing and can't wait itself.
if (!Intl.PluralRules) {
  Object.defineProperty(Intl, 'PluralRules', {
    configurable: true,
    get() {
      require('@formatjs/intl-pluralrules/polyfill-force.js');
      require('@formatjs/intl-pluralrules/locale-data/uk.js');
      require('@formatjs/intl-pluralrules/locale-data/ru.js');
      return Intl.PluralRules;
    },
  });
}

export {};

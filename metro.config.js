const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Components keep their names in the page as they do on the phone: in the log of a draw failure, and for the bench.
config.transformer.minifierConfig.keep_fnames = true;

module.exports = config;

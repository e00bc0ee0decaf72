module.exports = (api) => {
  const isPage = api.caller((caller) => caller?.platform === 'web');
  if (!isPage) return { presets: ['babel-preset-expo'] };

  // On the phone each worklet also travels as a text, for the thread that moves things. A page has no such thread.
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
  };
};

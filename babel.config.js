module.exports = (api) => {
  const isPage = api.caller((caller) => caller?.platform === 'web');
  if (!isPage) return { presets: ['babel-preset-expo'] };

  // On the phone, the bundle also contains each worklet as a string, for the thread that runs animations. A browser
  // page has no such thread.
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
  };
};

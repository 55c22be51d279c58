/**
 * MapLibre's worker can load further scripts by an address known only while it runs. That call is
 * the browser's business: left alone, it would stop the bundler.
 */
const leaveWorkerImports = () => ({
  visitor: {
    Import: (path, { filename }) => {
      if (filename?.includes('maplibre-gl-worker')) {
        path.parentPath.addComment('leading', ' @metro-ignore ');
      }
    },
  },
});

/** Phones run a worklet in another thread and need its text for that; a browser never reads it. */
const workletsWithoutTexts = () => ({
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
});

module.exports = api => {
  const isForBrowser = api.caller(caller => caller?.platform === 'web');
  const presets = isForBrowser
    ? [workletsWithoutTexts, ['babel-preset-expo', { worklets: false, reanimated: false }]]
    : ['babel-preset-expo'];
  return { presets, plugins: [leaveWorkerImports] };
};

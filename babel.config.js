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

module.exports = api => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], plugins: [leaveWorkerImports] };
};

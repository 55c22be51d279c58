const { existsSync, readFileSync } = require('node:fs');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings of a build are part of its code: other settings need other cached files. `.env` is
// read here because the bundler itself takes it up only later.
const settings = existsSync('.env') ? readFileSync('.env', 'utf8') : '';
const babel = readFileSync('babel.config.js', 'utf8');
config.cacheVersion = JSON.stringify([getConfig(__dirname).exp.extra, settings, babel]);

/** What loads code can not itself be loaded by it. */
const loaders = ['buildAsyncRequire', 'loadBundle'].map(name =>
  require.resolve(`expo/src/async-require/${name}.ts`),
);

// A module runs when it is first used: at the start only what the first screen needs.
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: { blockList: Object.fromEntries(loaders.map(file => [file, true])) },
  },
});

// The browser's reader of codes.
config.resolver.assetExts.push('wasm');

module.exports = config;

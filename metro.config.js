const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings of a build are part of its code: other settings need other cached files.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// The browser's reader of codes.
config.resolver.assetExts.push('wasm');

module.exports = config;

const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { getTransformOptions } = config.transformer;

// A module runs when it is first needed and not when the app starts.
config.transformer.getTransformOptions = async (...request) => {
  const options = await getTransformOptions(...request);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// The barcode reader of a browser, which the app serves itself.
config.resolver.assetExts.push('wasm');

// Tests empty these folders at any time, which would end a development server that watches them.
const outputs = ['build', 'e2e/pictures'].map((folder) => join(__dirname, folder).replace(/\W/g, '\\$&'));
config.resolver.blockList = [config.resolver.blockList, new RegExp(`^(${outputs.join('|')})([\\\\/]|$)`)].flat();

// A browser bundle has the build's configuration compiled in, and the cache doesn't notice when that changes.
const { EDITION, APP_ENVIRONMENT, LOCAL_BACKEND_URL } = process.env;
config.cacheVersion = [config.cacheVersion, EDITION, APP_ENVIRONMENT, LOCAL_BACKEND_URL].filter(Boolean).join(' ');

module.exports = config;

const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { unstableBeforeAssetSerializationDebugIdPlugin } = require('@sentry/react-native/metro');
const app = require('./app.config');
const { leftOut } = require('./tools/bundler/left-out');
const { splitSharedCode } = require('./tools/bundler/split-shared-code');

const config = getDefaultConfig(__dirname, {
  // By this id the crash reporter finds the source map of a phone's bundle. Browsers report to a service of our own.
  unstable_beforeAssetSerializationPlugins: [
    (bundle) =>
      bundle.graph.transformOptions.platform === 'web'
        ? bundle.premodules
        : unstableBeforeAssetSerializationDebugIdPlugin(bundle),
  ],
});
const { getTransformOptions } = config.transformer;

// A module runs when it is first needed and not when the app starts.
config.transformer.getTransformOptions = async (...request) => {
  const options = await getTransformOptions(...request);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

config.transformer.ownWorker = config.transformerPath;
config.transformerPath = require.resolve('./tools/bundler/transform-worker');

// What a browser fetches before a member is home, or somebody new is welcomed.
config.serializer.customSerializer = splitSharedCode(config.serializer.customSerializer, {
  everyStart: [
    'packages/app/src/app/root',
    'packages/app/src/workers/start-workers',
    'node_modules/@launchdarkly/js-client-sdk/',
  ],
  firstScreens: [
    'packages/app/src/home-tab/pc-home-tab',
    'packages/app/src/partner-home-tab/home-tab-2024',
    'packages/app/src/screens/welcome/welcome-page',
    'node_modules/contentful/',
  ],
});

config.resolver.resolveRequest = (context, name, platform) =>
  leftOut.includes(name) || isUnusedTheme(context.originModulePath, name)
    ? { type: 'empty' }
    : context.resolveRequest(inOneForm(context, name), name, platform);

// This library comes as ES modules and in the older form. Its callers want both, and the app would carry it twice.
const inOneForm = (context, name) => (name === '@sentry/core' ? { ...context, isESMImport: true } : context);

// The app takes no more than its theme from this library, which runs all of React Native's components at the start.
const isUnusedTheme = (origin, name) =>
  name === 'react-native-web/dist/index' && origin.includes('/styled-components/');

// The barcode reader of a browser, which the app serves itself.
config.resolver.assetExts.push('wasm');

// Tests empty these folders at any time, which would end a development server that watches them.
const outputs = ['build', 'e2e/pictures'].map((folder) => join(__dirname, folder).replace(/\W/g, '\\$&'));
config.resolver.blockList = [config.resolver.blockList, new RegExp(`^(${outputs.join('|')})([\\\\/]|$)`)].flat();

// A browser bundle has the app's description compiled in, with all addresses and keys, and a phone's is mended on the way.
// The cache notices neither when it changes.
const mend = readFileSync(join(__dirname, 'tools/bundler/keep-awaited-values.js'), 'utf8');
config.cacheVersion = [config.cacheVersion, JSON.stringify(app), mend].join(' ');

module.exports = config;

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { getTransformOptions } = config.transformer;

// A module runs when it is first needed and not when the app starts.
config.transformer.getTransformOptions = async (...request) => {
  const options = await getTransformOptions(...request);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;

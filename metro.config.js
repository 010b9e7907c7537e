const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { getTransformOptions } = config.transformer;

// A module runs when it is first needed and not when the app starts. The development server can't do that: it would
// not find the modules of screens that load later.
config.transformer.getTransformOptions = async (entryPoints, request, ...rest) => {
  const options = await getTransformOptions(entryPoints, request, ...rest);
  return { ...options, transform: { ...options.transform, inlineRequires: !request.dev } };
};

module.exports = config;

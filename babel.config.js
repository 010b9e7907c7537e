module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: ['./tools/bundler/keep-awaited-values'],
    overrides: [
      {
        // It reads React Native's version from the package's manifest, which the preset takes for a private module.
        test: (file) => Boolean(file?.endsWith('custom-user-agent.ts')),
        presets: [['babel-preset-expo', { disableDeepImportWarnings: true }]],
      },
    ],
    // Metro loads `import()` by itself; Jest needs it turned into `require`.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};

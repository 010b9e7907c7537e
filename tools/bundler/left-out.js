/** Modules that nothing needs. */
exports.leftOut = [
  // It replaces the system's `URL` with one that can't even check an address, for the live channel's client.
  'react-native-url-polyfill/auto',
  // They film web pages for the crash reporter.
  '@sentry-internal/replay',
  '@sentry-internal/replay-canvas',
];

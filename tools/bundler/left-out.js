/**
 * Modules that replace the system's own with less, and that nothing needs: the live channel's client brings a `URL` that
 * can't even check an address.
 */
exports.leftOut = ['react-native-url-polyfill/auto'];

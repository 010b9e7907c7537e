// As much of Node, and of the helpers of Jest's that want it, as the tests and their tools call.
const randomBytes = (count) => Uint8Array.from({ length: count }, () => Math.random() * 256);
const toHex = (bytes) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

module.exports = {
  randomBytes,
  randomUUID: () => toHex(randomBytes(16)).replace(/^(.{8})(.{4}).(.{3}).(.{3})/, '$1-$2-4$3-8$4-'),
  isPromise: (value) => typeof value?.then === 'function',
  separateMessageFromStack: (content) => ({ message: content, stack: '' }),
  formatStackTrace: (stack) => stack,
};

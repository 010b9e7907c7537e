// Expo reads this file itself and can't strip the types of a TypeScript one on every Node version.
require('tsx/cjs');

module.exports = require('./configuration/app.ts').app;

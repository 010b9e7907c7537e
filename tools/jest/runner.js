// A worker that has drawn many screens takes a second to free its memory, and Jest then speaks of open handles. One that
// has nothing left to do ends without that. Node prints an error that ends a worker only after this event.
if (process.argv[1].includes('jest-worker')) process.once('exit', (code) => code || process.exit());

module.exports = require('jest-circus/runner');

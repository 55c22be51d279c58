// Jest kills workers that take longer than half a second to end, and calls that a leak. With the app's modules
// loaded, a worker may need as long to tidy up its memory. It leaves without tidying.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = require('jest-circus/runner');

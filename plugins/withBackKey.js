const { withMainActivity } = require('expo/config-plugins');
const { amend } = require('./amend');

const aside = `// Android ends an activity that the app's icon doesn't open itself.
      moveTaskToBack(true)`;

/** The back key on the first screen puts the app aside, and ends nothing. */
module.exports = config =>
  withMainActivity(
    config,
    amend(/(?:\/\/ .*\n\s*)+super\.invokeDefaultOnBackPressed\(\)(?=\n\s*}\n}\n)/, aside),
  );

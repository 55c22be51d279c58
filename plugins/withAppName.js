const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const { amend } = require('./amend');

/** The generated native projects start a component named "main"; this app's has a name of its own. */
module.exports = (config, { name }) =>
  withAppDelegate(
    withMainActivity(config, amend(/(?<=getMainComponentName\(\): String = )"main"/, `"${name}"`)),
    amend(/(?<=var window: UIWindow\?\n)/, `  let reactNativeFactoryModuleName = "${name}"\n`),
  );

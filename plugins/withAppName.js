const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/** The generated native projects start a component named "main"; this app's has a name of its own. */
const rename = (pattern, name) => config => {
  const { contents } = config.modResults;
  const renamed = contents.replace(pattern, (_all, before) => `${before}"${name}"`);
  if (renamed === contents)
    throw new Error('The native project no longer names its start component');
  config.modResults.contents = renamed;
  return config;
};

module.exports = (config, { name }) =>
  withAppDelegate(
    withMainActivity(config, rename(/(getMainComponentName\(\): String = )"main"/, name)),
    rename(/(withModuleName: )"main"/, name),
  );

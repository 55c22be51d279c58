const { AndroidConfig, withGradleProperties } = require('expo/config-plugins');

/** Sets the oldest Android on which the app can be installed. `version` is its API level. */
module.exports = (config, { version }) =>
  withGradleProperties(config, project => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      project.modResults,
      'android.minSdkVersion',
      String(version),
    );
    return project;
  });

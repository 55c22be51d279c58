const { AndroidConfig, withGradleProperties } = require('expo/config-plugins');

/** Android's count of its versions, below which a phone can't install the app. */
module.exports = (config, { version }) =>
  withGradleProperties(config, project => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      project.modResults,
      'android.minSdkVersion',
      String(version),
    );
    return project;
  });

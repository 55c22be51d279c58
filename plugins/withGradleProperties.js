const { AndroidConfig, withGradleProperties } = require('expo/config-plugins');

/** Sets what Android's build reads from its `gradle.properties`. */
module.exports = (config, properties) =>
  withGradleProperties(config, project => {
    for (const [name, value] of Object.entries(properties))
      AndroidConfig.BuildProperties.updateAndroidBuildProperty(project.modResults, name, value);
    return project;
  });

const { withDangerousMod } = require('expo/config-plugins');
const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');

const TABLE = 'pushChannels.json';

/** Puts the app's table of channels where Android finds it for push messages that it shows by itself. */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    project => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      const assets = join(platformProjectRoot, 'app/src/main/assets');
      mkdirSync(assets, { recursive: true });
      copyFileSync(join(projectRoot, 'src/notifications', TABLE), join(assets, TABLE));
      return project;
    },
  ]);

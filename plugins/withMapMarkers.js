// @ts-check
// Puts the map's pins among the Android app's resources, where the map finds them by name.
const { copyFileSync, mkdirSync, readdirSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** @type {import('expo/config-plugins').ConfigPlugin<{ folder: string }>} */
module.exports = (config, { folder }) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      const resources = join(platformProjectRoot, 'app/src/main/res/drawable-xxhdpi');
      mkdirSync(resources, { recursive: true });
      // An edition has only the pins that differ from Savora's.
      for (const edition of ['savora', folder]) {
        const pins = join(projectRoot, 'src/assets/images/map', edition);
        for (const file of readdirSync(pins).filter((name) => name.endsWith('.png'))) {
          const name = file.replaceAll('-', '_');
          copyFileSync(join(pins, file), join(resources, name));
        }
      }
      return project;
    },
  ]);

/* global __dirname */
const { copyFileSync, mkdirSync, readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  IOSConfig,
  withAppBuildGradle,
  withDangerousMod,
  withMainApplication,
} = require('expo/config-plugins');
const { insertAfter } = require('./projectText');

/* Brings the app's own native code, the files in `native`, into the generated phone projects. */
const folder = join(__dirname, 'native');
const filesOf = (ending) => readdirSync(folder).filter((name) => name.endsWith(ending));

const withJavaFiles = (config) =>
  withDangerousMod(config, [
    'android',
    (given) => {
      const sources = join(given.modRequest.platformProjectRoot, 'app/src/main/java');
      for (const name of filesOf('.java')) {
        const [, place] = /^package ([\w.]+);/m.exec(readFileSync(join(folder, name), 'utf8'));
        const target = join(sources, ...place.split('.'));
        mkdirSync(target, { recursive: true });
        copyFileSync(join(folder, name), join(target, name));
      }
      return given;
    },
  ]);

/** JavaScript finds the modules of this package by their names. */
const withPhonePackage = (config) =>
  withMainApplication(config, (given) => {
    given.modResults.contents = insertAfter(
      given.modResults.contents,
      'PackageList(this).packages.apply {',
      '\n          add(phone.PhonePackage())',
    );
    return given;
  });

/** What `WebData.java` needs, in the version that the web view brings. */
const withWebStorage = (config) =>
  withAppBuildGradle(config, (given) => {
    given.modResults.contents = insertAfter(
      given.modResults.contents,
      '\ndependencies {',
      '\n    implementation("androidx.webkit:webkit:1.14.0")',
    );
    return given;
  });

const withObjectiveCFile = (config, name) =>
  IOSConfig.XcodeProjectFile.withBuildSourceFile(config, {
    filePath: name,
    contents: readFileSync(join(folder, name), 'utf8'),
    overwrite: true,
  });

module.exports = (config) =>
  [withJavaFiles, withPhonePackage, withWebStorage].reduce(
    (prepared, step) => step(prepared),
    filesOf('.m').reduce(withObjectiveCFile, config),
  );

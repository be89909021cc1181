import { dirname, join } from 'node:path';
import { root } from '../../../tools/setUp.mjs';
import { expoModules } from './expo.ts';
import { exportedModules } from './exported.ts';
import { packages, linked, read, sourcesIn, type Platform } from './sources.ts';
import { specified } from './specs.ts';

export type { Platform };

export type Method = {
  /** The types of its arguments: "string", or "string?" where it may be missing. */
  takes?: string[];
  isAsync: boolean;
  /** Nobody waits for an answer. */
  isSilent?: boolean;
  isStatic?: boolean;
};
export type Methods = Record<string, Method>;
export type Module = { methods: Methods; events: string[]; isCxx?: boolean };

type Linked = {
  root: string;
  platforms: { ios: { podspecPath: string }; android: { sourceDir: string } };
};

/** React Native's switches, as a stable release sets them. */
function flagsOf(platform: Platform) {
  const flags: Record<string, unknown> = {};
  const folder = `${packages}/react-native`;
  const defaults = `${folder}/ReactCommon/react/featureflags/ReactNativeFeatureFlagsDefaults.h`;
  for (const [, name, value] of read(defaults).matchAll(
    /(\w+)\(\) override \{\s*return ([^;]+);/g,
  )) {
    flags[name] = JSON.parse(value.replace(/(?<=\d)f$/, ''));
  }
  if (platform === 'ios') return { ...flags, useNativeViewConfigsInBridgelessMode: true };
  const java = `${folder}/ReactAndroid/src/main/java/com/facebook/react/internal/featureflags`;
  for (const file of [
    'ReactNativeNewArchitectureFeatureFlagsDefaults',
    'ReactNativeFeatureFlagsOverrides_RNOSS_Stable_Android',
  ]) {
    for (const [, name, value] of read(`${java}/${file}.kt`).matchAll(
      /fun (\w+)\(\): \w+ = (\w+)/g,
    )) {
      flags[name] = JSON.parse(value);
    }
  }
  return flags;
}

/**
 * What the native side of the app's build offers, read from the sources of all packages that Expo links
 * into it. So a newer version of one of them needs no list changed here.
 */
export function describeNative(platform: Platform) {
  const isApple = platform === 'ios';
  const found: Linked[] = Object.values(
    linked('react-native-config', '--platform', platform).dependencies,
  );
  const folders = [
    ...(isApple ? ['React', 'Libraries', 'ReactApple'] : ['ReactAndroid/src/main/java']).map(
      (folder) => `${packages}/react-native/${folder}`,
    ),
    ...found.map(({ platforms: { ios, android } }) =>
      isApple ? dirname(ios.podspecPath) : android.sourceDir,
    ),
    join(root, 'tools/native'),
  ];
  const sources = folders.flatMap((folder) => sourcesIn(folder, platform));
  const roots = found.map((one) => one.root);

  const { modules, views } = specified(platform, sources, roots);
  return {
    platform,
    turbo: { ...exportedModules(platform, sources), ...modules },
    ...views,
    ...expoModules(platform),
    flags: flagsOf(platform),
  };
}
export type Native = ReturnType<typeof describeNative>;

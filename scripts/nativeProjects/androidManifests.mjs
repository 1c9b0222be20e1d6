// The manifests that Android's build merges: the app's, and those of the linked libraries in
// node_modules. What Gradle downloads brings further ones, which can't be seen from here.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import configPlugins from 'expo/config-plugins.js';
import { root } from '../tools.mjs';

const manifestIn = (folder) => join(folder, 'src/main/AndroidManifest.xml');

/** The app's manifest comes first. */
export function readManifests(project) {
  const folders = [join(project, 'android/app'), ...linkedLibraries(project)];
  return Promise.all(folders.filter((folder) => existsSync(manifestIn(folder))).map(readManifest));
}

function linkedLibraries(project) {
  const ask = (command) =>
    JSON.parse(
      execFileSync(
        `${root}node_modules/.bin/expo-modules-autolinking`,
        [command, '--platform', 'android', '--json'],
        { cwd: project },
      ),
    );
  const libraries = [
    ...ask('resolve').modules.flatMap(({ projects }) => projects),
    ...Object.values(ask('react-native-config').dependencies).map(
      ({ platforms }) => platforms.android,
    ),
  ];
  return new Set(libraries.flatMap((library) => library?.sourceDir ?? []));
}

async function readManifest(folder) {
  const { manifest } = await configPlugins.XML.readXMLAsync({ path: manifestIn(folder) });
  const gradle = ['build.gradle', 'build.gradle.kts']
    .map((name) => join(folder, name))
    .find(existsSync);
  const namespace =
    manifest.$?.package ?? readFileSync(gradle, 'utf8').match(/namespace\W+([\w.]+)/)?.[1];
  const owner = folder.includes('node_modules') ? basename(dirname(folder)) : 'the app';
  const application = manifest.application?.[0] ?? {};
  const entries = (parent, tag) =>
    (parent[tag] ?? []).map((element) => ({
      ...element,
      owner,
      tag,
      name: element.$['android:name'].replace(/^\./, `${namespace}.`),
    }));
  return {
    queries: manifest.queries ?? [],
    entries: [
      { owner, tag: 'application', name: '', $: application.$ ?? {} },
      ...entries(manifest, 'uses-permission'),
      ...['meta-data', 'property', 'activity', 'service', 'receiver', 'provider'].flatMap((tag) =>
        entries(application, tag),
      ),
    ],
  };
}

/** Merges as the build does: entries of one name become one, and the app may remove any. */
export function mergeManifests(manifests) {
  const groups = new Map();
  for (const entry of manifests.flatMap(({ entries }) => entries)) {
    const key = `${entry.tag} ${entry.name}`;
    groups.set(key, [...(groups.get(key) ?? []), entry]);
  }
  const kept = [...groups.values()].filter(([first]) => first.$['tools:node'] !== 'remove');
  return { entries: kept.map(([first]) => first), clashes: kept.flatMap(clashesIn) };
}

/** A value that Gradle fills in, such as `${color}`, counts as different from every other. */
function clashesIn([first, ...others]) {
  const replaced = first.$['tools:replace']?.split(/\s*,\s*/) ?? [];
  return others.flatMap((other) =>
    Object.keys(other.$)
      .filter((key) => key.startsWith('android:') && key !== 'android:name')
      .filter((key) => key in first.$ && first.$[key] !== other.$[key] && !replaced.includes(key))
      .map(
        (key) =>
          `${first.tag} ${first.name} clashes in ${key}: ` +
          `"${first.$[key]}" from ${first.owner}, "${other.$[key]}" from ${other.owner}`,
      ),
  );
}

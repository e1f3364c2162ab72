// Merges the Android manifest of the generated project with those of all libraries, as each build does. Uses Google's
// manifest merger in the version that Debian has.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { bin } from '../tasks.mjs';

const folder = mkdtempSync(path.join(tmpdir(), 'manifests-'));

/**
 * Adapts a manifest to that older version: it needs the package name there, fills in only the app's id, and knows no
 * lint attributes.
 */
function prepare(manifest: string, packageName: string): string {
  const file = path.join(folder, `${packageName}.xml`);
  const own = manifest
    .replace(/\s+(package|tools:targetApi)="[^"]*"/g, '')
    .replace('<manifest', `<manifest package="${packageName}"`)
    .replace(/\$\{(?!applicationId\})\w+\}/g, 'filled in');
  writeFileSync(file, own);
  return file;
}

/** What Expo's autolinking tells a build about its libraries. */
function autolinked(question: string) {
  const options = [question, '--platform', 'android', '--json'];
  return JSON.parse(execFileSync(bin('expo-modules-autolinking'), options, { encoding: 'utf8' }));
}

type ReactNativeLibrary = { platforms: { android?: { sourceDir: string } } };
type ExpoLibrary = { projects: { sourceDir: string }[] };

const reactNativeLibraries: ReactNativeLibrary[] = Object.values(autolinked('react-native-config').dependencies);
const expoLibraries: ExpoLibrary[] = autolinked('resolve').modules;
const projects = new Set([
  ...reactNativeLibraries.flatMap(({ platforms }) => platforms.android?.sourceDir ?? []),
  ...expoLibraries.flatMap((library) => library.projects.map(({ sourceDir }) => sourceDir)),
]);

const libraries = [...projects].flatMap((project) => {
  const scripts = ['build.gradle', 'build.gradle.kts'].map((name) => path.join(project, name)).filter(existsSync);
  const script = scripts.map((file) => readFileSync(file, 'utf8')).join();
  const packageName = /\bnamespace\s*=?\s*["']([\w.]+)["']/.exec(script)?.[1];
  if (!packageName) throw new Error(`${project} names no namespace`);
  const manifestPath = /manifest\.srcFile\s+["'](.+?)["']/.exec(script)?.[1] ?? 'src/main/AndroidManifest.xml';
  const manifest = path.join(project, manifestPath);
  return existsSync(manifest) ? prepare(readFileSync(manifest, 'utf8'), packageName) : [];
});

/** The manifest of a dependency of the video compressor, which only a build downloads. */
const fetched = `<manifest xmlns:android="http://schemas.android.com/apk/res/android">
  <application android:allowBackup="true"/>
</manifest>`;

const app = readFileSync('android/app/src/main/AndroidManifest.xml', 'utf8');
const merged = path.join(folder, 'merged.xml');
const tools = 'com.android.tools';
const jars = [`${tools}.build.manifest-merger`, `${tools}.common`, `${tools}.sdk-common`, 'guava'];
execFileSync(
  'java',
  [
    ...['-cp', jars.map((jar) => `/usr/share/java/${jar}.jar`).join(path.delimiter), 'com.android.manifmerger.Merger'],
    ...['--main', prepare(app, 'app')],
    ...['--libs', [...libraries, prepare(fetched, 'fetched')].join(path.delimiter)],
    ...['--property', 'PACKAGE=com.zvlmobile', '--log', 'WARNING', '--out', merged],
  ],
  { stdio: 'inherit' },
);
// The merger reports conflicts, but its exit code does not tell.
if (!existsSync(merged)) throw new Error('The manifests do not fit together');

const authorities: string[] = readFileSync(merged, 'utf8').match(/android:authorities=".*?"/g) ?? [];
const duplicates = authorities.filter((authority, index) => authorities.indexOf(authority) < index);
if (duplicates.length) throw new Error(`Only one library may have ${duplicates}`);
console.log(`The manifests of ${libraries.length + 2} projects fit together`);

import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { dependencies } from '../package.json';

interface Introspection {
  _internal: {
    modResults: {
      ios: { infoPlist: Record<string, unknown> };
      android: { manifest: { manifest: { 'uses-permission': { $: Record<string, string> }[] } } };
    };
  };
}

const root = path.join(__dirname, '..');

/** The iOS and Android settings that Expo generates from the app's configuration. */
function introspect() {
  const cli = require.resolve('expo/bin/cli');
  const answer = execFileSync('node', [cli, 'config', '--type', 'introspect', '--json'], { cwd: root });
  return (JSON.parse(answer.toString()) as Introspection)._internal.modResults;
}

/** The permissions in the manifests of the installed packages, which Android merges into the app's. */
const packagePermissions = Object.keys(dependencies)
  .map((name) => path.join(root, 'node_modules', name, 'android/src/main/AndroidManifest.xml'))
  .filter((file) => existsSync(file))
  .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(/<uses-permission\s+android:name="([^"]+)"/g)])
  .map(([, name = '']) => name);

const { ios, android } = introspect();

test('Android is asked for no permission that the app does not need', () => {
  const own = android.manifest.manifest['uses-permission'].map(({ $ }) => $);
  const removed = own.filter((permission) => permission['tools:node'] === 'remove').map((it) => it['android:name']);
  const asked = new Set([...own.map((permission) => permission['android:name'] ?? ''), ...packagePermissions]);
  // Google wants reasons for many other permissions, such as those for all photos, exact alarms or background work.
  expect([...asked].filter((name) => !removed.includes(name)).sort()).toEqual(
    [
      'ACCESS_NETWORK_STATE',
      'CAMERA',
      'INTERNET',
      'MODIFY_AUDIO_SETTINGS',
      'POST_NOTIFICATIONS',
      'READ_EXTERNAL_STORAGE',
      'RECORD_AUDIO',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ].map((name) => `android.permission.${name}`),
  );
});

test('iPhones tell in Chinese why the app asks', () => {
  const reasons = Object.entries(ios.infoPlist).filter(([key]) => key.endsWith('UsageDescription'));
  expect(reasons.map(([key]) => key).sort()).toEqual([
    'NSCameraUsageDescription',
    'NSMicrophoneUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ]);
  // Packages add English default texts for permissions that the configuration does not explain.
  for (const [, reason] of reasons) expect(reason).toMatch(/^[^a-z]+$/i);
});

test('the app starts when it is built with Xcode 27, which demands scenes', () => {
  expect(ios.infoPlist).toHaveProperty('UIApplicationSceneManifest');
});

import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import company from '../.ci/company.json';
import { dependencies } from '../package.json';

interface Introspection {
  _internal: {
    modResults: {
      ios: { infoPlist: Record<string, unknown>; entitlements: Record<string, unknown> };
      android: { manifest: { manifest: { 'uses-permission': { $: Record<string, string> }[] } } };
    };
  };
}

const root = path.join(__dirname, '..');

const release = {
  EXPO_PUBLIC_SERVICES_ORIGIN: 'https://services.example',
  COMPANY_JSON: '.ci/company.json',
  // Its content matters only when the project is compiled.
  GOOGLE_SERVICES_JSON: 'package.json',
};

/** The iOS and Android settings that Expo generates from the app's configuration. */
function introspect(settings: Record<string, string>) {
  const command = [require.resolve('expo/bin/cli'), 'config', '--type', 'introspect', '--json'];
  const env = { ...process.env, ...settings };
  const answer = execFileSync('node', command, { cwd: root, env, stdio: 'pipe' });
  return (JSON.parse(answer.toString()) as Introspection)._internal.modResults;
}

/** The permissions that packages and our own modules add. What the vendors' libraries add shows only in a build. */
const packagePermissions = Object.keys(dependencies)
  .map((name) => `node_modules/${name}`)
  .concat(readdirSync(path.join(root, 'modules')).map((name) => `modules/${name}`))
  .map((folder) => path.join(root, folder, 'android/src/main/AndroidManifest.xml'))
  .filter((file) => existsSync(file))
  .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(/<uses-permission\s+android:name="([^"]+)"/g)])
  .map(([, name = '']) => name);

const { ios, android } = introspect(release);

test('Android is asked for no permission that the app does not need', () => {
  const own = android.manifest.manifest['uses-permission'].map(({ $ }) => $);
  const removed = own.filter((permission) => permission['tools:node'] === 'remove').map((it) => it['android:name']);
  const asked = new Set([...own.map((permission) => permission['android:name'] ?? ''), ...packagePermissions]);
  // Google wants reasons for many other permissions, such as those for all photos, exact alarms or background work.
  expect([...asked].filter((name) => !removed.includes(name)).sort()).toEqual(
    [
      'ACCESS_NETWORK_STATE',
      'ACCESS_WIFI_STATE',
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
    'NSLocalNetworkUsageDescription',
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

test('iPhones come back from the sign-in with Google', () => {
  expect(ios.infoPlist.CFBundleURLTypes).toContainEqual({ CFBundleURLSchemes: ['com.googleusercontent.apps.1-ios'] });
});

test('iPhones come back from WeChat', () => {
  const ids = ['wx0000000000000001', 'wx0000000000000002'];
  expect(ios.infoPlist.CFBundleURLTypes).toContainEqual({ CFBundleURLSchemes: expect.arrayContaining(ids) });
  const domains = ios.entitlements['com.apple.developer.associated-domains'];
  expect(domains).toEqual(['applinks:www.kestrovia.example']);
});

test("an Android release needs Firebase's file or JPush's key, a project for the sandbox neither", () => {
  const withoutFirebase = { ...release, GOOGLE_SERVICES_JSON: 'missing.json' };
  expect(() => introspect(withoutFirebase)).toThrow('google-services.json');
  const withJPush = path.join(tmpdir(), `company-${process.pid}.json`);
  writeFileSync(withJPush, JSON.stringify({ ...company, optional: { ...company.optional, JPUSH_APP_KEY: 'made-up' } }));
  expect(() => introspect({ ...withoutFirebase, COMPANY_JSON: withJPush })).not.toThrow();
  rmSync(withJPush);
  const sandbox = { EXPO_PUBLIC_SERVICES_ORIGIN: 'http://127.0.0.1:8080', COMPANY_JSON: 'missing.json' };
  expect(() => introspect({ ...withoutFirebase, ...sandbox })).not.toThrow();
});

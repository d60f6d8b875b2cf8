// Builds and runs the app on an emulator or a phone: node tools/phone.mjs android|ios [arguments of expo run].
// It uses the sandbox at EXPO_PUBLIC_SERVICES_ORIGIN. If that is empty, an IP address of this machine or an address of
// the company's services, it starts a sandbox here.
import { execFile, spawn } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { importSandbox, installPackages, root, run } from './project.mjs';
import { hasSandboxAddress } from './services.js';

const [platform, ...rest] = process.argv.slice(2);

/** Forwards this machine's port to all connected Android devices, including those connected later. */
function lendPortToAndroid(port) {
  const sdk = process.env.ANDROID_HOME;
  const adb = (...args) => promisify(execFile)(sdk ? join(sdk, 'platform-tools/adb') : 'adb', args);
  async function lend() {
    const { stdout } = await adb('devices');
    for (const [, serial] of stdout.matchAll(/^(\S+)\tdevice\b/gm)) {
      await adb('-s', serial, 'reverse', `tcp:${port}`, `tcp:${port}`);
    }
  }
  // Errors are ignored: Expo reports a missing adb, and a device that is not ready yet is tried again.
  setInterval(() => lend().catch(() => {}), 2000);
}

async function startServices() {
  const { openSandbox, readOwnOrigin } = await importSandbox('openSandbox');
  if (hasSandboxAddress && !readOwnOrigin()) return process.env.EXPO_PUBLIC_SERVICES_ORIGIN;
  const { url } = await openSandbox();
  // The iOS simulator uses this machine's network, so it needs no forwarding.
  if (platform === 'android') lendPortToAndroid(new URL(url).port);
  return url;
}

await installPackages();
const EXPO_PUBLIC_SERVICES_ORIGIN = await startServices();
// The native project is updated first, as an existing one may be for other services: only builds for the sandbox allow
// plain HTTP.
run('npx', ['expo', 'prebuild', '--no-install', '--platform', platform], { EXPO_PUBLIC_SERVICES_ORIGIN });
spawn('npx', ['expo', `run:${platform}`, ...rest], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, EXPO_PUBLIC_SERVICES_ORIGIN },
}).on('exit', (status) => process.exit(status ?? 0));

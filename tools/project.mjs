// Shared functions of the project's commands.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { delimiter, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { lightenPage } from './firstCode.mjs';

export const root = resolve(fileURLToPath(import.meta.url), '../..');

const settings = {
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  // The browser build includes the UI kit's demo page and the `workbench` object for browser tests.
  EXPO_PUBLIC_WORKBENCH: '1',
  // In a browser the app always runs beside the sandbox, also in a terminal that is set up for a release.
  EXPO_PUBLIC_SERVICES_ORIGIN: '',
};
const leaner = {
  ...settings,
  EXPO_UNSTABLE_TREE_SHAKING: '1',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
};

/** A lean build removes unused code; a quick build compiles only what has changed. */
export const builds = {
  quick: { folder: join(root, 'dist/web'), project: '.', settings },
  lean: { folder: join(root, 'dist/lean'), project: '.', settings: leaner },
  emptyPage: { folder: join(root, 'dist/empty'), project: 'tools/emptyPage', settings: leaner },
};

/** Runs a command in the project's folder; exits with an error when it fails. */
export function run(command, args, env = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a command in parallel with others; resolves with its exit code and output. */
export function runBeside(command, args, env = {}, cwd = '.') {
  return new Promise((done) => {
    const child = spawn(command, args, { cwd: join(root, cwd), env: { ...process.env, ...env } });
    let output = '';
    child.stdout.on('data', (chunk) => (output += chunk));
    child.stderr.on('data', (chunk) => (output += chunk));
    child.on('close', (status) => done({ status: status ?? 1, output }));
  });
}

/** Shows a line with the elapsed time while a command runs, and its output only when it fails. */
async function runQuietly(title, ...command) {
  const { stdout } = process;
  const start = Date.now();
  const seconds = () => `${Math.round((Date.now() - start) / 1000)} s`;
  stdout.write(`${title} … `);
  const ticker = stdout.isTTY && setInterval(() => stdout.write(`\r${title} … ${seconds()}`), 1000);
  const { status, output } = await runBeside(...command);
  clearInterval(ticker);
  if (stdout.isTTY) stdout.write(`\r${title} … `);
  stdout.write(status === 0 ? `done in ${seconds()}\n` : `failed\n${output}\n`);
  if (status !== 0) process.exit(status);
}

/** Imports a module of the sandbox. Loads `tsx` only now, as a fresh clone has no packages at first. */
export async function importSandbox(name) {
  const { require } = await import('tsx/cjs/api');
  return require(`../sandbox/${name}.ts`, import.meta.url);
}

/** What the installed packages depend on. */
const PACKAGES = ['package-lock.json', 'patches'];
/** What a build depends on, beside the packages. */
const SOURCES = ['src', 'public', 'tools', 'app.json', 'app.config.js', 'babel.config.js', 'metro.config.js'];

const isUpToDate = (marker, wanted) => existsSync(marker) && readFileSync(marker, 'utf8') === wanted;

export async function installPackages() {
  const wanted = hashOf(PACKAGES);
  const marker = join(root, 'node_modules/.installed');
  if (isUpToDate(marker, wanted)) return;
  await runQuietly('Installing the packages', 'npm', ['ci', '--no-audit', '--no-fund']);
  writeFileSync(marker, wanted);
}

const MAC_CHROME = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

function findInstalledBrowser() {
  const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  return process.env.PATH.split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .concat(MAC_CHROME)
    .find((file) => existsSync(file));
}

/** Returns the path of a Chromium browser; it is installed if missing. */
export function findBrowser() {
  const present = process.env.CHROMIUM_PATH || findInstalledBrowser();
  if (present) return present;
  const { chromium } = createRequire(import.meta.url)('@playwright/test');
  const playwrightBrowser = chromium.executablePath();
  if (existsSync(playwrightBrowser)) return playwrightBrowser;
  const mayUseApt = process.getuid() === 0 && existsSync('/usr/bin/apt-get');
  if (mayUseApt) {
    const options = { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
    const packages = ['chromium-headless-shell', 'fonts-noto-cjk'];
    spawnSync('apt-get', ['update', '-qq'], options);
    spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...packages], options);
    // Ubuntu has no package of that name, so Playwright's own browser is downloaded there.
    const installed = findInstalledBrowser();
    if (installed) return installed;
  }
  run('npx', ['playwright', 'install', ...(mayUseApt ? ['--with-deps'] : []), 'chromium']);
  return playwrightBrowser;
}

function filesIn(path) {
  if (!statSync(path).isDirectory()) return [path];
  // Benchmarks are no part of a build. In `.expo`, Expo writes a log during each build of the empty page.
  const names = readdirSync(path).filter((name) => name !== '.expo' && name !== 'bench');
  return names.sort().flatMap((name) => filesIn(join(path, name)));
}

function hashOf(paths) {
  const hash = createHash('sha1');
  const present = paths.map((path) => join(root, path)).filter(existsSync);
  for (const file of present.flatMap(filesIn)) {
    if (!/\.test\.tsx?$/.test(file)) hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** Builds a browser page unless its build is up to date; returns the build's folder. */
export async function buildWeb({ folder, project, settings: env }) {
  const wanted = hashOf([...SOURCES, ...PACKAGES]);
  const marker = join(folder, '.built-from');
  if (isUpToDate(marker, wanted)) return folder;
  rmSync(folder, { recursive: true, force: true });
  const args = ['expo', 'export', '--platform', 'web', '--output-dir', folder];
  await runQuietly('Building the app', 'npx', args, env, project);
  // The empty page stays as Expo builds it: a single file, without code that several screens share.
  if (project !== builds.emptyPage.project) lightenPage(folder);
  writeFileSync(marker, wanted);
  return folder;
}

// Runs every check of the project: first the quick ones while the app is built, then the browser tests. The Android and
// iOS tests, a long process each, run in parallel to both.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { availableParallelism, totalmem } from 'node:os';
import { showFirstCode } from './firstCode.mjs';
import { buildWeb, builds, findBrowser, installPackages, root, runBeside } from './project.mjs';

await installPackages();
// Tests create many short-lived objects: a larger heap for new ones means fewer garbage collections.
process.env.NODE_OPTIONS = `${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=64`;
const CHROMIUM_PATH = findBrowser();
/** All checks together take up to 3 GB of memory for each worker. */
const workers = Math.max(1, Math.min(availableParallelism(), Math.floor(totalmem() / 3e9)));
const jest = (...projects) =>
  runBeside('npm', ['run', '-s', 'unit', '--', '--ci', `--maxWorkers=${workers}`, '--selectProjects', ...projects]);
const phoneTests = { 'Phone tests': jest('android', 'ios') };
const building = buildWeb(builds.quick);

/** Ends this process when a check has failed. */
async function report(checks) {
  let failed = false;
  for (const [name, check] of Object.entries(checks)) {
    const { status, output } = await check;
    // For successful checks, only Jest's totals are printed.
    const summary = output.trim().split('\n').slice(-5).join('\n');
    console.log(`\n${name}: ${status === 0 ? `passed\n${summary}` : `FAILED\n${output.trim()}`}`);
    failed ||= status !== 0;
  }
  if (failed) process.exit(1);
}

await report({
  'Type check': runBeside('npm', ['run', '-s', 'typecheck']),
  Linter: runBeside('npm', ['run', '-s', 'lint']),
  Formatting: runBeside('npx', ['prettier', '--check', '--cache', '--log-level', 'warn', '.']),
  'Unused files, packages and exports': runBeside('npx', ['knip', '--include', 'files,dependencies,exports,types']),
  'Logic tests': jest('app', 'node'),
});
const APP_BUILD = await building;
showFirstCode(APP_BUILD);
// By itself Playwright would leave half of the processors to others.
const browserTests = spawn(process.execPath, ['node_modules/@playwright/test/cli.js', 'test', `--workers=${workers}`], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM_PATH, APP_BUILD },
});
const [status] = await once(browserTests, 'exit');
await report(phoneTests);
process.exit(status ?? 1);

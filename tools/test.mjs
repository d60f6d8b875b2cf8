// Runs every check of the project, the quick ones in parallel.
import { checkFirstCode } from './firstCode.mjs';
import { buildWeb, builds, findBrowser, installPackages, run, runBeside } from './project.mjs';

installPackages();
const CHROMIUM_PATH = findBrowser();
const checks = {
  'Type check': runBeside('npm', ['run', '-s', 'typecheck']),
  Linter: runBeside('npm', ['run', '-s', 'lint']),
  Formatting: runBeside('npx', ['prettier', '--check', '--log-level', 'warn', '.']),
  'Unused files, packages and types': runBeside('npx', ['knip', '--include', 'files,dependencies,types']),
  'Logic tests': runBeside('npm', ['run', '-s', 'unit', '--', '--ci']),
};
/** For successful checks, only Jest's totals are printed. */
const summaryOf = (output) => output.trim().split('\n').slice(-5).join('\n');

let failed = false;
for (const [name, check] of Object.entries(checks)) {
  const { status, output } = await check;
  console.log(`\n${name}: ${status === 0 ? `passed\n${summaryOf(output)}` : `FAILED\n${output.trim()}`}`);
  failed ||= status !== 0;
}
if (failed) process.exit(1);
const APP_BUILD = await buildWeb(builds.lean);
checkFirstCode(APP_BUILD);
run('npx', ['playwright', 'test'], { CHROMIUM_PATH, APP_BUILD });

// Runs the browser tests; arguments are passed to Playwright: npm run e2e -- login
import { buildWeb, builds, findBrowser, installPackages, run } from './project.mjs';

const args = process.argv.slice(2);
const firstOption = args.findIndex((arg) => arg.startsWith('-'));
const words = args.splice(0, firstOption < 0 ? args.length : firstOption);
// Playwright matches a word against the full path, which includes the folders above the project.
const files = words.map((word) => (/^[\w.-]+$/.test(word) ? `${word}[^/]*$` : word));

await installPackages();
const CHROMIUM_PATH = findBrowser();
run('npx', ['playwright', 'test', ...files, ...args], {
  CHROMIUM_PATH,
  APP_BUILD: await buildWeb(builds.quick),
});

// Runs the browser tests; arguments are passed to Playwright: npm run e2e -- login
import { buildWeb, builds, findBrowser, installPackages, run } from './project.mjs';

const args = process.argv.slice(2);
const firstOption = args.findIndex((arg) => arg.startsWith('-'));
const options = firstOption < 0 ? [] : args.slice(firstOption);
const words = args.slice(0, args.length - options.length);
// A plain word has to match the file's name. Playwright would also look at folders, even above the project.
const files = words.map((word) => (/^[\w.-]+$/.test(word) ? `${word}[^/]*$` : word));

await installPackages();
const CHROMIUM_PATH = findBrowser();
run('npx', ['playwright', 'test', ...files, ...options], {
  CHROMIUM_PATH,
  APP_BUILD: await buildWeb(builds.quick),
});

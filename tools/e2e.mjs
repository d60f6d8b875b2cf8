// Browser tests; arguments go to Playwright: npm run e2e -- login
import { buildWeb, builds, findBrowser, installPackages, run } from './project.mjs';

installPackages();
const CHROMIUM_PATH = findBrowser();
run('npx', ['playwright', 'test', ...process.argv.slice(2)], {
  CHROMIUM_PATH,
  APP_BUILD: await buildWeb(builds.quick),
});

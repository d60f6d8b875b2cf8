// Browser tests; arguments go to Playwright: npm run e2e -- login
import { buildWeb, findBrowser, installPackages, run } from './project.mjs';

installPackages();
const browser = findBrowser();
buildWeb();
run('npx', ['playwright', 'test', ...process.argv.slice(2)], { CHROMIUM_PATH: browser });

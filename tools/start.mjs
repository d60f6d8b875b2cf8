import { buildWeb, installPackages, run, webBuild } from './project.mjs';

installPackages();
buildWeb();
run(process.execPath, ['--import', 'tsx', 'sandbox/main.ts', webBuild]);

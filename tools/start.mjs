import { buildWeb, builds, installPackages, run } from './project.mjs';

installPackages();
run(process.execPath, ['--import', 'tsx', 'sandbox/main.ts', buildWeb(builds.quick)]);

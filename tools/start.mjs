import { buildWeb, builds, importSandbox, installPackages } from './project.mjs';

await installPackages();
const app = await buildWeb(builds.quick);
const { openSandbox } = await importSandbox('openSandbox');
await openSandbox(app);

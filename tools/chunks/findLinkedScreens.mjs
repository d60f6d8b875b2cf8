// Screens open one another by route name, so the route names in a screen's code tell which screens to prefetch.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

/** A route or a tab, up to the `import()` of its screen. */
const ROUTE = /^(?: {2}(\w+): \{| {4}name: '(\w+)')(?:(?!^ {2}\w|^ {2}\})[^])*?import\('([^']+)'\)/gm;

function readRoutes(root) {
  const families = readdirSync(join(root, 'src/pages')).map((family) => `src/pages/${family}/routes.ts`);
  return [...families, 'src/app/home/tabs.ts']
    .map((file) => join(root, file))
    .filter(existsSync)
    .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(ROUTE)])
    .map(([, route, tab, screen]) => ({ name: route ?? tab, chunk: `${basename(screen)}-` }));
}

/** For each route, the other routes whose names appear in its code. */
export function findLinkedScreens(root, lazyImports) {
  const routes = readRoutes(root);
  const linkedScreens = ({ name, chunk }) => {
    const modules = lazyImports.filter(({ file }) => file.startsWith(chunk)).flatMap(({ needs }) => needs);
    const words = new Set(modules.flatMap(({ code }) => code.match(/(?<=['"])\w+(?=['"])/g) ?? []));
    return routes.map((other) => other.name).filter((other) => other !== name && words.has(other));
  };
  return Object.fromEntries(routes.map((route) => [route.name, linkedScreens(route)]));
}

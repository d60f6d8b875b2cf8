import { existsSync, readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const PAGES = join(__dirname, '../../src/pages');
// Playwright needs the names of the tests at once, so `import()` would come too late.
const load = createRequire(__filename);

// Includes the routes of the UI kit, which only browser builds contain.
process.env.EXPO_PUBLIC_WORKBENCH = '1';

export interface Screen {
  name: string;
  /** The route's params as JavaScript source code. */
  params: string;
}

function loadFrom(family: string, name: 'routes.ts' | 'examples.ts') {
  const file = join(PAGES, family, name);
  return existsSync(file) ? load(file) : {};
}

function screensOf(family: string): Screen[] {
  const routes = loadFrom(family, 'routes.ts')[`${family}Routes`] ?? {};
  const { examples = {} } = loadFrom(family, 'examples.ts');
  return Object.keys(routes).map((name) => ({ name, params: sourceOf(examples[name]) }));
}

/** Converts params to source code for the page. Functions are possible, but must not use variables from outside. */
function sourceOf(value: unknown): string {
  if (value === undefined || typeof value === 'function') return String(value);
  if (Array.isArray(value)) return `[${value.map(sourceOf)}]`;
  if (value instanceof Date) return `new Date(${value.getTime()})`;
  if (value === null || typeof value !== 'object') return JSON.stringify(value);
  return `{${Object.entries(value).map(([key, field]) => `${JSON.stringify(key)}: ${sourceOf(field)}`)}}`;
}

/** The folders of `src/pages`, with their routes and example params. */
export const families = readdirSync(PAGES, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => ({ family: name, screens: screensOf(name) }));

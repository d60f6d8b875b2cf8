import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** A module is written as `__d(function () {…}, id, dependencies);`. */
const MODULE_END = /\},(\d+),(\[[\d,nul]*\]|\{"[^\n]*?"paths":\{[^{}]*\}\})\);\s*$/;

/** The calls after the entry's last module, which start the app. */
export const START_CALLS = /(?:^__r\(\d+\);\s*)+/m;

export const isFirst = ({ file }) => file.startsWith('entry-');
export const isShared = ({ file }) => file.startsWith('__common-');

export const codeOf = (modules) => modules.map(({ code }) => code.trimEnd()).join('\n');
export const nameOf = (code) => createHash('sha1').update(code).digest('hex').slice(0, 8);

function readModule(code) {
  const [, id, list] = MODULE_END.exec(code) ?? [];
  if (!id) throw new Error(`The bundler writes its modules in a new way: …${code.slice(-200)}`);
  const { paths = {}, ...slots } = JSON.parse(list);
  const all = Object.values(slots).filter((other) => other !== null);
  // A module that is imported both statically and lazily is listed twice.
  const isLazyOnly = (other) => other in paths && all.indexOf(other) === all.lastIndexOf(other);
  return { id: Number(id), code, paths, imports: all.filter((other) => !isLazyOnly(other)) };
}

/** The modules of a built app by their ids, each with the name of its file. */
export function readChunks(folder) {
  const modules = readdirSync(folder).flatMap((file) =>
    readFileSync(join(folder, file), 'utf8')
      .replace(START_CALLS, '')
      .split(/^(?=__d\(function)/m)
      .filter((code) => code.startsWith('__d('))
      .map((code) => ({ ...readModule(code), file })),
  );
  return new Map(modules.map((module) => [module.id, module]));
}

/** For each target of an `import()`: its own file, and the modules it needs that are not in the first bundle. */
export function findLazyImports(modules) {
  const targets = new Map([...modules.values()].flatMap(({ paths }) => Object.entries(paths)));
  return [...targets].map(([id, address]) => {
    const needs = new Set();
    const visit = (module) => {
      if (!module || needs.has(module) || isFirst(module)) return;
      needs.add(module);
      module.imports.forEach((other) => visit(modules.get(other)));
    };
    visit(modules.get(Number(id)));
    return { id, file: address.split('/').at(-1), needs: [...needs] };
  });
}

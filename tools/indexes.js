// Screens import the UI kit and the features through their index, but should bundle only the modules that they use. So
// Babel rewrites each imported name to a path such as `#/components@PressView`, which the resolvers of Metro and Jest
// map to its file.
const fs = require('node:fs');
const path = require('node:path');

const INDEX = /^#\/(components|features\/\w+)$/;
// Jest replaces the `#` by the path of `src` before it asks its resolver.
const NAME_IN_INDEX = /(?:^#|\/src)\/(components|features\/\w+)@(\w+)$/;

const indexes = new Map();

function readIndex(file) {
  const units = new Map();
  for (const [, names, unit] of fs.readFileSync(file, 'utf8').matchAll(/export \{([^}]+)\} from '([^']+)'/g)) {
    for (const name of names.split(',')) units.set(name.trim(), path.join(path.dirname(file), unit));
  }
  return units;
}

/** Resolves an import that Babel has rewritten. Returns other requests unchanged. */
function lookUp(request) {
  const [, folder, name] = NAME_IN_INDEX.exec(request) ?? [];
  if (!name) return request;
  const file = path.join(__dirname, '../src', folder, 'index.ts');
  const { mtimeMs } = fs.statSync(file);
  if (indexes.get(file)?.mtimeMs !== mtimeMs) indexes.set(file, { mtimeMs, units: readIndex(file) });
  const unit = indexes.get(file).units.get(name);
  if (!unit) throw new Error(`src/${folder}/index.ts does not export ${name} under its own name.`);
  return unit;
}

const importByName = ({ types: t }) => ({
  visitor: {
    ImportDeclaration(declaration) {
      const { source, importKind, specifiers } = declaration.node;
      if (!INDEX.test(source.value) || importKind === 'type') return;
      if (!specifiers.every((specifier) => t.isImportSpecifier(specifier))) {
        throw declaration.buildCodeFrameError('An index is imported name by name.');
      }
      declaration.replaceWithMultiple(
        specifiers
          .filter((specifier) => specifier.importKind !== 'type')
          .map(({ local, imported }) =>
            t.importDeclaration(
              [t.importSpecifier(local, imported)],
              t.stringLiteral(`${source.value}@${imported.name}`),
            ),
          ),
      );
    },
  },
});

module.exports = { importByName, lookUp };

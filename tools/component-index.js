// Turns `import { PressView } from '#/components'` into imports of the units that the index names, so that a screen's
// chunk holds only the components that it uses.
const fs = require('node:fs');
const path = require('node:path');

const indexFile = path.join(__dirname, '../src/components/index.ts');

function readIndex() {
  const units = new Map();
  for (const [, names, unit] of fs.readFileSync(indexFile, 'utf8').matchAll(/export \{([^}]+)\} from '\.\/([^']+)'/g)) {
    for (const entry of names.split(',').map((name) => name.trim())) {
      if (!entry) continue;
      const [imported, exported = imported] = entry.replace(/^type /, '').split(' as ');
      units.set(exported, { imported, source: `#/components/${unit}` });
    }
  }
  return units;
}

module.exports = ({ types: t }) => {
  const units = readIndex();
  return {
    visitor: {
      ImportDeclaration(declaration) {
        const { node } = declaration;
        if (node.source.value !== '#/components' || node.importKind === 'type') return;
        declaration.replaceWithMultiple(
          node.specifiers
            .filter((specifier) => specifier.importKind !== 'type')
            .map((specifier) => {
              const unit = t.isImportSpecifier(specifier) && units.get(specifier.imported.name);
              if (!unit) throw declaration.buildCodeFrameError('The component index has no such name.');
              return t.importDeclaration(
                [t.importSpecifier(specifier.local, t.identifier(unit.imported))],
                t.stringLiteral(unit.source),
              );
            }),
        );
      },
    },
  };
};

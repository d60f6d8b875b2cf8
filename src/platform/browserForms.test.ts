import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import ts from 'typescript';

/** Names of the values that a module exports; its types are gone after compiling. */
function exportedValues(file: string) {
  const { outputText } = ts.transpileModule(readFileSync(join(__dirname, file), 'utf8'), {
    compilerOptions: { module: ts.ModuleKind.CommonJS, target: ts.ScriptTarget.ESNext, jsx: ts.JsxEmit.ReactJSX },
  });
  const names = outputText.matchAll(/exports\.(\w+) =|defineProperty\(exports, "(\w+)"/g);
  return [...new Set(Array.from(names, ([, assigned, defined]) => assigned ?? defined))];
}

// The compiler reads the phone's form alone, so nothing else sees what the browser's lacks.
test('every browser form has what the phone has', () => {
  const files = readdirSync(__dirname);
  const missing = files
    .filter((file) => file.includes('.web.'))
    .flatMap((file) => {
      const name = file.split('.')[0]!;
      const phoneForm = files.find((other) => other === `${name}.ts` || other === `${name}.tsx`);
      // A helper of the browser's forms has no counterpart.
      if (!phoneForm) return [];
      const present = exportedValues(file);
      return exportedValues(phoneForm)
        .filter((value) => !present.includes(value))
        .map((value) => `${file}: ${value}`);
    });
  expect(missing).toEqual([]);
});

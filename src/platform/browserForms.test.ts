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

// The compiler reads one form alone, so nothing else sees what the other lacks.
test('every browser form has what the phone has, and every stand-in what the SDK has', () => {
  const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' });
  // A helper of the browser's forms has no counterpart.
  const pairs = files.flatMap((file) => {
    const [path, isOtherForm] = file.split(/\.(?:web|sandbox)\./);
    const phoneForm = files.find((other) => other === `${path}.ts` || other === `${path}.tsx`);
    return isOtherForm && phoneForm ? [{ file, phoneForm }] : [];
  });
  expect(pairs).not.toEqual([]);

  const missing = pairs.flatMap(({ file, phoneForm }) => {
    const present = exportedValues(file);
    return exportedValues(phoneForm)
      .filter((value) => !present.includes(value))
      .map((value) => `${file}: ${value}`);
  });
  expect(missing).toEqual([]);
});

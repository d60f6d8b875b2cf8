import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import ts from 'typescript';

/** The names of a module's exported values; types do not exist after compiling. */
function exportedValues(file: string) {
  const { outputText } = ts.transpileModule(readFileSync(join(__dirname, file), 'utf8'), {
    compilerOptions: { module: ts.ModuleKind.CommonJS, target: ts.ScriptTarget.ESNext, jsx: ts.JsxEmit.ReactJSX },
  });
  const names = outputText.matchAll(/exports\.(\w+) =|defineProperty\(exports, "(\w+)"/g);
  return [...new Set(Array.from(names, ([, assigned, defined]) => assigned ?? defined))];
}

// The compiler checks only the phones' version of a module, so nothing else notices an export missing in the browser's.
test('every browser form has what the phone has, and every stand-in what the SDK has', () => {
  const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' });
  // Files that only the browser's versions import have no counterpart.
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

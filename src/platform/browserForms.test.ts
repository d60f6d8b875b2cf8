import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import ts from 'typescript';

const root = join(__dirname, '../..');

/**
 * Compares components by their props alone, as one form may be a class and the other a function. Only capitalized
 * names are components: other functions can fit `ComponentType`, too, but their results must be compared.
 */
const FORM = `
  import type { ComponentType, ReactNode } from 'react';
  type Form<Module> = {
    [Name in keyof Module]: [Name, Module[Name]] extends [Capitalize<Name & string>, ComponentType<infer Props>]
      ? (props: Props) => ReactNode
      : Module[Name];
  };
`;

/** Compiles a module that exists only in memory, as if it stood in this folder, and returns its errors. */
function errorsOf(text: string) {
  const name = join(__dirname, 'forms.ts');
  const { config } = ts.readConfigFile(join(root, 'tsconfig.json'), ts.sys.readFile);
  const { options } = ts.parseJsonConfigFileContent({ ...config, include: [], files: [] }, ts.sys, root);
  const host = ts.createCompilerHost(options);
  const { getSourceFile } = host;
  host.getSourceFile = (file, version, ...rest) =>
    file === name ? ts.createSourceFile(file, text, version) : getSourceFile(file, version, ...rest);
  // Without `engine.d.ts`, the results of `findLast` and its like would be `any`, which fits everything.
  const program = ts.createProgram([name, join(__dirname, 'engine.d.ts')], options, host);
  const errors = program.getSemanticDiagnostics(program.getSourceFile(name));
  return errors.map(({ messageText }) => ts.flattenDiagnosticMessageText(messageText, '\n'));
}

// Every import leads the compiler to the phones' files, so the type check alone compares nothing.
test('every browser form can take the place of the phone’s, and every stand-in that of its SDK', () => {
  const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' });
  const checks = files.flatMap((file) => {
    const [, path, kind] = /^(.+)\.(web|sandbox)\.tsx?$/.exec(file) ?? [];
    // Files that only the browser's versions import have no counterpart.
    if (!path || !files.some((other) => other === `${path}.ts` || other === `${path}.tsx`)) return [];
    return `null! as Form<typeof import('./${path}.${kind}')> satisfies Form<typeof import('./${path}')>;`;
  });
  expect(checks).not.toEqual([]);
  expect(errorsOf(FORM + checks.join('\n'))).toEqual([]);
});

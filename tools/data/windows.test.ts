/*
 * Tests buildWindows on small source trees written to a temporary folder. The sources module
 * shares `project.folder` with the tests, so it is set before each of them and put back to `.`
 * afterwards, when the folder is deleted. The sources are matched as text and not compiled, which
 * is why `import x;` and unknown types do no harm.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { project } from './sources';
import { buildWindows } from './windows';

beforeEach(() => {
  project.folder = mkdtempSync(join(tmpdir(), 'windows-'));
});

afterEach(() => {
  rmSync(project.folder, { recursive: true });
  project.folder = '.';
});

function build(files: Record<string, string>) {
  for (const [name, text] of Object.entries(files)) {
    const path = `${project.folder}/src/${name}.ts`;
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, text);
  }
  return buildWindows() as Record<string, string>;
}

/**
 * The roots of descent: a chain of bases that reaches `Visual` makes a class shown, though
 * `Visual` has no file here, and one that reaches `BaseEuiView` makes it a window.
 */
const FRAMEWORK = {
  'engine/Group': 'export class Group extends Visual {}',
  'framework/view/BaseEuiView': 'export class BaseEuiView<S extends Fits<S> = any> extends Group {}',
};

test('windows and widgets are found by what they descend from, whatever their names', () => {
  const types = build({
    ...FRAMEWORK,
    'ui/BaseList': 'export abstract class BaseList<T extends () => void, S = Map<T, T>>\n  extends Group {}',
    'hero/HeroRow': 'import x;\n\nexport class HeroRow extends BaseList<Hero> {}',
    'hero/star/StarPush': 'export class StarPush extends BaseEuiView<typeof Skin> {}',
    'hero/HeroHelper': 'export class HeroHelper extends Singleton {}\nexport class Other extends Group {}',
  });
  const [widgets, windows] = types['types/windows.d.ts']!.split('interface Windows');
  // BaseList is abstract, Group lies in src/engine, and Other is not named like its file, so none
  // of them is here.
  expect(widgets!.match(/\w+(?=: import)/g)).toEqual(['BaseEuiView', 'HeroRow', 'StarPush']);
  expect(windows).toContain("StarPush: import('../../src/hero/star/StarPush').StarPush;");
  expect(windows).not.toContain('HeroRow');
  // HeroHelper gets in by the ending of its name; BaseList does too, since features may be
  // abstract.
  expect(types['types/features.d.ts']!.match(/\w+(?=: OneOf)/g)).toEqual(['BaseEuiView', 'HeroHelper', 'HeroRow', 'StarPush', 'BaseList']);
});

test('two classes of one name are a mistake', () => {
  const files = { ...FRAMEWORK, 'a/X': 'export class X extends Group {}', 'b/X': 'export class X extends Group {}' };
  expect(() => build(files)).toThrow('src/b/X.ts: src/a/X.ts holds a class of that name already');
});

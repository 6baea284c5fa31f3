import { Mistake } from './Mistake';
import { filesIn, isThere, nameOf, readOnce } from './sources';
import type { Files } from './write';

const LIST = 'src/framework/view/GameWindow.d.ts';

/** A class that a file holds under its own name. */
interface Found {
  readonly file: string;
  readonly base: string | undefined;
  readonly isAbstract: boolean;
}

/** Found by name wherever they are: they come with the login. */
const asked = /^src\/(?!engine\/|framework\/|gallery\/).*(Ctr|Ctrl|Model|Helper|Help|Uitls|API|Compress|SKH)\.ts$/;
const elsewhere = /\.(test|d|test-d)\.ts$|^src\/(gallery\/([^/]+$|kit\/|pages\/)|battle\/sim\/|framework\/(config|event|net|res|sound|util)\/)/;

/** What follows the parameters of a type: `<T, S extends Fits<S> = any> extends Row` -> ` extends Row`. */
function behindParameters(text: string): string {
  if (!text.startsWith('<')) return text;
  let depth = 0;
  for (let i = 0; i < text.length; i++) {
    if (text[i] === '<') depth++;
    if (text[i] === '>' && text[i - 1] !== '=' && --depth === 0) return text.slice(i + 1);
  }
  return '';
}

function classIn(text: string, file: string): Found | null {
  const head = new RegExp(`^export (abstract )?class ${nameOf(file)}\\b`, 'm').exec(text);
  if (!head) return null;
  const [, base] = /^\s*extends\s+(\w+)/.exec(behindParameters(text.slice(head.index + head[0].length))) ?? [];
  return base || asked.test(file) ? { file, base, isAbstract: !!head[1] } : null;
}

/** All classes that are found by their names, and whether one descends from another one. */
function readClasses() {
  const classes = new Map<string, Found>();
  for (const file of filesIn('src', '.ts')) {
    const found = elsewhere.test(file) && !asked.test(file) ? null : readOnce(file, classIn);
    const other = classes.get(nameOf(file));
    if (found && other) throw new Mistake(`${file}: ${other.file} holds a class of that name already`);
    if (found) classes.set(nameOf(file), found);
  }
  const descends = (name: string, from: string): boolean => {
    const base = classes.get(name)?.base;
    return base === from || (base !== undefined && descends(base, from));
  };
  return { classes, descends };
}

/** The windows that the game has, or will have. */
export function windowNames(): Set<string> {
  const { classes, descends } = readClasses();
  const listed = isThere(LIST) ? readOnce(LIST, (text) => Array.from(text.matchAll(/'(\w+)'/g), ([, name]) => name!)) : [];
  return new Set([...listed, ...[...classes.keys()].filter((name) => descends(name, 'BaseEuiView'))]);
}

/**
 * The types of all windows and widgets by name: a class that stands on the stage, in a file of its name.
 * With them all that features ask each other for by name.
 */
export function buildWindows(): Files {
  const { classes, descends } = readClasses();
  const isShown = ([name, { file }]: [string, Found]) => !file.startsWith('src/engine/') && descends(name, 'Visual');
  const shown = [...classes].filter(isShown);
  const made = shown.filter(([, { isAbstract }]) => !isAbstract);
  const windows = made.filter(([name]) => descends(name, 'BaseEuiView'));
  const features = [...classes].filter((one) => asked.test(one[1].file) || isShown(one));
  return {
    'types/windows.d.ts': `declare module '../../src/engine' {
  interface ClientKinds {
${members(made, typeOf)}  }
}

/** The windows by name. */
export interface Windows {
${members(windows, typeOf)}}
`,
    'types/features.d.ts': `/** The one instance of a controller or a model; else the class itself, of a window too. */
type OneOf<C> = C extends { setIns: unknown } ? C : C extends { ins(): unknown; prototype: infer P } ? P : C;

/** What features ask each other for by name. */
export interface Features {
${members(features, (found, name) => `OneOf<typeof ${typeOf(found, name)}>`)}}
`,
  };
}

const typeOf = ({ file }: Found, name: string) => `import('../../${file.slice(0, -'.ts'.length)}').${name}`;

const members = (classes: [string, Found][], type: (found: Found, name: string) => string) =>
  classes.map(([name, found]) => `  ${name}: ${type(found, name)};\n`).join('');

import { Mistake } from './Mistake';
import { filesIn, nameOf, readOnce } from './sources';
import type { Files } from './write';

/** A class that a file holds under its own name. */
interface Found {
  readonly file: string;
  readonly base: string;
  readonly isAbstract: boolean;
}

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
  return base ? { file, base, isAbstract: !!head[1] } : null;
}

/** The types of all windows and widgets by name: a class that stands on the stage, in a file of its name. */
export function buildWindows(): Files {
  const classes = new Map<string, Found>();
  for (const file of filesIn('src', '.ts')) {
    const found = elsewhere.test(file) ? null : readOnce(file, classIn);
    const other = classes.get(nameOf(file));
    if (found && other) throw new Mistake(`${file}: ${other.file} holds a class of that name already`);
    if (found) classes.set(nameOf(file), found);
  }
  const descends = (name: string, from: string): boolean => {
    const base = classes.get(name)?.base;
    return base === from || (base !== undefined && descends(base, from));
  };
  const list = (from: string) =>
    [...classes].flatMap(([name, { file, isAbstract }]) =>
      isAbstract || file.startsWith('src/engine/') || !descends(name, from)
        ? []
        : [`    ${name}: import('../../${file.slice(0, -'.ts'.length)}').${name};\n`],
    );
  return {
    'types/windows.d.ts': `declare module '../../src/engine' {
  interface ClientKinds {
${list('Visual').join('')}  }
}

/** The windows by name. */
export interface Windows {
${list('BaseEuiView').join('').replaceAll('    ', '  ')}}
`,
  };
}

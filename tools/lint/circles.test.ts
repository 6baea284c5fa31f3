/*
 * Guards against import circles that would evaluate a class before the base it extends. The source
 * files are read as text, and regular expressions pick out their relative imports and the files of
 * their base classes. The test then looks for a chain of imports from a base's file back to the
 * file that extends it.
 */
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { filesIn, readBytes } from '../data/sources';

interface Source {
  /** Files whose code comes along. */
  readonly imports: string[];
  /** Where the bases of its classes lie. */
  readonly bases: string[];
}

/**
 * Type imports are left out here and below, since they load nothing at run time.
 */
const IMPORT = /^(?:import|export) (?!type )([^'";]*?) from '(\.[^']+)';/gm;
const CLASS = /^(?:export )?(?:abstract )?class \w+(?:<.*>)? extends (\w+)/gm;

function read(file: string): Source {
  const text = readBytes(file).toString();
  const homes = new Map<string, string>();
  for (const [, names = '', path = ''] of text.matchAll(IMPORT)) {
    const words = names.replace(/[{}]/g, '').split(',').map((word) => word.trim());
    for (const word of words) if (word && !word.startsWith('type ')) homes.set(word, `${join(dirname(file), path).replaceAll('\\', '/')}.ts`);
  }
  // A base that was not imported by a relative path has no home here and is dropped.
  const bases = [...text.matchAll(CLASS)].flatMap(([, base = '']) => homes.get(base) ?? []);
  return { imports: [...new Set(homes.values())], bases };
}

const files = filesIn('src', '.ts').filter((file) => !/\.(test|d|test-d)\.ts$/.test(file));
const sources = new Map(files.map((file) => [file, read(file)]));

/** How one file comes to load another one. */
function way(from: string, to: string): string[] | undefined {
  // The map grows while it is iterated, which makes this a breadth-first search: the first way
  // found is a shortest one, and files already in the map are not entered again, so circles end.
  const ways = new Map([[from, [from]]]);
  for (const [file, soFar] of ways) {
    if (file === to) return soFar;
    for (const next of sources.get(file)?.imports ?? []) if (!ways.has(next)) ways.set(next, [...soFar, next]);
  }
  return undefined;
}

test('whichever file is loaded first, a class is there before those that extend it', () => {
  // If the base's file is loaded first and leads to the extending file, that one runs while the
  // base class does not exist yet. A found way is shown as a chain of files joined by >.
  const circles = [...sources].flatMap(([file, { bases }]) => bases.flatMap((base) => way(base, file)?.join(' > ') ?? []));
  expect(circles, "to be opened: ask for one of them by name, as feature('HeroModel')").toEqual([]);
});

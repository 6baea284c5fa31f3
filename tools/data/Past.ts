import { filesIn, kept, readBytes, stampOf } from './sources';
import { windowNames } from './windows';
import { type Files, write } from './write';

const FILE = 'past.json';

interface Saved {
  /** The tools that did it: others may read and build otherwise. */
  tools: string;
  /** What was found in the files of the code. */
  code: [file: string, found: { stamp: string; value: unknown }][];
  /** By folder of `game/`: what was built from it, and how that stood then. */
  built: Record<string, { from: string; files: string }>;
}

const stamped = (files: string[]) => files.map((file) => `${file} ${stampOf(file)}`).join('\n');

/** What earlier runs have read and built, so that only what changed is read and built again. */
export class Past {
  private readonly tools = stamped([...filesIn('tools/data', '.ts'), 'package-lock.json']);
  private readonly built: Saved['built'] = {};

  constructor() {
    const saved = read();
    if (saved?.tools !== this.tools) return;
    this.built = saved.built;
    for (const [file, found] of saved.code) if (!kept.has(file)) kept.set(file, found);
  }

  /** Builds and writes what comes from a folder, unless all of both is as it was. */
  renew(folder: string, build: () => Files): void {
    // Taken before anything is read: what changes meanwhile is built the next time.
    const sources = stamped(filesIn(`game/${folder}`, ''));
    const from = folder === 'tables' ? [sources, ...windowNames()].join('\n') : sources;
    const last = this.built[folder];
    if (last?.from === from && last.files === stamped(pathsIn(last.files))) return;
    const files = build();
    write(files);
    // The types of windows come from no folder of `game/`.
    if (sources) this.built[folder] = { from, files: stamped(Object.keys(files).map((name) => `build/${name}`)) };
  }

  save(): void {
    const code = [...kept].filter(([file]) => file.startsWith('src/'));
    write({ [FILE]: JSON.stringify({ tools: this.tools, code, built: this.built } satisfies Saved) });
  }
}

const pathsIn = (stamps: string) => stamps.split('\n').map((line) => line.split(' ')[0]!);

function read(): Saved | null {
  try {
    return JSON.parse(`${readBytes(`build/${FILE}`)}`) as Saved;
  } catch {
    return null;
  }
}

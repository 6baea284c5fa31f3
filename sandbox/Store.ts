import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Says which new files belong together, from when they are whole until all are in their places. */
const PLAN = 'plan';

/** Keeps texts by name: in a folder, or only in memory. */
export class Store {
  private readonly memory = new Map<string, string>();

  constructor(private readonly folder: string | null) {
    if (!folder) return;
    mkdirSync(folder, { recursive: true });
    this.finish(JSON.parse(readFile(this.place(PLAN)) ?? '[]'));
  }

  read(name: string): any {
    const text = this.folder ? readFile(this.place(name)) : this.memory.get(name);
    if (text === undefined) return undefined;
    try {
      return JSON.parse(text);
    } catch (error) {
      renameSync(this.place(name), `${this.place(name)}.broken`);
      console.error(`The saved ${name} cannot be read and is put aside: ${String(error)}`);
    }
  }

  /** What is there stays until all the new texts are whole: a crash leaves the old ones or the new ones, never some of each. */
  write(texts: ReadonlyMap<string, string>): void {
    if (!this.folder) {
      for (const [name, text] of texts) this.memory.set(name, text);
      return;
    }
    for (const [name, text] of texts) writeFileSync(`${this.place(name)}.new`, text, { flush: true });
    const names = [...texts.keys()];
    if (names.length > 1) {
      writeFileSync(`${this.place(PLAN)}.new`, JSON.stringify(names), { flush: true });
      names.unshift(PLAN);
    }
    this.finish(names);
  }

  /** Puts the new files in their places. */
  private finish(names: readonly string[]) {
    for (const file of names.map((name) => this.place(name))) if (existsSync(`${file}.new`)) renameSync(`${file}.new`, file);
    rmSync(this.place(PLAN), { force: true });
  }

  /** Players choose their names; a file's name must not be theirs to choose. */
  private place(name: string) {
    const readable = name.replace(/[^\w-]/g, '').slice(0, 30);
    return join(this.folder!, `${readable}.${createHash('sha256').update(name).digest('hex').slice(0, 12)}.json`);
  }
}

function readFile(file: string) {
  try {
    return readFileSync(file, 'utf8');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw error;
  }
}

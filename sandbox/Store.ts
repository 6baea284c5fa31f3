import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Keeps texts by name: in a folder, or only in memory. */
export class Store {
  private readonly memory = new Map<string, string>();

  constructor(private readonly folder: string | null) {
    if (folder) mkdirSync(folder, { recursive: true });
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

  /** What is there stays whole until the new text is: a crash leaves one or the other. */
  write(name: string, text: string): void {
    if (!this.folder) {
      this.memory.set(name, text);
      return;
    }
    const file = this.place(name);
    writeFileSync(`${file}.new`, text, { flush: true });
    renameSync(`${file}.new`, file);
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

import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { project } from './sources';

/** Built files by their path below `build/`. */
export type Files = Record<string, string | Uint8Array>;

/** Writes the files whose content changed, and names them. */
export function write(files: Files): string[] {
  return Object.entries(files).flatMap(([name, content]) => {
    const path = `${project.folder}/build/${name}`, half = `${path}~${process.pid}`;
    const bytes = Buffer.from(content as string);
    if (existsSync(path) && readFileSync(path).equals(bytes)) return [];
    mkdirSync(dirname(path), { recursive: true });
    // A server that reads it meanwhile must not find half of it, nor another run write into it.
    writeFileSync(half, bytes);
    renameSync(half, path);
    return [name];
  });
}

import { readdirSync } from 'node:fs';
import type { Life } from './Life';

/** What somebody of some sense does in one feature. What he can't pay, or what is still closed, is refused. */
export type Part = (life: Life) => void;

/** All that lies in that folder beside this file, a feature each. */
export async function partsIn(folder: string): Promise<Part[]> {
  const files = readdirSync(new URL(folder, import.meta.url)).filter((file) => file.endsWith('.ts')).sort();
  return Promise.all(files.map(async (file) => (await import(`./${folder}/${file}`)).default as Part));
}

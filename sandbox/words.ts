import { WordFilter } from '../src/framework/util/WordFilter';
import { readJson } from '../tools/data/sources';

/** Words that no name may hold. */
export const readWords = (): string[] => readJson('game/files/config/filterword.json');

let filter: WordFilter | undefined;

/** The text as others may read it, and whether anything was covered. */
export function cover(text: string): { hasDirty: boolean; filteredWord: string } {
  if (!filter) (filter = new WordFilter()).initTreeConfs(readWords());
  return filter.filterWord(text);
}

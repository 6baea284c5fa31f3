import { readJson } from '../tools/data/sources';

/** Words that no name may hold. */
export const readWords = (): string[] => readJson('game/files/config/filterword.json');

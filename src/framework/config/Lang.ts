import type { Texts } from '../../../build/types/texts';

/** The game's texts by key: `Lang.CONFIRM`. */
export const Lang = {} as Readonly<Texts>;

/** Puts the texts of a file into `Lang`. */
export function fillLang(texts: Record<string, unknown>): void {
  Object.assign(Lang, texts);
}

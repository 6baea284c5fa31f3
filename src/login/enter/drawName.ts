import { NameUtil } from '../../framework/util/NameUtil';
import { WordFilter } from '../../framework/util/WordFilter';

const MOST_DRAWS = 50;

/** A name by chance without a forbidden word; empty where the words leave none. */
export function drawName(): string {
  for (let i = 0; i < MOST_DRAWS; i++) {
    const name = NameUtil.getRandomName();
    if (!WordFilter.ins().filterWord(name).hasDirty) return NameUtil.replaceName(name);
  }
  return '';
}

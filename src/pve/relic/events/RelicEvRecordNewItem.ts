/*
 * Reuses the common pass record row and changes only its tag, which says why this pass is listed.
 */
import type { Badge } from '../../../ui/kit/Badge';
import type { Parts } from '../../../engine';
import { full } from '../../../ui/kit/look';
import { ComRecordPassItem } from '../../../battle/passed/ComRecordPassItem';
import { ComRecordPassItemSkin } from '../../../battle/passed/ComRecordPassItemSkin';

/**
 * Both spreads are needed: the outer one keeps the rest of the common skin, the inner one keeps
 * the place and size of the tag while its parts are replaced.
 */
const skin = {
  ...ComRecordPassItemSkin,
  grpTag: {
    ...ComRecordPassItemSkin.grpTag, parts: {
      fastGrp: { is: 'Badge', ...full, colour: 'gold', text: '最速通过' },
      lowGrp: { is: 'Badge', ...full, colour: 'purple', text: '最低战力' },
      nearGrp: { is: 'Badge', ...full, colour: 'blue', text: '最近通过' },
    },
  },
} satisfies Parts<'haveData' | 'notData'>;

const groups: Readonly<Record<number, string>> = { 1: 'fastGrp', 2: 'lowGrp' };

/** A pass of a cell, and what is special about it. */
export class RelicEvRecordNewItem extends ComRecordPassItem<typeof skin> {
  static override skin: object = skin;

  protected override initRankLabel(): void {
    // Type 1 is the fastest pass and 2 the one with the lowest power; a missing or other type
    // falls back to the latest.
    const shown = groups[this.info.otherInfo.type ?? 0] ?? 'nearGrp';
    for (const name of ['fastGrp', 'lowGrp', 'nearGrp']) this.part<Badge>(name)!.visible = name === shown;
  }
}

/*
 * Lists the skill steps of an exclusive item, computed once in the constructor from its number and
 * level.
 */
import { type Parts, Widget } from '../../engine';
import type { ItemData } from '../../../build/types/tables';
import { ExclusiveEquipHelper } from '../equip/exclusive/ExclusiveEquipHelper';
import type { TipRecord } from '../../bag/tips/TipBase';

const ACTIVE = 2;

const skin = {
  self: { is: 'Self', width: 560 },
  list: { is: 'List', rowClass: 'TipExclusiveSkillItem', reuse: false, column: { gap: 10 } },
} satisfies Parts;

/** What an exclusive item makes of the skills of its hero, step by step. */
export class TipExclusiveSkill extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor({ bagInfo, status }: { itemData: Partial<ItemData>; bagInfo: TipRecord; status: number }) {
    super();
    // A piece not yet active passes -1, which is below the 0 of an active piece without Streng.
    // Status 3 with Streng 5 passes 5.
    const level = status < ACTIVE ? -1 : (bagInfo.Streng ?? 0);
    this.ui.list.rows.replaceAll(ExclusiveEquipHelper.getSkills(bagInfo.ItemNo, level));
  }
}

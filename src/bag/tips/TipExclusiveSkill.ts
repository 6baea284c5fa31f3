/*
 * Builds the skill list that SkillLines shows for an exclusive item. The helper's answer wins; the
 * skill table is read in its place when the call gives undefined.
 */
import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { SkillLines } from './SkillLines';
import type { TipRecord } from './TipBase';
import type { DestinySkill } from './TipDestinySkillItem';

/** What an exclusive item makes of the skills of its hero. */
export class TipExclusiveSkill extends SkillLines {
  constructor({ bagInfo, status }: { itemData: Partial<ItemData>; bagInfo: TipRecord; status: number }) {
    const isAct = status > 1;
    const said: DestinySkill[] | undefined = call('ExclusiveEquipHelper.getSkillInfo', bagInfo.ItemNo, bagInfo.Streng ?? 0);
    // Takes the first row under the item; without one, the empty default yields no skills, and a
    // skill list missing from the row is skipped.
    const [row = {}] = Object.values(Conf.ExlusiveSkill[bagInfo.ItemNo] ?? {});
    const nos = [row.AckSkillId, row.SkillList, row.RageSkillList, row.SkillPassive].flatMap((list) => list ?? []);
    super(said ?? nos.map((skillNo) => ({ skillNo, isAct, condition: '' })));
  }
}

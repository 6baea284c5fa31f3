/*
 * Turns a spirit's number into the rows that SkillLines shows, joining its three groups of skills
 * in a fixed order and marking each as active.
 */
import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { SkillLines } from './SkillLines';
import type { TipRecord } from './TipBase';

/** The skills of a spirit. */
export class TipSpiritSkill extends SkillLines {
  constructor({ bagInfo }: { itemData: Partial<ItemData>; bagInfo: TipRecord }) {
    // A number without an entry, or a missing group, gives no rows instead of an error.
    const { Skills = [], AwakenSkill = [], PassiveSkill = [] } = Conf.ElfTreesInfo[bagInfo.ItemNo] ?? {};
    super([...Skills, ...AwakenSkill, ...PassiveSkill].map((skillNo) => ({ skillNo, isAct: true, condition: '' })));
  }
}

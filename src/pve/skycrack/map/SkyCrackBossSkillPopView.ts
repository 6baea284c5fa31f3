import { bossSkills } from '../../../battle/sim/rows/bossSkills';
import { BaseWin } from '../../../framework/view/BaseWin';
import { listWindow } from '../../../ui/kit/listWindow';

const skin = listWindow('首领技能', 700, 'SkyCrackBossSkillItem');

/** What a boss can do, by the numbers of his skills. */
export class SkyCrackBossSkillPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(skills: readonly number[]): void {
    super.open();
    this.ui.list.rows.replaceAll(bossSkills(skills));
  }
}

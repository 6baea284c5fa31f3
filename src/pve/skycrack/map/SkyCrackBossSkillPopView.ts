import type { Parts } from '../../../engine';
import { bossSkills } from '../../../battle/sim/rows/bossSkills';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 700, title: '首领技能', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'SkyCrackBossSkillItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What a boss can do, by the numbers of his skills. */
export class SkyCrackBossSkillPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(skills: readonly number[]): void {
    super.open();
    this.ui.list.rows.replaceAll(bossSkills(skills));
  }
}

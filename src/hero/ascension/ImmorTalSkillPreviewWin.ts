/*
 * Opens a window with the rows that godSkills returns for a hero number and a rank.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { godSkills } from './godSkills';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 410, title: '神技预览', parts: {
      list: { is: 'List', rowClass: 'GodSkillRow', ...across, top: 90, reuse: false, column: { gap: 12 } },
    },
  },
} satisfies Parts;

/** The two skills that a hero gets as a god. */
export class ImmorTalSkillPreviewWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /**
   * Without a rank Infinity is passed on, which is above any finite one; ImmorTalTaskView passes
   * the hero's own.
   */
  override open(heroNo: number, rare = Infinity): void {
    super.open();
    this.ui.list.rows.replaceAll(godSkills(heroNo, rare));
  }
}

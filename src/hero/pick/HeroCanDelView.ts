/*
 * Tells the player that a hero is still placed in line-ups. The mode numbers given to open become
 * a list of names, and the button closes this window before it opens ArraySystemView with the
 * first of those numbers.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across, onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 440, title: '英雄已上阵', parts: {
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 90, width: 500, alignX: 'middle', text: '所选英雄正在以下阵容中，请先让他下阵：' },
      scroll: { is: 'ListBox', ...across, top: 150, bottom: 130, parts: { list: { is: 'List', rowClass: 'TextRow', column: { gap: 10 } } } },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 34, label: '前往布阵' },
    },
  },
} satisfies Parts;

/** A hero cannot go: names the modes that need him, and leads to their line-ups. */
export class HeroCanDelView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(fightTypes: readonly number[]): void {
    super.open();
    // A mode without a row in HeroArrayName still gets a line, under the fallback words, so the
    // list is as long as fightTypes.
    this.ui.list.rows.replaceAll(fightTypes.map((type) => Conf.HeroArrayName[type]?.Name ?? '其他阵容'));
    this.addTouchEvent(this.ui.btnGo, () => {
      this.closeSelf();
      Vopen('ArraySystemView', fightTypes[0]);
    });
  }
}

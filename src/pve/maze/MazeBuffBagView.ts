import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { MazeModel } from './MazeModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, title: '宝藏', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, empty: '击败守卫后可以选择宝藏', parts: {
        list: { is: 'List', rowClass: 'MazeBuffBagRenderer', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The treasures that help the party in all its battles here. */
export class MazeBuffBagView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = MazeModel.ins();
    this.refreshOn(() => this.ui.list.rows.replaceAll(model.mainTemp?.buffs ?? []), ...model.on('CHAPTER'));
  }
}

import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { JingJieTBModel } from './JingJieTBModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 560, title: '章节列表', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'JingJieTBChapterItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** All star chapters: a tap leads to one. */
export class JingJieTBChapterMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    const model = JingJieTBModel.ins(), show = () => this.ui.list.rows.replaceAll(Object.keys(Conf.JingjieFightChapterCnf).map(Number));
    this.refreshOn(show, model.postSections);
    JingJieTBCtrl.ins().sendChaptersUI();
  }
}

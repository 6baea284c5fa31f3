/*
 * Lists the chapters of the table and asks the server how they stand; `show` fills the rows and is
 * tied to `postSections`.
 */
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { JingJieTBModel } from './JingJieTBModel';

const skin = listWindow('章节列表', 560, 'JingJieTBChapterItem');

/** All star chapters: a tap leads to one. */
export class JingJieTBChapterMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    // Whole-number keys come in ascending order, so no sort is needed.
    const model = JingJieTBModel.ins(), show = () => this.ui.list.rows.replaceAll(Object.keys(Conf.JingjieFightChapterCnf).map(Number));
    this.refreshOn(show, model.postSections);
    JingJieTBCtrl.ins().sendChaptersUI();
  }
}

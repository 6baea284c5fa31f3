/*
 * Draws one row in a list of ways, with either a button that leads there or a line that tells why
 * the way is closed. The row is filled anew from its data, and isOpen decides which of the two
 * shows. A tap hands the same data to ItemGetWayJump and then closes the windows the list may
 * stand in. The flag for a running jump is static, so all rows share it.
 */
import type { ItemWayData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { RES_DIR_ICON_FUNC } from '../../framework/util/resDirs';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { call } from '../../framework/event/features';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../ui/kit/look';
import { ActivateModel } from '../../gate/ActivateModel';
import { isOpen } from './ItemGetWayHelper';
import { ItemGetWayJump } from './ItemGetWayJump';
import { Func } from '../../gate/Func';

const WIDTH = 600;
/** The tab of the spirits whose windows close with this one. */
const SOUL_PULSE = 5;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 72 },
  imgBack: rowBack,
  imgIcon: { is: 'Picture', left: 14, midY: 0, width: 48, height: 48 },
  grpTitle: {
    is: 'Group', left: 76, midY: 0, column: { gap: 0 }, parts: {
      labTitle: { is: 'Label', ...onPaper.strong },
      labPreview: { is: 'Label', ...onPaper.note, inLayout: false },
    },
  },
  labTip: { is: 'Label', ...onPaper.note, right: 20, midY: 0 },
  btnGo: { is: 'GoldButton', right: 10, midY: 1, width: 124, height: 58, label: '前往' },
} satisfies Parts;

/** A way to get something: a button that leads there, or why it is closed. */
export class ItemGetWayItem extends BaseItemRender<ItemWayData, typeof skin> {
  static override skin: object = skin;
  /** True while the player is on the way from here. */
  static jumped = false;

  /** Is everything of that kind taken for today? */
  static isTaken({ FuncOpenNo }: ItemWayData): boolean {
    // The model is asked for this one function alone; for other ways the answer is false at once.
    return FuncOpenNo === Func.DAILY_FIRST && !!call('DailyFirstModel.getDailyFirstIsGetAll');
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGo, this.go);
  }

  protected override dataChanged(): void {
    const { labTitle, labPreview, labTip, btnGo, imgIcon } = this.ui;
    const { FuncOpenNo: id, Title } = this.data;
    // Only a way without a function number is split: '无#也许在箱子里' gives the title 无 and the preview
    // 也许在箱子里.
    const [title = '', preview = ''] = id ? [Title] : Title.split('#');
    const canGo = isOpen(this.data);
    labTitle.text = title;
    labPreview.text = preview;
    labPreview.inLayout = !!preview;
    btnGo.visible = canGo;
    labTip.visible = !canGo;
    labTip.text = id ? this.tipOf(id) : '';
    // The title must be set before this, as its width is taken off: a title 100 wide leaves 600 -
    // 116 - 100 = 384 for the tip.
    fitWords(labTip, onPaper.note.size, WIDTH - 116 - labTitle.width);
    imgIcon.source = `${RES_DIR_ICON_FUNC}${id ?? 'gift'}.png`;
    imgIcon.greyed = !!id && !canGo;
  }

  protected go(): void {
    ItemGetWayItem.jumped = true;
    // The jump comes before the closing, since it reads the item from the open ItemGetWayView;
    // otherwise jumpItemNo would be undefined.
    ItemGetWayJump.jumpFun(this.data);
    ItemGetWayItem.jumped = false;
    for (const window of ['ItemGetWayView', 'ItemGetWayView2'] as const) Vclose(window);
    // Without an open SpiritMainView the index is undefined, so this returns as well.
    if (Vmgr.getView('SpiritMainView')?.getTabPaneIndex() !== SOUL_PULSE) return;
    for (const window of ['SpiritMainView', 'SoulSpulseActiveView'] as const) Vclose(window);
  }

  private tipOf(id: number): string {
    if (ItemGetWayItem.isTaken(this.data)) return `${Lang.ABYSS_TASK_TAB[0]}${Lang.PICKED}`;
    return ActivateModel.ins().getFuncOpenTips(id) ?? '';
  }
}

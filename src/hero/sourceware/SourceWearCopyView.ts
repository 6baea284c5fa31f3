/*
 * Lets the player pick a ware in use, see what a copy costs and order it, with the existing copies
 * listed below. A refresh sorts the wares into the two lists, restores the choice and ends in the
 * display of the costs. The choice is kept as the ware's own number, because list positions can
 * shift between refreshes. The order itself goes out through the controller, and the lists change
 * when the model or the bag reports news.
 */
import type { Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RedPointModel } from '../../role/RedPointModel';
import { price } from '../../ui/cost/price';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SourceWareCtrl } from './SourceWareCtrl';
import { COPY_NOTICE, SourceWareModel } from './SourceWareModel';
import { isInUse, kindOf, type Ware } from './SourceWares';

/** One ware needs less room than two. */
const ROW = 126;

/**
 * State 'one' is for a single source or none. It takes ROW off the window and the upper list, and
 * moves what stands below that list up by as much: the list shrinks from 262 to 136 and the costs
 * go from 402 to 276. A new part below the list needs the same shift.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 980, title: '武魂镜像', in: { one: { height: 980 - ROW } }, parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 82, text: '镜像体与原武魂同名同力，需要装配自己的芯片' },
      scrollWares: {
        is: 'ListBox', ...across, top: 122, height: 262, in: { one: { height: 262 - ROW } }, empty: '没有使用中的武魂可以镜像', parts: {
          wares: { is: 'List', rowClass: 'SourceWareRow', column: { gap: 10, pad: { top: 4 } } },
        },
      },
      costs: { is: 'CostRows', midX: 0, top: 402, in: { one: { top: 402 - ROW } } },
      btnCopy: { is: 'GoldButton', midX: 0, top: 456, in: { one: { top: 456 - ROW } }, label: '镜 像' },
      headCopies: { is: 'Heading', midX: 0, top: 556, in: { one: { top: 556 - ROW } } },
      scroll: {
        is: 'ListBox', ...across, top: 606, in: { one: { top: 606 - ROW } }, bottom: 92, empty: '还没有镜像体', parts: {
          copies: { is: 'List', rowClass: 'SourceCopyRow', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
        },
      },
      cbxQuiet: { is: 'Check', midX: 0, bottom: 30, label: '不再提示镜像开启' },
    },
  },
} satisfies Parts<'one'>;

const OPENED = 30401;

/** The player copies a ware that is in use, or dissolves a copy. */
export class SourceWearCopyView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.SOURCE_WARES;
  override showStyle = 3;
  private chosen = 0;

  override initUI(): void {
    super.initUI();
    const { wares, btnCopy, cbxQuiet } = this.ui, model = SourceWareModel.ins();
    this.addTouchList(wares, ({ item }) => {
      this.chosen = item.s_source_no;
      this.showCosts();
    });
    this.addTouchEvent(btnCopy, this.copy);
    this.addEUIEvent(cbxQuiet, 'change', () => {
      // Saved before the model is told, so that whoever listens can already read the new setting.
      CommonUtils.saveCheckBState(COPY_NOTICE, cbxQuiet.selected);
      model.postCopyOpen();
    });
    this.refreshOn(this.refresh, model.postInitInfo, model.postUpdateOneInfo, model.postHeroOnOrOff, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  override open(): void {
    super.open();
    this.ui.cbxQuiet.selected = CommonUtils.getCheckBState(COPY_NOTICE);
    if (RedPointModel.ins().getServerRP(OPENED)) RedPointCtrl.ins().sendDelRPMsg(OPENED);
  }

  private get isFull(): boolean {
    // Counts the rows on display, so the copies must be filled in before this is asked.
    return this.ui.copies.rows.length >= Conf.SourceWareBase.MaxCopyCnt;
  }

  private refresh() {
    const { wares, copies, headCopies } = this.ui;
    // The list comes in rising rarity, and reversing it puts the rarest first. The model builds a
    // new array for each call, so turning it round in place harms nothing.
    const all = SourceWareModel.ins().getSourceList(true).reverse(), isCopy = ({ is_copy }: Ware) => !!is_copy;
    const sources = all.filter((ware) => !isCopy(ware) && isInUse(ware) && kindOf(ware).IsCopy);
    copies.rows.replaceAll(all.filter(isCopy));
    headCopies.text = `镜像体 ${copies.rows.length}/${Conf.SourceWareBase.MaxCopyCnt}`;
    this.state = sources.length > 1 ? '' : 'one';
    wares.rows.replaceAll(sources);
    // A ware that has left the list gives -1, which becomes 0, the first row. With no sources at
    // all, the next line sets the choice to 0, and the costs then find no ware.
    wares.selectedIndex = Math.max(0, sources.findIndex(({ s_source_no }) => s_source_no === this.chosen));
    this.chosen = sources[wares.selectedIndex]?.s_source_no ?? 0;
    this.showCosts();
  }

  private showCosts() {
    const { costs, btnCopy } = this.ui, ware = SourceWareModel.ins().getOneSourceBySNo(this.chosen);
    costs.show(ware ? [price(Conf.SourceWareBase.CopyItemNo, kindOf(ware).CopyItemCnt ?? 0)] : []);
    btnCopy.enabled = !!ware;
    // At the limit the button is greyed but not disabled, because copy answers the tap with the
    // reason.
    btnCopy.greyed = this.isFull;
  }

  private copy() {
    if (this.isFull) return Toast.popTip('镜像体数量已达上限');
    // Nothing is sent while one of the costs shown is short.
    if (!this.ui.costs.firstShort()) SourceWareCtrl.ins().sendCopy(this.chosen);
  }
}

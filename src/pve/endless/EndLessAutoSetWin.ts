/*
 * Lets the player swap two buffs in his order of preference and switch the automatic choice on or
 * off. Taps go to the model or out through sendAuto and sendOrder; what is shown is read back from
 * the model when its news arrive. The subclass supplies the model, the rows, the news and the
 * requests.
 */
import type { Parts } from '../../engine';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import type { BuffRow } from './BuffOffer';
import type { EndLessCommonModel } from './EndLessCommonModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, title: '增益设置', parts: {
      labHint: { is: 'Label', ...onPaper.body, ...across, top: 88, alignX: 'middle', lineGap: 6, text: '自动选择时，优先选择排列靠前的增益\n依次点击两个增益可交换位置' },
      listBuff: { is: 'List', rowClass: 'EndLessAutoBuffItem', midX: 0, top: 170, grid: { columns: 3, gap: 14, gapY: 14 } },
      chkAuto: { is: 'Check', midX: 0, bottom: 44, label: '自动选择增益' },
    },
  },
} satisfies Parts;

/** Which buffs the player likes best, and whether they are chosen by themselves. */
export abstract class EndLessAutoSetWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  protected abstract readonly model: EndLessCommonModel<any>;
  protected abstract get isAuto(): boolean;
  protected abstract rowOf(buff: number): BuffRow | undefined;
  protected abstract sendAuto(on: boolean): void;
  protected abstract sendOrder(order: readonly number[]): void;

  override initUI(): void {
    super.initUI();
    const { chkAuto, listBuff } = this.ui, { model } = this;
    // The mark is kept in the model and not in this window, so one left from an earlier visit has
    // to go first.
    model.firstNum = undefined;
    this.addTouchEvent(chkAuto, () => this.sendAuto(!this.isAuto));
    this.addTouchList(listBuff, ({ item }) => this.pick(item.row.BuffSkill));
    this.refreshOn(this.showOrder, model.noticeSelect, ...this.news);
    // After a setback the box may show a state that was not taken on, so it is set back to what
    // the model says.
    onSetback(() => (chkAuto.selected = this.isAuto), this);
  }

  protected abstract get news(): readonly ((...args: any[]) => unknown)[];

  /**
   * The first tap marks a buff, a second tap on the same one takes the mark away, and a tap on
   * another sends the order that setSecondNum returns.
   */
  private pick(buff: number) {
    const { model } = this, { firstNum } = model;
    if (firstNum === undefined) model.firstNum = buff;
    else if (firstNum === buff) model.firstNum = undefined;
    else this.sendOrder(model.setSecondNum(buff));
  }

  private showOrder() {
    const { model, ui: { chkAuto, listBuff } } = this;
    chkAuto.selected = this.isAuto;
    // The place comes from the index before rows are dropped: of the order 5, 9, 7 with no row for
    // 9, the tiles show 1 and 3.
    listBuff.rows.replaceAll(model.autoBuffOrder.flatMap((buff, i) => {
      const row = this.rowOf(buff);
      return row ? [{ row, place: i + 1, isPicked: buff === model.firstNum }] : [];
    }));
  }
}

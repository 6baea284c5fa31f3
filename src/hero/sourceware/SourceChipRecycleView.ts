/*
 * Lets the player turn chips from the bag into experience for the recycling grade. A refresh reads
 * the grade from the role's attributes, shows this level's gains beside the next one's, and hands
 * the chips to the smelt pane. The pane calls back into showWorth with the chosen chips and into
 * ask with the ids to send. Signals about chips and the bag run the refresh again.
 */
import type { Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { chipRare, chipRarityName } from './chipRarities';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 1080, title: '芯片回收', parts: {
      labGrade: { is: 'Label', ...onPaper.heading, left: 36, top: 90 },
      bar: { is: 'Bar', right: 36, top: 94, width: 430 },
      attrs: { is: 'AttrSteps', ...across, top: 138 },
      smelt: { is: 'SmeltPane', ...across, top: 278, bottom: 34 },
    },
  },
} satisfies Parts;

/**
 * Adds up the experience by rarity; a rarity without a row in the table adds 0. Two chips worth 10
 * each and one without a row give 20.
 */
const worthOf = (chips: readonly BagItemInfo[]) => chips.reduce((sum, chip) => sum + (Conf.SourceChipRecycle[chipRare(chip)]?.Exp ?? 0), 0);

/** Chips become experience, whose levels lift everybody who carries a ware. */
export class SourceChipRecycleView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const model = SourceWareModel.ins(), role = RoleModel.ins(), bag = BagModel.ins();
    this.ui.smelt.ui.btnSmelt.label = '回 收';
    // The grade is read when the signal fires, so the role's attribute must already hold the new
    // value by then.
    this.observe(role.postSourceRecyle, () => Toast.popTip(`回收等级升至${this.grade}级`));
    this.refreshOn(this.refresh, model.postDelChip, bag.postSourceWareChip, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  private get grade(): number {
    return RoleModel.ins().getAttrValue(RoleAttr.SourceChipGrade);
  }

  private refresh() {
    const { labGrade, attrs, smelt } = this.ui, { grade } = this, { Attrs, Exp } = Conf.SourceChipGrade[grade]!;
    const next = Conf.SourceChipGrade[grade + 1]?.Attrs;
    labGrade.text = `回收 ${grade}级`;
    // The first level begins from nothing.
    attrs.show(Object.keys(Attrs).length ? Attrs : Object.fromEntries(Object.keys(next ?? {}).map((key) => [key, 0])), next);
    // A level without Exp is the last one: no chips are offered, and the empty list says why.
    smelt.ui.scroll.empty = Exp ? '没有可以回收的芯片' : '芯片不用再回收了';
    smelt.offer({
      pieces: Exp ? SourceWareModel.ins().getChipsFromBag() : [], nameOf: chipRarityName,
      worth: (chosen) => this.showWorth(chosen), send: (ids) => this.ask(ids),
    });
  }

  /** How far the chosen ones would bring the player. */
  private showWorth(chosen: readonly BagItemInfo[]): string {
    const { bar } = this.ui, { Exp } = Conf.SourceChipGrade[this.grade]!, more = worthOf(chosen);
    const exp = RoleModel.ins().getAttrValue(RoleAttr.SourceChipExp);
    bar.visible = !!Exp;
    bar.max = Exp ?? 1;
    // The bar stops at its end, while the text gives the full gain. With 100 needed, 80 owned and
    // 50 chosen, the bar stands at 100 and the text says 50. At the last level the bar is hidden
    // and its maximum falls back to 1.
    bar.value = Math.min(bar.max, exp + more);
    if (!Exp) return '已达最高等级';
    return chosen.length ? `已选择${chosen.length}枚，回收后获得经验 ${more}` : `选择要回收的芯片，升级还需经验 ${Exp - exp}`;
  }

  private ask(ids: number[]) {
    ConfirmWin.showTips(`确定回收所选的${ids.length}枚芯片吗？`, () => {
      // The grade is noted before the request goes out, since an answer may raise it. It is read
      // when the callback runs, not when the question is shown.
      SourceWareModel.ins().lastRecyleLv = this.grade;
      SourceWareCtrl.ins().sendRecycle(ids);
    });
  }
}

/*
 * Shows the hall's tabs and, under them, the rankings of the chosen one. Opening asks for the
 * data, and the refresh event then builds the tabs and turns to the first. Both that event and a
 * tap on a tab end in the same method, which stores the chosen type in the shared model and
 * refills the list.
 */
import type { RowTap } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { eMonRankTab, MonumentConst } from './MonumentConst';
import { MonumentCtrl } from './MonumentCtrl';
import { MonumentHelper } from './MonumentHelper';
import { MonumentModel } from './MonumentModel';
import { MonumentSkin } from './MonumentSkin';

const RULES = 258;

const pictures = [{ darkImg: 'icon_yeqian_bfjd' }, { darkImg: 'icon_yeqian_bfyc' }, { darkImg: 'icon_yeqian_ckph', fundId: Func.CROSS_RANKS }];

/**
 * A ranking without a red dot number adds nothing, since the empty array vanishes in the
 * flattening.
 */
const redOf = (type: number) => MonumentHelper.getMonumentCnfByType(type).flatMap((id) => MonumentConst.getRedNo(id) ?? []);

/** The hall of rankings: who leads each one. */
export class MonumentView extends BaseWin<typeof MonumentSkin> {
  static override skin: object = MonumentSkin;
  static override readonly funcId = Func.MONUMENT;
  override titNameSource = 'img_biaoti_phb_ysz_png';

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    this.addTouchList(this.ui.tabs, ({ index }: RowTap<unknown>) => this.turnTo(index));
    MonumentModel.ins().onEv('REFRESH_MAIN_VIEW', this.showTabs, this);
  }

  override open(): void {
    super.open();
    MonumentCtrl.ins().requestMonumentMain();
  }

  private showTabs() {
    const { tabs } = this.ui;
    // Pictures and types are paired by position, so both arrays must keep the same order.
    tabs.rows.replaceAll(eMonRankTab.map((type, i): TabEntry => ({ ...pictures[i], redArr: redOf(type) })));
    this.turnTo(0);
  }

  private turnTo(index: number) {
    const { tabs, scroll, list } = this.ui, model = MonumentModel.ins();
    tabs.selectedIndex = index;
    // An index beyond the known tabs falls back to type 1.
    model.currRankType = eMonRankTab[index] ?? 1;
    EuiUtils.stopTo0(scroll);
    // A type without data gives an empty list.
    EuiUtils.setListPlayRun(list, (model.mainRankObj[model.currRankType] ?? []).filter(({ RankId }) => MonumentHelper.isShown(RankId)));
  }
}

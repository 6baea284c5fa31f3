/*
 * Joins the common rank window to the data of the capsule machine. ask keeps the window's callback
 * and requests the ranks, which the observer from initUI passes on to it. The rewards for places
 * are requested once, in initUI.
 */
import type { capsule_toys } from '../../../build/types/messages';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import type { RankReward } from '../../ui/rank/RankReward';
import { type IThemActView, ThemeActHelper, type ThemeCtrl, type ThemeModel } from '../theme/ThemeActHelper';
import { CapsuleRankItem } from './CapsuleRankItem';

/** Who has drawn most capsules, and what that is worth at the end. */
export class CapsuleToysRankView extends RankWin implements IThemActView {
  /**
   * Declared for their type alone: no field is created here that could overwrite a value already
   * set.
   */
  declare readonly _ctrl: ThemeCtrl;
  declare readonly _model: ThemeModel;
  protected override readonly rowClass = CapsuleRankItem;
  /**
   * Undefined until ask has run; ranks that come before that are dropped.
   */
  private show: ShowRanks | undefined;
  private list: capsule_toys.CapsulePlaces[] = [];

  override initUI(): void {
    super.initUI();
    ThemeActHelper.setTabInfo(this);
    this.observe(this._model.capsuleGetRankInfo, ({ ranks, myRank }) => this.show?.(ranks, myRank));
    this.observe(this._model.capsuleGetRankXls, ({ list = [] }) => (this.list = list));
    this._ctrl.capsuleGetRankXlsReq();
  }

  protected override ask(show: ShowRanks): void {
    this.show = show;
    this._ctrl.capsuleGetRankInfoReq();
  }

  protected override places(): RankReward[] {
    // Gives an empty list until the places have come.
    return this.list.map(({ start, end, rinfo: entries }) => ({ start, end, entries }));
  }
}

import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseController } from '../../framework/event/BaseController';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { RewardModel } from '../../ui/reward/RewardModel';
import { MAIN_TOWER, TowerModType } from './TowerConst';
import { TowerModel } from './TowerModel';

/** The towers: asks how far the player is, sweeps, and leads on after a won floor. */
export class TowerCtrl extends BaseController<TowerModel> {
  constructor() {
    super(TowerModel.ins());
    this.listen(2543, (body) => this.model.refreshMainTower(body));
    this.listen(1192, (body) => this.model.setInfo(body));
    this.listen(1529, ({ offset, monsters = [] }) => this.model.setMonsters(offset, monsters));
    this.listen(519, ({ kind }) => (kind === MAIN_TOWER ? this.model.towerResetInfo() : this.model.otherResetBack()));
    MessageCenter.ins().addListener(ActivateModel.ins().postNewOpenFunc, this.functionsOpened, this);
  }

  /** Opens the towers' window. False where they are still closed. */
  openView(): boolean {
    if (!ActivateUtils.checkIdAndTip(Func.TOWER)) return false;
    const { model } = this;
    this.requestTowerMain(() => {
      const kind = model.getSelectKind(), isOpen = model.getMainTowList().some((one) => one.kind === kind && one.isOpen === 1);
      this.requestChooseTower(isOpen ? kind : MAIN_TOWER);
    });
    return true;
  }

  requestTowerMain(then?: () => void): void {
    this.send(145, {}, (body) => {
      this.model.setInfo({ towers: body.tower });
      this.model.refreshMainTower(body);
      then?.();
    });
  }

  /** What other screens need of the towers. */
  reqTowerNum(): void {
    if (ActivateUtils.checkIsOpen(Func.TOWER)) this.requestTowerMain();
  }

  /** Shows the floors of a tower, in its window. */
  requestChooseTower(kind: number): void {
    const { model } = this, opens = !Vmgr.getView('TowerView');
    const isHard = kind === MAIN_TOWER && model.isUnlockHard;
    model.hardMod = isHard;
    model.setSelectKind(kind, isHard ? TowerModType.HARD : TowerModType.NORMAL);
    this.send(378, { kind }, (floors) => {
      // The player may have turned on meanwhile.
      if (kind !== model.getSelectKind()) return;
      model.refreshTowerList(floors);
      if (opens) Vopen('TowerView');
    });
  }

  // Sweeping

  /** Once, or as often as is left. */
  requestTowerSweep(kind: number, all = false): void {
    this.send(517, { kind, all }, (body) => {
      this.model.towerSweepBack(body);
      RewardModel.ins().showRewardInfo(body.rinfo);
    });
  }

  /** Buys one more; `sweeps` uses it at once. */
  requestTowerSweepBuy(kind: number, sweeps = false): void {
    this.send(518, { kind }, (body) => {
      this.model.towerSweepBuyBack(body);
      if (sweeps) this.requestTowerSweep(kind);
    });
  }

  requestRank(kind: number): void {
    this.send(144, { kind }, (body) => this.model.getRankListBack(body));
  }

  // The guide of the sub-towers

  getTowerIsFirst(): void {
    this.send(1092, {}, ({ guide }) => (this.model.childTowerGuideStatus = guide));
  }

  /** The player has come so far. */
  setGuide(guide: number): void {
    this.model.childTowerGuideStatus = guide;
    this.send(1092, { guide });
  }

  /** Shows the towers' window with the finger on a new one. */
  showSubTowers(): void {
    if (Vmgr.getView('TowerView')) this.model.refreshMainTower();
    else this.openView();
  }

  // After a won floor

  /** The battle is over; `isHard` when it has opened the hard mode. */
  towerFightOverCB(isHard = false): void {
    if (isHard) this.requestChooseTower(MAIN_TOWER);
  }

  subTowerOpen(): void {
    Vopen('TowerChildActivateWin');
  }

  /** The next floor, where no battle is open that it could go on in. */
  continueNextFight(kind: number, floor: number): void {
    FightCtrl.ins().openTowerFight(floor, kind);
  }

  override destroy(): void {
    MessageCenter.ins().removeAll(this);
    super.destroy();
  }

  private functionsOpened(ids: readonly number[]) {
    if (ids.includes(Func.SUB_TOWERS)) this.model.subTowerActivate = true;
  }
}

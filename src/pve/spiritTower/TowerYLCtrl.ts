import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';
import { TowerYLConst } from './TowerYLConst';
import { TowerYLModel } from './TowerYLModel';

/** The spirit tower: asks how far the player is, and leads into its battles. */
export class TowerYLCtrl extends BaseController<TowerYLModel> {
  constructor() {
    super(TowerYLModel.ins());
    const { model } = this;
    this.listen(640, (info) => {
      model.postSetMainUIInfo(info);
      this.requestPassInfo();
    });
    this.listen(734, (info) => void model.postSetMainUIInfo(info));
    this.listen(2563, (body) => model.setMonsters(body));
  }

  openView(): void {
    this.requestMainUIInfo(() => Vopen('TowerViewYL'));
  }

  requestMainUIInfo(then?: () => void): void {
    this.send(582, {}, (info) => {
      this.model.postSetMainUIInfo(info);
      then?.();
    });
  }

  /** The fights of the floors that are won. */
  requestPassInfo(): void {
    this.send(583, {}, (body) => this.model.setPassInfo(body));
  }

  requestTowerRank(): void {
    this.send(581, {}, (body) => void this.model.postSetRankListBack(body));
  }

  buyBattle(): void {
    this.send(584, {}, (counts) => void this.model.postSetBuyBattleBack(counts));
  }

  /** Goes on with the wounded boss, or begins again with a whole one. */
  fight(isRestart = false): void {
    FightCtrl.ins().openFight(TowerYLConst.FIGHT_TYPE, { customParam: { isRestart } });
  }
}

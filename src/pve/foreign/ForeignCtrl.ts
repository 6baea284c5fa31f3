import type { foreignland } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { BaseController } from '../../framework/event/BaseController';
import { onNews } from '../../framework/event/onNews';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { RewardModel } from '../../ui/reward/RewardModel';
import { FH } from './FH';
import { ForeignModel } from './ForeignModel';
import { FOREIGN, resultOf } from './resultOf';

/** The foreign land: asks how far the player is, for quick battles and for chests. */
export class ForeignCtrl extends BaseController<ForeignModel> {
  constructor() {
    super(ForeignModel.ins());
    this.listen(3605, (progress) => this.model.postChapSuc(progress));
    const scene = GameSceneModel.ins(), ask = () => this.model.curChap && this.sendChapUI();
    // Passes may have been won meanwhile, and each day has quick battles of its own.
    onNews([...scene.on('EVENT_RECONNECT_SUCESS'), ...scene.newDay], ask, this);
  }

  sendChapUI(): void {
    this.send(3600, {}, (progress) => this.model.postChapSuc(progress));
  }

  /** The player has seen how a battle ended. */
  sendAfterFight(): void {
    this.send(3603, {}, (progress) => this.model.postChapSuc(progress));
  }

  /** A quick battle counts at once; `refused` runs where there is none. */
  sendSweep(refused?: () => void): void {
    const { model } = this;
    model.postRewards({ sweep: model.sweep - 1 });
    this.send(3601, {}, ({ sweep = 0, rinfo }) => {
      model.postRewards({ sweep });
      RewardModel.ins().showRewardInfo(rinfo);
    }, (code) => {
      Toast.popError(code);
      model.postRewards({ sweep: model.sweep + 1 });
      refused?.();
    });
  }

  sendChapReward(chap: number): void {
    this.send(3602, { chap }, ({ taken = [], rinfo }) => {
      this.model.postRewards({ taken });
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  /** A battle that nobody looks at, with the teams that have fought last; the first ones are seen all the same. */
  sendSkipFight(chap: number, pass: number): void {
    if (!FH.checkCanSkip(false)) return FightCtrl.ins().nextForeignFight(chap, pass);
    // The battles of the last pass may still stand behind the screen.
    FightModel.ins().clostFight(FOREIGN);
    this.send(3604, { chap, pass }, (outcome) => this.skipped(outcome));
  }

  private skipped({ result = 0, fids = [], foreignlandResult }: Partial<foreignland.S2c_SkipFight>) {
    this.model.fids = fids;
    Vopen('CmnCutOutView', resultOf(result, foreignlandResult));
  }
}

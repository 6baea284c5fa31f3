import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';
import { DreamLandModel } from './DreamLandModel';

/** The dreamland: asks how it stands. Each question names the event and its tab. */
export class DreamLandCtrl extends BaseController<DreamLandModel> {
  constructor() {
    super(DreamLandModel.ins());
  }

  /** Opens the dreamland as soon as it is known. */
  openView(): void {
    const { themeact_no, tab_no } = this.model.curIndexInfo;
    this.requeseBossEnter(themeact_no, tab_no, undefined, true);
  }

  /** Without a number it is the boss who was shown last; `opens` leads to him. */
  requeseBossEnter(themeact_no: number, tab_no: number, boss_no?: number, opens = false): void {
    this.send(3231, { themeact_no, tab_no, ...(boss_no && { boss_no }) }, (info) => {
      this.model.postUIInfo(info.ui);
      this.model.postEnterInfo(info);
      if (opens) Vopen('DreamLandBossView');
    });
  }

  requeseBossNowRank(themeact_no: number, tab_no: number, boss_no: number, difficulty: number): void {
    this.send(3232, { themeact_no, tab_no, boss_no, difficulty }, (ranks) => void this.model.postBossNowRank(ranks));
  }

  requeseBossTotalRank(themeact_no: number, tab_no: number): void {
    this.send(3232, { themeact_no, tab_no }, (ranks) => void this.model.postTotalRank(ranks));
  }

  requeseRankRewardPreview(themeact_no: number, tab_no: number): void {
    this.send(3233, { themeact_no, tab_no }, (rewards) => this.model.postRankRewardPreview(rewards));
  }

  /** Takes the reward for so many battles. */
  takeCountReward(cnt: number): void {
    this.send(3234, { ...this.model.curIndexInfo, cnt }, (taken) => this.model.postGetBattleReward(taken));
  }
}

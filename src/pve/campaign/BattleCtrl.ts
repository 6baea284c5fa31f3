import type { campaign, clubbounty } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { BaseController } from '../../framework/event/BaseController';
import { soundHooks } from '../../framework/sound/soundHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { conditionKinds } from '../../gate/conditions';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RewardModel } from '../../ui/reward/RewardModel';
import { RequestHookRewardType } from './BattleConst';
import { BattleModel } from './BattleModel';
import { CampaignHelper } from './CampaignHelper';
import { passCondition } from './passCondition';

/** The campaign: how far the player has come, what his heroes earn meanwhile, and the heroes that wait on the way. */
export class BattleCtrl extends BaseController<BattleModel> {
  constructor() {
    super(BattleModel.ins());
    this.listen(3002, (state) => this.model.setCampaign(state));
    // The free fast hooks come back then.
    GameSceneModel.ins().onEv('NEW_DAY', this.requestFastHookInfo, this);
    conditionKinds.CampChapterId = passCondition;
    const { chapterMusic } = soundHooks;
    soundHooks.chapterMusic = () => CampaignHelper.getChapterCnf(this.model.currChapterInfo?.ChapterId ?? 0)?.SoundId ?? chapterMusic();
  }

  requestBattleInfo(): void {
    this.send(3001, {}, (state) => this.model.setCampaign(state));
    this.requestFastHookInfo();
  }

  /** Opens the battle of the current level. */
  openMainFight(): void {
    FightCtrl.ins().openFight(FightType.CAMPAIGN);
  }

  requestFastHookInfo(): void {
    this.send(3004, {}, (info) => this.model.setFastHookInfo(info));
  }

  /** Looks what the hook holds, or takes it: a `RequestHookRewardType`. */
  requestHookReward(type: number): void {
    if (type === RequestHookRewardType.GETREWARD) this.model.noteRole();
    this.send(3003, { type }, (hook) => {
      if (type === RequestHookRewardType.LOOKINFO) return this.model.setHookRewardInfo(hook);
      this.model.emptyHook();
      this.showHookReward(hook.hook_time, hook.rinfo);
    });
  }

  requestGetFastHook(): void {
    this.model.noteRole();
    this.send(3005, {}, ({ earn_time, rinfo, info }) => {
      this.model.setFastHookInfo(info);
      this.showHookReward(earn_time, rinfo);
    });
  }

  /** Takes the hero that waits, by its key in `CamPassReward`. */
  requestGetCustomReward(reward_id: number): void {
    this.send(3006, { reward_id }, ({ rinfo }) => RewardModel.ins().showRewardInfo(rinfo));
  }

  /** Who stands in a battle that a table names. */
  sendGetEnemy(battleNo: number, answer: (enemies: Partial<clubbounty.S2c_enemy_list>) => void): void {
    this.send(4122, { battleNo }, answer);
  }

  private showHookReward(seconds: number, rinfo?: campaign.S2c_hook['rinfo']) {
    Vopen('HookRewardView', seconds, RewardHelp.allRewardInfo(rinfo));
  }

  override destroy(): void {
    super.destroy();
    GameSceneModel.ins().removeAll(this);
  }
}

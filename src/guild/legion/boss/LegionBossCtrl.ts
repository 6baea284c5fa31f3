import type { carmy_boss, sent } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { InBattleWin2 } from '../../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import { ATTACK } from '../../../battle/sim/fightTypes';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseController } from '../../../framework/event/BaseController';
import type { WindowName } from '../../../framework/view/windows';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { Toast } from '../../../ui/toast/Toast';
import { LegionBossModel } from './LegionBossModel';
import { pairOf, StoneKind, suitsOf } from './starStones';

type Finish = Partial<carmy_boss.S2s_BattleFinish>;
type PlanItem = sent.carmy_boss.PlanItem;

/** The fight types: the great boss, and the first teams of two and of three. */
export const BossFight = { BOSS: 103, TWO: 104, THREE: 106 } as const;
export const PassType = { COMMON: 1, SMALL: 2, ELITE: 3 } as const;
export const PlanChange = { COPY: 1, DELETE: 2, APPLY: 3 } as const;
/** How long the curtain stays before a battle, in seconds. */
const CURTAIN = { least: 1, most: 8 } as const;

/** They make no sense while the event rests. */
const OF_EVENT = [
  'LegionBossBossView', 'LegionBossChallengeView1', 'LegionBossChallengeView2', 'LegionBossPassRewardView', 'LegionBossSkillListView',
  'LegionBossHeroView', 'LegionBossEquipMainView', 'LegionBossHpRewardView', 'LegionBossTaskView', 'LegionBossMapInfoView',
  'LegionBossMapDetailView', 'LegionBossArrayView', 'LegionMapRankView', 'LegionHeroPickView', 'LegionBossEquipPlanView',
  'LegionBossRecomTipsView', 'LegionBossEquipListView', 'LegionBossEquipList2View', 'LegionBossEquipList3View', 'LegionBossEquipList4View',
] satisfies WindowName[];

/** The suit of a star stone, and how much of it the player wears. */
export interface SuitSummary {
  id: number;
  name: string;
  /** What it brings, by the count of pieces. */
  desc: Record<number, string>;
  /** So many pieces bring all. */
  need: number;
  /** The worn ones, without and with those that count for every suit. */
  realHad: number;
  had: number;
}

/** The event in which a legion fights its boss: asks the server, and leads through its battles. */
export class LegionBossCtrl extends BaseController<LegionBossModel> {
  readonly fightTypes: readonly number[] = [103, 104, 105, 106, 107, 108];

  constructor() {
    super(LegionBossModel.ins());
    const { model } = this;
    this.listen(1895, this.onMainUi);
    this.listen(1896, (info) => model.postMapUi(info));
    this.listen(1907, this.onFightFinish);
    this.listen(1890, (info) => model.postEquipUi(info));
    this.listen(1979, this.onPowerChange);
    this.listen(2000, (plans) => model.onManyEquipPlansUpdate(plans));
    this.listen(2001, (plan) => model.onOneEquipPlanUpdate(plan));
    this.listen(2598, (setting) => model.onSetSkip(setting));
  }

  // The event

  sendMainUi(): void {
    this.send(1892, {}, this.onMainUi);
  }

  private readonly onMainUi = (info: Partial<carmy_boss.S2c_MainUi>): void => {
    if (!info.act_state) Vmgr.closeWithOthers(...OF_EVENT);
    this.model.postMainUi(info);
  };

  sendEnterTime(): void {
    this.send(2656, {}, (time) => this.model.postEnterTime(time));
  }

  /** Does the event rest? */
  isClosed(tells = false): boolean {
    const isClosed = !this.model.mainUIData?.act_state;
    if (isClosed && tells) Toast.popTip(Lang.LEGION_BOSS_TIP36);
    return isClosed;
  }

  // Maps

  sendMapUi(): void {
    this.send(1893, {}, (info) => this.model.postMapUi(info));
  }

  sendMapBattleUi(map_no: number): void {
    this.send(1898, { map_no }, (info) => this.model.postMapBattleUi(info));
  }

  sendCommonChallengeUi(map_no: number, pass_no: number): void {
    this.send(1887, { map_no, pass_no }, (info) => this.model.postCommonChallenge(info));
  }

  sendGetChallengeReward(reward_no: number): void {
    this.send(1891, { reward_no }, (reply) => {
      this.model.postChallengeReward(reply);
      Vclose('LegionBossPassRewardView');
    });
  }

  /** Clears a stage that is known, unless a reward waits for the player's choice. */
  sendSweep(map_no: number, pass_no: number, star_cnt = 0): void {
    if (this.checkPassRewardView()) return Toast.popTip(Lang.LEGION_BOSS_TIP29);
    this.send(1915, { map_no, pass_no, star_cnt });
  }

  mapIsActive(map_no: number): boolean {
    const { PassMapNo } = Conf.ArmyGroupBossMap[map_no]!;
    return !PassMapNo || !!this.model.mapUiDict[PassMapNo]?.get_star;
  }

  pointIsPass(map_no: number, pass_no: number): boolean {
    return !!this.model.mapUiDict[map_no]?.pass_no?.includes(pass_no);
  }

  /** Has the legion won all these blessings? */
  buffIsActive(skills: readonly number[]): boolean {
    const won = Object.values(this.model.mapUiDict).flatMap(({ map_no, pass_cnt = 0 }) => {
      const { PassRoleCnt, WishSkills } = Conf.ArmyGroupBossMap[map_no]!;
      return pass_cnt >= PassRoleCnt ? WishSkills : [];
    });
    return skills.every((skill) => won.includes(skill));
  }

  /** Opens the choice of rewards, if one waits. */
  checkPassRewardView(): boolean {
    const { reward_pass: waiting = [] } = this.model.mapUiData ?? {};
    if (!waiting.length) return false;
    this.model.showReward = false;
    Vopen('LegionBossPassRewardView', waiting);
    return true;
  }

  // The great boss

  sendBossChallengeUi(): void {
    this.send(1889, {}, (info) => this.model.postBossChallenge(info));
  }

  sendBossHpRewardUi(): void {
    this.send(1894, {}, (info) => this.model.postBossHpRewardUi(info));
  }

  /** 1 takes the reward of that life, 2 all up to it. */
  sendGetBossHpReward(get_hp: number, get_type = 1): void {
    this.send(1886, { get_hp, get_type }, (reply) => {
      this.model.postGetBossHpReward(reply);
      this.sendBossHpRewardUi();
    });
  }

  hadGotHpReward(life: number): boolean {
    return !!this.model.hpRewardData?.get_hp?.includes(life);
  }

  /** Has he lost all his lives, and cannot die any more? */
  isFinalBoss(): boolean {
    return (this.model.bigBossData?.boss_cnt ?? -1) >= Conf.ArmyGroupBossCnf.BossHpCnt;
  }

  // Battles

  getFightType(passType: number): number {
    return this.teamCount(passType) === 2 ? BossFight.TWO : BossFight.THREE;
  }

  /** So many teams fight for a stage of that type. */
  teamCount(passType: number): number {
    const { CommBattleCnt, SmallBattleCnt, EliteBattleCnt } = Conf.ArmyGroupBossCnf;
    const counts = { [PassType.COMMON]: CommBattleCnt, [PassType.SMALL]: SmallBattleCnt, [PassType.ELITE]: EliteBattleCnt };
    return counts[passType as 1] ?? 2;
  }

  /** The battles are fought by the server: their records come as news. */
  sendStartFight(map_type: number, map_no: number, pass_no: number, warrior_info: sent.carmy_boss.Team[], star_cnt = 0): void {
    InBattleWin2.show(CURTAIN.least, CURTAIN.most);
    this.send(1906, { map_type, map_no, pass_no, warrior_info, star_cnt }, undefined, this.refused);
  }

  private readonly refused = (code: number) => {
    InBattleWin2.hide();
    Toast.popError(code);
  };

  private readonly onFightFinish = (finish: Finish): void => {
    const { finish_info = [], win_state, armyBossBattleCnt = 0 } = finish, { model } = this, fights = FightModel.ins();
    const has = (type: number) => finish_info.some(({ battle_type }) => battle_type === type);
    const type = [BossFight.TWO, BossFight.THREE].find(has) ?? BossFight.BOSS;
    Object.assign(model, { result: finish, armyBossBattleCnt });
    fights.setFightResult({ result: win_state ?? 0, rinfo: [], msg: finish, finish_info }, type, false);
    if (fights.getQueueRp(type).length) this.openFightView(type);
  };

  hadFightView(): boolean {
    return FightCtrl.ins().getFightTypesExist(this.fightTypes);
  }

  /** Shows the battles of that type, as soon as the first one and the outcome are known. */
  openFightView(type: number): void {
    if (!this.model.result || this.hadFightView()) return;
    const [first] = FightModel.ins().getQueueRp(type);
    // The battle of a later team may have come before it.
    if (!first) return;
    InBattleWin2.setCB(() => {
      Vopen('LegionBossFightView', first);
      Vclose('LegionBossArrayView');
    });
  }

  sendSetSkip(isOn: boolean, teams: number): void {
    this.send(2599, { skip: Number(isOn), type: teams }, (setting) => this.model.onSetSkip(setting));
  }

  /** The server fights with the saved teams, and says at once how it went. */
  sendSkipFight(map_no: number, pass_no: number): void {
    InBattleWin2.show(CURTAIN.least, CURTAIN.most);
    this.send(2600, { map_no, pass_no, star_cnt: 0 }, this.onSkipFight, this.refused);
  }

  private readonly onSkipFight = ({ win_state: result = 0, finish_info = [], armyBossBattleCnt = 0 }: Finish): void => {
    const type = finish_info[0]?.battle_type ?? BossFight.TWO, fids = finish_info.map(({ fid }) => fid);
    this.model.armyBossBattleCnt = armyBossBattleCnt;
    InBattleWin2.setCB(() => {
      // The news of the maps may still be on their way.
      if (result) this.model.showReward = !this.checkPassRewardView();
      else Vopen('LegionBossResult2', { type, resultData: { result }, fids });
      Vclose('LegionBossChallengeView1');
    });
  };

  /** Asks which of these types have a saved line-up with room for more. */
  sendIsFull(types: readonly number[]): void {
    const battle_types = types.map((battle_type) => ({ battle_type, ad_type: ATTACK }));
    this.send(2601, { battle_types }, (reply) => this.model.onIsFull(reply));
  }

  // Heroes whom the legion lifts

  sendHeroUp(hero_id: number, pos: number): void {
    this.send(1899, { hero_id, pos }, (reply) => {
      Toast.popTip(Lang.LEGION_BOSS_TIP30[0]!);
      this.model.postHeroUp(reply);
    });
  }

  sendHeroOff(pos: number): void {
    this.send(1910, { pos }, (reply) => {
      Toast.popTip(Lang.LEGION_BOSS_TIP30[1]!);
      this.model.postHeroOff(reply);
    });
  }

  sendGetHeroPower(hero_id: number[]): void {
    this.send(1977, { hero_id }, (reply) => this.model.postHeroPower(reply));
  }

  /** The player hears of it when his power rises. */
  private readonly onPowerChange = (change: carmy_boss.S2c_ScoreChange): void => {
    const old_score = Math.max(0, change.old_score);
    if (change.new_score > old_score) this.model.postPowerChange(Object.assign(change, { old_score }));
  };

  // Star stones

  sendEquipUi(): void {
    this.send(1888, {}, (info) => this.model.postEquipUi(info));
  }

  sendEquipWear(itme_id: number, pos: number): void {
    this.send(1900, { itme_id, pos }, () => {
      for (const list of ['LegionBossEquipListView', 'LegionBossEquipList2View'] as const) Vclose(list);
      this.model.postEquipUpOrOff();
    });
  }

  sendEquipOff(pos: number): void {
    this.send(1911, { pos }, () => this.model.postEquipUpOrOff());
  }

  private get stones(): BagItemInfo[] {
    return BagModel.ins().getBagArrByKindType([ItemKind.LEGION]);
  }

  private get suitStones(): BagItemInfo[] {
    return this.stones.filter(({ ItemNo }) => Conf.ItemData[ItemNo]?.SubKind === StoneKind.SUIT);
  }

  getEquipByPos(pos: number, stones: readonly BagItemInfo[] = this.stones): BagItemInfo | null {
    return stones.find(({ ArmyStarsPos }) => ArmyStarsPos === pos) ?? null;
  }

  getSuitHadCnt(suit: number, onlyWorn = false, stones: readonly BagItemInfo[] = this.suitStones): number {
    return stones.filter(({ ItemNo, ArmyStarsPos }) => suitsOf(ItemNo).includes(suit) && (!onlyWorn || ArmyStarsPos)).length;
  }

  /** The worn stone with the same name; two of them are not worn at once. */
  getSameNameEq(itemNo: number, stones: readonly BagItemInfo[] = this.suitStones): BagItemInfo | false {
    return stones.find((stone) => stone.ArmyStarsPos && pairOf(stone.ItemNo) === pairOf(itemNo)) ?? false;
  }

  getEquitSuitCommonDesc(suit: number): SuitSummary | null {
    const row = Conf.ArmyItemName[suit];
    if (!row) return null;
    const steps = Object.entries(Conf.ArmyGroupItemSuit).filter(([, suits]) => suits[suit]);
    const desc = Object.fromEntries(steps.map(([count, suits]) => [count, suits[suit]!.Desc]));
    const need = Math.max(0, ...Object.keys(desc).map(Number));
    const isWorn = (no: number) => BagModel.ins().getGoodsDataByNo(no).some(({ ArmyStarsPos }) => ArmyStarsPos);
    const realHad = this.getSuitHadCnt(suit, true), more = Conf.ArmyGroupBossCnf.AddSuitItems.filter(isWorn).length;
    return { id: suit, name: row.Name, desc, need, realHad, had: Math.min(need, realHad + more) };
  }

  // Plans of star stones

  /** Puts a stone into a place of a plan, or takes out what is there. */
  sendSetEquipPlan(no: number, pos: number, is_replace = 0, item_no = 0, puts = false): void {
    const items = [...(this.model.equipPlanDict[no]?.item_info ?? [])], at = items.findLastIndex((one) => one.pos === pos);
    if (puts) items.splice(at < 0 ? items.length : at, 1, { item_no, pos });
    else if (at >= 0) items.splice(at, 1);
    this.send(2003, { no, item_info: items, is_replace }, () => {
      Toast.popTip(Lang.LEGION_EQUIP_PLAN_TIP9[puts ? 0 : 1]!);
      for (const list of ['LegionBossEquipList3View', 'LegionBossEquipList4View'] as const) Vclose(list);
    });
  }

  /** A plan takes over these stones. */
  sendSetEquipPlan2(no: number, item_info: PlanItem[], is_replace = 1): void {
    this.send(2003, { no, item_info, is_replace }, () => {
      Toast.popTip(Lang.LEGION_BOSS_TIP55);
      Vclose('LegionBossRecomTipsView');
    });
  }

  /** `PlanChange` */
  sendUpdateEquipPlan(no: number, set_type: number): void {
    this.send(2004, { no, set_type }, (reply) => {
      Toast.popTip(Lang.LEGION_EQUIP_PLAN_TIP8[reply.set_type]!);
      if (reply.set_type === PlanChange.APPLY) this.model.onUpdateEquipPlan();
    });
  }

  /** Makes another plan. */
  sendActEquipPlan(): void {
    this.send(1999, {}, () => Toast.popTip(Lang.LEGION_EQUIP_PLAN_TIP1));
  }

  // Ranks

  sendRoleRank(): void {
    this.send(1913, {}, (ranks) => this.model.postRoleRank(ranks));
  }

  sendLegionRank(): void {
    this.send(1914, {}, (ranks) => this.model.postLegionRank(ranks));
  }

  sendGetMapRank(map_no: number): void {
    this.send(1982, { map_no }, (ranks) => this.model.postMapRank(ranks));
  }
}

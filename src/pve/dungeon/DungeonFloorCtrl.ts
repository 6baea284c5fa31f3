/*
 * Sends the dungeon's requests, hands the replies to the model and opens the windows and notices
 * that belong to them. A battle is requested here, but its result arrives as a separate message,
 * which may pass through a replay before the model takes it in and the gains are told. Battles,
 * sweeps and some used items then set off the automatic collector, whose own requests come back
 * through this class with a flag. Two fields bridge the waiting: the monster being fought, and
 * what a new period has begun with.
 */
import type { dungeon, sent } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { frames } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { type Goods, goodsKinds } from '../../records/goodsKinds';
import { Toast } from '../../ui/toast/Toast';
import { DungeonFloorAutoCollector } from './DungeonFloorAutoCollector';
import { DungeonFloorConfHelp, DungeonItem } from './DungeonFloorConfHelp';
import { DungeonFloorModel } from './DungeonFloorModel';

export const DUNGEON_FIGHT = 20;
/** Goods follow the notices of buffs so much later, and each buff the last one. */
export const DFBuffDelayBaseTimeMs = 300;
export const DFBuffDelayAddTimeMs = 320;

const LOST = 1092;
const RESULT_MS = 200;
const GOODS_MS = 620;
/** A replay that is not there by then does not come. */
const REPLAY_MS = 10_000;
const RANK_PAGE = 50;
const MOST_ITEMS = 50;

type Drops = readonly Pick<dungeon.Drop, 'itemNo' | 'amount'>[];

/** The dungeon: asks for its board, and shows what battles and things bring. */
export class DungeonFloorCtrl extends BaseController<DungeonFloorModel> {
  /**
   * It receives this controller before the constructor body below has run, so its own constructor
   * may do no more than keep the reference.
   */
  private readonly _autoCollector = new DungeonFloorAutoCollector(this);
  /** What a new period has begun with, until its board is there. */
  private s2cStartAdventureData: Partial<dungeon.S2c_start_adventure> | null = null;
  /** Whom the last battle is against. */
  private fightMonsterSeq = 0;

  constructor() {
    super(DungeonFloorModel.ins());
    // Gives goods of this kind their name and icon; popGoodsTips uses it for things from the
    // board. An unknown number yields undefined.
    goodsKinds['dungeonfloor'] = (id) => {
      const row = Conf.DungeonItemCnf[+id];
      return row && { name: row.ItemName, icon: DungeonFloorConfHelp.getIcon(+id), rare: 0 };
    };
    // C2sStartBattle has no reply handler, so the result of each battle enters here.
    this.listen(545, (result) => this.S2cBattleResult(result));
    GameSceneModel.ins().onEv('EVENT_RECONNECT_SUCESS', this.lineIsBack, this);
  }

  // Periods and floors

  /** Opens the dungeon: its board, or the choice of a party. */
  C2sGetInfo(done?: () => void): void {
    // If the check fails, nothing is sent and done is not called.
    if (ActivateUtils.checkIdAndTip(Func.DUNGEON)) this.send(533, {}, (board) => this.S2CGetInfo(board, done));
  }

  private S2CGetInfo(board: dungeon.S2c_get_info, done?: () => void) {
    this.model.setBaseInfo(board);
    // A stat of 0 leads to the choice of a party, and 1 to the board. Windows that exist already
    // are not opened a second time.
    if (board.stat === 0) {
      Vclose('DungeonFloorMapView');
      if (!Vmgr.getView('DungeonFloorHeroView')) Vopen('DungeonFloorHeroView');
    } else if (board.stat === 1 && !Vmgr.getView('DungeonFloorMapView')) Vopen('DungeonFloorMapView');
    // If the map isn't on the stage yet, what the period began with stays stored for a later call
    // of tellBegun.
    if (Vmgr.getView('DungeonFloorMapView')?.stage) this.tellBegun();
    done?.();
  }

  /** The board is there: what the new period has begun with is shown before it. */
  tellBegun(): void {
    const begun = this.s2cStartAdventureData;
    // Emptied before showing, so that the next board info doesn't bring the same rewards again.
    this.s2cStartAdventureData = null;
    if (begun) this.showSweepRewardsView(begun);
  }

  /** What happened on the board meanwhile is not known. */
  private lineIsBack() {
    if (!Vmgr.getView('DungeonFloorMapView')) return;
    this.model.isOkeyBattle = false;
    this.C2sGetInfo();
  }

  C2sStartAdventure(heros: number[]): void {
    this.send(537, { heros }, (begun) => {
      // Stored before the board is asked for, because the handler of that reply is what may show
      // it.
      this.s2cStartAdventureData = begun;
      this.C2sGetInfo();
    }, (code) => {
      // Perhaps another party has set out already.
      Toast.popError(code);
      this.C2sGetInfo();
    });
  }

  showSweepRewardsView({ rinfo = [] }: Partial<dungeon.S2c_start_adventure>): void {
    const show = () => {
      // The board is read after the delay. On floor 5 the window gets 4, the last floor passed;
      // without board info it gets 0.
      if (rinfo.length) Vopen('DungeonFloorSweepRewardView', RewardHelp.allRewardInfo(rinfo), (this.model.baseInfo?.floor ?? 1) - 1);
    };
    TimerMgr.ins().setDelayFrame(6, show, this, []);
  }

  C2sNextFloor(): void {
    this.send(534, {}, (reply) => this.model.postSetNextFloor(reply));
  }

  C2sWipeFloor(): void {
    this.send(837, {}, (reply) => this.S2cWipeFloor(reply));
  }

  private S2cWipeFloor(reply: Partial<dungeon.S2c_wipe_floor>) {
    // Listed before the model takes in the sweep, which may change the monsters; their numbers are
    // needed later to look up the rewards.
    const monsters = this.model.baseInfo?.monsters.map(({ seq }) => seq) ?? [];
    this.giveUpTop();
    this.model.postWipeFloor(reply);
    this.popGoodsTipsDelay(reply.collects, monsters);
    Toast.popTip(Lang.DUNGEON_FLOOR_SWEEP_SUC_TIPS);
    this.autoCollectHandle();
  }

  sendOneKeyToTop(): void {
    this.send(2158, {}, (reply) => this.onOneKeyToTop(reply));
  }

  private onOneKeyToTop(reply: dungeon.S2c_wipe_top) {
    const { baseInfo: board } = this.model;
    if (board) {
      // An empty list leaves the items as they were, while the floor is taken over in any case.
      // Both are written before postWipeFloor, so that it works with the new board.
      if (reply.items.length) board.items = reply.items;
      board.floor = reply.floor;
    }
    this.model.postWipeFloor();
    Vopen('DungeonFloorReward2View', reply);
  }

  /** Whoever fights or sweeps climbs on by himself in this period. */
  private giveUpTop() {
    if (this.model.baseInfo) this.model.baseInfo.wipeTop = 0;
  }

  // Battles

  /** The server fights it, and says by itself how it has ended. */
  C2sStartBattle(heroId: number, monster: number): void {
    // The handlers of the result read this number to tell a guard from the boss and to find the
    // reward, so it must be set before the request goes out.
    this.fightMonsterSeq = monster;
    this.send(540, { heroId, monster, skip: this.model.isSkipBattleRecord ? 1 : 0 });
  }

  private S2cBattleResult(result: dungeon.S2c_battle_result) {
    this.giveUpTop();
    // Has to come before the choice below, since it may turn on the skipping that the choice
    // reads.
    this.updateBattleTimes(result);
    const isGuard = !DungeonFloorConfHelp.isBoss(this.fightMonsterSeq);
    // The setting for quick fights covers guards alone; the boss is replayed unless replays are
    // skipped altogether.
    const isQuick = isGuard && CommonUtils.getCheckBState(DungeonFloorConfHelp.key_cbxOneKey);
    if (isQuick || this.model.isSkipBattleRecord) this.showBattleResult(result);
    else this.replay(result);
  }

  /** With the battle that opens the skipping, it begins. */
  updateBattleTimes({ battleTimes = 0 }: Partial<dungeon.S2c_battle_result>): void {
    // Asked before and after the new count is stored. The skipping is turned on just at the step
    // from impossible to possible, so a player who turns it off later isn't overruled by the next
    // battle.
    const { model } = this, couldSkip = model.canSkip();
    if (model.baseInfo) model.baseInfo.battleTimes = battleTimes;
    if (!couldSkip && model.canSkip()) model.postIsSkipBattleRecord(true);
  }

  private replay(result: dungeon.S2c_battle_result) {
    // Both the replay and the timeout below can call cb; the flag lets the result be shown once.
    let isSeen = false;
    const cb = () => {
      if (!isSeen) this.showBattleResult(result);
      isSeen = true;
    };
    const params = { fid: result.fid, cb, hidePause: true, hideGoddess: true, isCountDown: false, battleResult: result };
    FightCtrl.ins().openFight(DUNGEON_FIGHT, params);
    // If the fight window is there after ten seconds, the result waits for the replay to call
    // back. If it has been and gone, the flag makes this call do nothing.
    frames.after(REPLAY_MS, () => Vmgr.getView('DungeonFloorFightView') || cb());
  }

  showBattleResult(result: dungeon.S2c_battle_result): void {
    const show = () => {
      // The lock lasts as long as the wait before the model changes, so it ends at about the time
      // the board has the result.
      CommonUtils.lock_delayUnlock(RESULT_MS);
      frames.after(RESULT_MS, () => {
        this.model.postUpdateBattleResult(result);
        this.autoCollectHandle();
      });
      // The update scheduled above runs after a defeat too; just the notice of victory and the
      // gains are left out.
      if (!result.win) return Toast.popTip(Log.LangLog[LOST] ?? '');
      Toast.popTip(Lang.DUNGEON_FLOOR_FIGHT_TIPS1);
      this.popGoodsTipsDelay(result.dropItems, this.fightMonsterSeq);
    };
    TimerMgr.ins().setDelayFrame(3, show, this, []);
  }

  // What was gained

  popGoodsTipsDelay(drops: Drops = [], monsters: number | readonly number[] = []): void {
    // This wait is longer than the one before showBattleResult updates the model, so after a
    // battle the goods are told when the board has changed already.
    frames.after(GOODS_MS, () => this.popGoodsTips(drops, monsters));
  }

  /** Buffs one after the other, and then all else that came by itself, with what the monsters have left. */
  popGoodsTips(drops: Drops = [], monsters: number | readonly number[] = []): void {
    const buffs = drops.filter(({ itemNo }) => DungeonFloorConfHelp.isBuffItem(itemNo));
    buffs.forEach((drop, i) => this.popBuffTip(drop, i));
    // Other drops are announced here only if their row is marked AutoCollect.
    const taken = drops.filter((drop) => !buffs.includes(drop) && Conf.DungeonItemCnf[drop.itemNo]?.AutoCollect);
    // Rewards depend on the floor that the model holds when this runs. A monster without a row
    // there looks up reward 0.
    const floor = Conf.DungeonFloorCnf[this.model.baseInfo?.floor ?? 0];
    const rewards = [monsters].flat().flatMap((seq) => PropType.getFirstRewardList(floor?.[seq]?.RewardNo ?? 0));
    const goods: Goods[] = [
      ...taken.map(({ itemNo, amount }) => ({ goodsId: itemNo, goodsType: 'dungeonfloor', amount })),
      ...this.parsePropInfo2GoodsDatas(PropType.combinePropItemInfos(rewards)),
    ];
    if (!goods.length) return;
    // Two buffs are told at 0 and 320 ms, and the goods follow at 300 + 320 * 2 = 940 ms.
    if (!buffs.length) Toast.popGoods(goods);
    else frames.after(DFBuffDelayBaseTimeMs + DFBuffDelayAddTimeMs * buffs.length, () => Toast.popGoods(goods));
  }

  popBuffTip({ itemNo }: Drops[number], index: number): void {
    const { ItemName = '', ItemClientExtra: [strength] = [] } = Conf.DungeonItemCnf[itemNo] ?? {};
    const tell = () => Toast.popTip(StringUtils.format(ItemName, `${strength}%`));
    if (index) frames.after(DFBuffDelayAddTimeMs * index, tell);
    else tell();
  }

  parsePropInfo2GoodsDatas(rewards: readonly PropItemInfo[]): Goods[] {
    return rewards.map(({ ItemNo, PropType: goodsType, Num = 0 }) => ({ goodsId: ItemNo, goodsType, amount: Num }));
  }

  // Things

  autoCollectHandle(): void {
    this._autoCollector.handle();
  }

  /** A trader who was met already shows his goods at once. */
  C2sUseItem(target: Pick<dungeon.Drop, 'itemNo'> & Partial<dungeon.Drop>, request: sent.dungeon.C2s_use_item, isAuto = false): void {
    // Nothing is sent in this case, so neither the model nor the collector hears of it.
    if (target.shopItems?.length) return void Vopen('DungeonFloorUseItemShopView', target);
    this.send(538, request, (reply) => this.S2cUseItem(reply, isAuto));
  }

  private S2cUseItem(reply: dungeon.S2c_use_item, isAuto: boolean) {
    const { itemNo, monster, dropItems, shopItems } = reply;
    this.model.postUseItem(reply, isAuto);
    // A monster of 0 stands for none; as an empty list it leads to no reward lookup.
    this.popGoodsTipsDelay(dropItems, monster || []);
    if (shopItems.length) Vopen('DungeonFloorUseItemShopView', reply);
    if (isAuto) this._autoCollector.addResult(reply);
    // A monster struck down by an item can leave things behind, just as after a battle, so they
    // are gathered the same way.
    if (monster && DungeonFloorConfHelp.typeOf(itemNo) === DungeonItem.STRIKE) this.autoCollectHandle();
  }

  C2sCollectItem(positions: number[], isAuto = false): void {
    this.send(547, { positions }, (reply) => {
      this.model.postPickUpItem(reply);
      // Only the collector marks tiles as asked for, so replies to other requests needn't go back
      // to it.
      if (isAuto) this._autoCollector.addResult(reply);
    });
  }

  /**
   * Without an amount 50 are asked for. The model changes with the reply and not before.
   */
  C2sBuyItem(itemNo: number, amount = MOST_ITEMS): void {
    this.send(907, { itemNo, amount }, (reply) => {
      Toast.popTip(Lang.BUY_SUCCESS);
      this.model.postBuyItem(reply);
    });
  }

  // Shop, rewards and ranks

  C2sShop(): void {
    this.send(535, {}, (reply) => this.model.postShopListRspn(reply));
  }

  C2cBuy(itemId: number): void {
    this.send(542, { itemId }, (reply) => this.model.postShopItemBuy(reply.itemId));
  }

  C2sKillsReward(): void {
    this.send(536, {}, (reply) => this.model.postKillsRewardUpdate(reply));
  }

  C2sTakeKillsRewrad(type: number, kills: number): void {
    // The reply has the same use as that of C2sKillsReward, so both end in one update of the
    // model.
    this.send(532, { type, kills }, (reply) => this.model.postKillsRewardUpdate(reply));
  }

  C2sRankInfo(cursor: number, count = RANK_PAGE): void {
    this.send(539, { cursor, count }, (reply) => this.model.postUpdateRankInfo(reply));
  }
}

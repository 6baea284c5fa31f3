import type { dungeon } from '../../../build/types/messages';
import { time } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { DungeonFloorConfHelp, type DungeonSetting } from './DungeonFloorConfHelp';

type Kills = Pick<dungeon.S2c_kills_reward, 'kills' | 'taked' | 'maxFloor' | 'maxFloorTaked'>;
type Used = Pick<dungeon.S2c_use_item, 'itemNo'> & Partial<dungeon.S2c_use_item>;
type Result = Partial<dungeon.S2c_battle_result>;

const SKIP_BATTLE = 'DungeonFloorSkipBattle_';
const ALL = 5;
const BOUGHT = 1;
const GUARDS_FIRST = 1093;

/** After the automatic gathering a game can be tapped only so much later. */
export const DFAUtoCollectTimeMs = 2500;

/** Puts a record in the place of the one with the same key; nothing where there is none. */
function replace<T, K extends keyof T>(list: T[], key: K, record: T): boolean {
  const place = list.findIndex((one) => one[key] === record[key]);
  if (place >= 0) list[place] = record;
  return place >= 0;
}

/** The dungeon: the board of this period, and the player's settings for it. */
export class DungeonFloorModel extends BaseModel {
  /** The guards are being fought one after the other. */
  isOkeyBattle = false;
  /** Replays were left out by themselves in this period: what the player chooses then stays. */
  isSetted = false;
  isPlayEff = false;
  isRoleListEff = false;
  /** When things were last gathered by themselves. */
  clickLockTime: number | undefined;
  private _baseInfo: dungeon.S2c_get_info | null = null;
  private _shopList: dungeon.ShopRow[] = [];
  private _killsReward: Partial<Kills> | null = null;
  private readonly _rankInfos: dungeon.Rank[] = [];
  private _myRank: dungeon.Rank | null = null;
  private _choosedMyHeroId: number | undefined;

  get baseInfo(): dungeon.S2c_get_info | null {
    return this._baseInfo;
  }

  setBaseInfo(board: dungeon.S2c_get_info): void {
    this._baseInfo = board;
    if (board.floor === 1) {
      this.isSetted = false;
      this.postIsSkipBattleRecord(false);
      this.postSetOneKey(false);
    }
    if (!this.canSkip(true)) this.postIsSkipBattleRecord(false);
    this.setSkipOnPassFloor(true);
    this.dispatch('update_base_info');
  }

  /** Milliseconds until the period ends. */
  getResetEndTimeCdMs(): number {
    const { _baseInfo: board } = this;
    return board ? (board.endTime - GameSceneModel.ins().serverTime) * 1000 : 0;
  }

  // Replays

  /** Can they be left out: after so many battles or, where the floor counts, from a floor on? */
  canSkip(byFloor = false, tells = false): boolean {
    const { battleTimes = 0, floor = 0 } = this._baseInfo ?? {}, { BattleTimesSkip, LayerSkip } = Conf.DungeonCnf;
    if (battleTimes > BattleTimesSkip || (byFloor && floor >= LayerSkip)) return true;
    if (tells) Toast.popTip(StringUtils.format(Lang.SKIPFIGHT_DUNGEONFLOOR, BattleTimesSkip));
    return false;
  }

  get isSkipBattleRecord(): boolean {
    return CommonUtils.getCheckBState(SKIP_BATTLE);
  }

  /** Leaves them out from the first floor on that allows it; once a period where that counts. */
  setSkipOnPassFloor(once: boolean): void {
    if ((once && this.isSetted) || (this._baseInfo?.floor ?? 0) < Conf.DungeonCnf.LayerSkip || this.isSkipBattleRecord) return;
    this.isSetted = true;
    this.postIsSkipBattleRecord(true);
  }

  @post
  postIsSkipBattleRecord(on: boolean): void {
    CommonUtils.saveCheckBState(SKIP_BATTLE, on);
  }

  @post
  postSetOneKey(on: boolean): void {
    CommonUtils.saveCheckBState(DungeonFloorConfHelp.key_cbxOneKey, on);
  }

  @post
  postUpdSetting() {}

  // Floors

  @post
  postSetNextFloor({ floor, monsters, items, rinfo }: dungeon.S2c_next_floor) {
    const board = this._baseInfo;
    if (!board) return rinfo;
    const old = board.floor;
    board.floor = floor;
    if (old === Conf.DungeonCnf.LayerSkip - 1) this.setSkipOnPassFloor(false);
    DungeonFloorConfHelp.getSettingDatas().some((row) => this.autoSaveBState(row, old, floor));
    if (monsters?.length) board.monsters = monsters;
    if (items?.length) board.items = items;
    board.dropItems = [];
    return rinfo;
  }

  /** Switches on a setting that has just opened, and says so once. */
  autoSaveBState({ openLayer, cbStateCacheKey, openCacheKey, cbLabel }: DungeonSetting, old: number, floor: number): boolean {
    if (openLayer <= old || openLayer > floor) return false;
    CommonUtils.saveCheckBState(cbStateCacheKey, true);
    if (CommonUtils.getCheckBState(openCacheKey)) return true;
    CommonUtils.saveCheckBState(openCacheKey, true);
    const content = StringUtils.format(Lang.DUNGEON_FLOOR_AUTO_SEL_TIPS, floor, cbLabel);
    ConfirmWin.show({ skinName: 'ConfirmSmallSkin', content, btnLabels: [Lang.CONFIRM] });
    return true;
  }

  /** The monsters of this floor are gone without a battle. */
  @post
  postWipeFloor(reply?: Partial<dungeon.S2c_wipe_floor>): void {
    const board = this._baseInfo;
    if (!board) return;
    if (reply?.dropItems) board.dropItems = reply.dropItems;
    if (reply?.items?.length) board.items = reply.items;
    board.monsters = [];
  }

  // Monsters

  getMonsterNo4Seq(seq: number): number | undefined {
    return this._baseInfo?.monsters.find((one) => one.seq === seq)?.monsters[0]?.monsterNo;
  }

  isMonstersAllAlive(): boolean {
    return this._baseInfo?.monsters.length === ALL;
  }

  /** The guards who still stand. */
  getMstProtectors(): dungeon.Monster[] {
    return this._baseInfo?.monsters.filter(({ seq }) => !DungeonFloorConfHelp.isBoss(seq)) ?? [];
  }

  checkCanFightBoss(): boolean {
    if ((this._baseInfo?.monsters.length ?? 0) <= 1) return true;
    Toast.popTip(Log.LangLog[GUARDS_FIRST] ?? '');
    return false;
  }

  @post
  postUpdateBattleResult(result: Result): Result {
    const { win, hero, monster, dropItems } = result;
    this.pushDropItems(dropItems);
    if (hero) this.setHero(hero);
    if (monster && win) this.removeMonster(monster.seq);
    else if (monster && this._baseInfo) replace(this._baseInfo.monsters, 'seq', monster);
    return result;
  }

  private removeMonster(seq: number) {
    const board = this._baseInfo;
    if (board) board.monsters = board.monsters.filter((one) => one.seq !== seq);
  }

  // Heroes

  private setHero(hero: dungeon.Hero) {
    if (this._baseInfo) replace(this._baseInfo.heros, 'heroId', hero);
  }

  /** Who fights next; nobody when all have fallen. */
  getChoosedMyHeroId(): number | undefined {
    const chosen = this._baseInfo?.heros.find(({ heroId }) => heroId === this._choosedMyHeroId);
    if (!chosen || chosen.hp <= 0) this._choosedMyHeroId = this.getDefaultAliveHeroId();
    return this._choosedMyHeroId;
  }

  getDefaultAliveHeroId(): number | undefined {
    return this._baseInfo?.heros.find(({ hp }) => hp > 0)?.heroId;
  }

  @post
  postChooseMyHero({ heroId }: Pick<dungeon.Hero, 'heroId'>): void {
    this._choosedMyHeroId = heroId;
  }

  @post
  postDelayChooseMyHero() {}

  /** As heads with bars show him. */
  parse2HeroRageItemData({ heroId, heroNo, fashionNo, grade, maxHp, hp = 100, rage = 100, camp, rare }: dungeon.Hero) {
    return {
      Id: heroId, HeroNo: heroNo, FashionNo: fashionNo, Grade: grade, heroMaxHp: maxHp, heroHp: hp, heroRage: rage, Camp: camp, Rare: rare,
    };
  }

  // Things

  /** What the player owns of it. */
  prase2ItemInfo(itemNo: number): dungeon.Item {
    return this._baseInfo?.items.find((one) => one.itemNo === itemNo) ?? { itemNo, amount: 0, used: 0, buy: 0 };
  }

  @post
  postBuyItem({ item }: dungeon.S2c_buy_item): void {
    const items = this._baseInfo?.items;
    if (items && !replace(items, 'itemNo', item)) items.push(item);
  }

  /** The board hears of it first, and then who waits for the outcome; of one that was used by itself the latter learns nothing. */
  @post
  postUseItem(reply: Used, isAuto = false): { useRspn: Used } | undefined {
    const { itemNo, pos, hero, monster, amount = 0, shopItems, dropItems } = reply;
    if (hero) this.setHero(hero);
    if (monster) this.removeMonster(monster);
    if (pos) this.useDrop(pos, shopItems);
    else {
      const item = this._baseInfo?.items.find((one) => one.itemNo === itemNo);
      if (item) Object.assign(item, { amount, used: (item.used ?? 0) + 1 });
    }
    this.pushDropItems(dropItems);
    this.postUseItemUpd(reply);
    return isAuto ? undefined : { useRspn: reply };
  }

  @post
  postUseItemUpd(reply: Used): Used {
    return reply;
  }

  /** A trader stays, with his goods. */
  private useDrop(pos: number, shopItems: dungeon.ShopRow[] = []) {
    const board = this._baseInfo, drop = board?.dropItems.find((one) => one.pos === pos);
    if (drop && shopItems.length) drop.shopItems = shopItems;
    else if (board) board.dropItems = board.dropItems.filter((one) => one !== drop);
  }

  /** A board that was asked for meanwhile has them already. */
  pushDropItems(drops: readonly dungeon.Drop[] = []): void {
    const board = this._baseInfo;
    board?.dropItems.push(...drops.filter(({ pos }) => !board.dropItems.some((one) => one.pos === pos)));
  }

  @post
  postPickUpItem({ positions = [], items = [] }: Partial<dungeon.S2c_collect_item>): void {
    const board = this._baseInfo;
    if (!board) return;
    board.dropItems = board.dropItems.filter(({ pos }) => !positions.includes(pos));
    board.items = items;
  }

  /** Games can be tapped once the automatic gathering has passed them. */
  canClickAutoItem(): boolean {
    return this.clickLockTime !== undefined && time.sinceStart() - this.clickLockTime > DFAUtoCollectTimeMs;
  }

  // The shop

  getShopList(): dungeon.ShopRow[] {
    return [...this._shopList];
  }

  getShopItemById(itemId: number): { index: number; item: dungeon.ShopRow | undefined } {
    const index = this._shopList.findIndex((one) => one.itemId === itemId);
    return { index, item: this._shopList[index] };
  }

  @post
  postShopListRspn({ items = [] }: Partial<dungeon.S2c_shop>): void {
    this._shopList = items;
  }

  @post
  postShopItemBuy(itemId: number): number {
    const drops = this._baseInfo?.dropItems ?? [];
    for (const row of [...drops.flatMap(({ shopItems = [] }) => shopItems), ...this._shopList]) {
      if (row.itemId === itemId) row.stat = BOUGHT;
    }
    return itemId;
  }

  // What the way down brings besides

  get killsReward(): Kills {
    const { kills = 0, taked = [], maxFloor = 0, maxFloorTaked = [] } = this._killsReward ?? {};
    return { kills, taked, maxFloor, maxFloorTaked };
  }

  @post
  postKillsRewardUpdate(reply: Partial<Kills>): void {
    this._killsReward = reply;
    this.dispatch('Update_kills_Reward');
  }

  /** By rank, the first at 0. */
  get rankInfos(): readonly dungeon.Rank[] {
    return this._rankInfos;
  }

  get myRank(): dungeon.Rank | null {
    return this._myRank;
  }

  @post
  postUpdateRankInfo({ cursor, ranks = [], myRank }: Pick<dungeon.S2c_rank_info, 'cursor'> & Partial<dungeon.S2c_rank_info>): void {
    ranks.forEach((rank, i) => (this._rankInfos[cursor - 1 + i] = rank));
    this._myRank = myRank ?? null;
    this.dispatch('update_rank_list');
  }
}

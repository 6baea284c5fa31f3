import type { dungeon } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';

/** What lies on the board, by what becomes of it. */
export const DungeonItem = { BUFF: 10, HEAL: 20, WAKE: 21, STRIKE: 22, SPRING: 30, TRADER: 40, GUESS: 50, LOTTERY: 60 } as const;

/** A setting that opens with a floor. */
export interface DungeonSetting {
  openLayer: number;
  /** Where the device remembers it, and that the player was told of it. */
  cbStateCacheKey: string;
  openCacheKey: string;
  cbLabel: string;
}

/** A row of the shops, as it is shown. */
export interface DungeonGoods {
  item_no: number | undefined;
  item_tag: string | undefined;
  item_cnt: number;
  price_type: number;
  price: number;
  discount: number;
  leftbuy_cnt?: number;
}

/** A stake for rock, paper, scissors. */
export type Stake = Required<Pick<PropItemInfo, 'ItemNo' | 'PropType' | 'Num'>>;

const BOSS = 5;
const MAPS = 3;
const FULL_PRICE = 100;
const HANDS = ['bu', 'jian', 'quan'];
const stakes = (money: string, amounts: readonly number[]): Stake[] =>
  amounts.map((amount) => PropItemInfo.createVirtualdItem(money, amount, false) as Stake);

/** What the tables say of the dungeon, and what the device remembers of its settings. */
export class DungeonFloorConfHelp {
  /** Guards are fought at a tap, and without a replay. */
  static readonly key_cbxOneKey = 'DungeonFloorOneKey_';
  /** The board has a button that fights all guards. */
  static readonly key_cbxOneKey_Battle = 'DungeonFloorOneKeyBattle_';
  /** Guesses are made and lotteries drawn by themselves. */
  static readonly key_cbxAuto = 'DungeonFloorAuto_';

  static getSettingDatas(): DungeonSetting[] {
    const { key_cbxOneKey, key_cbxOneKey_Battle, key_cbxAuto } = DungeonFloorConfHelp;
    const row = (openLayer: number, key: string, cbLabel: string) => ({ openLayer, cbStateCacheKey: key, openCacheKey: `${key}Open_`, cbLabel });
    return [
      row(2, key_cbxOneKey, Lang.DUNGEON_FLOOR_DIRECT_BATTLE), row(3, key_cbxOneKey_Battle, Lang.DUNGEON_FLOOR_ONEKEY_BATTLE),
      row(4, key_cbxAuto, Lang.DUNGEON_FLOOR_CBX_AUTO),
    ];
  }

  // Floors

  static getMapId(floor: number): number {
    return ((Math.max(1, floor) - 1) % MAPS) + 1;
  }

  static isMax(floor: number): boolean {
    return !Conf.DungeonFloorCnf[floor + 1];
  }

  static isBoss(seq: number): boolean {
    return seq === BOSS;
  }

  /** Fights a guard at once where the player wants that; false where his window is to open. */
  static oneKey(seq: number): boolean {
    if (!CommonUtils.getCheckBState(DungeonFloorConfHelp.key_cbxOneKey)) return false;
    call('DungeonFloorCtrl.C2sStartBattle', call('DungeonFloorModel.getChoosedMyHeroId'), seq);
    return true;
  }

  // Things

  static typeOf(itemNo: number): number {
    return Conf.DungeonItemCnf[itemNo]?.ItemType ?? 0;
  }

  static isBuffItem(itemNo: number): boolean {
    return DungeonFloorConfHelp.typeOf(itemNo) === DungeonItem.BUFF;
  }

  /** The items of the slots below the board, from the left. */
  static getUserItemIds(): number[] {
    const { HEAL, WAKE, STRIKE } = DungeonItem, all = Object.keys(Conf.DungeonItemCnf).map(Number);
    return [HEAL, WAKE, STRIKE].flatMap((type) => all.filter((no) => DungeonFloorConfHelp.typeOf(no) === type));
  }

  /** Nobody can tap it: it is collected by itself. */
  static isCollected(itemNo: number): boolean {
    return DungeonFloorConfHelp.typeOf(itemNo) < DungeonItem.SPRING;
  }

  /** What costs nothing and would be lost with the floor. */
  static filterAutoItems(drops: readonly dungeon.Drop[]): dungeon.Drop[] {
    const { isCollected, typeOf } = DungeonFloorConfHelp;
    return drops.filter(({ itemNo }) => isCollected(itemNo) || typeOf(itemNo) === DungeonItem.LOTTERY);
  }

  static getIcon(itemNo: number): string {
    return `icon_ydmj_${itemNo}_png`;
  }

  static parseShopItem2BuyItem({ itemNo, itemTag, count, priceType, price, discount }: dungeon.ShopRow): DungeonGoods {
    return { item_no: itemNo, item_tag: itemTag, item_cnt: count, price_type: priceType, price, discount: discount ?? FULL_PRICE };
  }

  // Games

  static getRPSGuessItems(): { cashs: Stake[]; diamonds: Stake[] } {
    const { GuessCash, GuessDiamond } = Conf.DungeonCnf;
    return { cashs: stakes('cash', GuessCash), diamonds: stakes('realyuanbao', GuessDiamond) };
  }

  /** What comes back of a stake, in percent: won, lost, a draw. */
  static getGuessCnfExtra(): { odds: readonly number[] } {
    return { odds: Conf.DungeonCnf.GuessOdds };
  }

  /** What a guess brings above its stake. */
  static gainOf({ Num }: Stake, outcome: number): number {
    return Math.ceil((Num * ((DungeonFloorConfHelp.getGuessCnfExtra().odds[outcome - 1] ?? 0) - 100)) / 100);
  }

  /** The player's hand: 1 paper, 2 scissors, 3 rock. */
  static getRPSSource(hand: number): string {
    // df_hand_{bu,jian,quan}{,2}_png
    return `df_hand_${HANDS[hand - 1]}_png`;
  }

  /** The hand of the other side. */
  static getRPSSource2(hand: number): string {
    return `df_hand_${HANDS[hand - 1]}2_png`;
  }

  /** What a cell of the lottery's wheel can bring. */
  static parseWheelPoolCnfItem(reward: number): PropItemInfo | undefined {
    return PropType.getFirstRewardList(reward)[0];
  }
}

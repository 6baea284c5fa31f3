import type { gold_badge } from '../../../build/types/messages';
import { BagHelp } from '../../bag/BagHelp';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { postRedPoint } from '../../framework/event/marks';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ItemKind } from '../../records/itemKinds';
import { BadgeInfo } from './BadgeInfo';

export const eBadgeEvent = { BADGE_INFO: 'badgeInfo' } as const;

/** Badges of one rarity, or one of them alone. */
export interface BadgeGroup {
  rare: number;
  itemList: number[];
}

const FRAGMENT = 114;
/** Which fragments a list shows: all, those that wake a badge, or one for each badge that isn't owned. */
export const Debris = { ALL: 0, READY: 1, MISSING: 2 } as const;

const held = (no: number) => BagModel.ins().getGoodsNumWithOutAwake(no);
const badgeOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.RelaKey?.BadgeNo ?? 0;
const rareOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Rare ?? 0;

/** Knows the player's badges. */
export class BadgeModel extends BaseModel {
  /** The owned ones by number. */
  readonly data: Record<number, BadgeInfo> = {};
  /** The one outside of it that a tip shows. */
  readonly falseData = new BadgeInfo();
  readonly rateOfData: Record<number, BadgeGroup> = {};
  readonly rareArr: number[] = [];
  /** One entry a badge, the rarest first. */
  mapDataArr: BadgeGroup[] = [];
  /** One entry a rarity, the rarest first. */
  rateDataArr: BadgeGroup[] = [];
  /** All numbers in that order. */
  dataList: number[] = [];

  override onInitAssociatedRP(): void {
    const bag = BagModel.ins(), { postCash } = RoleModel.ins();
    const badges = this.on(eBadgeEvent.BADGE_INFO), items = bag.on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'), full = bag.on('BAG_ALL_INFO_BACK');
    this.associated(this.postItemRed, bag.postUpdateBadgeItem, postCash, ...badges, ...items, ...full);
    this.associated(this.postDebrisRed, bag.postUpdateBadgeItem, postCash, ...badges, ...full);
    this.associated(this.postWorkShop, bag.postUpdateItem, ...full);
    this.associated(this.postTabRed, this.postItemRed, this.postDebrisRed, this.postWorkShop, ...items);
  }

  /** Stores what the server tells; the others stay as they are. */
  setData({ badge_info = [] }: Partial<gold_badge.S2c_BadgeInfo>): void {
    for (const record of badge_info) {
      const known = this.data[record.badge_no];
      if (known) known.update(record);
      else if (Conf.GoldBadgeInfo[record.badge_no]) this.data[record.badge_no] = new BadgeInfo(record);
    }
    this.dispatch(eBadgeEvent.BADGE_INFO);
  }

  getDataByItemNo(badgeNo: number): BadgeInfo | undefined {
    return this.data[badgeNo];
  }

  /** The owned badge, or a record of its own for one that isn't. */
  infoOf(badgeNo: number): BadgeInfo {
    return this.data[badgeNo] ?? new BadgeInfo().init(badgeNo);
  }

  getBadgeGrade(badgeNo = 0): number {
    return this.data[badgeNo]?.lv ?? 0;
  }

  /** Is the badge owned that this fragment belongs to? */
  isHave(itemNo: number): boolean {
    return !!this.data[Conf.ItemData[itemNo]?.RelaKey?.BadgeNo ?? 0];
  }

  isStarMax(badgeNo: number): boolean {
    const info = this.data[badgeNo];
    return !!info && info.starMax <= info.star;
  }

  /** Hidden ones are only seen by those who have them. */
  isListed(badgeNo: number): boolean {
    const row = Conf.GoldBadgeInfo[badgeNo];
    return !!row && (row.Hide !== 1 || !!this.data[badgeNo]);
  }

  /** The rarities with their badges, the rarest first. */
  getItemList(): BadgeGroup[] {
    if (this.rateDataArr.length) return this.rateDataArr;
    const { rateOfData, rareArr } = this, badges = Conf.GoldBadgeInfo;
    for (const no of Object.keys(badges).map(Number)) {
      const { Rare: rare } = badges[no]!;
      if (!rateOfData[rare]) rareArr.push(rare);
      (rateOfData[rare] ??= { rare, itemList: [] }).itemList.push(no);
    }
    this.rateDataArr = Object.values(rateOfData).sort((a, b) => b.rare - a.rare);
    for (const { itemList } of this.rateDataArr) itemList.sort((a, b) => badges[a]!.SortNo - badges[b]!.SortNo);
    this.mapDataArr = this.rateDataArr.flatMap(({ rare, itemList }) => itemList.map((no) => ({ rare, itemList: [no] })));
    this.dataList = this.rateDataArr.flatMap(({ itemList }) => itemList);
    return this.rateDataArr;
  }

  /** How many of that rarity are owned. */
  getNumByRare(rare: number): number {
    return Object.values(this.data).filter(({ cfg }) => cfg.Rare === rare).length;
  }

  // Fragments

  getDebrisData(): BagItemInfo[] {
    return BagModel.ins().getBagArrAllByType(ItemKind.GOODS, FRAGMENT);
  }

  getDataForType(type: number): BagItemInfo[] {
    if (type === Debris.MISSING) return this.getDebrisDataNoA();
    return type === Debris.READY ? this.getDebrisData().filter((stack) => this.canWake(stack)) : this.getDebrisData();
  }

  /** The fragments of each badge that isn't owned, also where there are none. */
  getDebrisDataNoA(): BagItemInfo[] {
    const missing = Object.keys(Conf.GoldBadgeInfo).map(Number).filter((no) => !this.data[no]);
    const stacks = missing.map((no) => {
      const { NeedItemNo: ItemNo } = Conf.GoldBadgeInfo[no]!, stack = BagModel.ins().getBagInfoByNo(ItemNo) ?? BagHelp.bagInfo({ ItemNo });
      stack.Amount ||= 0;
      stack.Rare = rareOf(stack);
      return stack;
    });
    return stacks.sort((a, b) => rareOf(b) - rareOf(a));
  }

  /** The badge that lies so many places on, round and round. */
  getMapData(badgeNo: number, step: number): BadgeInfo {
    this.getItemList();
    const { dataList, falseData } = this, at = dataList.indexOf(badgeNo) + step;
    return falseData.init(dataList[at < 0 ? dataList.length - 1 : at >= dataList.length ? 0 : at]!);
  }

  /** Orders entries by rarity; of equal ones an empty one goes to the end of the lowest rarity, and to the front of others. */
  sort(a: { rare: number; data: readonly unknown[] }, b: { rare: number; data: readonly unknown[] }): number {
    if (a.rare !== b.rare) return b.rare - a.rare;
    const isLowest = a.rare === Number(Object.keys(this.rateOfData)[0]);
    return (Number(!a.data.length) - Number(!b.data.length)) * (isLowest ? 1 : -1);
  }

  // Red points

  /** By badge: can its level rise, can its star? */
  @postRedPoint(1)
  postItemRed() {
    const infos = Object.values(this.data);
    return infos.length > 0 && Object.fromEntries(infos.map((info) => [info.badgeNo, [canLevel(info), canStar(info)]]));
  }

  /** For each list of fragments: does something wait there? */
  @postRedPoint(2)
  postDebrisRed() {
    const stacks = this.getDebrisData(), isReady = stacks.some((stack) => this.canWake(stack));
    const isUseful = (stack: BagItemInfo) => {
      const info = this.data[badgeOf(stack)];
      return !!info && (canStar(info) || info.star >= info.starMax);
    };
    return stacks.length ? [isReady || stacks.some(isUseful), isReady, isReady] : [];
  }

  /** By tab of the window. */
  @postRedPoint(3)
  postTabRed() {
    return [this.getRedPoint(1), this.getRedPoint(2), false, this.getRedPoint(4)];
  }

  /** By row of the workshop: are ten uses paid for? */
  @postRedPoint(4)
  postWorkShop() {
    const bag = BagModel.ins();
    return Object.values(Conf.WorkShopInfo).map(({ NeedItemNo, NeedItemCntTen }) => bag.getGoodsNumByNo(NeedItemNo) >= NeedItemCntTen);
  }

  private canWake(stack: BagItemInfo): boolean {
    const no = badgeOf(stack), { NeedItemCnt = Infinity } = Conf.GoldBadgeInfo[no] ?? {};
    return !this.data[no] && stack.Amount >= NeedItemCnt;
  }
}

function canLevel({ lv, lvCap, getLvCfg }: BadgeInfo): boolean {
  const next = getLvCfg[lv + 1];
  if (!next || lv >= lvCap) return false;
  return held(next.NeedItemNo) >= next.NeedItemCnt && RoleModel.ins().getAttrValue(RoleAttr.Cash) >= next.NeedCash;
}

function canStar({ star, getStarCfg, cfg }: BadgeInfo): boolean {
  const next = getStarCfg[star + 1];
  return !!next && held(next.NeedItemNo) >= next.NeedItemCnt && held(cfg.NeedItemNo) >= next.DebrisCnt;
}

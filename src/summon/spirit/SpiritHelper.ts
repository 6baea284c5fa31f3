import type { battle, elf_bless_suit, elf_trees, elfformation } from '../../../build/types/messages';
import type { ElfLotteryAtlas, ElfTreesInfo, ElfUpStar, HeroSkillDes, ItemData } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import type { ElfSlot } from '../../hero/formation/slots/ArrayElfItemRenderer1';
import { clamp } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { type AttrRow, AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { ItemKind } from '../../records/itemKinds';
import type { MoneyRecord } from '../../ui/money/MoneyRecord';
import { type Task, TaskModel, TaskStatus } from '../../welfare/task/TaskModel';
import { SpiritModel } from './SpiritModel';

/** What `IsWarElf` says of a spirit on the tree. */
export const ON_TREE = 2;
/** The page of the bag where spirits lie. */
const PAGE = 12;
/** The tasks that open blessings. */
const BLESSING_TASKS = 43;
/** The colour from which a blessing is rare. */
const RARE_COLOUR = 4;
const SHARE = 10000;

const EGG_RARITY: Readonly<Record<number, number>> = { 2: 1, 4: 2, 6: 3 };
const TYPE_NAMES = { 2: 'SPIRIT_TYPE_RARE', 4: 'SPIRIT_TYPE_EPIC', 6: 'SPIRIT_TYPE_LEGEND' } as const;
const ATLAS_ORDER = ['AckRate', 'MaxHpRate', 'Ack', 'MaxHp', 'Shield'];

type Blessing = Pick<elf_bless_suit.Blessing, 'name' | 'value' | 'lock'>;
type Form = Readonly<elfformation.Form>;

/** A place for a spirit beside a line-up that is only shown. */
export interface SpiritSlot {
  Pos: number;
  ItemNo?: number;
  ShowPos: boolean;
  isOpen: boolean;
}

/** A place of the spirit tree, the grade that opens it, and who stands there. */
export interface TreePlot {
  pos: number;
  openLim: number;
  spiritId: number | '';
}

/** A card of the atlas. Until the server has told of it, its stars are -1. */
export interface AtlasEntry {
  SubKind: number;
  ItemNo: number;
  Star: number;
  TopStar: number;
  MaxStar: number;
  AttrCfg: ElfLotteryAtlas['Star'];
  Sort: number;
  Attr?: AttrRow[];
  IsRed?: boolean;
}

/** One thing that another star costs; of copies also the stacks that they are taken from. */
export interface StarCost {
  itemNo: number;
  Type: 'item';
  hasNum: number;
  num: number;
  star?: number;
  Id?: elf_trees.Stack[];
}

export interface SpiritSkill {
  skillCof: HeroSkillDes | undefined;
  skillDetail: ElfTreesInfo;
  spiritNo: number;
}

/** By kind, then by star: the items that are this creature, and the table that they were taken from. */
let creatures: { table: object; items: Record<number, Record<number, number[]>> } | undefined;

const kindOf = (itemNo: number) => Conf.ItemData[itemNo]?.SubKind ?? 0;
const poolOf = (career: number) => Conf.SpiritBaptizePool[Conf.SpiritBaptize[career]?.Pool ?? 0] ?? [];
const wayTo = (num: number) => ({ num, showCompareType: 2, colorType: 2 });

/** What everybody who shows spirits asks: about line-ups, eggs, blessings, stars, the atlas, the tree and the lottery. */
export class SpiritHelper {
  static get model(): SpiritModel {
    return SpiritModel.ins();
  }

  // Line-ups

  /** The four places of a line-up as the server tells it, in whatever case it spells the fields. */
  static getSpiritArr(list?: readonly object[], treeGrade = 0, ShowPos = false): SpiritSlot[] {
    const records = SpiritHelper.copyUpperCase(list);
    return places().map(([Pos, grade]) => {
      const { itemno, item_no } = records.find(({ pos }) => pos === Pos) ?? {};
      const ItemNo = Number(itemno || item_no);
      return { Pos, ...(ItemNo && { ItemNo }), ShowPos, isOpen: treeGrade >= grade };
    });
  }

  /** Copies with all field names in small letters. */
  static copyUpperCase(list: readonly object[] = []): Record<string, unknown>[] {
    return list.map((one) => Object.fromEntries(Object.entries(one).map(([key, value]) => [key.toLowerCase(), value])));
  }

  /** The four places for spirits of a line-up. The tree opens them as it grows. */
  static setSpiritArray(spirits: readonly battle.Elf[] = [], treeGrade = 0, isSecret = false): ElfSlot[] {
    return places().map(([pos, grade]) => {
      const itemNo = spirits.findLast((one) => one.pos === pos)?.itemNo ?? 0;
      return { itemNo, isTreeLock: treeGrade < grade, isSecret };
    });
  }

  /** The same with the player's own spirits. */
  static setSpiritForm(forms: readonly Form[] = []): { bagInfo: BagItemInfo | null; pos: number; form?: Form }[] {
    return places().map(([pos]) => {
      const form = forms.findLast((one) => one.pos === pos);
      return { bagInfo: (form && SpiritHelper.getSpirilById(form.id)) ?? null, pos, ...(form && { form }) };
    });
  }

  static getSpirilById(id: number | string): BagItemInfo | undefined {
    const stack = BagModel.ins().getBagInfoById(Number(id));
    return stack && !stack.WearId && Conf.ItemData[stack.ItemNo]?.PageType === PAGE ? stack : undefined;
  }

  static treePlotInfos(list?: readonly elf_trees.Place[]): TreePlot[] {
    return places().map(([pos, openLim]) => ({ pos, openLim, spiritId: SpiritHelper.getSpiritId(pos, list) ?? '' }));
  }

  static getSpiritId(position: number, list: readonly elf_trees.Place[] = []): number | undefined {
    return list.find(({ pos }) => pos === position)?.item_id;
  }

  /** The kinds that stand elsewhere in a line-up: they may not stand at this place too. */
  static getIsOnKind(forms: readonly Form[] = [], position = 0): Record<number, boolean> {
    const others = forms.filter(({ pos }) => pos !== position).flatMap(({ id }) => SpiritHelper.getSpirilById(id) ?? []);
    return Object.fromEntries(others.map(({ ItemNo }) => [kindOf(ItemNo), true]));
  }

  /** Who can be put on that place of the tree. */
  static getAterArr(position: number): BagItemInfo[] {
    const tree = feature('SpiritTreeModel');
    if (!tree?.treeTypePreset) return [];
    const taken = SpiritHelper.getIsOnKind(tree.treeTypePreset.formations?.[0]?.forms, position);
    return tree.getSpirilData().filter(({ ItemNo }) => !taken[kindOf(ItemNo)]);
  }

  /** The rarest first, then the one with the most stars, then the best. */
  static spSort(a: BagItemInfo, b: BagItemInfo): number {
    const by = (key: 'Rare' | 'Star' | 'Appreisal') => (b[key] ?? 0) - (a[key] ?? 0);
    return by('Rare') || by('Star') || by('Appreisal');
  }

  // Eggs

  /** 1 blue, 2 purple, 3 gold; -1 for what is neither spirit nor egg. */
  static getEggItemRare(itemNo: number): number {
    return EGG_RARITY[Conf.ItemData[itemNo]?.Rare ?? 0] ?? -1;
  }

  static getEggName(itemNo: number): string {
    const rare = SpiritHelper.getEggItemRare(itemNo);
    // spirit_egg_name{1..3}_png
    return rare < 0 ? '' : `spirit_egg_name${rare}_png`;
  }

  static privilegeUnlock(pit: number): boolean {
    return Conf.HatchConf.privilegeSlot.includes(pit) && !!SpiritHelper.model.privilege;
  }

  // Blessings

  static getMaxAttrVal(pool: number, attr: string): number {
    const rows = (Conf.SpiritBaptizePool[pool] ?? []).filter(({ Attr }) => Attr === attr);
    return Math.max(0, ...rows.flatMap(({ Min, Max }) => [Min, Max]));
  }

  /** The colour of a blessing: from 1 green to 5 red. */
  static getAttlColor(career: number, attr: string, value: number): number {
    return poolOf(career).find(({ Attr, Min, Max }) => Attr === attr && Min <= value && value <= Max)?.Color ?? 1;
  }

  static getLockNum(): number {
    return SpiritHelper.getLockArr().length;
  }

  /** The places of the locked rows, from 1 on. */
  static getLockArr(): number[] {
    return (SpiritHelper.model.baptizeInfo ?? []).flatMap(({ lock }, i) => (lock ? [i + 1] : []));
  }

  static canLockNum(career: number): number {
    return Conf.SpiritBaptize[career]?.LockCost.length ?? 0;
  }

  static getCostInfo(career: number, locks = 0): { itemNo?: number; itemNum?: number; money?: number } {
    const row = Conf.SpiritBaptize[career];
    if (!row) {
      console.error(Log.LangLog[1320], career);
      return {};
    }
    const [money, items] = row.LockCost[locks - 1] ?? [0, 0];
    if (locks > row.LockCost.length) console.error(Log.LangLog[1321], locks);
    return { itemNo: row.CostNo, itemNum: row.CostNum + items, money: row.CostMoney + money };
  }

  /** The same for a list of costs. */
  static getCostInfoList(career: number, locks = 0) {
    const { itemNo, itemNum = 0, money = 0 } = SpiritHelper.getCostInfo(career, locks);
    const shown = { showType: 1, showRed: true };
    return [{ type: MoneyType.Cash, needNum: money, ...shown }, { itemNo, needNum: itemNum, ...shown }];
  }

  /** The tasks that open a career's blessings. */
  static getTaskArr(career: number): Task[] {
    const tasks = TaskModel.ins().getTaskList(BLESSING_TASKS);
    return (Conf.SpiritBaptize[career]?.Unlock ?? []).flatMap((no) => tasks.find(({ Id }) => Id === no) ?? []);
  }

  static checkTaskFinish(career: number): boolean {
    const tasks = SpiritHelper.getTaskArr(career), { Unlock = [] } = Conf.SpiritBaptize[career] ?? {};
    return !!tasks.length && tasks.length === Unlock.length && tasks.every(({ Status }) => Status !== TaskStatus.OPEN);
  }

  /** By colour: the attributes whose blessing is of that colour or a better one. */
  static getSuit(): Record<number, string[]> {
    const { baptizeInfo = [], career } = SpiritHelper.model, suit: Record<number, string[]> = {};
    for (const { name, value } of baptizeInfo) {
      for (let colour = SpiritHelper.getAttlColor(career, name, value); colour > 0; colour--) {
        const names = (suit[colour] ??= []);
        if (!names.includes(name)) names.push(name);
      }
    }
    return suit;
  }

  /** The suits of a career and how far each one is, a styled line each. */
  static getSuilDesc(career: number): string {
    const reached = SpiritHelper.getSuit(), { maxSuit } = SpiritHelper.model;
    const lines = (Conf.SpiritBaptize[career]?.Suit ?? []).map(({ SuitUnlock: { Count, Rare } }, i) => {
      const isOn = maxSuit > i, colour = Lang[`SPIRIT_BAPTIZE_COLOR${Rare}` as 'SPIRIT_BAPTIZE_COLOR1'];
      const progress = isOn ? Count : (reached[Rare]?.length ?? 0);
      const line = StringUtils.format(Lang.SPIRIT_BAPTIZE_SUIT, Count, colour, progress, Count, SpiritHelper.getSuitAttr(career, i));
      return StringUtils.format(Lang.STRING_FORMAT2, isOn ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_25, line);
    });
    return lines.join('\n');
  }

  /** What a suit gives. */
  static getSuitAttr(career: number, index: number): string {
    const { SuitAttr, ExSkillDesc = '' } = Conf.SpiritBaptize[career]?.Suit[index] ?? {};
    if (!SuitAttr) return ExSkillDesc;
    const rows = Object.entries(SuitAttr).map(([key, value]) => AttrUtil.parseAttrData(key, value));
    return rows.map(({ attrName, attrValue }) => `${attrName}+${attrValue}`).join('，');
  }

  /** The least and the most that each blessing of a career can be. */
  static getMaxPreview(career: number): { Attr: string; min: number; max: number }[] {
    const all = new Map<string, { Attr: string; min: number; max: number }>();
    for (const { Attr, Min, Max } of poolOf(career)) {
      const known = all.get(Attr);
      const [min, max] = known ? [Math.min(known.min, Max), Math.max(known.max, Max)] : [Math.min(Min, Max), Math.max(Min, Max)];
      all.set(Attr, { Attr, min, max });
    }
    return [...all.values()];
  }

  /** Would a wash take something rare away? */
  static checkRareNoLock(list: readonly Blessing[]): boolean {
    const { career } = SpiritHelper.model;
    return list.some(({ name, value, lock }) => !lock && SpiritHelper.getAttlColor(career, name, value) >= RARE_COLOUR);
  }

  /** How many of a senior item a wash takes. */
  static getSeniorNum(itemNo: number, locks: number): number {
    return Conf.SpiritSeniorBaptize[itemNo]?.ItemNum.findLast(({ Lock }) => Lock === locks)?.Count ?? 0;
  }

  // Stars

  static getElfUpStarInfo(rare: number, star: number): ElfUpStar | undefined {
    return Conf.ElfUpStar[rare]?.[star];
  }

  /** What another star costs a spirit: copies of it, and an item. Nothing where it has its last star. */
  static getUpStarCost(itemNo: number, rare: number, star: number, selfId: number, isWarElf = 0): StarCost[] {
    const step = SpiritHelper.getElfUpStarInfo(rare, star + 1);
    if (!step) return [];
    const { NeedElf: { StarCnt, NeedCnt: num }, NeedItem } = step, bag = BagModel.ins();
    const copyNo = SpiritHelper.getSpiritByKind(kindOf(itemNo), StarCnt)[0] ?? 0;
    // It does not eat itself.
    const self = isWarElf !== ON_TREE && itemNo === copyNo ? 1 : 0;
    const copies: StarCost = {
      Id: [], itemNo: copyNo, Type: 'item', hasNum: Math.max(0, bag.getSpirtNumByNo(copyNo, true) - self), num, star: StarCnt,
    };
    let left = num;
    const stacks = bag.getBagInfoByItemNo(copyNo).filter(({ IsWarElf }) => IsWarElf !== ON_TREE);
    for (const { Id, Amount } of stacks.sort((a, b) => b.Amount - a.Amount)) {
      const count = Math.min(left, Amount - (Id === selfId ? 1 : 0));
      if (count > 0) copies.Id!.push({ item_id: Id, item_cnt: count });
      left -= Math.max(0, count);
      if (!left) break;
    }
    const { ItemNo, ItemCnt } = NeedItem;
    return [copies, { itemNo: ItemNo, Type: 'item', hasNum: bag.getItemNum(ItemNo), num: ItemCnt }];
  }

  /** The items that are a creature with so many stars. */
  static getSpiritByKind(kind: number, star: number): readonly number[] {
    const table = Conf.ItemData;
    if (creatures?.table !== table) creatures = { table, items: creaturesIn(table) };
    const found = creatures.items[kind]?.[star];
    if (!found) console.error(Log.LangLog[1322], kind, star);
    return found ?? [];
  }

  /** What so many released spirits leave behind. */
  static getDelBackInfo(rare: number, star: number, count: number): MoneyRecord[] {
    const reward = Conf.ElfTreesDelElf[rare]?.[star]?.RewardNo ?? 0;
    return PropType.getRewardList(reward).map(({ PropType: type, ItemNo, Num = 0 }) => ({
      ...(type === 'item' ? { id: ItemNo as number } : { moneyType: MoneyType.RealYuanBao }),
      NoshowBack: true,
      compareParams: { num: Num * count, showCompareType: 4, needNumColor: ColorUtil.NEW_COMMON_GREEN },
    }));
  }

  static getSkillScore(itemNo: number): number {
    return Conf.ElfTreesInfo[itemNo]?.SkillAppre ?? 0;
  }

  static getSpiritSkills(itemNo: number): SpiritSkill[] {
    const skillDetail = Conf.ElfTreesInfo[itemNo];
    return (skillDetail?.Skills ?? []).map((no) => ({ skillCof: Conf.HeroSkillDes[no], skillDetail: skillDetail!, spiritNo: itemNo }));
  }

  /** The icon of a stack. */
  static ItemInfo({ ItemNo, Amount, Star }: BagItemInfo, isCanClick = false): PropItemInfo {
    const { Rare } = Conf.ItemData[ItemNo] ?? {};
    return Object.assign(new PropItemInfo(), { ItemNo, Num: Amount, PropType: 'item', Rare, Star, isCanClick });
  }

  // The atlas

  static getAtlasList(): AtlasEntry[] {
    return Object.entries(Conf.ElfLotteryAtlas).map(([kind, { ItemNo, Star, Sort }]) => {
      return { SubKind: Number(kind), ItemNo, Star: -1, TopStar: -1, MaxStar: Star.length, AttrCfg: Star, Sort };
    });
  }

  /** All that the atlas gives; the main lines are there from the start. */
  static getAtlasActAttr(): AttrRow[] {
    const zeros = Object.fromEntries(ATLAS_ORDER.map((key) => [key, 0]));
    const rows = AttrUtil.getAttrArr({ ...zeros, ...SpiritHelper.model.actAttr }, true);
    return rows.sort((a, b) => ATLAS_ORDER.indexOf(a.key) - ATLAS_ORDER.indexOf(b.key));
  }

  /** What the next star of a card gives, against its star now. */
  static getUpStarAttr({ Star, MaxStar, AttrCfg }: AtlasEntry): AttrRow[] {
    const rowsOf = (index: number) => AttrUtil.getAttrArr(Conf.ElfAtlasAttr[AttrCfg[index]?.AttrNo ?? 0] ?? {}, true);
    return AttrUtil.compareAttrArr(rowsOf(Star - 1), rowsOf(clamp(Star, 0, MaxStar - 1)));
  }

  static atlasMaxStar(kind: number): number {
    return Conf.ElfLotteryAtlas[kind]?.Star.length ?? 0;
  }

  static getIsReady(needed: readonly number[], owned: readonly number[]): boolean {
    return needed.every((one) => owned.includes(one));
  }

  static getSpiritIsHighest(itemNo: number): boolean {
    return !!Conf.ElfLotteryAtlas[kindOf(itemNo)]?.IsHighest;
  }

  static checkIsSpirit(itemNo: number): boolean {
    return kindOf(itemNo) in Conf.ElfLotteryAtlas;
  }

  static getItemCfgByKind(kind: number): ItemData | undefined {
    return Conf.ItemData[Conf.ElfLotteryAtlas[kind]?.ItemNo ?? 0];
  }

  /** The item that stands for a creature; `byItem` takes one of its items. */
  static getAtlasTopItemNo(value: number, byItem = false): number | undefined {
    return Conf.ElfLotteryAtlas[byItem ? kindOf(value) : value]?.ItemNo;
  }

  // The tree

  static getTreeUpGradeAttr(grade: number): { heroAtrrNo: number; treeAtrrNo: number; heroPrecent: number | undefined } | undefined {
    const row = Conf.TreesUpGrade[grade];
    return row && { heroAtrrNo: row.HeroAttrNo, treeAtrrNo: row.TreesAttrNo, heroPrecent: row.HeroAttrRate };
  }

  static getSpiritAttr(setNo: number): AttrRow[] {
    return AttrUtil.getAttrArr(Conf.ElfTreesAttrs[setNo] ?? {});
  }

  /** Raises these lines by a set of rates. */
  static getTreeOnHeroAttr(rateSetNo: number | undefined, rows: AttrRow[]): AttrRow[] {
    for (const [name, rate] of Object.entries(Conf.ElfTreesAttrs[rateSetNo ?? 0] ?? {})) {
      for (const row of rows.filter(({ key }) => key === name.replace('Rate', ''))) {
        row.attrNum += Math.round((row.attrNum * rate) / SHARE);
        Object.assign(row, { value: row.attrNum, attrValue: `${row.attrNum}` });
      }
    }
    return rows;
  }

  /** The stage that a grade belongs to, and the last grade of it. */
  static getRareInfo(grade: number): { grade: number; rare: number } {
    const { TreeRareToGrade: bounds } = Conf.ElfTreesBase, rare = bounds.findIndex((bound) => grade <= bound);
    return rare < 0 ? { grade: bounds.at(-1)!, rare: bounds.length } : { grade: bounds[rare]!, rare };
  }

  /** What the tree gives at the next grade, against this one. */
  static getSpiritTreeUpAtrr(grade: number): { treeAtrr: AttrRow[]; heroAtrr: AttrRow[] } {
    const [now, next] = [grade, grade + 1].map((one) => {
      const { treeAtrrNo = 0, heroAtrrNo = 0, heroPrecent } = SpiritHelper.getTreeUpGradeAttr(one) ?? {};
      const hero = SpiritHelper.getTreeOnHeroAttr(heroPrecent, SpiritHelper.getSpiritAttr(heroAtrrNo));
      return { tree: SpiritHelper.getSpiritAttr(treeAtrrNo), hero };
    });
    return { treeAtrr: AttrUtil.compareAttrArr(now!.tree, next!.tree), heroAtrr: AttrUtil.compareAttrArr(now!.hero, next!.hero) };
  }

  /** What each stage gives. */
  static getRareAtrrInfos(): { rare: string; treeAtrr: AttrRow[]; heroAtrr: AttrRow[] }[] {
    return Conf.ElfTreesBase.TreeRareToGrade.map((_, rare) => {
      const [tree, hero] = Conf.ElfTreesRareInfo[rare] ?? [{}, {}];
      return { rare: `${rare}`, treeAtrr: AttrUtil.getAttrArr(tree), heroAtrr: AttrUtil.getAttrArr(hero) };
    });
  }

  /** What it costs to reach a grade. */
  static getTreeUpCost(grade: number): MoneyRecord[] | undefined {
    const row = Conf.TreesUpGrade[grade];
    return row && [
      { moneyType: MoneyType.Cash, compareParams: wayTo(row.NeedCash) },
      { id: row.NeedItem.ItemNo, compareParams: wayTo(row.NeedItem.ItemCnt) },
    ];
  }

  // The lottery

  static getRateArr(): { ItemNo: number; Rate: string; Sort: number }[] {
    const rows = Object.entries(Conf.ElfLotteryRate).map(([no, row]) => ({ ItemNo: Number(no), ...row }));
    return rows.sort((a, b) => b.Sort - a.Sort);
  }

  static getRateArr2(): string[] {
    return Conf.ElfLotteryConf.DetialRate.split('\n');
  }

  /** Adds the chance of an item to those of its type: the rarity of a spirit, 0 for all else. */
  static mergeArr(itemNo: number, { Rate }: { Rate: number | string }, totals: { type: number; Rate: number }[]) {
    const type = SpiritHelper.checkIsSpirit(itemNo) ? Conf.ItemData[itemNo]!.Rare : 0;
    const total = totals.find((one) => one.type === type);
    if (total) total.Rate += Number(Rate);
    else totals.push({ type, Rate: Number(Rate) });
    return totals;
  }

  static getLabelText(type: number): string {
    return Lang[TYPE_NAMES[type as keyof typeof TYPE_NAMES] ?? 'SPIRIT_TYPE_OTHER'];
  }

  /** Does the house of the spirits stand in the city yet? */
  static checkAirShipOpen(): boolean {
    return GameSceneModel.ins().serverOpenDay >= (Conf.AirShipCfg['SPIRIT']?.OpenDay ?? 0);
  }
}

/** So line-ups call it. */
export { SpiritHelper as SH };

/** The places of a line-up, each with the grade of the tree that opens it. */
const places = () => Object.entries(Conf.ElfTreesPosUnlock).map(([pos, { TreesGrade }]) => [Number(pos), TreesGrade] as const);

function creaturesIn(table: Readonly<Record<number, ItemData>>) {
  const items: Record<number, Record<number, number[]>> = {};
  for (const [no, { Kind, SubKind, Star }] of Object.entries(table)) {
    if (Kind === ItemKind.SPIRIT && Star !== undefined) ((items[SubKind] ??= {})[Star] ??= []).push(Number(no));
  }
  return items;
}

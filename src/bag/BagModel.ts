import type { item } from '../../build/types/messages';
import type { ItemData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { BaseModel } from '../framework/event/BaseModel';
import { call } from '../framework/event/features';
import { post, postRedPoint } from '../framework/event/marks';
import { Log } from '../framework/util/Log';
import { MoneyType } from '../role/MoneyType';
import { RoleModel } from '../role/RoleModel';
import { ItemKind } from '../records/itemKinds';
import { RewardModel } from '../ui/reward/RewardModel';
import type { BagItemInfo } from '../records/BagItemInfo';
import { setField } from '../records/setField';
import { BagHelp } from './BagHelp';
import { SUBKIND_ARR } from './bagConstants';
import { type StackMap, Stacks } from './Stacks';

/** What is announced when a stack of another kind than goods changes. */
const POSTS = {
  2: 'postUpdateStoneItem', 3: 'postUpdateEquipItem', 5: 'postUpdateRuneItem', 6: 'postUpdatePotentialItem',
  8: 'postUpdateMYZLItem', 9: 'postUpdateGodEquipItem', 13: 'postSourceWareChip', 14: 'postStarEquip',
  15: 'postUpdateSealItem', 19: 'postGameGird',
} as const satisfies Record<number, keyof BagModel>;
/** Boxes of several uses that can be opened now, and a sub-kind that always asks to be used. */
const CAN_BE_USED = 3;
const TO_BE_USED = 131;
/** Things that only the full list brings. */
const HIDDEN = 105;
/** The pages that products of fragments go to. */
const GOODS_PAGE = 1;
const SOUL_JADE_PAGE = 7;
/** This page shows what is set into wares apart from the rest, not what heroes wear. */
const SOURCE_PAGE = 13;

const isWorn = ({ WearId }: BagItemInfo) => !!WearId;
const isLoose = ({ WearId, WearSourceNo }: BagItemInfo) => !WearId && !WearSourceNo;
const sum = (stacks: readonly BagItemInfo[]) => stacks.reduce((all, { Amount }) => all + Amount, 0);
const rowOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]!;

/** Can the stack be spent? Not while a hero wears it or it is set in somewhere. */
function isFree(stack: BagItemInfo): boolean {
  const { Kind } = rowOf(stack);
  return !stack.WearId && !(Kind === ItemKind.CHIP && stack.WearSourceNo) && !(Kind === ItemKind.SEAL && stack.Pos);
}

/** What lies in the bag, as the server tells it. Asking for lists answers new ones, of the stacks themselves. */
export class BagModel extends BaseModel {
  /** The free places for heroes; those who keep the heroes fill it in. */
  heroRoom = (): number => 0;
  /** How many stacks each page holds. */
  readonly tabItNum: Record<number, number> = {};
  /** How many the player has of each item, worn ones too. */
  readonly numMap = new Map<number, number>();
  /** By sub-kind and product: can the forge make it? */
  houseRed: Record<number, Record<number, boolean>> = {};
  private readonly stacks = new Stacks();
  /** Those that the full list has brought until now, and what came meanwhile; null while no list is under way. */
  private listed: Set<number> | null = null;
  private chosen = -1;

  override onInitAssociatedRP(): void {
    const role = RoleModel.ins();
    const own = (event: string) => ({ model: this, event });
    this.associated(
      this.postStoneTab, this.postUpdateStoneItem, role.postHeroGridCnt, own('BAG_ALL_INFO_BACK'), own('ONE_SYN_BACK'),
    );
    this.associated(
      this.postItemTabRed, own('BAG_ALL_INFO_BACK'), own('BAG_INFO_CAHNGE'), own('BAG_EQUIP_INFO_CAHNGE'),
      this.postMultiplePush,
    );
    this.associated(() => this.postEquipHouse(), this.postUpdateEquipItem, role.postCash, own('BAG_ALL_INFO_BACK'));
  }

  /** After a lost connection the counts come anew with the full list; the stacks stay until then. */
  override reset(): void {
    this.numMap.clear();
  }

  // What the server tells

  /** A part of the full list. */
  set bagInfo(infos: readonly item.ItemInfo[]) {
    this.listed ??= new Set();
    for (const info of infos) this.file(info);
    this.dispatch('BAG_ALL_INFO_BACK');
  }

  /** The full list is over: what was not in it is gone. */
  refreshBagInfo(): void {
    const { listed } = this;
    this.listed = null;
    for (const id of [...this.stacks.byId.keys()]) if (!listed?.has(id)) this.drop(id);
  }

  addItem(info: item.ItemInfo): void {
    this.addItems([info]);
  }

  addItems(infos: readonly item.ItemInfo[]): void {
    for (const info of infos) {
      if (Conf.ItemData[info.ItemNo]?.SubKind === HIDDEN) continue;
      const stack = this.file(info);
      if (stack) this.dispatchUpdateItem(stack);
    }
    this.dispatch('BAG_INFO_CAHNGE');
  }

  delItem({ id }: { id: number }): void {
    this.delItems([id]);
  }

  delItems(ids: readonly number[]): void {
    for (const id of ids) this.drop(id);
    this.dispatch('BAG_INFO_CAHNGE');
  }

  /** A number of a stack has changed. */
  changeInt(change: item.S2c_PropChange_Int): void {
    const stack = this.stacks.byId.get(change.id);
    if (!stack) return;
    setField(stack, change.key, change.value);
    if (change.key === 'Amount') this.count(stack.ItemNo);
    this.dispatchUpdateItem(stack);
    this.dispatch('BAG_INFO_CAHNGE', change);
  }

  /** A text of a stack has changed. */
  changeString(change: item.S2c_PropChange_String): void {
    const stack = this.stacks.byId.get(change.id);
    if (!stack) {
      console.warn(`There is no stack ${change.id} in the bag`);
      return;
    }
    setField(stack, change.key, change.value);
    if (change.pos >= 0 && stack.Runes) stack.Runes.pos = change.pos;
    this.dispatchUpdateItem(stack);
    this.dispatch('BAG_EQUIP_INFO_CAHNGE', change);
  }

  tabAllNum({ frameno, max_grid }: item.S2c_FrameMaxGrid): void {
    this.tabItNum[frameno] = max_grid;
  }

  /** The steps of an item that is used several times. */
  @post
  postMultiplePush(push: item.S2c_MulItemInfo) {
    const multiple = this.stacks.byId.get(push.item_id)?.Multiple;
    if (multiple) multiple.can_item_info = push.can_item_info ?? [];
    return push;
  }

  /** The text that was asked for with an item. */
  @post
  getTransDescCB({ desc }: item.S2c_description) {
    return desc;
  }

  /** Files a stack that a feature was told of, and answers it. */
  updateOneItem(info: item.ItemInfo): BagItemInfo | undefined {
    const stack = this.file(info);
    if (stack) this.dispatchUpdateItem(stack);
    return stack;
  }

  changeBagItemRune(id: number, runes?: BagItemInfo['Runes']): void {
    const stack = this.stacks.byId.get(id);
    if (runes && stack?.Runes) stack.Runes = runes;
  }

  private file(info: item.ItemInfo): BagItemInfo | undefined {
    if (!Conf.ItemData[info.ItemNo]) {
      console.error(Log.LangLog[1090], info.ItemNo);
      return undefined;
    }
    const stack = BagHelp.bagInfo(info), before = this.stacks.byId.get(stack.Id);
    this.stacks.put(stack);
    this.listed?.add(stack.Id);
    if (before && before.ItemNo !== stack.ItemNo) this.count(before.ItemNo);
    this.count(stack.ItemNo);
    return stack;
  }

  private drop(id: number) {
    const stack = this.stacks.byId.get(id);
    if (!stack) return;
    this.stacks.remove(id);
    this.count(stack.ItemNo);
    this.dispatchUpdateItem(stack);
  }

  private count(no: number) {
    this.numMap.set(no, sum(this.stacks.of(no)));
  }

  /** Announces that a stack has changed: screens listen to the kind that they show. */
  dispatchUpdateItem(stack: BagItemInfo): void {
    const row = rowOf(stack);
    if (row.Kind === ItemKind.GOODS) this.tellGoods(stack.ItemNo, row.SubKind);
    else if (row.Kind in POSTS) this[POSTS[row.Kind as keyof typeof POSTS]]();
  }

  private tellGoods(no: number, subKind: number) {
    this.postUpdateItem(no);
    if (subKind === 101) this.postUpdateUpRareItem();
    else if (subKind === 111) this.postUpdateFavorItem();
    else if (call('MYZLHelp.isExpItem', no)) this.postUpdateMYZLEXPItem();
    else if (call('GodEquipHelp.isCostItem', no)) this.postUpdateGodEquipCostItem();
    else if (subKind === 114 || subKind === 116) this.postUpdateBadgeItem();
    else if (call('GameGirdHelper.checkIsGameGirdNeedItem', no)) this.postUpdateGameGirdCostItem();
    if (Conf.GodStarBase.RpNeedItems.includes(no)) this.postUpdateGodStarUnlockItem();
  }

  /** With the item's number, so that others can be passed over. */
  @post
  postUpdateItem(no: number) {
    return no;
  }

  @post postUpdateUpRareItem() {}
  @post postUpdateFavorItem() {}
  @post postUpdateMYZLEXPItem() {}
  @post postUpdateGodEquipCostItem() {}
  @post postUpdateBadgeItem() {}
  @post postUpdateGameGirdCostItem() {}
  @post postUpdateGodStarUnlockItem() {}
  @post postUpdateStoneItem() {}
  @post postUpdateEquipItem() {}
  @post postUpdateRuneItem() {}
  @post postUpdatePotentialItem() {}
  @post postUpdateMYZLItem() {}
  @post postUpdateGodEquipItem() {}
  @post postSourceWareChip() {}
  @post postStarEquip() {}
  @post postUpdateSealItem() {}
  @post postGameGird() {}

  /** All fragments are merged. */
  oneSynBack(): void {
    this.dispatch('ONE_SYN_BACK');
    this.postStoneTab();
  }

  forgeBack(): void {
    this.dispatch('FORGE_BACK');
  }

  /** What all pieces of a kind would become. */
  forgeInfoBack(reply: item.S2c_Forge_OneKeyInfo): void {
    this.dispatch('INFP_FORGE_BACK', reply);
  }

  oneForgeBack(reply: Partial<item.S2c_Forge_OneKey>): void {
    this.dispatch('ONE_FORGE_BACK', reply);
  }

  /** Shows what equipment was sold for. */
  @post
  onSellEquips(reply: Partial<item.S2c_Sell_Equips>) {
    RewardModel.ins().showRewardInfo(reply.rinfo);
    return reply;
  }

  /** What was chosen among the contents of a gift; -1 for nothing. */
  get select(): number {
    return this.chosen;
  }

  @post
  setSelectIndex(index: number) {
    this.chosen = index;
    return index;
  }

  // How many

  getItemNum(no: number): number {
    return this.numMap.get(no) ?? 0;
  }

  /** How many the player has of an item; `free` counts those that can be spent. */
  getGoodsNumByNo(no: number, free = false): number {
    return free ? sum(this.stacks.of(no).filter(isFree)) : this.getItemNum(no);
  }

  /** Without those that are awakened. */
  getGoodsNumWithOutAwake(no: number, free = false): number {
    return sum(this.stacks.of(no).filter((stack) => !stack.AwakeLv && !(free && isWorn(stack))));
  }

  /** Of a spirit; `free` leaves out those on the tree. */
  getSpirtNumByNo(no: number, free = false): number {
    return sum(this.stacks.of(no).filter(({ IsWarElf }) => !(free && IsWarElf === 2)));
  }

  getMagicElfStrengBaseNum(no: number): number {
    return sum(this.stacks.of(no).filter((stack) => !stack.Streng && !isWorn(stack)));
  }

  // Single stacks

  getBagInfoById(id: number): BagItemInfo | undefined {
    return this.stacks.byId.get(id);
  }

  getBagInfoId(id: number): BagItemInfo | undefined {
    return this.getBagInfoById(id);
  }

  getBagInfoByNo(no: number, worn = false): BagItemInfo | undefined {
    return this.stacks.of(no).find((stack) => !worn || isWorn(stack));
  }

  // Lists

  getBagInfoByItemNo(no: number): BagItemInfo[] {
    return [...this.stacks.of(no)];
  }

  /** The stacks of an item that can be spent; `merge` makes one new stack of several. */
  getGoodsDataByNo(no: number, merge = false): BagItemInfo[] {
    const stacks = this.stacks.of(no).filter(isFree);
    const [first] = stacks;
    if (!merge || !first || stacks.length === 1) return stacks;
    return [Object.assign(Object.create(Object.getPrototypeOf(first)), first, { Amount: sum(stacks) })];
  }

  /** By kind, sub-kind and id. */
  get bagInfoMap(): ReadonlyMap<number, ReadonlyMap<number, StackMap>> {
    return this.stacks.byKind;
  }

  getSubKindMapByKind(kind: number): ReadonlyMap<number, StackMap> | undefined {
    return this.stacks.byKind.get(kind);
  }

  getBagIdMap(kind: number, subKind: number): StackMap | undefined {
    return this.stacks.byKind.get(kind)?.get(subKind);
  }

  /** What nobody wears of these kinds. */
  getBagArrByKindType(kinds: readonly number[]): BagItemInfo[] {
    return this.getBagArrByKindTypeInclueW(kinds).filter(isLoose);
  }

  getBagArrByKindTypeInclueW(kinds: readonly number[]): BagItemInfo[] {
    return this.ofKinds(kinds).filter((stack) => !SUBKIND_ARR.includes(rowOf(stack).SubKind));
  }

  /** What these pages show; with `worn` what heroes wear of it. */
  getBagArrByTabType(pages: readonly number[], worn = false): BagItemInfo[] {
    const pageMap = BagHelp.getPagTypeMap();
    return pages.flatMap((page) => {
      const isOut = page === SOURCE_PAGE ? ({ WearSourceNo }: BagItemInfo) => !!WearSourceNo : isWorn;
      return (pageMap[page] ?? []).flatMap((no) => this.stacks.of(no).filter((stack) => isOut(stack) === worn));
    });
  }

  /** The kinds and sub-kinds that are not given are all. */
  getBagArrByGoodsKindAndSubKind(kinds?: readonly number[], subKinds?: readonly number[], free = false): BagItemInfo[] {
    const isWanted = (stack: BagItemInfo) => !free || (isLoose(stack) && !stack.ArmyStarsPos);
    return this.ofKinds(kinds, subKinds).filter(isWanted);
  }

  /** The rarest first. */
  getBagArrAllByType(kind: number, subKind: number, free = true): BagItemInfo[] {
    const stacks = this.ofKinds([kind], [subKind]).filter((stack) => !free || !isWorn(stack));
    return stacks.sort((a, b) => rowOf(b).Rare - rowOf(a).Rare);
  }

  getBagArrAllRune(rarities: readonly number[] = [], free = true): BagItemInfo[] {
    const isWanted = (stack: BagItemInfo) =>
      !(free && isWorn(stack)) && (!rarities.length || rarities.includes(rowOf(stack).Rare));
    return this.ofKinds([ItemKind.RUNE]).filter(isWanted);
  }

  /** What a hero wears of these kinds, or of all. */
  getEquipArrByHeroId(heroId: number | string, kinds?: readonly number[]): BagItemInfo[] {
    return this.ofKinds(kinds).filter(({ WearId }) => WearId === `${heroId}`);
  }

  getEquipArrByHeroIdAnSubKind(heroId: number | string, subKind: number): BagItemInfo[] {
    return this.ofKinds(undefined, [subKind]).filter(({ WearId }) => WearId === `${heroId}`);
  }

  getEqArrBySubKind(subKind: number, all = false): BagItemInfo[] {
    return this.ofKinds(undefined, [subKind]).filter((stack) => all || isLoose(stack));
  }

  /** Who wears something, once for each thing. */
  getWearHolyHeroLi(): string[] {
    return [...this.stacks.byId.values()].flatMap(({ WearId }) => WearId || []);
  }

  private ofKinds(kinds?: readonly number[], subKinds?: readonly number[]): BagItemInfo[] {
    const { byKind } = this.stacks;
    return [...(kinds ?? byKind.keys())].flatMap((kind) => {
      const maps = byKind.get(kind);
      if (!maps) return [];
      return [...(subKinds ?? maps.keys())].flatMap((subKind) => [...(maps.get(subKind)?.values() ?? [])]);
    });
  }

  // Room

  /** The free cells of a page; what heroes wear takes room too. */
  getBagLeftCnt(page: number): number {
    const held = this.getBagArrByTabType([page]).length + this.getBagArrByTabType([page], true).length;
    return (this.tabItNum[page] ?? held) - held;
  }

  /** How many products of a fragment the bag can still take. */
  getItemLeft(no: number): number {
    const product = Conf.ItemData[no]?.RelaKey?.MergeItemNo;
    const row = product && Conf.ItemData[product];
    if (!product || !row) {
      console.error(Log.LangLog[1042], no);
      return 0;
    }
    const room = this.getBagLeftCnt(GOODS_PAGE) * row.OverLap;
    const [held] = this.getGoodsDataByNo(product, true);
    return held ? room + row.OverLap - (held.Amount % row.OverLap) : room;
  }

  /** How many times a fragment can be merged before its products find no place. */
  getMergeRoom(no: number): number {
    const type = BagHelp.getMergeTypeByNo(no);
    if (type === 1) return this.heroRoom();
    if (type === 2) return this.getBagLeftCnt(SOUL_JADE_PAGE);
    return type ? this.getItemLeft(no) : 0;
  }

  // Red points

  /** By stack: can the fragments be merged? */
  @postRedPoint(1)
  postStoneTab() {
    return Object.fromEntries(this.ofKinds([ItemKind.FRAGMENT]).map((stack) => [stack.Id, this.stoneRed(stack, rowOf(stack))]));
  }

  stoneRed({ ItemNo }: BagItemInfo, { Kind, RelaKey }: ItemData): boolean {
    if (Kind !== ItemKind.FRAGMENT || !RelaKey || this.getMergeRoom(ItemNo) <= 0) return false;
    const need = RelaKey.MergeHeroCount || RelaKey.MergeItemCount || RelaKey.MergeCount;
    return !!need && this.getItemNum(ItemNo) >= need;
  }

  /** By stack: 1 those of several uses that can be used now, 2 those that always ask to be. */
  @postRedPoint(2)
  postItemTabRed() {
    const isDue = ({ Multiple }: BagItemInfo) =>
      Multiple?.can_item_info?.some(({ get_state }) => get_state === CAN_BE_USED) ?? false;
    const several = Object.keys(Conf.MultipleItemInfo).flatMap((no) => this.stacks.of(Number(no)).filter(isDue));
    const reds = (stacks: BagItemInfo[]) => Object.fromEntries(stacks.map(({ Id }) => [Id, true]));
    return { 1: reds(several), 2: reds(this.ofKinds([ItemKind.GOODS], [TO_BE_USED])) };
  }

  @post
  postEquipHouse() {
    const cash = RoleModel.ins().getMoneyValue(MoneyType.Cash);
    this.houseRed = {};
    for (const [no, { ForgeItemNo, ConsumeCnt, ConsumeCash }] of Object.entries(Conf.EquipForgeData)) {
      const { SubKind } = Conf.ItemData[ForgeItemNo]!;
      const reds = (this.houseRed[SubKind] ??= {});
      reds[ForgeItemNo] = this.getGoodsNumWithOutAwake(Number(no), true) >= ConsumeCnt && cash >= ConsumeCash;
    }
    return this.houseRed;
  }

  /** As `getRedPoint`, of the forge: 0, then sub-kind and product. */
  getEquipHouseRedPoint(...[, ...path]: number[]): boolean {
    return BaseModel.getRedInArray(this.houseRed, ...path);
  }

  // Others

  /** The highest level to which holy equipment is strengthened. */
  getMaxPyxStreng(): number {
    const last = Object.values(Conf.PyxStrengData).at(-1) ?? {};
    return Number(Object.keys(last).at(-1) ?? 0);
  }

  /** The ground of a tip for a rarity. */
  getRarityBg(rarity: number): string {
    // img_tips_pinzhidi_{lv,lan,zi,cheng,hong,fen,feng,jin,huancai}_png
    return `img_tips_pinzhidi_${BagHelp.getColorSpell(rarity) || 'lv'}_png`;
  }
}

import type { elf_resetstar, elf_trees, elfatlas, elfformation } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { ATTACK } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post, postRedPoint } from '../../framework/event/marks';
import { BagItemInfo } from '../../records/BagItemInfo';
import { RoleModel } from '../../role/RoleModel';
import { Cost } from '../../ui/cost/Cost';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { ON_TREE, type StarCost, SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritTreeHelper } from './SpiritTreeHelper';

export const TreeRed = { GRADE: 1, PLACE: 2, ON_TREE: 3, IN_BAG: 4 } as const;

/** The fight type whose spirits stand on the tree, where they attack. */
export const TREE = 1;

const PAGE = 12;
/** What `IsWarElf` says of a spirit in a line-up. */
const IN_LINEUP = 1;

/** The spirits of a fight type, a list for each team, and the plans that the player has saved. */
export type SpiritPreset = Partial<elfformation.S2c_battle_preset>;
type Change = Partial<elfformation.S2s_change_battle>;
type Formations = readonly elfformation.Formation[];

const kindOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.SubKind ?? 0;
const starOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Star ?? 0;
const isOnTree = ({ IsWarElf }: BagItemInfo) => IsWarElf === ON_TREE;
const costOf = (one: BagItemInfo) =>
  SpiritHelper.getUpStarCost(one.ItemNo, Conf.ItemData[one.ItemNo]?.Rare ?? 0, starOf(one), one.Id, one.IsWarElf);
const isPaid = (costs: readonly StarCost[]) => costs.every(({ hasNum, num }) => hasNum >= num);
const keyOf = (type: number, side: number) => `${type} ${side}`;

/** The spirit tree, who stands on it and in other line-ups, and the plans for them. */
export class SpiritTreeModel extends BaseModel {
  treeInfo: Partial<elf_trees.S2c_TreesInfo> | undefined;
  /** What has come last, of whatever fight type. */
  sellTypePreset: SpiritPreset | undefined;
  /** That of the tree; other fight types leave it alone. */
  treeTypePreset: SpiritPreset | undefined;
  sellTypeMap: Record<number, SpiritPreset> = {};
  elfResetReviewDa: Partial<elf_resetstar.S2c_ResetReview> | undefined;
  /** The kinds of which the player has one with its last star. */
  maxStarItemTypes: readonly number[] = [];
  spOnTreeCanUp: Record<number, boolean> = {};
  /** The place of the tree that the player is changing. */
  sellPos: number | undefined;
  sellSpirit: BagItemInfo | undefined;
  /** Who stands where now, by fight type and side. */
  private readonly lineups = new Map<string, Formations>();

  /** Somebody else may have logged in. */
  override init(): void {
    this.treeInfo = this.sellTypePreset = this.treeTypePreset = this.sellPos = this.sellSpirit = undefined;
    this.sellTypeMap = {};
    this.maxStarItemTypes = [];
    this.lineups.clear();
  }

  override onInitAssociatedRP(): void {
    const bag = BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE');
    // The tree is told before the answer to a rise, or after it.
    const tree = [this.postGetPresetInfo, this.postUpTreeGradeBack, this.postTreeInfoBack, this.postListenTreeBack];
    this.associated(this.postTreeRed, RoleModel.ins().postCash, ...tree, ...bag);
    this.associated(this.postItemRed, this.postChangeBattle, this.postUsePreset, ...tree, ...bag);
    this.associated(this.postTreeSpUp, this.postUpStarBack, ...tree, ...bag);
    this.associated(
      this.postSpirtCanUpInBag, this.postGetPresetInfo, this.postUpStarBack, this.postDelElfBack, this.postUpdBagUpstarRed,
      this.postMaxStarPushInfo, ...bag,
    );
  }

  // The tree

  @post
  postListenTreeBack(info: Partial<elf_trees.S2c_TreesInfo>) {
    this.treeInfo = info;
    return info.trees_score ?? 0;
  }

  @post
  postTreeInfoBack(info: Partial<elf_trees.S2c_TreesInfo>) {
    return (this.treeInfo = info);
  }

  @post postUpTreeGradeBack() {}

  // Spirits

  @post
  postUpStarBack(reply: Partial<elf_trees.S2c_ElfUpStar>) {
    return reply;
  }

  @post postDelElfBack() {}

  @post
  postResetElfReView(reply: Partial<elf_resetstar.S2c_ResetReview>) {
    return (this.elfResetReviewDa = reply);
  }

  @post
  postResetElf({ rinfo }: Partial<elf_resetstar.S2c_ResetStar>) {
    RewardModel.ins().showRewardInfo(rinfo);
  }

  @post
  postSellSpirit(spirit: BagItemInfo) {
    return (this.sellSpirit = spirit);
  }

  @post
  postMaxStarPushInfo({ elf_no = [] }: Partial<elfatlas.S2c_MaxStar_ElfNo>) {
    this.maxStarItemTypes = elf_no;
  }

  @post postUpdBagUpstarRed() {}

  // Line-ups and plans

  @post
  postChangeBattle(reply: Change, { showSuccessTip = false, adType = ATTACK } = {}) {
    const { battleType = 0, formations = [] } = reply;
    this.sellTypePreset = { ...this.sellTypePreset, battleType, formations };
    this.keepLineup(reply, adType);
    if (showSuccessTip) Toast.popTip(Lang.SPIRIT_SAVE_SUC);
    return reply;
  }

  @post
  postChangePreset(reply: SpiritPreset) {
    return reply;
  }

  @post
  postGetPresetInfo(reply: SpiritPreset, adType = ATTACK) {
    const { battleType = 0 } = reply;
    this.sellTypePreset = reply;
    this.sellTypeMap[battleType] = { ...reply };
    if (battleType === TREE && adType === ATTACK) this.treeTypePreset = { ...reply };
    this.keepLineup(reply, adType);
    return reply;
  }

  @post
  postGetAllPersetInfo(reply: SpiritPreset) {
    return (this.sellTypeMap[reply.battleType ?? 0] = reply);
  }

  @post postPresetName() {}

  @post
  postUsePreset(reply: Change, adType = ATTACK) {
    this.keepLineup(reply, adType);
    Toast.popTip(Lang.SPIRIT_USE_PRESET);
    return reply;
  }

  @post postNewPreset() {}
  @post postBattleAsPreset() {}

  /** Who stands where in a line-up now, a list for each team. */
  lineupOf(type: number, side: number): Formations {
    const { battleType, formations = [] } = this.sellTypePreset ?? {};
    return this.lineups.get(keyOf(type, side)) ?? (battleType === type ? formations : []);
  }

  /** The team of that fight type; the only one, where they have none of their own. */
  teamOf(type: number, side: number): elfformation.Formation | undefined {
    const teams = this.lineupOf(type, side);
    return teams.length > 1 ? teams.find(({ battleType }) => battleType === type) : teams[0];
  }

  private keepLineup({ battleType = 0, formations = [] }: Change, side: number) {
    this.lineups.set(keyOf(battleType, side), formations);
    if (battleType === TREE && side === ATTACK && this.treeTypePreset) this.treeTypePreset.formations = formations;
  }

  // Lists

  /** All spirits, the rarest first. */
  getSpirilData(): BagItemInfo[] {
    return BagModel.ins().getBagArrByTabType([PAGE]).sort((a, b) => (b.Rare ?? 0) - (a.Rare ?? 0));
  }

  /** By item: those who don't stand on the tree, all stacks in one. */
  getSpiritBagMap(): Record<number, BagItemInfo> {
    return merge(this.getSpirilData().filter((one) => !isOnTree(one)));
  }

  /** Those on the tree, and all others by item. */
  getOnTreeSp(): [onTree: BagItemInfo[], others: Record<number, BagItemInfo>] {
    const spirits = this.getSpirilData();
    return [spirits.filter(isOnTree), merge(spirits.filter((one) => !isOnTree(one)))];
  }

  /** Those who stand nowhere. */
  getNoOnSpirilData(): BagItemInfo[] {
    return this.getSpirilData().filter(({ IsWarElf }) => !IsWarElf);
  }

  get getSpInfo(): Record<number, Record<number, BagItemInfo>> {
    const all: Record<number, Record<number, BagItemInfo>> = {};
    for (const one of this.getSpirilData()) (all[one.ItemNo] ??= {})[one.Id] = one;
    return all;
  }

  get getSpNoById(): Record<number, number> {
    return Object.fromEntries(this.getSpirilData().map(({ Id, ItemNo }) => [Id, ItemNo]));
  }

  // Red points

  /** Can the player pay for the next grade? */
  isCanUpGarde(): boolean {
    const costs = this.treeInfo ? SpiritTreeHelper.getUpCosts((this.treeInfo.trees_grade ?? 0) + 1) : [];
    return costs.length > 0 && costs.every((cost) => new Cost(cost).isEnough);
  }

  @postRedPoint(TreeRed.GRADE)
  postTreeRed() {
    return this.isCanUpGarde();
  }

  /** By place of the tree: it is empty, and somebody could stand there. */
  @postRedPoint(TreeRed.PLACE)
  postItemRed() {
    const { treeInfo, treeTypePreset } = this;
    if (!treeInfo || !treeTypePreset) return {};
    const forms = treeTypePreset.formations?.[0]?.forms ?? [], taken = SpiritHelper.getIsOnKind(forms);
    const waits = this.getSpirilData().some((one) => !taken[kindOf(one)]), { trees_grade = 0 } = treeInfo;
    return Object.fromEntries(SpiritHelper.treePlotInfos().map(({ pos, openLim }) => {
      return [pos, waits && openLim <= trees_grade && !forms.some((form) => form.pos === pos)];
    }));
  }

  /** By spirit on the tree: it can have another star. */
  @postRedPoint(TreeRed.ON_TREE)
  postTreeSpUp() {
    const [onTree, others] = this.getOnTreeSp(), best = bestOf(Object.values(others)), canRise: Record<number, boolean> = {};
    for (const one of onTree) {
      if (starOf(best[kindOf(one)] ?? one) > starOf(one)) continue;
      const costs = costOf(one);
      if (!costs.length || isPaid(costs)) canRise[one.Id] = costs.length > 0;
    }
    return (this.spOnTreeCanUp = canRise);
  }

  /** By item: the best spirit of its kind can have another star. */
  @postRedPoint(TreeRed.IN_BAG)
  postSpirtCanUpInBag() {
    const canRise: Record<number, boolean> = {};
    if (SpiritTreeHelper.getHideBagUpstarRedState()) return canRise;
    const spirits = this.getSpirilData();
    for (const one of Object.values(bestOf(spirits))) {
      const { ItemNo } = one, isAlone = spirits.filter((other) => other.ItemNo === ItemNo).length < 2;
      if ((isOnTree(one) && isAlone) || !(ItemNo in Conf.ElfUpStarItem) || this.maxStarItemTypes.includes(kindOf(one))) continue;
      const costs = costOf(one);
      if (!costs.length || isPaid(costs)) canRise[ItemNo] = costs.length > 0;
    }
    return canRise;
  }
}

/** One stack for each item. One that stands in a line-up speaks for the others. */
function merge(spirits: readonly BagItemInfo[]): Record<number, BagItemInfo> {
  const merged: Record<number, BagItemInfo> = {};
  for (const one of spirits) {
    const known = merged[one.ItemNo];
    if (!known) {
      merged[one.ItemNo] = Object.assign(new BagItemInfo(), one);
      continue;
    }
    known.Amount += one.Amount;
    if (known.IsWarElf !== IN_LINEUP && one.IsWarElf === IN_LINEUP) Object.assign(known, { Id: one.Id, IsWarElf: IN_LINEUP });
  }
  return merged;
}

/** By kind: the first of those with the most stars. */
function bestOf(spirits: readonly BagItemInfo[]): Record<number, BagItemInfo> {
  const best: Record<number, BagItemInfo> = {};
  for (const one of spirits) {
    const known = best[kindOf(one)];
    if (!known || starOf(one) > starOf(known)) best[kindOf(one)] = one;
  }
  return best;
}

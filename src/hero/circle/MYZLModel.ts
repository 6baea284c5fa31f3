import type { ncircle } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post, postRedPoint } from '../../framework/event/marks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ItemKind } from '../../records/itemKinds';
import { Toast } from '../../ui/toast/Toast';
import { expOf, project } from './circleRules';
import { MYZLHelp } from './MYZLHelp';
import { MYZLSuitAttrHelp } from './MYZLSuitAttrHelp';

export interface CircleInfo {
  grade: number;
  /** Inside of that level. */
  exp: number;
  score: number;
  /** The rarities of bones that one press may choose. */
  setSelectRare: readonly number[];
}

const CIRCLES = [1, 2, 3, 4] as const;
const PLACES = [1, 2, 3, 4, 5, 6, 7] as const;
const SPECIAL = 7;
const BAG_PAGE = 8;

const rareOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Rare ?? 0;

/** What the player has of the circles of bones. */
export class MYZLModel extends BaseModel {
  /** Whose place the player has tapped last. */
  curCircleId = 1;
  /** By id in the bag: how many of it are chosen to be fed. */
  selectItemsMap: Record<number, number> = {};
  /** Which bone is being raised, by its id; the chosen material belongs to it. */
  putInIdx = NaN;
  private circles: Record<number, CircleInfo> = {};
  /** The id of the bone in each position. */
  private rocks: Record<number, number> = {};
  private skillLevels: Record<number, number> = {};
  private upRareSelectDatas: Record<number, BagItemInfo[]> = {};

  override onInitAssociatedRP(): void {
    const [bag, role] = [BagModel.ins(), RoleModel.ins()];
    const news = [bag.postUpdateMYZLItem, ...bag.on('BAG_ALL_INFO_BACK'), role.postGrade, ActivateModel.ins().postNewOpenFunc, this.postScoreUpdate];
    this.associated(this.postSlotRed, ...news);
    this.associated(this.postCircleUpGradeRed, ...news, bag.postUpdateMYZLEXPItem, role.postCash);
  }

  /** The circle by which attributes of circles are called. */
  get curType(): number {
    return this.curCircleId;
  }

  get isKnown(): boolean {
    return Object.keys(this.circles).length > 0;
  }

  // What the server tells

  @post
  setCircles(circles: readonly ncircle.Circle[]) {
    this.rocks = {};
    for (const circle of circles) this.file(circle);
    for (const circle of CIRCLES) this.skillLevels[circle] = MYZLSuitAttrHelp.getSkillObj(circle).lv;
    this.postScoreUpdate();
  }

  /** A position has changed, or the bone in it. Answers the circle if that has brought its skill on. */
  setRock({ pos, item_id, score }: ncircle.S2c_ncircle_WearRock): number | undefined {
    const circle = Math.floor(pos / 10), info = this.circles[circle];
    this.rocks[pos] = item_id;
    if (info && score !== undefined) info.score = score;
    const before = this.skillLevels[circle] ?? 0, { lv } = MYZLSuitAttrHelp.getSkillObj(circle);
    this.skillLevels[circle] = lv;
    this.postScoreUpdate();
    return lv > before ? circle : undefined;
  }

  setSelectRare(circle: number, rares: readonly number[]): void {
    const info = this.circles[circle];
    if (info) info.setSelectRare = rares;
    this.postCircleUpGradeRed();
  }

  /** A circle was fed. */
  @post
  postUpCircle(circle: ncircle.Circle) {
    this.file(circle);
    this.postClearSelectItems();
    this.postScoreUpdate();
    return circle.circle_id;
  }

  /** The power of circles, or what they add. */
  @post postScoreUpdate() {}

  private file({ circle_id, grade, exp, score, select_rare = [], rocks = [] }: ncircle.Circle) {
    this.circles[circle_id] = { grade, exp, score, setSelectRare: select_rare };
    for (const { pos, item_id } of rocks) this.rocks[pos] = item_id;
  }

  // Circles

  getCircleInfo(circle: number): CircleInfo | undefined {
    return this.circles[circle];
  }

  /** `tells` says to the player why it is closed. */
  isCircleFuncOpen(circle: number, tells = true): boolean {
    if (!ActivateUtils.checkIsOpen(Func.STONES, tells)) return false;
    const { Grade, Name } = MYZLHelp.getInfoCnf(circle);
    const isOpen = RoleModel.ins().getAttrValue(RoleAttr.Grade) >= Grade;
    if (!isOpen && tells) Toast.popTip(`${Name}命轮在角色${Grade}级开启`);
    return isOpen;
  }

  /** Does the last place of the circle take a bone? */
  isSpecialOpen(circle: number, tells = false): boolean {
    const { SpecialGrade } = MYZLHelp.baseCnf;
    const isOpen = (this.circles[circle]?.grade ?? 1) >= SpecialGrade;
    if (!isOpen && tells) Toast.popTip(`命轮达到${SpecialGrade}级后开启圣印`);
    return isOpen;
  }

  // Bones

  getEquipByPos(pos: number): BagItemInfo | undefined {
    return BagModel.ins().getBagInfoById(this.rocks[pos] ?? 0);
  }

  getEquipArrByCircleId(circle: number): BagItemInfo[] {
    return PLACES.flatMap((place) => this.getEquipByPos(circle * 10 + place) ?? []);
  }

  /** The free bones that fit a position. */
  getFitting(pos: number): BagItemInfo[] {
    const subKind = MYZLHelp.getInfoCnf(Math.floor(pos / 10)).SubKind;
    const free = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.STONE], [subKind], true);
    return free.filter(({ ItemNo }) => MYZLHelp.fits(ItemNo, pos));
  }

  // Feeding a circle

  /** The free bones that a circle can be fed with, those first that are worth the least. */
  getFeed(circle: number): BagItemInfo[] {
    const { SubKind } = MYZLHelp.getInfoCnf(circle);
    const isFeed = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.SubKind === SubKind && !MYZLHelp.isSpecialItem(ItemNo);
    const free = BagModel.ins().getBagArrByTabType([BAG_PAGE]).filter(isFeed);
    return free.sort((a, b) => rareOf(a) - rareOf(b) || (a.Score ?? 0) - (b.Score ?? 0) || a.ItemNo - b.ItemNo);
  }

  /** May one press choose it? The circle's own item always, bones by their rarity. */
  isQuick(circle: number, stack: BagItemInfo): boolean {
    const rare = rareOf(stack);
    if (rare > MYZLHelp.baseCnf.MaxRareQS) return false;
    return MYZLHelp.isExpItem(stack.ItemNo) || !!this.circles[circle]?.setSelectRare.includes(rare);
  }

  getSelectItemNum(id: number): number {
    return this.selectItemsMap[id] ?? 0;
  }

  @post
  postSelectItem(id: number, count: number) {
    this.selectItemsMap[id] = count;
    return id;
  }

  @post
  postClearSelectItems() {
    this.selectItemsMap = {};
  }

  getAddExp(): number {
    const worth = ([id, count]: [string, number]) => count * expOf(BagModel.ins().getBagInfoById(Number(id))?.ItemNo ?? 0);
    return Object.entries(this.selectItemsMap).reduce((sum, entry) => sum + worth(entry), 0);
  }

  // Raising a bone

  getUpRareSelectDatas(index: number): BagItemInfo[] {
    return this.upRareSelectDatas[index] ?? [];
  }

  /** Its place among the chosen ones; -1 if it is not chosen. */
  getIndexInUpRareSelectDatasMap({ Id }: BagItemInfo): number {
    return this.getUpRareSelectDatas(this.putInIdx).findIndex((one) => one.Id === Id);
  }

  @post
  setUpRareSelectDatas(index: number, chosen: BagItemInfo[]) {
    this.upRareSelectDatas = { [index]: chosen };
    return index;
  }

  /** Chooses a bone, or lets go of it. */
  onSelectDataHandle(bone: BagItemInfo): { arr: BagItemInfo[] } {
    const chosen = this.getUpRareSelectDatas(this.putInIdx);
    const arr = this.getIndexInUpRareSelectDatasMap(bone) < 0 ? [...chosen, bone] : chosen.filter(({ Id }) => Id !== bone.Id);
    this.setUpRareSelectDatas(this.putInIdx, arr);
    return { arr };
  }

  // Red points

  /** By circle and position: something better lies in the bag than what is set there. */
  @postRedPoint(2)
  postSlotRed() {
    return this.byCircle((circle) => Object.fromEntries(PLACES.map((place) => [circle * 10 + place, this.isBetterFree(circle, place)])));
  }

  /** By circle: one press brings it to its next level, and that can be paid. */
  @postRedPoint(3)
  postCircleUpGradeRed() {
    return this.byCircle((circle) => this.canRise(circle));
  }

  private byCircle<T>(redOf: (circle: number) => T): Record<number, T> {
    const open = CIRCLES.filter((circle) => this.circles[circle] && this.isCircleFuncOpen(circle, false));
    return Object.fromEntries(open.map((circle) => [circle, redOf(circle)]));
  }

  private isBetterFree(circle: number, place: number): boolean {
    const pos = circle * 10 + place;
    if (place === SPECIAL && !this.isSpecialOpen(circle)) return false;
    const { Score = 0 } = this.getEquipByPos(pos) ?? {};
    return this.getFitting(pos).some((bone) => (bone.Score ?? 0) > Score);
  }

  private canRise(circle: number): boolean {
    const { grade, exp } = this.circles[circle]!;
    if (MYZLHelp.isMaxGrade(circle, grade) || !MYZLHelp.checkSettingVis(circle)) return false;
    const feed = [...this.getFeed(circle), ...BagModel.ins().getGoodsDataByNo(MYZLHelp.getInfoCnf(circle).SubItem)];
    const added = feed.filter((stack) => this.isQuick(circle, stack)).reduce((sum, { ItemNo, Amount }) => sum + expOf(ItemNo) * Amount, 0);
    const { SubCash = 0 } = Conf.Ncircle_UpCircle[circle]?.[grade] ?? {};
    return project(circle, grade, added, exp).nextGrade > grade && RoleModel.ins().getMoneyValue(MoneyType.Cash) >= SubCash;
  }
}

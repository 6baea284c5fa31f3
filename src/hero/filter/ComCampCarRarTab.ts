import { type Heard, type List, Tween, type Visual, Widget } from '../../engine';
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import type { CallFunc } from '../../framework/event/CallFunc';
import { feature } from '../../framework/event/features';
import { HERO_CAMP, HERO_CAREER_ARR, HERO_RARITY_ARR } from '../../framework/util/constants';
import { HeroModel } from '../HeroModel';
import { HeroTrialModel } from '../HeroTrialModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { FilterCell } from './ComCampCarRarTabRenderer';
import { ComCampCarRarTabSkin } from './filterSkins';

const ALL = 0;
const CAMPS: readonly number[] = [ALL, 1, 2, 3, 5, 6];
const RARITY_CELLS = 9;
const SLIDE = 150;

/** The first cell of each row stands for all: com_camp_{0,1,2,3,4,5,6,8,9}_png com_hero_box_{1..6}_2_png */
const live = (kind: string, value: number): FilterCell => ({
  source: value === ALL ? `${HERO_CAMP}0_png` : `com_${kind}_${value}_png`,
  canClick: true,
  touchEnabled: false,
});
const empty: FilterCell = { source: null, canClick: true, touchEnabled: true };

/** The owner may change it, but not what it points to. */
const copyOf = (hero: HeroItemInfo): HeroItemInfo => Object.assign(Object.create(Object.getPrototypeOf(hero)), hero);

/** Filters heroes by camp, career and rarity, and hands them to its owner after each change. */
export class ComCampCarRarTab extends Widget<typeof ComCampCarRarTabSkin> {
  static override skin: object = ComCampCarRarTabSkin;

  /** Stored for its owner. */
  isShowBack = true;
  private _campType = ALL;
  private _careerTyep = ALL;
  private _rariTyType = ALL;
  /** The camps that may be chosen; none for any. */
  private limitArr: readonly number[] = [];
  private showCampAry: readonly number[] = [];
  /** The first camp that may be chosen. */
  private canSelect = ALL;
  private rarityAllArr = HERO_RARITY_ARR;
  private heroList: readonly HeroItemInfo[] | null = null;
  private otherHeros4Sort: readonly HeroItemInfo[] = [];
  private _isMercenary = false;
  private _isTrialOptional = false;
  private callBack: CallFunc | null = null;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  /**
   * Sets who gets the heroes, which camps may be chosen and which are shown. The one who got them until now gets the
   * first list: call `callBackAgain` then. Needed anew whenever it comes back onto the stage.
   */
  setClickCallBackFun(
    callBack: CallFunc,
    limitArr?: readonly number[] | null,
    showCampAry?: readonly number[] | null,
    isShowBack = true,
  ): void {
    this.limitArr = limitArr ?? [];
    this.showCampAry = showCampAry ?? [];
    this.isShowBack = isShowBack;
    this.canSelect = this.canClick(ALL) ? ALL : this.limitArr[0]!;
    this.ui.campTab.rows.replaceAll(showCampAry?.map((camp) => this.disposeCampInfo(camp)) ?? this.showTab());
    this.chooseCamp();
    this.callBackAgain();
    this.callBack = callBack;
    this.setRatyArr(HERO_RARITY_ARR);
  }

  /** The rarities to choose from, 0 for all of them. */
  setRatyArr(values: readonly number[]): void {
    const { ratityTab, careerTab } = this.ui;
    this.rarityAllArr = values;
    const rarities = values.map((value) => live('rarity', value));
    ratityTab.rows.replaceAll([...rarities, ...Array<FilterCell>(RARITY_CELLS - rarities.length).fill(empty)]);
    careerTab.rows.replaceAll(HERO_CAREER_ARR.map((value) => live('career', value)));
    ratityTab.selectedIndex = Math.max(0, values.indexOf(this._rariTyType));
    careerTab.selectedIndex = this._careerTyep;
    this._rariTyType = values[ratityTab.selectedIndex] ?? ALL;
  }

  /** Filters these in place of the player's own. */
  setHeros(heroes: readonly HeroItemInfo[]): void {
    this.heroList = [...heroes];
  }

  /** Filters those that other players lend. */
  setIsMercenary(): void {
    this._isMercenary = true;
  }

  /** Adds those that the player may try. */
  setIsTrialOptional(): void {
    this._isTrialOptional = true;
  }

  setOtherHeros4Sort(heroes: readonly HeroItemInfo[]): void {
    this.otherHeros4Sort = heroes;
  }

  clearOtherHeros4Sort(): void {
    this.otherHeros4Sort = [];
  }

  /** Filters now. */
  callBackAgain(): void {
    this.callBack?.exep([this.heroes()]);
  }

  getSelectType() {
    return { campType: this._campType, careerTyep: this._careerTyep, rariTyType: this._rariTyType };
  }

  get currChooseCamp(): number {
    return this._campType;
  }

  get getSelCamp(): number {
    return (this.ui.campTab.selectedItem as FilterCell | undefined)?.camp ?? ALL;
  }

  canClick(camp: number): boolean {
    const { limitArr } = this;
    return !limitArr.length || (limitArr.length === 1 && limitArr[0] === ALL) || limitArr.includes(camp);
  }

  showTab(): FilterCell[] {
    return CAMPS.map((camp) => this.disposeCampInfo(camp));
  }

  disposeCampInfo(camp: number): FilterCell {
    return { source: `${HERO_CAMP}${camp}_png`, canClick: this.canClick(camp), camp };
  }

  getAllHerosWithOther(): HeroItemInfo[] {
    return [...new Set([...Object.values(HeroModel.ins().heroInfo), ...this.otherHeros4Sort])];
  }

  /** Chooses the first of each row. */
  reset(): void {
    this._careerTyep = this._rariTyType = ALL;
    this.ui.ratityTab.selectedIndex = this.ui.careerTab.selectedIndex = 0;
    this.chooseCamp();
  }

  /** Slides the panel out, or back. */
  protected turn(isOpen: boolean): void {
    const { slideGroup, maskGroup } = this.ui;
    this.state = isOpen ? 'open' : '';
    Tween.stop(slideGroup);
    Tween.of(slideGroup).to({ y: isOpen ? 0 : maskGroup.height }, SLIDE, 'sineInOut');
  }

  protected override partsReady(): void {
    const { campTab, ratityTab, careerTab, imgBack, claseeBtn } = this.ui;
    for (const toggle of [imgBack, claseeBtn] as Visual[]) toggle.on('tap', () => this.turn(this.state !== 'open'), this);
    campTab.on('selecting', this.askCamp, this);
    this.hear(campTab, () => (this._campType = this.getSelCamp));
    this.hear(ratityTab, (index) => (this._rariTyType = this.rarityAllArr[index] ?? ALL));
    this.hear(careerTab, (index) => (this._careerTyep = index));
  }

  protected override leftStage(): void {
    Tween.stop(this.ui.slideGroup);
    this.callBack = null;
  }

  private hear(list: List, take: (index: number) => void) {
    list.on('selected', ({ data }) => {
      take(data);
      this.callBackAgain();
    });
  }

  private askCamp(signal: Heard<'selecting'>) {
    const { camp = ALL } = this.ui.campTab.rows.at(signal.data) as FilterCell;
    if (this.canClick(camp)) return;
    signal.refuse();
    FightModel.ins().getShowBattleTips(this.canSelect);
  }

  private chooseCamp() {
    const { campTab } = this.ui;
    const cells: FilterCell[] = campTab.rows.items;
    campTab.selectedIndex = Math.max(0, cells.findIndex(({ camp }) => camp === this.canSelect));
    this._campType = cells.length ? this.getSelCamp : this.canSelect;
  }

  private heroes(): HeroItemInfo[] {
    const { _campType: camp, _careerTyep: career, _rariTyType: rarity, heroList } = this;
    const own = () => HeroModel.ins().getHeroListByCampAndCareer(camp, career, rarity, heroList ?? this.getAllHerosWithOther());
    const hired = this._isMercenary && !heroList ? feature('MercenaryModel')?.getMercenaryByType(camp, career, rarity) : undefined;
    const found = hired ?? own();
    if (this._isTrialOptional) found.push(...HeroTrialModel.ins().getHeroItemInfos(camp, career, rarity));
    return found.filter((hero) => camp !== ALL || this.isShown(hero)).map(copyOf);
  }

  /** With all camps chosen, those remain that one of the cells would show. */
  private isShown(hero: HeroItemInfo): boolean {
    const camps = this.showCampAry.filter((camp) => camp !== ALL);
    return !camps.length || camps.includes(Conf.HeroData[hero.HeroNo]?.Camp ?? ALL) || camps.includes(HeroModel.ins().judgeCamp(hero));
  }
}

import type { Group, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { BREAK_STONE } from '../../records/itemKinds';
import type { CommonMoneyBarItem } from '../../ui/money/CommonMoneyBarItem';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { pickOrder } from './heroOrder';
import { HeroRareModel, type RareChange, Readiness } from './HeroRareModel';
import { HeroRareRenderer } from './HeroRareRenderer';
import { HeroUpRareComSkin } from './HeroUpRareComSkin';
import { HeroUpRareHelper } from './HeroUpRareHelper';
import { type NeedPlace, needPlaces } from './needPlaces';
import { limitText } from './rareLimits';
import { UpRareLeftRenderer } from './UpRareLeftRenderer';
import type { UpRareTargetRenderer } from './UpRareTargetRenderer';

/** Who brings a list of his own to choose from. */
export interface NeedPanelOwner {
  /** A place was tapped. */
  onClickEvent(place: NeedPlace): void;
  /** The hero was tapped who is to rise. */
  onTargetClickEvent(): void;
}

/** Shows what the next rank costs in break stones; nothing where it costs none. */
export function showStones(moneyItem: CommonMoneyBarItem, hero: HeroItemInfo | null, back: Visual): void {
  const num = hero ? HeroRareModel.ins().getNeedCnf(hero)?.NeedBreakItemCnt : 0;
  moneyItem.visible = back.visible = !!num;
  const compareParams = { num: num ?? 0, showCompareType: 2, colorType: 2 };
  if (num) moneyItem.data = { id: BREAK_STONE, showGetWay: true, NoshowBack: true, compareParams };
}

/**
 * A hero, what he needs for his next star rank, and the button that raises him. By itself it lets the player fill a
 * place from a picker; an owner has a list of his own for that.
 */
export class HeroUpRareCom extends BaseView<typeof HeroUpRareComSkin> {
  static override skin: object = HeroUpRareComSkin;
  owner: NeedPanelOwner | null = null;
  /** What shows that he has risen, where nobody else does. */
  successWindow: 'HeroRareUpRareSuccessPopView' | 'HeroRareUpRareSuccessPopView2' = 'HeroRareUpRareSuccessPopView2';
  private hero: HeroItemInfo | null = null;
  /** Whose places are filled, and at which rank. */
  private filled = '';

  /** The order in which a picker offers material. */
  static putInSortFunc(this: void, a: HeroItemInfo, b: HeroItemInfo): number {
    return pickOrder(a, b);
  }

  /** Shows a hero, or nobody. */
  refreshHeroInfo(hero: HeroItemInfo | null): void {
    const { ui } = this;
    this.hero = hero;
    if (!this.owner) this.beginWith(hero);
    ui.target.data = hero;
    const places = hero && !HeroModel.ins().getHeroIsMaxRare(hero) ? needPlaces(hero) : [];
    this.places.forEach((row, i) => {
      row.visible = row.inLayout = !!places[i];
      if (places[i]) row.data = places[i];
    });
    ui.imgFrom.visible = ui.imgFrom.inLayout = places.length > 0;
    ui.upRareBtn.visible = places.length > 0;
    showStones(ui.moneyItem, places.length ? hero : null, ui.img_bg);
    // It ends before the cost, or else before the button.
    ui.labHint.maxWidth = ui.moneyItem.visible ? 244 : 430;
    this.showHint();
  }

  /** The hero has another form. */
  refreshGod(): void {
    this.refreshHeroInfo(this.hero);
  }

  /** Where those fly who go to a place; without one, to the hero himself. */
  getFlyTarget(place?: number): UpRareLeftRenderer | UpRareTargetRenderer {
    return place === undefined ? this.ui.target : this.places[place]!;
  }

  protected override addEvents(): void {
    const model = HeroRareModel.ins();
    this.addTouchEvent(this.ui.upRareBtn, this.tryRaise);
    this.addTouchEvent(this.ui.target, () => this.owner?.onTargetClickEvent());
    for (const row of this.places) this.addTouchEvent(row, () => this.onPlaceTap(row.data));
    this.observe(model.setUpRareSelectDatas, () => !this.owner && this.refreshPlaces());
    this.observe(model.postHeroRareChange, this.showSuccess);
  }

  protected override leftStage(): void {
    super.leftStage();
    if (this.owner || !this.filled) return;
    this.filled = '';
    HeroRareModel.ins().setPreviewSelectInfo(null);
    HeroRareModel.ins().clearUpRareSelectDatasMap();
  }

  private get places(): UpRareLeftRenderer[] {
    const group: Group = this.ui.grpPlaces;
    return Array.from({ length: group.count }, (_, i) => group.at(i)).filter((part) => part instanceof UpRareLeftRenderer);
  }

  /** His copies take their places by themselves. */
  private beginWith(hero: HeroItemInfo | null) {
    const model = HeroRareModel.ins();
    const key = hero ? `${hero.Id} ${hero.Rare}` : '';
    // Another window may have filled places meanwhile.
    const isFilled = key === this.filled && model.rareFirstSelectInfo?.Id === hero?.Id;
    model.setPreviewSelectInfo(hero);
    if (isFilled) return;
    this.filled = key;
    model.clearUpRareSelectDatasMap();
    model.resetMmaterialItems();
    if (hero && !HeroModel.ins().getHeroIsMaxRare(hero)) model.autoChooseSlefHeros(hero);
  }

  private refreshPlaces() {
    for (const row of this.places) if (row.visible) row.refreshItem();
  }

  private showHint() {
    const { hero, ui: { labHint } } = this;
    if (!this.owner || !hero) labHint.text = hero ? this.limitOf(hero) : '';
    else if (HeroModel.ins().getHeroIsMaxRare(hero)) labHint.text = Lang.MAXRARE;
    else {
      const { gradeMax } = HeroUpRareHelper.getRareSkillInfo(hero.HeroNo, HeroUpRareHelper.getNextRare(hero.Rare));
      labHint.runs = TextFlow(StringUtils.format('等级上限 |C=0x55e52d&T={0}级|', gradeMax));
    }
  }

  /** What else he waits for; empty for nothing. */
  private limitOf(hero: HeroItemInfo): string {
    const { priority, params } = HeroRareModel.ins().getNeedHeroWhetherUpRare(hero);
    return priority === Readiness.LIMITED ? limitText(params!) : '';
  }

  private onPlaceTap(place: NeedPlace) {
    if (this.owner) this.owner.onClickEvent(place);
    else if (place.index < (place.upRareCfg?.NeedHero?.length ?? 0)) this.openPicker(place);
  }

  private openPicker(place: NeedPlace) {
    const model = HeroRareModel.ins();
    const { arr, selectDatas, maxLen } = model.getSelectAryData(place);
    HeroRareRenderer.curRareIndex = place.index;
    Vopen('HeroUpRarePutInView', arr, selectDatas, maxLen, (isSaved) => {
      HeroRareRenderer.curRareIndex = null;
      if (!isSaved && model.isUpRareFitstSelectInfo(place.Id)) model.setUpRareSelectDatas(place.index, selectDatas);
    }, HeroModel.ins().judgeIsXk(place.HeroNo));
  }

  private tryRaise() {
    const model = HeroRareModel.ins();
    const target = model.rareFirstSelectInfo;
    if (!target) return;
    const limit = this.limitOf(target);
    if (limit) Toast.popTip(limit);
    else if (model.upRareCheck(true)) Vopen('HeroRareUpDetailsPopView');
  }

  private showSuccess({ data, isBatch }: RareChange) {
    const [risen] = data.heroList ?? [];
    // Who becomes half immortal has a moment of his own.
    const isHeld = !!risen && HeroRareModel.ins().halfGodPopParam?.[0] === risen.id;
    if (!this.owner && !isBatch && !isHeld && risen?.id === this.hero?.Id) Vopen(this.successWindow, risen!.id, data, true);
  }
}

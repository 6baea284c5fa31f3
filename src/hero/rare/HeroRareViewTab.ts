/*
 * Lets the player pick a hero to rise and the materials he eats, and shows the outcome. The choice
 * is kept in HeroRareModel and drawn here: the first tap sets the target, later taps put materials
 * in or take them out. readAgain recounts what there is, campTab hands the entries to filter, and
 * filter fills the list. After a single raise the pane waits for the success window to close,
 * rebuilds itself and chooses the same hero again. Flights, replies and delayed frames can end
 * after the player has moved on, so the steps behind them check stage and target again.
 */
import { frames, type RowTap, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { STAND } from '../../framework/anim/stand';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { call } from '../../framework/event/features';
import { delayFrame } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HERO_LOCK_TYPE1, HERO_RARE1, HeroCamp } from '../../framework/util/constants';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { flyCopy } from '../../ui/item/flyCopy';
import type { CommonMoneyBarItem } from '../../ui/money/CommonMoneyBarItem';
import { RewardView } from '../../ui/reward/RewardView';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { heroOrder, pickOrder } from './heroOrder';
import { HeroRareBatchUpPopViewAll } from './HeroRareBatchUpPopViewAll';
import { HeroRareCtrl } from './HeroRareCtrl';
import { HeroRareModel, type RareChange, Readiness } from './HeroRareModel';
import type { HeroRareRenderer } from './HeroRareRenderer';
import { HeroRareViewSkin } from './HeroRareViewSkin';
import { type NeedPanelOwner, showStones } from './HeroUpRareCom';
import { type NeedOptions, type NeedPlace, needPlaces, needText } from './needPlaces';
import { limitText } from './rareLimits';

/** From this rank on heroes are gods: they rise no further here. */
const GOD = 19;
const BATCH_RANK = 2;
/** How large he stands on high screens, and on low ones. */
const LARGE = 2.3;
const SMALL = 1.5;
/**
 * Opens the window and is also compared with the class name in onClosed, so it has to match that
 * name exactly.
 */
const SUCCESS = 'HeroRareUpRareSuccessPopView';

/**
 * Heroes and cards share one list and one type, so this is how the two are told apart.
 */
const isCard = (entry: HeroItemInfo) => HeroUpRareCostItem.isCostItem(entry, true);

/** Star ranks: the player chooses who rises, and whom he eats, from all that he has. */
export class HeroRareViewTab extends BaseTabPane<typeof HeroRareViewSkin> implements NeedPanelOwner {
  static override skin: object = HeroRareViewSkin;
  /**
   * Shared with the other windows of the feature and longer-lived than this pane, which is why
   * onRemoved clears what was put into it.
   */
  private readonly model = HeroRareModel.ins();
  private figure: BaseUIEntity | null = null;
  private light: BaseUIEntity | null = null;
  /** The place that was tapped last. */
  private asked: NeedPlace | null = null;
  /** Who has just risen, and rises again; null for nobody. */
  private again: number | null = null;

  /**
   * With this typed as void, it can be handed to a sort as a bare function.
   */
  static commonHeroSortFun(this: void, a: HeroItemInfo, b: HeroItemInfo): number {
    return heroOrder(a, b);
  }

  static getNeedMaterialHeros(hero: HeroItemInfo, options?: NeedOptions): NeedPlace[] {
    return needPlaces(hero, options);
  }

  /**
   * A caller may pass its own count; otherwise the number of entries now in the place is used.
   * Without a target the text is empty.
   */
  static getShowNeedTips(place: number, target = HeroRareModel.ins().rareFirstSelectInfo, chosen?: number): string {
    return target ? needText(target, place, chosen ?? HeroRareModel.ins().getUpRareSelectDatas(place).length) : '';
  }

  static setStoneItem(moneyItem: CommonMoneyBarItem, target: HeroItemInfo | null, back: Visual): void {
    showStones(moneyItem, target, back);
  }

  override onAdded(): void {
    const { model, ui } = this;
    const { noItem, campTab, itemList, needHerosView, upRareBatchBtn, grpEffect } = ui;
    noItem.initBar(Lang.HERO_RARE_EMPTY_TIPS);
    noItem.visible = upRareBatchBtn.visible = false;
    // The material panel reports taps on its places to this pane through onClickEvent and
    // onTargetClickEvent.
    needHerosView.owner = this;
    // Starts from an empty choice, whatever the model still held.
    this.release();
    this.addTouchList(itemList, this.onItemTap);
    this.addTouchEvent(upRareBatchBtn, () => Vopen('HeroRareBatchUpPopViewAll', true));
    this.observe(model.postHeroRareChange, this.onRisen);
    this.observe(model.postRareRefused, this.readAgain);
    campTab.setClickCallBackFun(new CallFunc(this.filter, this));
    // The first reading waits a frame; if the pane has left the stage by then, readAgain does
    // nothing.
    frames.nextFrame(this.readAgain, this);
    // Made once and kept over removals, so coming back does not stack a second light in the group.
    this.light ??= createDB({ dbName: 'shengjiechangjing' }, 0, 0, grpEffect, 2, 2);
  }

  override onRemoved(): void {
    super.onRemoved();
    // Undoes what was put into things that live on: the extra cards in the tab, the choice and the
    // filtered heroes in the model.
    this.ui.campTab.clearOtherHeros4Sort();
    this.release();
    this.model.postSetHeroRareBagFilterHeros([]);
    this.ui.itemList.rows.replaceAll([]);
    this.again = null;
    // The success window may still be open at this point. With the listener left on, its closing
    // would rebuild a pane that is gone.
    Vmgr.off('close', this.onClosed, this);
  }

  // The list

  /** Counts heroes and cards anew. Who is chosen stays so. */
  private readAgain() {
    if (!this.stage) return;
    // The order matters: the cards are counted first, then given to campTab, and only then does
    // campTab run its callback, which is filter, under the camp already selected.
    this.model.resetMmaterialItems();
    this.ui.campTab.setOtherHeros4Sort(this.model.materialItems);
    this.ui.campTab.callBackAgain();
    this.showBatch();
  }

  private filter(entries: HeroItemInfo[]) {
    const { model, ui: { noItem, bagScroll, campTab, itemList } } = this;
    // A card can stand for several camps, so its Camp is searched; a hero has a single camp in his
    // config.
    const isVoid = (one: HeroItemInfo) =>
      HeroUpRareCostItem.isCostItem(one, true) ? one.Camp.includes(HeroCamp.VOID) : one.config?.Camp === HeroCamp.VOID;
    // Fills the map that keyOf reads, so it has to run before the sorting.
    model.cacheWhetherUpRareHandle();
    // Larger keys come first. A hero of Rare 4 gets 10004, a card of Rare 4 gets 1004, and a hero
    // whose readiness is HIGHEST gets 104, so these three groups follow one another. They stay
    // apart as long as Rare is below 900. A hero missing from the map counts as an ordinary one.
    const keyOf = (one: HeroItemInfo) => {
      if (isCard(one)) return 1000 + one.Rare;
      return (model.cacheWhetherUpRareMap[one.Id]?.priority === Readiness.HIGHEST ? 100 : 10000) + one.Rare;
    };
    // Within a group the higher Rare leads, and equal keys are settled by heroOrder.
    const shown = entries.filter((one) => one.Rare !== HERO_RARE1 && !isVoid(one)).sort((a, b) => keyOf(b) - keyOf(a) || heroOrder(a, b));
    noItem.visible = !shown.length;
    EuiUtils.stopTo0(bagScroll);
    EuiUtils.setPlayRunZoomIn(itemList, shown);
    EuiUtils.listReplaceAll(itemList, shown);
    // The model gets the same filtered entries as the list; chooseCopies picks from them later.
    model.postSetHeroRareBagFilterHeros(shown);
    // Void entries were filtered out above, so choosing that camp is answered with a message.
    if (campTab.getSelCamp === HeroCamp.VOID) Toast.popTip(Lang.XK_UPTIPS);
  }

  /**
   * Looked up by id at the moment of use, because the list may have been filled again. The result
   * can be null, and callers must allow for that.
   */
  private rowOf({ Id }: HeroItemInfo): HeroRareRenderer | null {
    const { itemList } = this.ui;
    return itemList.rowAt(itemList.rows.items.findIndex((one: HeroItemInfo) => one.Id === Id)) as HeroRareRenderer | null;
  }

  private onItemTap({ item, row }: RowTap<HeroItemInfo>) {
    const { model } = this;
    // The order of the checks gives a tap its meaning: a locked tile says why, the hero who is to
    // rise is let go, with nobody chosen the entry is tried as target, and otherwise it is
    // material.
    const why = (row as HeroRareRenderer).getLockedTips();
    if (why) return Toast.popTip(why);
    if (model.isUpRareFitstSelectInfo(item.Id)) return this.onTargetClickEvent();
    if (!model.rareFirstSelectInfo) return this.tryTarget(item, row as HeroRareRenderer);
    // The row is looked up inside the callback, since the confirmation or the reply may come after
    // the list has changed.
    const toggle = () => model.eatConfirm(item, () => this.chooseMaterial(item, this.rowOf(item)));
    // Taking a material out needs no request. Putting one in first asks whether that hero may be
    // given up.
    if (model.getIndexInUpRareSelectDatasMap(item) >= 0) toggle();
    else HeroRareCtrl.ins().sendHeroCanDel([item.Id], true, toggle);
  }

  /** The best of what could be chosen now comes into sight. */
  @delayFrame(3)
  private scrollToBest(): void {
    const { model, asked, ui: { itemList, bagScroll } } = this;
    const target = model.rareFirstSelectInfo;
    if (!target || !this.stage) return;
    const shown: HeroItemInfo[] = itemList.rows.items;
    // Leaves out the target himself, locked heroes, those already chosen, and those for whom no
    // place has a need.
    const fits = (one: HeroItemInfo) =>
      one.Id !== target.Id && one.LockType !== HERO_LOCK_TYPE1 && model.getIndexInUpRareSelectDatasMap(one) < 0 &&
      model.getUpRareNeedHeroIndex(one) >= 0;
    const found = shown.filter(fits).sort(pickOrder);
    // The second item of a need is the rank it asks for. If no place was tapped the index is -1,
    // wanted stays undefined, and the first entry by pickOrder is taken.
    const [, wanted] = model.getNeedCnf(target)?.NeedHero?.[asked?.index ?? -1] ?? [];
    const best = found.find(({ Rare }) => Rare === wanted) ?? found[0];
    if (best) EuiUtils.scrollToIndex(bagScroll, itemList, shown.indexOf(best), false, 0, true);
  }

  // Who rises

  private tryTarget(entry: HeroItemInfo, row: HeroRareRenderer) {
    // Cards can be eaten but cannot rise, and heroes from GOD on are turned away with a message.
    if (isCard(entry)) Toast.popTip(Lang.UPRARE_COSTITEM_CHOOOSED);
    else if (entry.Rare >= GOD) Toast.popTip(call('ImmortalHelper.isImmShow') ? Lang.UP_IMMORAL_TIP : Lang.MAXRARE);
    else this.chooseTargetHero(HeroModel.ins().heroInfo[entry.Id] ?? entry, row);
  }

  private chooseTargetHero(hero: HeroItemInfo, row?: HeroRareRenderer) {
    const { model } = this;
    if (HeroModel.ins().getHeroIsMaxRare(hero)) return Toast.popTip(Lang.MAXRARE);
    const { priority, params } = model.getNeedHeroWhetherUpRare(hero);
    // This case ends without a message. For LIMITED the model is relied on to supply params, which
    // the text is made from.
    if (priority === Readiness.HIGHEST) return undefined;
    if (priority === Readiness.LIMITED) return Toast.popTip(limitText(params!));
    this.asked = null;
    // Cleared before the new target is set, so that materials chosen for someone else do not stay
    // with him.
    model.clearUpRareSelectDatasMap();
    model.setRareFirstSelectInfo(hero);
    const { needHerosView, wanted } = this.ui;
    // Runs when the flight lands. The player may have let the hero go in the meantime, and then
    // nothing is drawn for him.
    const stand = () => {
      if (!model.isUpRareFitstSelectInfo(hero.Id)) return;
      this.showWanted(false);
      needHerosView.refreshHeroInfo(hero);
      this.showFigure(hero);
      this.scrollToBest();
      this.chooseCopies();
    };
    // There is a row when the player has tapped a tile. When the hero is chosen again after a
    // raise there is none, so he stands in his place at once.
    if (row) flyCopy(row.ui.icon, wanted.ui.imgNobody, stand);
    else stand();
  }

  onTargetClickEvent(): void {
    if (this.model.rareFirstSelectInfo) this.release();
  }

  /** Nobody rises, and nothing is chosen. */
  private release() {
    // The model is emptied before the places are redrawn, so they show the new state. Dropping the
    // figure makes showFigure create another one for the next hero.
    const { model, ui: { heroGroup, needHerosView } } = this;
    model.clearUpRareSelectDatasMap();
    model.setRareFirstSelectInfo(null);
    heroGroup.visible = false;
    this.figure?.release();
    this.figure = null;
    needHerosView.refreshHeroInfo(null);
    this.showWanted(true);
  }

  /** The place of the one who rises, or what he needs. */
  private showWanted(on: boolean) {
    this.ui.wanted.visible = on;
    this.ui.needHerosView.visible = !on;
  }

  private showFigure(hero: HeroItemInfo) {
    const { heroGroup, grpEffect, rareItem, grpModel } = this.ui;
    const dbName = hero.config?.Qmod ? CommonUtils.getHeroModelByNo(hero.HeroNo, hero.FashionNo) : '';
    heroGroup.visible = true;
    rareItem.setHero(hero);
    const size = CommonUtils.resizeHandler(LARGE, SMALL);
    // A hero without a model loses the figure, a figure still in the scene is switched to the new
    // hero, and in the other cases a new one is created.
    if (!dbName) this.figure?.release();
    else if (this.figure?.parent) this.figure.refresh({ dbName, aniName: STAND });
    else this.figure = createDB({ dbName, aniName: STAND }, 0, 0, grpModel, size, size);
    playOnce(grpEffect, { dbName: 'shengjiezhanshi', scale: 2.4 });
  }

  // What he eats

  @delayFrame(3)
  private chooseCopies(): void {
    const { model } = this;
    const target = model.rareFirstSelectInfo;
    if (!target || !this.stage) return;
    // Picks from the filtered heroes, so a selected camp also limits which copies are put in by
    // themselves.
    const copies = model.getChooseSlefHeros(model.heroRareBagFilterHeros, target);
    HeroRareCtrl.ins().sendHeroCanDel(copies.map(({ Id }) => Id), false, () => {
      // The reply may come after the player has left or chosen another hero, and these copies were
      // picked for this target alone.
      if (!this.stage || !model.isUpRareFitstSelectInfo(target.Id)) return;
      // onSelectDataHandle works as a toggle. A copy the player has put in during the wait must be
      // skipped, or it would be taken out again.
      for (const copy of copies) if (model.getIndexInUpRareSelectDatasMap(copy) < 0) this.chooseMaterial(copy, this.rowOf(copy));
    });
  }

  /** Puts an entry in or takes it out; it flies from its tile, or back. */
  private chooseMaterial(entry: HeroItemInfo, row: HeroRareRenderer | null) {
    // Off the stage the model is not touched. Otherwise it changes at once and reports the place
    // and the direction; an empty result means that nothing changed.
    const change = this.stage && this.model.onSelectDataHandle(entry);
    if (!change) return;
    const place = this.ui.needHerosView.getFlyTarget(change.index);
    // The place is redrawn on landing, so the picture does not appear there while its copy is
    // still flying. The model is ahead of the screen until then.
    const arrive = () => {
      place.refreshItem();
      if (change.isAdd) place.playPuttedEffect();
    };
    // An entry that has no tile in view has nowhere to fly from or to, so its place is updated
    // directly.
    if (!row) arrive();
    else if (change.isAdd) flyCopy(row.ui.icon, place.ui.icon, arrive);
    else flyCopy(place.ui.icon, row.ui.icon, arrive);
  }

  onClickEvent(place: NeedPlace): void {
    const { model, ui: { needHerosView, itemList } } = this;
    // Stored first, because scrollToBest reads it when it runs some frames later.
    this.asked = place;
    this.scrollToBest();
    // A tap on a full place empties it. The scroll already requested still follows, and the
    // entries just set free count for it again.
    if (model.upRareCheckNeedHadFull(place.index)) {
      model.setUpRareSelectDatas(place.index, []);
      needHerosView.getFlyTarget(place.index).refreshItem();
      return;
    }
    // Tiles that do not exist at the moment are skipped. The place is passed on so that each row
    // can react to that need.
    for (let i = 0; i < itemList.rows.length; i++) (itemList.rowAt(i) as HeroRareRenderer | null)?.playCanSelectEffect(place.index);
    Toast.popTip(HeroRareViewTab.getShowNeedTips(place.index));
  }

  // Raises

  @delayFrame(6)
  private showBatch(): void {
    // One possible raise in the batch is enough to show the button; with none it is hidden again.
    this.ui.upRareBatchBtn.visible = HeroRareBatchUpPopViewAll.getBatchHeroLists(true, BATCH_RANK).canLen > 0;
  }

  private onRisen({ data, isBatch, upRareHeroItemInfos }: RareChange) {
    const [risen] = data.heroList ?? [];
    // A reply that names no risen hero changes nothing here.
    if (!risen) return;
    // A batch has no success window to wait for, so the list is rebuilt at once and the heroes are
    // shown as rewards.
    if (isBatch) {
      this.rebuild();
      RewardView.showView({ rewards: upRareHeroItemInfos });
      return;
    }
    // Rank 18 is remembered for another round; at 19 he has reached GOD and is not chosen again.
    this.again = risen.rare < GOD ? risen.id : null;
    // Registered before the window opens, so that its closing is caught however soon it comes.
    Vmgr.on('close', this.onClosed, this);
    Vopen(SUCCESS, risen.id, data, true);
  }

  private onClosed({ data }: { data: ViewClass }) {
    // The event also comes for other windows, such as one opened on top of this, and those are
    // passed over.
    if (data.name !== SUCCESS) return;
    // The listener serves one raise and is taken off here; the next raise puts it on again.
    Vmgr.off('close', this.onClosed, this);
    this.rebuild();
    this.riseAgain();
  }

  @delayFrame(3)
  private riseAgain(): void {
    const hero = HeroModel.ins().heroInfo[this.again ?? 0];
    // Cleared before the hero is chosen, so one raise leads to one new choice at most. If the
    // player has picked someone during the delay, that choice stands.
    this.again = null;
    if (hero && this.stage && !this.model.rareFirstSelectInfo) this.chooseTargetHero(hero);
  }

  private rebuild() {
    // The choice is dropped before the recount, because the materials in it may have been eaten.
    this.release();
    this.readAgain();
  }
}

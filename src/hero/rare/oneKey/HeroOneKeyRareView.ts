/*
 * Leads a hero from FIRST_RANK to the goal of the open page. With no target the list offers whom
 * to lift; onChooseTargetHero begins an OneKeyChoice, and from then on taps move heroes and cards
 * into the places and back. What is put in lies in HeroRareModel under the hashCode of each place,
 * so places and rows are redrawn after it changes, often only when a flying copy has landed.
 * onOneKey checks and asks, lift sends, and onRisen opens the success window, whose closing starts
 * the page afresh.
 */
import { type RowTap, Tween } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import type { ViewClass } from '../../../framework/view/View';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { BREAK_STONE } from '../../../records/itemKinds';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';
import { flyCopy } from '../../../ui/item/flyCopy';
import { Toast } from '../../../ui/toast/Toast';
import { HeroCtrl } from '../../HeroCtrl';
import { HeroModel } from '../../HeroModel';
import { HeroRareCtrl } from '../HeroRareCtrl';
import { HeroRareModel, type RareChange } from '../HeroRareModel';
import { HeroRareUpRareSuccessPopView } from '../HeroRareUpRareSuccessPopView';
import type { HeroOneKeyLeftItem } from './HeroOneKeyLeftItem';
import type { HeroOneKeyRareItem } from './HeroOneKeyRareItem';
import { HeroOneKeyRareViewSkin } from './HeroOneKeyRareViewSkin';
import { goals } from './HeroOneKeyRareTopBtn';
import { FIRST_RANK, isCard, liftable, NOBLE, OneKeyChoice } from './OneKeyChoice';
import type { HeroOneKeyLeftItemData } from './OneKeyPlace';

const SUCCESS = 'HeroOneKeyRareUpRareSuccessPopView';
/** While none of them is shown. */
const NO_PAGE = -1;

/** Lifts a hero over many star ranks at one press. */
export class HeroOneKeyRareView extends BaseTabPane<typeof HeroOneKeyRareViewSkin> {
  static override skin: object = HeroOneKeyRareViewSkin;
  private readonly model = HeroRareModel.ins();
  private readonly choice = new OneKeyChoice();
  /**
   * The open page, 1 or 2, which is also the key into goals.
   */
  private curIdx = NO_PAGE;
  /** Who was lifted last. */
  private risen = 0;

  static getEmptyHeroData(itemNo: number) {
    // A new object for each call, because lift counts its cost up.
    return { itemNo, cost: 0 };
  }

  /** 1 lifts a little, 2 far. */
  override onAdded(page = 1): void {
    const { model, ui } = this;
    const { topBtn, target, btnCheck, btnSacrifice, btnAuto, btnOneKey, list, noItem } = ui;
    HeroRareCtrl.ins().sendGetOneKeyRareIds();
    noItem.initBar(Lang.HERO_RARE_EMPTY_TIPS);
    // A row is filled anew as it comes into use, and has to take its state from the choice as it
    // is then.
    list.onRowFilled = (_, row) => (row as HeroOneKeyRareItem).showState(this.choice);
    // Tabs count from 0, pages from 1.
    this.addEUIEvent(topBtn, 'selected', () => this.onTapTab(topBtn.selectedIndex + 1));
    this.addTouchEvent(target, () => Vopen('HeroOneKeyRareChooseView', this.curIdx, this.choice.target));
    this.addTouchEvent(btnCheck, () => Vopen('HeroRareTitlesView', this.choice.target));
    this.addTouchEvent(btnSacrifice, () => Vopen('HeroOneKeySacrificeView'));
    this.addTouchEvent(btnAuto, this.onAuto);
    this.addTouchEvent(btnOneKey, this.onOneKey);
    this.addTouchList(list, this.onItemTap);
    for (const place of this.allPlaces) this.addTouchEvent(place, () => place.onTapSelf());
    this.observe(model.postChooseTargetHero, this.onChooseTargetHero);
    this.observe(model.postCheckCanPutIn, this.checkListCanput);
    this.observe(model.postTakeOf, (tell: boolean) => tell && this.showStates());
    this.observe(model.onPostGetOneKeyRareIds, this.readAgain);
    this.observe(model.postHeroRareChange, this.onRisen);
    this.observe(model.postRareRefused, this.readAgain);
    this.onTapTab(page);
  }

  override onRemoved(): void {
    super.onRemoved();
    // Without this, opening the same page again would stop at the first check of onTapTab and set
    // up nothing.
    this.curIdx = NO_PAGE;
    this.choice.end();
    this.model.HeroOneKeyCostHeroItemInfo = {};
    this.ui.list.rows.replaceAll([]);
    // The pane may go while the success window is still open, with the listener waiting.
    Vmgr.off('close', this.onClosed, this);
  }

  private get allPlaces(): HeroOneKeyLeftItem[] {
    const { cost1, cost2, cost3, cost4, cost5 } = this.ui;
    return [cost1, cost2, cost3, cost4, cost5];
  }

  /** Those that the page wants filled. */
  private get places(): HeroOneKeyLeftItem[] {
    // Page 1 uses the first three places, page 2 all five.
    return this.allPlaces.slice(0, this.curIdx === 1 ? 3 : 5);
  }

  private placeFor({ itemHashCode }: HeroOneKeyLeftItemData): HeroOneKeyLeftItem {
    // begin gave each place of the choice the hashCode of its view, so one is found.
    return this.allPlaces.find(({ hashCode }) => hashCode === itemHashCode)!;
  }

  // Who is lifted, and how far

  private onTapTab(page: number) {
    if (page === this.curIdx) return;
    // Comes before reset, which reads goal and places by the page.
    this.curIdx = page;
    this.ui.topBtn.setTab(page);
    EuiUtils.stopTo0(this.ui.scroll);
    this.reset();
    const { autoChoose, hero } = this.model.chooseHero;
    // Looked up again by id, as the remembered hero may be gone or risen by now. He is taken only
    // if still at FIRST_RANK, and on page 2 only if he is noble.
    const known = HeroModel.ins().heroInfo[hero?.Id ?? 0];
    if (autoChoose && known?.Rare === FIRST_RANK && (page === 1 || known.config?.Rarity === NOBLE)) this.onChooseTargetHero(known);
  }

  /** Nobody is chosen. */
  private reset() {
    const { target, noItem, labHint, list } = this.ui;
    this.choice.end();
    this.state = 'default';
    this.model.initHeroOneKeyCostHeroItemInfo(this.places);
    target.showHero(null);
    labHint.text = `${HeroConfigsHelper.getRareName(FIRST_RANK)}英雄可一次直升至${HeroConfigsHelper.getRareName(this.goal)}`;
    EuiUtils.listReplaceAll(list, liftable(this.goal));
    noItem.visible = !list.rows.length;
  }

  private get goal(): number {
    return goals[this.curIdx]!;
  }

  private onChooseTargetHero(hero: HeroItemInfo) {
    const { choice, goal, model, ui: { target, moneyItem, btnAuto, list } } = this;
    this.state = this.curIdx === 1 ? 'tab1' : 'tab2';
    // Shows a copy in the rank of the goal; it shares the prototype so that methods and getters
    // work, and the real hero keeps his rank.
    target.showHero(Object.assign(Object.create(Object.getPrototypeOf(hero)), hero, { Rare: goal }));
    // The hash codes go in the order of the places, so the choice's place i belongs to view i
    // below.
    choice.begin(hero, goal, this.places.map(({ hashCode }) => hashCode));
    choice.autoPut(true);
    // Setting the data draws the place, so it comes after autoPut and shows at once what was put
    // in.
    choice.places.forEach((place, i) => (this.places[i]!.data = place));
    const compareParams = { num: Conf.HeroFastUpRare[goal]!.BreakCount, showCompareType: 2, colorType: 2 };
    moneyItem.data = { id: BREAK_STONE, showGetWay: true, NoshowBack: true, compareParams };
    EuiUtils.setPlayRunZoomIn(list, choice.list);
    this.showList();
    Tween.stop(btnAuto);
    btnAuto.scale = 0.3;
    Tween.of(btnAuto).to({ scale: 1 }, 200, 'backOut');
    // Remembered so that the other page can choose him too when the player changes over.
    if (model.chooseHero.autoChoose) model.chooseHero.hero = hero;
  }

  // The list

  private showList() {
    const { list, noItem, grpGo } = this.ui;
    const isEmpty = !this.choice.list.length;
    noItem.visible = isEmpty;
    grpGo.visible = !isEmpty;
    EuiUtils.listReplaceAll<HeroItemInfo>(list, this.choice.list);
    this.showStates();
  }

  /** Heroes may not be what they seemed, or may go now who could not. */
  private readAgain() {
    if (!this.choice.target) return;
    this.choice.initListData();
    this.showList();
  }

  @delayFrame(3)
  private updateListData(): void {
    // The view may have left the stage during the three frames.
    if (this.stage) this.showStates();
  }

  private get rows(): HeroOneKeyRareItem[] {
    const { list } = this.ui;
    // An entry without a row at the moment gives null and is dropped.
    return list.rows.items.flatMap((_, i) => (list.rowAt(i) as HeroOneKeyRareItem | null) ?? []);
  }

  private showStates() {
    for (const row of this.rows) row.showState(this.choice);
  }

  /** All flash who could go to a place. */
  private checkListCanput(place: HeroOneKeyLeftItemData) {
    // Compares objects, not contents: the place posted is the very one that the choice handed out.
    for (const row of this.rows) if (row.data && this.choice.canPutinWhich(row.data) === place) row.playCanSelectEffect2();
  }

  private onItemTap({ item, row }: RowTap<HeroItemInfo>) {
    if (!this.choice.target) {
      // With no target yet, a tap chooses whom to lift, once the copy has landed.
      return flyCopy((row as HeroOneKeyRareItem).ui.icon, this.ui.target.ui.wanted.ui.imgNobody, () => this.onChooseTargetHero(item));
    }
    const holding = this.choice.placeOf(item);
    if (holding) return this.takeOf(item, row as HeroOneKeyRareItem, holding);
    return this.put(item, row as HeroOneKeyRareItem);
  }

  private takeOf(entry: HeroItemInfo, row: HeroOneKeyRareItem, holding: HeroOneKeyLeftItemData) {
    const held = this.choice.held(holding);
    // The entry leaves the model before the copy flies, and only the drawing waits for the
    // landing. It must be there, as placeOf has just found it: with -1 splice would take out the
    // last one instead.
    held.splice(held.findIndex(({ Id }) => Id === entry.Id), 1);
    const place = this.placeFor(holding);
    flyCopy(place.ui.icon, row.ui.icon, () => {
      place.setNeedHeroView();
      this.updateListData();
    });
  }

  private put(entry: HeroItemInfo, row: HeroOneKeyRareItem) {
    // A hero who may not go ends here; for a locked one the player is told so.
    const place = this.choice.canPutinWhich(entry, true);
    if (!place) return;
    const go = () => this.putOne(entry, row, this.placeFor(place));
    const { HeroNo, config } = entry;
    // A noble hero who goes anywhere but the place of the target's copies is asked about first,
    // unless OneKeySacrificeNos lists him. Cards go without asking.
    const isSpecial = !place.isTarget && config?.Rarity === NOBLE && !Conf.HeroCfgData.OneKeySacrificeNos.includes(HeroNo);
    if (isSpecial && !isCard(entry)) Vopen('HeroRareEatView', go, HeroNo);
    else go();
  }

  private putOne(entry: HeroItemInfo, row: HeroOneKeyRareItem, place: HeroOneKeyLeftItem) {
    flyCopy(row.ui.icon, place.ui.icon, () => {
      // putInOne checks again whether there is room, since other copies may have landed during the
      // flight.
      place.putInOne(entry);
      this.updateListData();
    });
  }

  private onAuto() {
    const { choice } = this;
    if (choice.isReady) return Toast.popTip(Lang.HERO_ONEKEY_RARE_TIP8);
    // Nothing put in means that nothing fitting is left, so there is nothing to redraw.
    if (!choice.autoPut()) return Toast.popTip(Lang.HERO_ONEKEY_RARE_TIP9);
    for (const place of this.places) place.setNeedHeroView();
    this.showStates();
  }

  // The raise

  private onOneKey() {
    const { choice, goal } = this;
    if (!choice.isReady) return Toast.popTip(Lang.HERO_RARE_ADD_METERIAL);
    // Asked only when all places are full: to reach rank 9 with 50 stones wanted, 49 lead to the
    // window that shows where to get them.
    if (BagModel.ins().getItemNum(BREAK_STONE) < Conf.HeroFastUpRare[goal]!.BreakCount) {
      Vopen('ItemGetWayView', BREAK_STONE);
      return undefined;
    }
    const { copies, groups, rest } = choice.raise;
    // Cards are no heroes and have no place in the check of who may be deleted.
    const eaten = [...copies, ...groups.flat(), ...rest].filter((entry) => !isCard(entry));
    const [colour] = HeroConfigsHelper.getRareColor(goal);
    const question = StringUtils.format(
      Lang.HERO_ONEKEY_RARE_TIP1, colour, choice.target?.config?.Name, HeroConfigsHelper.getRareName(goal),
    );
    // If any of the eaten has a BackupGrade, a second question follows the first.
    const isOnThrone = eaten.some((one) => one.BackupGrade);
    const ask = () => {
      if (isOnThrone) ConfirmWin.showTips(Lang.HERO_UP_RARE_LIMITTIPS_THRONE, () => this.lift());
      else this.lift();
    };
    // The questions wait for the answer on whether the eaten may go, and are dropped if the view
    // has left the stage by then.
    HeroCtrl.ins().sendHeroCanDel(eaten.map(({ Id }) => Id), true, () => this.stage && ConfirmWin.showTips(question, ask));
    return undefined;
  }

  private lift() {
    // Read again from the choice, so what is sent is what the places hold when the player agrees.
    const { hero, copies, groups, rest } = this.choice.raise;
    const ids = (entries: readonly HeroItemInfo[]) => entries.filter((entry) => !isCard(entry)).map(({ Id }) => Id);
    // Cards go by item and number instead of by id: seven pieces of card 10076 become one entry
    // with cost 7.
    const cards = new Map<number, ReturnType<typeof HeroOneKeyRareView.getEmptyHeroData>>();
    for (const { itemNo } of rest.filter(isCard)) {
      const pieces = cards.get(itemNo) ?? HeroOneKeyRareView.getEmptyHeroData(itemNo);
      pieces.cost++;
      cards.set(itemNo, pieces);
    }
    this.risen = hero.Id;
    // Kept before sending, while the hero still has his old score.
    HeroRareUpRareSuccessPopView.oldScore = hero.Score;
    HeroRareCtrl.ins().sendOneKeyRare(hero.Id, this.goal, ids(copies), groups.map(ids), ids(rest), [...cards.values()]);
  }

  private onRisen({ data }: RareChange) {
    const { target } = this.choice;
    // A rank can also change while nobody is chosen here, and then there is nothing to show.
    if (!target) return;
    const [colour] = HeroConfigsHelper.getRareColor(target.config?.Rare ?? FIRST_RANK);
    const text = StringUtils.format(Lang.HERO_ONEKEY_RARE_TIP7, colour, target.config?.Name, HeroConfigsHelper.getRareName(this.goal));
    // Until this is set again, a change of page chooses nobody by itself.
    this.model.chooseHero.autoChoose = false;
    Vmgr.on('close', this.onClosed, this);
    Vopen(SUCCESS, this.risen, data, true, text);
  }

  private onClosed({ data }: { data: ViewClass }) {
    // Any window that closes calls this, so all but the success window are passed over and the
    // listener stays.
    if (data.name !== SUCCESS) return;
    Vmgr.off('close', this.onClosed, this);
    // Only now are target and places cleared; until then they stay as they were behind the window.
    this.reset();
  }
}

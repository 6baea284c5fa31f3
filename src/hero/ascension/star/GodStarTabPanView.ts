/*
 * Runs the page on which a hero's star maps are looked at and their stars unlocked. Touches change
 * the map or star in the shared GodStarModel, whose posts call the refresh methods here, so
 * drawing follows the model and not the touch. refreshHeroInfo draws the whole page and ends in
 * refreshAsterisk, which draws the chosen star, its attributes and its cost. Showing the cost also
 * starts a new choice of heroes in the model; unlock sends that choice, and unlocked moves the
 * page on when the answer is posted. The choice outlives the page unless release clears it.
 */
import { BagModel } from '../../../bag/BagModel';
import { grid } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { SoundId } from '../../../framework/sound/SoundId';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import type { ViewClass } from '../../../framework/view/View';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { AttrUtil } from '../../../records/AttrUtil';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { OpenHelp } from '../../../ui/rule/OpenHelp';
import { Toast } from '../../../ui/toast/Toast';
import { HeroModel } from '../../HeroModel';
import { HeroUpRareCostItem } from '../../../records/HeroUpRareCostItem';
import { HeroRareRenderer } from '../../rare/HeroRareRenderer';
import { HeroUpRareCom } from '../../rare/HeroUpRareCom';
import { type NeedPlace, placesOf } from '../../rare/needPlaces';
import { GodStarHelp, MaxGodStarItemCnt, MaxGodStarMapCnt } from '../GodStarHelp';
import { GodStarCtrl } from './GodStarCtrl';
import { GodStarModel, StarState } from './GodStarModel';
import { GodStarTabPanViewSkin } from './GodStarTabPanViewSkin';

const { LOCKED, CURRENT, DONE } = StarState;
/** Where the attributes of a star stand: below it, or above what it costs. */
const ALONE = 224;
const BESIDE = 66;
/**
 * The windows after whose closing windowClosed reads the hero again. RISEN also drops the chosen
 * heroes.
 */
const HIGHEST = 'HeroRareView';
const RISEN = 'HeroRareUpRareSuccessPopView2';

/** The star maps of the hero whom the player looks at. */
export class GodStarTabPanView extends BaseTabPane<typeof GodStarTabPanViewSkin> {
  static override skin: object = GodStarTabPanViewSkin;
  private readonly model = GodStarModel.ins();
  /**
   * Set in onAdded. Without a current hero it stays unset, but then no listener is added that
   * could read it.
   */
  private heroInfo!: HeroItemInfo;

  override onAdded(): void {
    const { model, ui } = this, heroes = HeroModel.ins();
    if (!heroes.currentHeroInfo) return;
    this.heroInfo = heroes.currentHeroInfo;
    ui.comTopView.setTitScoure('img_biaoti_xt_ysz_png');
    ui.comTopView.ui.btnHelp.visible = true;
    this.hearTouches();
    this.observe(model.changeMap, this.refreshHeroInfo);
    this.observe(model.changeAsteriskNo, this.refreshAsterisk);
    this.observe(model.setUpRareSelectDatas, this.showPlaces);
    this.observe(model.postUnlockRP, this.showRed);
    this.observe(model.postUnLock, this.unlocked);
    // Without a number, or with 0, no star twinkles.
    this.observe(model.postRandomStarLight, ({ randNo }) => randNo && ui.mapCom.playnRandomStarLight(randNo));
    model.onEv('xingtu_event', this.showCurrentMap, this);
    this.refreshOn(this.showScore, ...heroes.on('HERO_PROP_CHANGE'));
    this.refreshOn(this.showItems, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    this.addEUIEvent(Vmgr, 'close', this.windowClosed);
    // Comes after the observers, so that this first change of map is heard and draws the page.
    this.changeMap(GodStarHelp.parseGodMaxInfo(this.heroInfo).maxMapNo);
    TimerMgr.ins().doTimer(Conf.GodStarBase.RandLightTime, 0, () => model.postRandomStarLight(), this);
  }

  /**
   * The model is shared and lives on, so the timer and the chosen heroes are let go here.
   */
  override onRemoved(): void {
    super.onRemoved();
    TimerMgr.ins().removeAll(this);
    this.release();
  }

  private hearTouches() {
    const { comTopView, btnUnlock, btnAttrs, btnReset, imgCamp, leftBtn, rightBtn, item0, item1, item2 } = this.ui;
    this.addTouchEvent(comTopView.ui.btnHelp, () => OpenHelp(Conf.GodStarBase.HelpID));
    this.addTouchEvent(btnUnlock, this.unlock);
    this.addTouchEvent(btnAttrs, this.showAttrs);
    this.addTouchEvent(btnReset, this.reset);
    this.addTouchEvent(leftBtn, () => this.changeMap(this.model.mapNo - 1));
    // The way forward can be closed, so it goes through a check; the way back needs none.
    this.addTouchEvent(rightBtn, this.showNextMap);
    this.addTouchEvent(imgCamp, ({ stageX: x, stageY: y }) => {
      SoundMgr.ins().playSoundById(SoundId.TAP);
      Vopen('HeroCampView', this.heroInfo.config?.Camp, { x, y });
    });
    // The place is read at the tap, because refeshMaterials gives the tiles new data for another
    // star.
    for (const tile of [item0, item1, item2]) this.addTouchEvent(tile, () => this.openPicker(tile.data));
  }

  // Which map and star

  /** Shows a map, with the star that comes next on it. */
  private changeMap(map: number) {
    const { maxMapNo, maxAsteriskNo } = GodStarHelp.parseGodMaxInfo(this.heroInfo);
    // With star 3 of map 2 reached, map 1 opens on its last star, map 2 on star 4 and map 3 on
    // star 1. The minimum keeps a full map on its last star.
    const star = map < maxMapNo ? MaxGodStarItemCnt : map === maxMapNo ? Math.min(maxAsteriskNo + 1, MaxGodStarItemCnt) : 1;
    this.model.changeMap(Math.min(Math.max(map, 1), MaxGodStarMapCnt), star);
  }

  /**
   * Goes to the map the hero has reached, but leaves the page where it is while that map can't be
   * opened.
   */
  private showCurrentMap() {
    const { maxMapNo } = GodStarHelp.parseGodMaxInfo(this.heroInfo);
    if (this.model.canUnlock(maxMapNo)) this.changeMap(maxMapNo);
  }

  /** One map beyond the present one can be looked at, once that is open. */
  private showNextMap() {
    const { maxMapNo } = GodStarHelp.parseGodMaxInfo(this.heroInfo), next = this.model.mapNo + 1;
    // With map 1 reached and open, 2 <= 1 + 1 shows map 2, while 3 brings the tip with what map 3
    // needs.
    if (next <= maxMapNo + (this.model.canUnlock(maxMapNo) ? 1 : 0)) this.changeMap(next);
    else Toast.popTip(this.lockText(next));
  }

  private lockText(map: number): string {
    // A map that the table doesn't know asks for 0.
    return StringUtils.format(Lang.GODSTAR_RUNE_UNLOCK, GodStarHelp.getMapInfoCnf(this.heroInfo.HeroNo, map)?.NeedGodGrain ?? 0);
  }

  private refreshHeroInfo() {
    const { labMapCnt, imgMapName, imgCamp, labUnclok, leftBtn, rightBtn } = this.ui, { mapNo } = this.model;
    const { HeroNo, config } = this.heroInfo;
    labMapCnt.text = `${mapNo}/${MaxGodStarMapCnt}`;
    imgMapName.source = GodStarHelp.getMapInfoCnf(HeroNo, mapNo)?.MapName ?? null;
    imgCamp.source = `com_camp_${config?.Camp ?? 0}_png`;
    // The text is empty for a map that can be opened; otherwise it says what is needed, in the
    // same words as the tip of showNextMap.
    labUnclok.text = this.model.canUnlock(mapNo) ? '' : this.lockText(mapNo);
    leftBtn.visible = mapNo > 1;
    rightBtn.visible = mapNo < MaxGodStarMapCnt;
    this.showScore();
    this.refreshAsterisk();
  }

  private showScore() {
    // Counts the power of the stars alone; the object for bmFight carries the hero's Id but not
    // his own Score.
    const score = HeroItemInfo.getScore(GodStarHelp.getToatalMapAttrsObj(this.heroInfo));
    this.ui.bmFight.initView({ Id: this.heroInfo.Id, Score: Math.round(score) });
  }

  // The chosen star

  private refreshAsterisk() {
    const { model, ui } = this, { mapNo, asteriskNo } = model;
    const isOpen = model.getMapState(mapNo) !== LOCKED, state = model.getStarState(mapNo, asteriskNo);
    const isNext = isOpen && state === CURRENT;
    ui.mapCom.updateMapView();
    this.refeshAttrs(state, isOpen);
    // The order of the conditions matters: refeshMaterials also clears and refills the choice of
    // heroes, so it must not run for a lit star or a closed map.
    const hasNeeds = isOpen && state !== DONE && this.refeshMaterials();
    ui.grpMaterial.visible = hasNeeds;
    // A later star on an open map shows its cost too, but has no button; labLimit tells the player
    // that earlier stars come first.
    ui.btnUnlock.visible = isNext && hasNeeds;
    ui.labLimit.text = isOpen && state === LOCKED ? Lang.GODSTAR_ACT_PRE : '';
    this.showRed();
  }

  /** The next star says what it would change. Those that are lit, or on a map that is closed, stand there themselves. */
  private refeshAttrs(state: StarState, isOpen: boolean) {
    const { attrs, attrList, grpStar, imgStar, imgLight } = this.ui;
    const own = Conf.GodStarAttr[this.model.getAsteriskCnf(this.heroInfo)?.AttrNo ?? 0] ?? {};
    // Three cases: the next star fills attrs with its gain and leaves attrList empty; a lit star,
    // or one on a closed map, stands there with its picture; a later star on an open map has grey
    // rows above its cost and no picture.
    const isAlone = !isOpen || state === DONE, isNext = !isAlone && state === CURRENT, rows = AttrUtil.getAttrArr(own);
    attrs.show({}, isNext ? own : {});
    if (rows.length > 1) attrList.arrange = grid({ columns: 2, gap: 32 });
    attrList.rows.replaceAll(isNext ? [] : rows.map((row) => ({ ...row, isGray: state !== DONE })));
    attrList.top = isAlone ? ALONE : BESIDE;
    DisplayUtils.setVisibleAndLayout(grpStar, isAlone);
    imgStar.source = state === DONE ? 'god_star_lit_png' : 'god_star_locked_png';
    imgStar.alpha = state === DONE ? 1 : 0.5;
    imgLight.visible = state === DONE;
  }

  /** Offers the places for heroes. False where nobody knows what the star costs this hero. */
  private refeshMaterials(): boolean {
    const { model, heroInfo } = this, needs = model.getNeedCnf(heroInfo);
    // The old choice goes first, and then this hero becomes the one for whom heroes are chosen.
    // showPlaces and the picker compare against him before they touch a choice.
    model.resetMmaterialItems();
    model.clearUpRareSelectDatasMap();
    model.setRareFirstSelectInfo(heroInfo);
    // A tile without a hero to ask for is hidden and takes no room, so two needs stand as two
    // tiles side by side.
    this.tiles.forEach((tile, i) => DisplayUtils.setVisibleAndLayout(tile, !!needs?.NeedHero?.[i]));
    if (!needs) {
      console.warn('no heroes are said for a star', model.getAsteriskCnf(heroInfo)?.HeroEatNo, heroInfo.HeroNo, heroInfo.Rare, heroInfo.config?.Camp);
      return false;
    }
    // There are three tiles, so placesOf may give three places at most; a fourth would have no
    // tile to take its data.
    placesOf(heroInfo, needs).forEach((place, i) => (this.tiles[i]!.data = place));
    this.showItems();
    // By now the tiles hold their places, so that what is chosen here can be drawn in them.
    model.autoChooseSlefHeros(heroInfo);
    return true;
  }

  /**
   * The order is that of the places: the first need goes to item0.
   */
  private get tiles() {
    const { item0, item1, item2 } = this.ui;
    return [item0, item1, item2];
  }

  private showItems() {
    this.ui.itemList.rows.replaceAll(this.model.getAsteriskCnf(this.heroInfo)?.NeedItems ?? []);
  }

  private showPlaces() {
    // A choice made for another hero is passed over, and so are hidden tiles, which may still hold
    // the place of an earlier star.
    if (this.model.isUpRareFitstSelectInfo(this.heroInfo.Id)) for (const tile of this.tiles) if (tile.visible) tile.refreshItem();
  }

  private showRed() {
    const { mapNo, asteriskNo, rpMap4Unlock } = this.model, { maxMapNo, maxAsteriskNo } = GodStarHelp.parseGodMaxInfo(this.heroInfo);
    // The dot belongs to the one star that can be lit now. With star 6 of map 1 reached, it can
    // show on star 7 of map 1 and nowhere else.
    this.ui.btnUnlock.red = mapNo === maxMapNo && asteriskNo === maxAsteriskNo + 1 && !!rpMap4Unlock[this.heroInfo.Id];
  }

  // What the player does

  private openPicker(place: NeedPlace) {
    const { model } = this, { arr, selectDatas, maxLen } = model.getSelectAryData(place);
    // The renderers share this static index, so it is set before the picker opens and goes back to
    // null when the picker reports its end.
    HeroRareRenderer.curRareIndex = place.index;
    // It shows how many are chosen of how many there must be.
    Vopen('GodStarHeroPutInView', arr.sort(HeroUpRareCom.putInSortFunc), selectDatas, selectDatas.length + maxLen, (isSaved) => {
      HeroRareRenderer.curRareIndex = null;
      // Left without saving, the place gets back the heroes it had at the opening, unless the
      // model has turned to another hero meanwhile.
      if (!isSaved && model.isUpRareFitstSelectInfo(place.Id)) model.setUpRareSelectDatas(place.index, selectDatas);
    });
  }

  private unlock() {
    const { model } = this, target = model.rareFirstSelectInfo;
    // Without a hero to unlock for, there is nothing to send and the whole hero window closes.
    if (!target) return Vclose('HeroFrameView');
    // The hero himself can be among the chosen, and he must not be sent as food for his own star.
    const chosen = model.parseUpRareSelectDatasMap2Array().filter(({ Id }) => Id !== target.Id);
    // Cards that stand in for heroes are sent as numbers of items, real heroes by their Ids. Two
    // cards with itemNo 7 and hero 12 give items [{ item_no: 7, item_cnt: 2 }] and ids [12].
    const cards = new Map<number, number>(), ids: number[] = [];
    for (const one of chosen) {
      if (HeroUpRareCostItem.isCostItem(one, true)) cards.set(one.itemNo, (cards.get(one.itemNo) ?? 0) + 1);
      else ids.push(one.Id);
    }
    const items = [...cards].map(([item_no, item_cnt]) => ({ item_no, item_cnt }));
    // The request waits in a callback, so nothing is sent until checkOverLimitMaterial calls it.
    model.checkOverLimitMaterial(() => GodStarCtrl.ins().sendUnLock(target.Id, model.mapNo, model.asteriskNo, ids, items));
  }

  private unlocked({ hero_id, star_no, asterisk_no }: { hero_id: number; star_no: number; asterisk_no: number }) {
    // The answer may be for a hero who is no longer shown; this page then stays as it is.
    if (hero_id !== this.heroInfo.Id) return;
    const { mapNo } = this.model, { maxMapNo } = GodStarHelp.parseGodMaxInfo(this.heroInfo);
    Vopen('GodStarSucView', this.heroInfo, this.ui.mapCom.getMapState(asterisk_no), star_no, asterisk_no);
    // A map that is finished stays in sight.
    if (maxMapNo > mapNo) this.refreshHeroInfo();
    else this.changeMap(maxMapNo);
    this.ui.mapCom.playnRandomStarLight(asterisk_no);
  }

  private showAttrs() {
    const attrs = GodStarHelp.getToatalMapAttrsObj(this.heroInfo);
    if (Object.keys(attrs).length) Vopen('ImmortaAlasAttrWinView', attrs, Lang.GODSTAR_ATTR_TITLE, true);
    else Toast.popTip(Lang.GODSTAR_ATTR_EMPTY);
  }

  private reset() {
    // The first star of the first map is lit before the others, so without it there is nothing to
    // give back.
    if (this.model.getStarState(1, 1) === DONE) Vopen('GodStarResetView', this.heroInfo);
    else Toast.popTip(Lang.GODSTAR_RESET_EMPTY);
  }

  /** Somebody has risen meanwhile, and heroes are gone. */
  private windowClosed({ data: { name } }: { data: ViewClass }) {
    if (name !== HIGHEST && name !== RISEN) return;
    // Heroes eaten for the rise may be among the chosen, so the choice goes before the page is
    // drawn again.
    if (name === RISEN) this.release();
    // Takes the present record of the same hero, and keeps the old one if he isn't listed.
    this.heroInfo = HeroModel.ins().heroInfo[this.heroInfo.Id] ?? this.heroInfo;
    this.refreshHeroInfo();
  }

  /**
   * With no hero set, unlock closes the hero window and sends nothing; refeshMaterials sets one
   * again.
   */
  private release() {
    this.model.setRareFirstSelectInfo(null);
    this.model.clearUpRareSelectDatasMap();
  }
}

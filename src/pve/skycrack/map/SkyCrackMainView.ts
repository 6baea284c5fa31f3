/*
 * Draws one layer of the sky crack from SkyCrackModel and keeps it current while the window is
 * open. Opening asks for the layer, and the model's map and box events then lead to updateMap,
 * which fills the texts, passes, ways and marching figures and scrolls to the heroes. While the
 * outcome of a battle covers the map, updates only set needRefresh, and the closing of a window
 * brings the redraw later. A countdown and a comparison of end times both lead to periodOver. The
 * road rolls on a frame callback that lasts from open to close.
 */
import type { sky_crack } from '../../../../build/types/messages';
import { frames, type Group, Tween } from '../../../engine';
import { InBattleWin } from '../../../battle/curtain/InBattleWin';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { DateUtils } from '../../../framework/util/DateUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { Span } from '../../../framework/util/timeStyles';
import { BaseWin } from '../../../framework/view/BaseWin';
import { StageUtils } from '../../../framework/view/StageUtils';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { RedPointCtrl } from '../../../role/RedPointCtrl';
import { RedPointModel } from '../../../role/RedPointModel';
import { Toast } from '../../../ui/toast/Toast';
import { StellarTowerCtrl } from '../../stellar/StellarTowerCtrl';
import { StellarTowerModel } from '../../stellar/StellarTowerModel';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackHelp } from '../SkyCrackHelp';
import { SkyCrackModel } from '../SkyCrackModel';
import { SkyCrackMainViewSkin } from './SkyCrackMainViewSkin';
import type { SkyCrackPassItem } from './SkyCrackPassItem';

const MUSIC = 13;
const TALL = 1560;
const ROAD = 720;
/**
 * Two pictures of 720 make one full round of 1440, which the road covers in BgMoveTime
 * milliseconds.
 */
const ROAD_WHOLE = 2 * ROAD;
const PLACES = [1, 2, 3, 4, 5];
const WAYS = [1, 2, 3];
const FIGURE = 0.26;
const RUN = 'run';
const CHALLENGES_RED = 24900;
const ENTER_RED = 24902;
const BOSS_RED = 24903;
const TOWER = 2;
const FRAMES = 3;
const BELOW_HEROES = 160;
const GLIDE = { wait: 50, ms: 200 } as const;

/** A layer of the sky crack: its ways, its boss, and the heroes who march below it. */
export class SkyCrackMainView extends BaseWin<typeof SkyCrackMainViewSkin> {
  static override skin: object = SkyCrackMainViewSkin;
  override bgSoundId = MUSIC;
  override titNameSource = 'img_biaoti_sysl_ysz_png';
  /** The map has changed behind the outcome of a battle. */
  needRefresh = false;
  /** Lower screens show the map so much further up. */
  private offset = 0;
  /** When the period that it shows ends. */
  private end = 0;
  /**
   * Null means that none is playing, so showTower may create one; close must release it and set
   * null again.
   */
  private glow: BaseUIEntity | null = null;
  private counter!: TimeDownController;
  private readonly model = SkyCrackModel.ins();

  override initUI(): void {
    super.initUI();
    const { ui, model } = this, { switchPre, switchNext, boss, towerEnter } = ui;
    // On a screen 1280 high this gives (1280 - 1560) / 2 = -140, so the parts below move up by
    // 140; a screen higher than 1560 gives a positive value and moves them down.
    this.offset = (StageUtils.ins().uiRootHeight - TALL) / 2;
    for (const part of [boss, towerEnter, ui.startPos]) part.y += this.offset;
    // The map loses as much height as its parts move up, so the space below the start stays the
    // same.
    ui.mapGroup.height += this.offset;
    // Both arrows get the sum worked out from switchNext, so they stay level only because the skin
    // gives them the same y.
    switchPre.y = switchNext.y += this.offset;
    this.counter = new TimeDownController(ui.labRestTime);
    this.setBtnHelp(Conf.SkyCrackBase.HelpId);
    this.addButtons();
    this.observe(model.postMapInfo, this.updateMap);
    this.observe(model.postBoxInfo, this.updateMap);
    // The tower also depends on the current layer, so it is looked at again with each new map and
    // not only when its own display data arrives.
    this.refreshOn(this.showTower, model.skyCrackTowerDisplay, model.postMapInfo);
    this.refreshOn(this.showTowerRed, RedPointModel.ins().postServerRPUpdate);
    // Hidden in the skin, the button appears only when the answer to sendRankStaust, asked for in
    // open, has stat 1.
    this.observe(StellarTowerModel.ins().rankStaustCB, ({ stat }: { stat?: number }) => (ui.btnRank.visible = stat === 1));
    // A closing window may be the one that covered the map, so this is where a postponed update
    // gets its chance.
    this.addEUIEvent(Vmgr, 'close', this.windowClosed);
  }

  private addButtons() {
    const { btnBag, btnPassCase, btnPreReward, btnShop, btnAddUp, btnRank, btnPreview, towerEnter } = this.ui;
    this.addTouchEvent(btnBag, () => this.model.canOpenTreasure() && Vopen('SkyCrackMapBuffBagView'));
    this.addTouchEvent(btnPassCase, () => Vopen('SkyCrackPassWin'));
    this.addTouchEvent(btnPreReward, () => Vopen('SkyCrackPreRewardsView'));
    this.addTouchEvent(btnShop, () => Vopen('SkyCrackShopView'));
    this.addTouchEvent(btnAddUp, () => Vopen('SkyCrackAddUpWin'));
    this.addTouchEvent(btnRank, () => Vopen('StellarTowerMainRankView'));
    this.addTouchEvent(towerEnter, () => Vopen('StellarTowerView'));
    this.addTouchEvent(btnPreview, () => Vopen(StellarTowerModel.ins().checkIsOpen(TOWER) ? 'StellarTowerView' : 'StellarTowerPreview'));
  }

  override open(layer = 1): void {
    super.open();
    const { switchPre, switchNext, cloudGroup } = this.ui;
    switchPre.isNext = false;
    switchNext.isNext = true;
    playOnce(cloudGroup, { dbName: 'CloudDeispersal2', aniName: 'effect3', x: 260, y: 460 });
    // Nothing of the map is drawn here; updateMap does it when the model reports the map.
    SkyCrackCtrl.ins().sendEnterMap(layer);
    // The red point is deleted on the server only if it is set, which spares a message on the
    // other openings.
    if (RedPointModel.ins().getServerRP(CHALLENGES_RED)) RedPointCtrl.ins().sendDelRPMsg(CHALLENGES_RED);
    StellarTowerCtrl.ins().sendRankStaust();
    // Registered with the same function and owner that close uses to drop it; both must match or
    // the road would go on rolling after closing.
    frames.every(this.roll, this);
  }

  override close(): void {
    super.close();
    frames.drop(this.roll, this);
    this.glow?.release();
    this.glow = null;
  }

  /** The road goes by below the heroes, without end. */
  private roll(ms: number) {
    if (!this.visible) return;
    // The step follows the time passed, not the count of frames, so the speed is the same at any
    // frame rate.
    const { img_lu_1: one, img_lu_2: two } = this.ui, step = (ms * ROAD_WHOLE) / Conf.SkyCrackBase.BgMoveTime;
    one.x -= step;
    two.x -= step;
    // A picture that has left by more than 720 goes to the right end and the other is set to
    // exactly 0. With one at -715, two at 5 and a step of 10 they reach -725 and -5, then become
    // 720 and 0, so no gap can build up from the overshoot.
    if (one.x < -ROAD) [one.x, two.x] = [ROAD, 0];
    else if (two.x < -ROAD) [one.x, two.x] = [0, ROAD];
  }

  // The map

  /** The outcome of a battle covers the map, or is about to. */
  private get isCovered() {
    return !!InBattleWin.ins() || !!Vmgr.getView('SkyCrackFightSkipFloatPanel');
  }

  /**
   * Runs for the closing of any window, so it does nothing unless an update has been held back.
   */
  private windowClosed() {
    if (this.needRefresh) this.refreshLater();
  }

  /**
   * The conditions are checked after the wait, not before it: by then the view may have left the
   * stage, another panel may cover the map, or an earlier call may have done the refresh. The flag
   * has to be cleared before updateMap, which returns at once while it is set.
   */
  @delayFrame(FRAMES)
  private refreshLater(): void {
    if (!this.stage || !this.needRefresh || this.isCovered) return;
    this.needRefresh = false;
    this.updateMap();
  }

  private updateMap() {
    const { ui, model } = this, { mapInfo, curLayer } = model;
    // Once set, the flag holds back later updates too, even when the cover has gone, until
    // refreshLater clears it. Nothing is lost, since the redraw reads the model as it is then.
    if (this.isCovered) this.needRefresh = true;
    if (this.needRefresh || !mapInfo) return;
    // A later end time than the one on show means that a new period has begun, so the window
    // expires instead of mixing two periods. On the first draw end is 0 and the check is skipped.
    // It must come before showInfo, which overwrites end through countDown.
    if (this.end && (mapInfo.end_time ?? 0) > this.end) return this.periodOver();
    this.showInfo(mapInfo);
    ui.switchPre.layer = ui.switchNext.layer = ui.boss.data = curLayer;
    const look = SkyCrackHelp.getMapLayerCnf(mapInfo.hard_cnt, curLayer);
    ui.img_bg.source = look?.BgSource ?? null;
    ui.img_lu_1.source = ui.img_lu_2.source = look?.BgSource_1 ?? null;
    // Passes for which the skin has no item are skipped. Each item gets a copy with the offset
    // added, so the model's own pass stays unchanged.
    for (const pass of mapInfo.pass_info ?? []) {
      const item = this.passItem(pass);
      if (item) item.data = { ...pass, _offset: this.offset };
    }
    this.drawWays();
    if (model.showMapBox) SkyCrackCtrl.ins().tryShowChooseTreasureView();
    this.scrollToHeroes();
    this.showFigures(mapInfo.hero_info ?? []);
  }

  private passItem({ pass_no, pass_way }: Pick<sky_crack.Pass, 'pass_no' | 'pass_way'>) {
    // The name must match the skin: pass 2 on way 3 is the part p2_w3.
    return this.part<SkyCrackPassItem>(`p${pass_no}_w${pass_way}`);
  }

  /**
   * Clears the old lines first, since each map update adds all three ways again.
   */
  private drawWays() {
    const { ways, startPos, boss } = this.ui, { model } = this;
    ways.clear();
    for (const way of WAYS) {
      const passes = model.getPassInfos(way), won = passes.filter(({ pass_state }) => pass_state).length;
      const items = passes.flatMap((pass) => this.passItem(pass) ?? []);
      // Two passes make three legs, from the start over both passes to the boss. None won gives 0,
      // one gives 1 and both give 3, because the last leg to the boss is counted along with the
      // final pass.
      ways.addWay([startPos, ...items, boss], won < passes.length ? won : won + 1);
    }
  }

  private showInfo({ hard_cnt = 0, battle_cnt = 0 }: Partial<sky_crack.S2c_MapInfo>) {
    const { labLayer, labHard, labBattleCnt, lab_tips } = this.ui, { SkyCrackBase, SkyCrackHardDegree } = Conf;
    const { DARK_COMMON_GREEN: green, DARK_COMMON_RED: red } = ColorUtil;
    const { format } = StringUtils;
    labLayer.text = format(Lang.CRACK_PASSLAYER, CommonUtils.transNumToCHN(this.model.curLayer));
    // A difficulty without a row in the table falls back to zeros and an empty name instead of
    // failing.
    const { ShowlevelPic = 0, Showlevel = '', SubHardNo = 0 } = SkyCrackHardDegree[hard_cnt] ?? {};
    labHard.runs = TextFlow(format(Lang.CRACK_M_HARD, SkyCrackHelp.colorText[ShowlevelPic], Showlevel, SubHardNo));
    // The count is green while battles are left and red at 0.
    labBattleCnt.runs = TextFlow(format(Lang.CRACK_M_BTCNT, battle_cnt > 0 ? green : red, battle_cnt, SkyCrackBase.MaxBattleCnt));
    lab_tips.runs = TextFlow(format(Lang.CRACK_M_TIPS, green, SkyCrackBase.AddBattleCnt));
    // Also stores the new end time, against which the next updateMap compares.
    this.countDown();
  }

  /** Who marches along: the player's line-up. */
  private showFigures(heroes: readonly sky_crack.Figure[]) {
    // Goes through the places, not the heroes, so that places which have become empty are hidden
    // and cleared as well.
    for (const place of PLACES) {
      const group = this.part<Group>(`grp_mod${place}`)!, hero = heroes.find(({ pos }) => pos === place);
      group.visible = !!hero;
      if (!hero) while (group.count) group.remove(group.at(0)!);
      else {
        // A figure already in the group is given the new model and kept; only an empty group gets
        // a new one, so repeated updates don't pile up figures.
        const source = { dbName: CommonUtils.getHeroModel(hero.model), aniName: RUN }, figure = group.at(0) as BaseUIEntity | undefined;
        if (figure) figure.refresh(source);
        else createDB(source, 0, 0, group, FIGURE, FIGURE);
      }
    }
  }

  /** Where the heroes are on their way. */
  private heroesAt() {
    const { model, ui } = this, way = model.mapInfo?.in_pass_way ?? 0, passes = model.getPassInfos(way);
    // The heroes stand at the last pass won before the first open one. If the third pass is the
    // first open one, ahead is 2 and they stand at index 1; if all are won, ahead is -1 and they
    // stand at the last; if none is won, index -1 finds nothing and the start is used.
    const ahead = passes.findIndex(({ pass_state }) => !pass_state), last = ahead < 0 ? passes.at(-1) : passes[ahead - 1];
    const item = last && this.passItem(last);
    return item ? SkyCrackHelp.itemPosToMap(item, ui.mapGroup) : ui.startPos;
  }

  @delayFrame(FRAMES)
  private scrollToHeroes(): void {
    // The view may have been closed during the wait of some frames.
    if (!this.stage) return;
    const { scroller, mapGroup } = this.ui, { height } = scroller, { scrollBottom } = SkyCrackHelp;
    // Puts the heroes 160 above the lower edge of the view. In a scroller 700 high on a map of
    // 1070, heroes at y 830 give min(130, 370) + 160 = 290, so they appear at 540. Heroes near the
    // top would give a negative value, which becomes 0.
    const scrollY = Math.max(0, BELOW_HEROES + Math.min(this.heroesAt().y - height, mapGroup.height - height));
    // Stops a movement still under way, which could otherwise work against the new position.
    scroller.halt();
    // The glide is shown only while the stored flag is set. The flag is cleared before the glide
    // starts, so later updates jump straight to the place.
    if (!CommonUtils.getCheckBState(scrollBottom)) return void (scroller.scrollY = scrollY);
    CommonUtils.saveCheckBState(scrollBottom, false);
    Tween.of(scroller).wait(GLIDE.wait).to({ scrollY }, GLIDE.ms);
  }

  // The end of the period

  private countDown() {
    const { counter } = this;
    this.end = this.model.mapInfo?.end_time ?? 0;
    // Without an end time there is nothing to count, and a countdown from an earlier map must not
    // run on.
    if (!this.end) return counter.stop();
    counter.start(1000 * GameSceneModel.ins().getLeftTime(this.end), (label, ms) => {
      // One day or more is written in units, less as a clock. The milliseconds are rounded down,
      // so 90500 shows as 90 seconds.
      const text = DateUtils.getFormatBySecond(Math.floor(ms / 1000), ms >= DateUtils.MS_PER_DAY ? Span.PADDED_UNITS : Span.CLOCK);
      label.runs = TextFlow(StringUtils.format(Lang.CRACK_COUNTDOWN, text));
    }, this.periodOver, this);
  }

  /**
   * Reached when the countdown runs out or when a map of a later period arrives. Stopping the
   * counter first keeps it from calling here a second time in the latter case.
   */
  private periodOver() {
    this.counter.stop();
    Toast.popTip(Lang.CRACK_RESET);
    this.expire();
  }

  // The stellar tower

  private showTower() {
    const { towerEnter, grpGlow, previewGrp, labOpen } = this.ui, { display, curLayer } = this.model, tower = StellarTowerModel.ins();
    towerEnter.visible = !!display && tower.checkIsShowEnter(curLayer);
    // The glow is made the first time the entrance is seen and reused by later refreshes; hiding
    // the entrance leaves it in place.
    if (towerEnter.visible) this.glow ??= createDB('shengyuzhisen_csm_3', 0, 0, grpGlow);
    previewGrp.visible = !!display && tower.checkIsShowPreview(curLayer);
    labOpen.visible = !!display && tower.checkIsOpen(TOWER);
  }

  private showTowerRed() {
    const reds = RedPointModel.ins();
    // The entrance and the preview button have separate red points, both read anew from the
    // server's flags on each update.
    this.ui.imgEnterRed.visible = reds.getServerRP(ENTER_RED);
    this.ui.btnPreview.red = reds.getServerRP(BOSS_RED);
  }
}

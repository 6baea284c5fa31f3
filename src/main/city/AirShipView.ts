/*
 * Builds the main city behind a cloud and lets the player drag through it and tap its buildings.
 * Each build takes the same path: onAttrUpdate sets the pictures, startCloud waits for the cloud
 * or its time limit, and cloudLoadEnd clears the old city, places the new one and schedules show
 * and openCloud. Buildings arrive one per frame through TimerMgr, so a new start must first drop
 * the timers of the last. What was placed is kept in placed and others, from which cleanAll
 * removes it. While dragging, the sky moves by a smaller share than the islands.
 */
import type { AirShipDB as AirShipDBRow } from '../../../build/types/tables';
import { frames, type Group, host, Tween, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { utilHooks } from '../../framework/util/utilHooks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { call, feature } from '../../framework/event/features';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { ActivateModel } from '../../gate/ActivateModel';
import { AirShipCommonBtnView } from './AirShipCommonBtnView';
import { AirShipDB } from './AirShipDB';
import { AirShipFireWorks } from './AirShipFireWorks';
import { AirShipHelper } from './AirShipHelper';
import { AirshipSkin } from './AirshipSkin';
import { type Building, buildings, loginRed } from './Building';
import { cityFolk } from './cityFolk';
import { CityLife } from './CityLife';
import { CityWalker } from './CityWalker';
import { Func } from '../../gate/Func';

const MUSIC = 2;
/** A cloud that does not come must not keep the city shut. */
const CLOUD_PATIENCE = 2000;
/**
 * Id of the building that addBuild remembers so that it can bob up and down.
 */
const FLOATS = 'TRIAL';
/**
 * Rows of this type rest between two plays; the others go straight to createDB.
 */
const ONCE_IN_A_WHILE = 2;
const LEFT_END = 0;
/**
 * How far the city glides on after a drag, in the units of scrollX.
 */
const GLIDE = 20;
const GLIDE_TIME = 400;
const FIREWORKS = ['MainScene_topL', 'MainScene_topR'] as const;

/** Where each building leads. */
const ENTRANCES: Readonly<Record<string, string>> = {
  ADVANCE: 'HeroRareView', SHOP: 'ShopView', MONUMENT: 'MonumentView', TAVERN: 'TavernView',
  QUEEN: 'MagicWareMainView', FORGE_HORSE: 'ForgeHouseView', ACTTREA: 'ActTreasuresHuntMainView',
  HOLYTEMP: 'HolyTempleView', CIRCLEFATE: 'MYZLMainView', OREMAIN: 'OreMainView', BADGE: 'BadgeView',
  SPIRIT: 'SpiritMainView', SOURCE_WARE: 'SourceWareMainView', ARMY_CLUB: 'LegionMainView',
};

/** The main city: islands in the evening that the player drags past, with a building for each feature. */
export class AirShipView extends BaseEuiView<typeof AirshipSkin> {
  static override skin: object = AirshipSkin;
  /**
   * The bottom bar gives a tab only to windows of this level.
   */
  static override readonly openLevel = 1;
  static override readonly navMask = 11;
  /** How far it is scrolled when it opens. */
  static readonly MainBeginX = 468;

  override bgSoundId = MUSIC;
  /** It is to be seen, and can be touched. */
  isLoad = false;
  private isFirst = true;
  /**
   * Where the drag began. It is 0 between drags, which letGo takes as no drag at all.
   */
  private dragFrom = 0;
  /** How far the sky moves when the islands do. */
  private baseRatio = 0;
  private life: CityLife | null = null;
  private cloudDB: BaseUIEntity | null = null;
  /**
   * Read once for each view; whether a building is shown or open is decided at every build.
   */
  private readonly all: Building[] = buildings();
  private placed: AirShipCommonBtnView[] = [];
  /** What stands there besides, until the city is built anew. */
  private others: Visual[] = [];
  private _trial: AirShipCommonBtnView | null = null;

  constructor() {
    super(layers.UI_MAIN);
  }

  /** A building was tapped. */
  static onEntranceClick(building: Building): void {
    const { Id, FunId, LoginRed } = building;
    const { checkRole, isUnlocked } = ActivateUtils.isRoleGradeUnloced(FunId);
    // Here the check may tell the player what is missing, unlike in initView of a building, which
    // passes false and stays silent.
    if (checkRole && !isUnlocked && !ActivateUtils.checkIdAndTip(FunId)) return;
    // Only a tap that gets past the lock counts as a visit and puts out the dot.
    if (LoginRed) RedPointModel.ins().removeLoginRP(loginRed(building));
    const window = ENTRANCES[Id];
    if (window) void Vmgr.openNamed(window);
    else console.error(`The building "${Id}" leads nowhere`);
  }

  override initUI(): void {
    super.initUI();
    const { allScroller, grpScene } = this.ui;
    // The scroller's own throw is switched off, since letGo does the gliding and keeps it within
    // the ends.
    allScroller.throwSpeed = 0;
    allScroller.alpha = 0;
    // Nothing can be tapped until show has run, because the buildings are not yet in place.
    grpScene.childrenTouchable = false;
    this.life = new CityLife(this.ui);
    this.settle();
    // The first build goes the same way as a change of decoration.
    this.onAttrUpdate();
  }

  override open(): void {
    super.open();
    if (ActivateModel.ins().funcIsOpen(Func.INVEST, false, false)) call('PassinvestCtrl.requestAllInvest');
    call('ShopCtrl.sendInvalidShop');
    if (ActivateModel.ins().funcIsOpen(Func.LEGION_BOSS, false)) call('LegionBossCtrl.sendMainUi');
    if (host.page['screenCastHide']) this.hideUI4GM();
    // Skipped at the first opening and asked at each later one.
    if (!this.isFirst) call('LimitRankCtrl.isTowerRankPushView', true);
    this.isFirst = false;
    const contests = feature('ArenaPreviewModel');
    if (contests?.isCanReq) {
      // Noted before the request goes out, so the model knows the time of the latest one.
      contests.lastReqTime = frames.now;
      call('ArenaPreviewCtrl.reqArenaPrevInfos');
    }
    call('TowerCtrl.reqTowerNum');
    for (const ctrl of ['SkyCrackCtrl', 'FateTempleCtrl', 'RuneSpiritCtrl']) call(`${ctrl}.sendGuideSkipNeedData`);
  }

  override close(): void {
    super.close();
    this.cleanAll();
  }

  /** The boards look again whether something waits. */
  updateRP(): void {
    for (const { comName } of this.placed) comName.updateRP();
  }

  /** For pictures of the game: the bars go or come back. */
  @delayFrame(3)
  hideUI4GM(): void {
    // The flag is read when the delayed body runs, so several quick changes end in the last state.
    // Bars that do not exist are passed over.
    const shown = !host.page['screenCastHide'];
    for (const bar of ['ComGroupTop', 'MainUIView', 'MainBottomNavBar'] as const) Vmgr.getView(bar)?.setVisible(shown);
  }

  /** Another decoration of the city: it is built anew behind the cloud. */
  onAttrUpdate(): void {
    const suit = this.suit;
    const { baseBg, buildImg, buildImg2, buildImg3 } = this.ui;
    // img_zhucheng_beijing4{,_2}_jpg img_zhucheng_beijing{1..3}{,_2}_png
    baseBg.source = `img_zhucheng_beijing4${suit}_jpg`;
    [buildImg, buildImg2, buildImg3].forEach((image, i) => (image.source = `img_zhucheng_beijing${i + 1}${suit}_png`));
    this.startCloud();
  }

  /** Places one building; nothing when it does not stand there yet. */
  addBuild(layer: Group, building: Building): AirShipCommonBtnView | undefined {
    // A building without an opening day gets 0 and is not held back by the server's age.
    const { Name, GuideKey, BuildName, OpenDay = 0, PosBuild: [x, y], Scale: [scaleX, scaleY] } = building;
    const view = new AirShipCommonBtnView(RoleModel.ins().choose);
    // The guide finds it there, also one that is still to come.
    if (GuideKey) Object.assign(this, { [GuideKey]: view });
    if (!view.comName || utilHooks.serverOpenDay() < OpenDay) return undefined;
    // The name is what getUIChildByName searches for.
    Object.assign(view, { name: Name, x, y, scaleX, scaleY });
    view.comName.initCfgData(building);
    view.comName.initAirData(BuildName);
    layer.add(view);
    // Has to come before addDG, which reads the building that is stored here.
    view.initView(building);
    view.addDG();
    this.placed.push(view);
    if (building.Id === FLOATS) this._trial = view;
    return view;
  }

  cleanAll(): void {
    // The bobbing tween runs in an endless loop and would go on moving a building that has been
    // removed.
    if (this._trial) Tween.stop(this._trial);
    this._trial = null;
    for (const one of [...this.placed, ...this.others]) one.removeSelf();
    this.placed = [];
    this.others = [];
  }

  protected override addEvents(): void {
    const { allScroller } = this.ui;
    const role = RoleModel.ins();
    this.refreshOn(this.updateRP, RedPointModel.ins().postServerRPUpdate);
    // The time of the decoration's activity and the choice itself can both change which city is to
    // be seen, so both lead to a new build.
    this.observe(role.sfDecorationActTimeInfo, this.onAttrUpdate);
    this.observe(role.sfDecorationChoose, this.onAttrUpdate);
    this.observe(ActivateModel.ins().postNewOpenFunc, (ids: number[] = []) => {
      if (ids.includes(Func.STONES)) call('MYZLCtrl.sendMainUI');
    });
    // A finger put down during the glide takes over at once; otherwise the tween would pull
    // against the drag.
    this.addEUIEvent(allScroller, 'down', () => Tween.stop(allScroller));
    this.addEUIEvent(allScroller, 'dragStart', () => (this.dragFrom = allScroller.scrollX));
    this.addEUIEvent(allScroller, 'scroll', this.dragged);
    this.addEUIEvent(allScroller, 'dragEnd', this.letGo);
    // Paired with the drop in leftStage, without which the city would go on being moved off the
    // stage.
    frames.every(this.live, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    frames.drop(this.live, this);
  }

  protected override resized(): void {
    // The sky's share depends on the width of the view, so it is worked out anew.
    this.measure();
  }

  /** What the names of its pictures carry: nothing in the plain city. */
  private get suit() {
    // Decoration 2 gives _2, while 1 gives an empty string and so the plain picture names.
    const { choose } = RoleModel.ins();
    return choose > 1 ? `_${choose}` : '';
  }

  private live() {
    if (this.visible) this.life?.move();
  }

  // Opening

  private startCloud() {
    const timers = TimerMgr.ins();
    // What was still to be built belongs to the city before.
    timers.removeAll(this);
    // If the decoration changes before the last cloud has opened, that cloud is still held here
    // and is replaced.
    this.cloudDB?.removeSelf();
    // dragon/ui/CloudDeispersal2{,_2}
    const cloud = { dbName: `CloudDeispersal2${this.suit}`, aniName: 'effect2', onLoad: () => this.cloudLoadEnd() };
    this.cloudDB = createDB(cloud, 360, 780, this.ui.cloud);
    // Whichever comes first, the loaded cloud or this timer, continues the build.
    timers.delayTimer(CLOUD_PATIENCE, this.cloudLoadEnd, this);
  }

  private cloudLoadEnd() {
    const timers = TimerMgr.ins();
    // Read now, because show clears the flag before the cloud opens.
    const isFirst = AirShipHelper.showOpen;
    const frame = 1000 / (isFirst ? 40 : 60);
    // With the cloud there, the time limit must not start a second build.
    timers.remove(this.cloudLoadEnd, this);
    // Neither a late cloud nor its next animation builds the city again.
    this.cloudDB?.onLoad();
    // The old city stays until this moment, when the cloud covers it or the wait is over.
    this.cleanAll();
    this.addEffects();
    this.initView();
    timers.delayTimer(3 * frame, this.show, this);
    // The first time a frame lasts 25 ms: show comes after 75 ms and the cloud opens after 18
    // frames, 450 ms. Later a frame is about 16.7 ms, giving 50 ms and, after 8 frames, about 133
    // ms.
    timers.delayTimer((((isFirst ? 120 : 70) - 30) / 5) * frame, this.openCloud, this);
  }

  private show() {
    // Has to be asked before the next line clears the flag.
    if (AirShipHelper.showOpen) this.floatTrial();
    AirShipHelper.showOpen = false;
    this.ui.grpScene.childrenTouchable = true;
    this.isLoad = true;
    Tween.of(this.ui.allScroller).to({ alpha: 1 }, 1000);
  }

  private openCloud() {
    this.cloudDB?.loopOnce().refresh({ aniName: 'effect3' });
    // The cloud plays its last animation by itself. Letting go of it here keeps a later startCloud
    // from removing it halfway.
    this.cloudDB = null;
  }

  private floatTrial() {
    const trial = this._trial;
    if (!trial) return;
    const { y } = trial;
    // One round takes 3600 ms. The long middle part covers 10 in 1800 ms and the outer ones 5 in
    // 900 ms, and it ends at the starting height, so the loop has no jump.
    Tween.of(trial, { loop: true }).to({ y: y + 5 }, 900).to({ y: y - 5 }, 1800).to({ y }, 900);
  }

  // The city

  private addEffects() {
    const rows: AirShipDBRow[] = Object.values(Conf.AirShipDB);
    for (const { IsShow, Suit, Type, Name, Info: { l, x, y, sx, sy, interval } } of rows) {
      const layer = this.part<Group>(`layer_${l}`);
      // Rows for another decoration, switched off or naming a layer that the skin lacks are left
      // out.
      if (!IsShow || Suit !== RoleModel.ins().choose || !layer) continue;
      const effect = Type === ONCE_IN_A_WHILE ? new AirShipDB(Name, interval) : createDB(Name);
      // Kept in others so that the next cleanAll takes the effects away with the buildings.
      this.others.push(layer.add(Object.assign(effect, { x, y, scaleX: sx, scaleY: sy })));
    }
  }

  private initView() {
    const { allScroller, layer_5: layer, grpMap, grpFolk, grpScene } = this.ui;
    if (call('GuideCtrl.isAirShipViewGuide')) grpScene.childrenTouchable = false;
    // Invisible again on a rebuild as well, until show fades the city in.
    allScroller.alpha = 0;
    const shown = this.all.filter(({ IsShow }) => IsShow);
    // The index is the delay in frames, which spreads the work. When this method returns, placed
    // is therefore not yet complete.
    if (!layer) PHPReportAPI.ins().error(`[AirShipView],当前对象为空${this.count}`);
    else shown.forEach((building, i) => TimerMgr.ins().setDelayFrame(i, this.addBuild, this, [layer, building]));
    // Set before measure, which moves the sky according to it.
    allScroller.scrollX = AirShipView.MainBeginX;
    this.measure();
    for (const { model, from, to, y } of cityFolk()) this.others.push(grpFolk.add(new CityWalker(model, from, to, y)));
    FIREWORKS.filter((name) => Conf.FireWorksArena[name]?.isOn).forEach((name, i) => {
      this.others.push(grpMap.add(Object.assign(new AirShipFireWorks(name), { bottom: 0, [i ? 'right' : 'left']: 0 })));
    });
  }

  // Dragging

  private measure() {
    const { baseBg, grpScene } = this.ui;
    const width = this.width;
    // With a sky of 1140, a view of 720 and islands of 2120, the share is 420 / 1400 = 0.3, so
    // scrolling by 100 moves the sky by 30. The lower bound of 1 prevents a division by zero when
    // the islands are no wider than the view.
    this.baseRatio = Math.max(0, baseBg.width - width) / Math.max(1, grpScene.width - width);
    this.follow();
  }

  /** The sky follows the islands. */
  private follow() {
    this.ui.baseGroup.x = -this.ui.allScroller.scrollX * this.baseRatio;
  }

  private get _limitMax() {
    // The greatest scroll position; 0 if the islands fit into the view.
    return Math.max(0, this.ui.grpScene.width - this.ui.allScroller.width);
  }

  private dragged() {
    const { allScroller } = this.ui;
    // The picture ends there.
    if (allScroller.scrollX > this._limitMax) allScroller.scrollX = this._limitMax;
    // The left end gives way once the function beyond the city is open, so scrollX may then be
    // negative.
    if (allScroller.scrollX < LEFT_END && !ActivateModel.ins().funcIsOpen(Func.CITY_BEYOND, false)) allScroller.scrollX = LEFT_END;
    // Comes after both limits, so the sky never follows a position that was taken back.
    this.follow();
  }

  /** It glides on a little the way that it was dragged. */
  private letGo() {
    const { allScroller } = this.ui;
    const from = this.dragFrom;
    const at = allScroller.scrollX;
    this.dragFrom = 0;
    // No glide without a recorded start, at or past an end, or when the city came back to where it
    // was. A drag that began exactly at 0 also counts as having no start.
    if (!from || at <= LEFT_END || at >= this._limitMax || at === from) return;
    // Dragged from 468 to 568, it glides to 588; 5 before the right end, it goes only those 5.
    const scrollX = Math.max(LEFT_END, Math.min(this._limitMax, at + Math.sign(at - from) * GLIDE));
    allScroller.halt();
    // The sky is moved at each step of the tween, so it keeps pace during the glide as well.
    Tween.of(allScroller, { onStep: () => this.follow() }).to({ scrollX }, GLIDE_TIME, 'backOut');
  }
}

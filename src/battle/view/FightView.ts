import { frames, Group, host, Random, stage } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { Log } from '../../framework/util/Log';
import { RES_DIR_DB_UI } from '../../framework/util/resDirs';
import { BaseSpriteView } from '../../framework/view/BaseSpriteView';
import { bringPictures, inPatience } from '../../framework/view/bringPictures';
import { tellFailure } from '../../framework/view/loadResource';
import { StageUtils } from '../../framework/view/StageUtils';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { Lock, type LockState } from '../../main/bottom/lock';
import { awaitBattle, battleArrived } from '../curtain/awaitBattle';
import { FightCtrl } from '../flow/FightCtrl';
import { type FightResult, FightModel } from '../flow/FightModel';
import type { Finish } from '../flow/FightStarts';
import type { Params } from '../flow/Mode';
import type { Outcome } from '../result/Outcome';
import { Battle, type Goal } from '../sim/Battle';
import { dataHooks } from '../sim/data/dataHooks';
import { ParseFightData } from '../sim/data/ParseFightData';
import type { FightEntityData, FightTeamData } from '../sim/data/FightTeamData';
import type { DisplayRecord, StartRecord } from '../sim/data/StartRecord';
import type { BaseEntity } from '../sim/entity/BaseEntity';
import { FightConst } from '../sim/FightConst';
import { FightType, isEndless } from '../sim/fightTypes';
import type { BattleRecord } from '../sim/record/FightRecord';
import { Blows } from './effects/Blows';
import { Effects } from './effects/Effects';
import { Floats } from './effects/Floats';
import { Shake } from './effects/Shake';
import { Sounds } from './effects/Sounds';
import { Bodies } from './field/Bodies';
import { BuffEffects } from './field/BuffEffects';
import { FightBgView, fieldTop } from './field/FightBgView';
import { layer } from './field/layer';
import { FightArt } from './FightArt';
import { FightDriver } from './FightDriver';
import { FightPort } from './FightPort';
import { reportFinish } from './reportFinish';
import type { BaseFightUI } from './hud/BaseFightUI';
import { FightUIView } from './hud/FightUIView';
import { HUD_SKELETONS, hudArtOf } from './hudArtOf';
import { loadActions } from './loadActions';
import { soundsOf } from './soundsOf';
import { FightStart } from './start/FightStart';
import { type FightStartEffetcView, StartForm } from './start/FightStartEffetcView';
import { tellCutOut } from './tellCutOut';

/** Fight types whose battles end without a word to the server. */
const SILENT = [6, 26, 27, 28, 29, 30, 100];
/** Lines for the developers. */
const CUT_OUT = 76;
const CUT_IN = 77;
const AFTER_COUNTDOWN = 1000;
const SCALES: Readonly<Record<number, number>> = { 2: FightConst.TIME_SCALE_2, 4: FightConst.TIME_SCALE_4 };

/**
 * A battle as the player sees it. The battle decides everything by itself: this lets time pass in it, reads it when a
 * frame is drawn, and hands what it tells to those who show it. The views of modes change the methods below.
 */
export class FightView extends BaseSpriteView {
  static override readonly navMask = 8;
  static override readonly openLevel = 2;
  /** The fight type of a mode's view; the others take that of their start record. */
  static readonly fightType: number | undefined;
  /** The window of its result, and the small one where it has ended behind other screens. */
  static readonly result: WindowName = 'BaseFightResult';
  static readonly floatPanel: WindowName = 'ResultFloatPanel';
  /** What lies around the field. */
  static readonly hud: new (view: any) => BaseFightUI = FightUIView;
  /** May the player go to other screens meanwhile? */
  static readonly lock: LockState = Lock.FREE;

  /** The battle that is shown; `show` puts the next one in its place. */
  battle!: Battle;

  // What lies on the field, back to front. The camera moves all but the first and what belongs to the screen.
  readonly _bgLayer = this.add(new FightBgView());
  readonly _effBackLayer = this.add(layer());
  readonly _entityBackLayer = this.add(layer());
  readonly _entityLayer = this.add(layer());
  readonly _headLayer = this.add(layer());
  readonly _entityFrontLayer = this.add(layer());
  readonly _effFrontLayer = this.add(layer());
  readonly _floatLayer = this.add(layer());
  readonly _uiContainer = this.add(new Group());
  protected readonly moving = [
    this._entityBackLayer, this._entityLayer, this._headLayer, this._entityFrontLayer, this._floatLayer,
  ];

  // Who shows it
  readonly art = new FightArt();
  readonly bodies = new Bodies(this.art, this._entityLayer, this._headLayer);
  readonly buffEffects = new BuffEffects(this.art, this.bodies);
  readonly effects = new Effects(this.art, this.bodies, this._entityFrontLayer, this._effBackLayer);
  readonly floats = new Floats(this.bodies, this._floatLayer);
  readonly shake = new Shake();
  readonly sounds = new Sounds();
  readonly blows = new Blows(this.bodies, this.shake, this.sounds);
  _UILayer!: BaseFightUI;

  /** Does a countdown come before the battle? */
  protected readonly _isCountDown: boolean = false;
  protected readonly port = new FightPort(this);
  private readonly beginning = new FightStart();
  private readonly driver = new FightDriver();
  protected readonly _fightModel = FightModel.ins();
  /** Did the battle begin by itself? */
  private wasAuto = true;
  private _timeScale = 1;
  private _isCutOut = false;
  private _isSkipFight = false;
  private _isStartFight = false;
  /** The rest of the battle is played at once. */
  private isRushing = false;
  private lastCameraX = 0;
  /** What the server has said of this battle. */
  fightResult: FightResult | undefined;
  private readonly _upLoadRecord: BattleRecord[] = [];
  /** Milliseconds that each battle of this window has; 0 for as many as usual. */
  private fullTime = 0;
  /** The server has been told how the battle ended, and did not take it. */
  private isReported = false;
  private isRefused = false;
  protected isClosed = false;

  constructor(
    parent: Group | null, protected _fightData: StartRecord,
    protected _fightDisplay: DisplayRecord = FightCtrl.ins().getDisplayOf(_fightData),
  ) {
    super(parent);
    // Its skeletons are its own, and cheap to hide.
    this.enabledVisibleDB = false;
  }

  // The beginning

  override loadResource(ready: (args: unknown[]) => void): void {
    if (!this.isIdleFight()) awaitBattle(this);
    loadActions().then(() => super.loadResource(ready), (error) => {
      tellFailure(error);
      Vclose(this);
    });
  }

  override initUI(): void {
    super.initUI();
    this.setTimeScale(this.firstSpeed);
    this._UILayer = this._uiContainer.add(this.setFightUI());
    this._UILayer.initUI();
    stage.on('resize', this.setStageOffset, this);
    this.setStageOffset();
    // Older battles hear it; this one listens from now on.
    if (!this.isIdleFight() && this.getFightType() !== FightType.NONE) this._fightModel.cutOutFight();
  }

  /** Endless battles have a speed of their own, and the idle one stays calm. */
  private get firstSpeed(): number {
    if (this.isIdleFight()) return 1;
    return isEndless(this.getFightType()) ? Conf.EndlessFightCnf.Veloticy : this._fightModel.fightTimeScale;
  }

  override initData(): void {
    super.initData();
    Log.clear_f(this.getFightType());
    this.setFightData();
    SoundMgr.ins().playBattleSoundBg(this.getFightType());
    frames.every(this.pass, this);
    const model = this._fightModel;
    model.onEv('EVENT_FIGHT_RESULT', (fid: string) => fid === this.fid && this.takeResult(), this);
    model.onEv('EVENT_FIGHT_REFUSED', (fid: string) => fid === this.fid && this.endWithoutResult(), this);
    model.onEv('EVENT_NEXT_FIGHT', this.nextFight4CutOut, this);
    model.onEv('EVENT_NEXT_FIGHT_QUEUE', this.nextFightQueue4CutOut, this);
    model.onEv('EVENT_CLOSE_FIGHT', (type: number) => type === this.getFightType() && Vclose(this), this);
    model.onEv('EVENT_CUT_OUT_FIGHT', () => this.isIdleFight() || this.cutOutFight(true), this);
    model.dispatch('EVENT_BATLE_OPEN');
  }

  override open(..._args: readonly unknown[]): void {
    super.open();
    this.lockTabs(this.kind.lock);
    if (host.page['screenCastHide']) this.hideUI4GM();
  }

  /** Hides what lies around the field from those who film it, or shows it again. */
  hideUI4GM(): void {
    if (this.isIdleFight()) return;
    TimerMgr.ins().setDelayFrame(3, () => {
      const isShown = !host.page['screenCastHide'];
      this._UILayer.visible = isShown;
      Vmgr.getView('MainBottomNavBar')?.setVisible(isShown);
    }, this, []);
  }

  private lockTabs(lock: LockState) {
    if (this.kind.lock !== Lock.FREE) Vmgr.getView('MainBottomNavBar')?.touchType(lock, this);
  }

  protected setFightUI(): BaseFightUI {
    return new this.kind.hud(this);
  }

  /** Makes the battle, and shows it. */
  protected setFightData(): void {
    this.fullTime = this._fightData.time ?? 0;
    this.show(this.makeBattle());
  }

  /** The battle of a start record. Those that follow in this window have as much time as the first one. */
  protected makeBattle(start = this._fightData, display = this._fightDisplay): Battle {
    const { port, fullTime: time } = this, { enc_key, rage_multi: rageMulti = 0 } = start;
    const random = new Random(enc_key ?? null), fightType = this.getFightType();
    const data = this.teamsOf(start, display, random), goal = this.goalOf(display);
    return new Battle(data, { random, fightType, time, rageMulti, port, ...(goal && { goal }) });
  }

  /** Who fights. */
  protected teamsOf(start: StartRecord, display: DisplayRecord, random: Random): FightTeamData {
    return ParseFightData.createTeamData(start, { ...display }, this.getFightType(), random);
  }

  protected displayOf(start: StartRecord): DisplayRecord {
    return FightCtrl.ins().getDisplayOf(start);
  }

  /** What ends a battle of this mode before a side has fallen. */
  protected goalOf(_display: DisplayRecord): Goal | undefined {
    return undefined;
  }

  /** The next battle takes the field. It may have been made before, so that it is loaded already. */
  nextFightStart(start: StartRecord, battle?: Battle): void {
    const { checkEndCnt } = this.battle;
    this.battle.stop();
    this._fightData = start;
    this._fightDisplay = this.displayOf(start);
    this.fightResult = undefined;
    this.isReported = this.isRefused = this._isSkipFight = false;
    const next = battle ?? this.makeBattle();
    next.checkEndCnt = checkEndCnt;
    this.show(next);
  }

  /** Shows a battle from its beginning. */
  show(battle: Battle): void {
    this.clearField();
    this._fightModel.noteProgress();
    if (!battle.isRecordFight) battle.isAuto = this.battle?.isAuto ?? (!this.isIdleFight() && this._fightModel.fightAuto);
    this.wasAuto = battle.isAuto;
    this.battle = battle;
    this._isStartFight = this._isSkipFight = false;
    this.lastCameraX = battle.camera.x;
    this._bgLayer.init(battle.mapId);
    this._UILayer.init();
    this.setFightStartView();
    void this.loadArt(battle).then(() => {
      // Another one may have come, or the player has gone.
      if (this.battle !== battle || battle.isEnd) return;
      battleArrived(this);
      this.loadAllHeroComplete();
    });
  }

  protected setFightStartView(): void {
    this.beginning.prepare(this._UILayer);
    this.initStartLayer();
  }

  /** What the start effect says. */
  protected initStartLayer(): void {
    const { round } = this;
    this._startEffLayer!.init(round ? StartForm.NUMBERED : StartForm.PLAIN, round);
  }

  /** Nothing once it has played. */
  protected get _startEffLayer(): FightStartEffetcView | null {
    return this.beginning.effect;
  }

  /** Nothing loads once the battle runs. What cannot be had keeps nobody waiting. */
  protected async loadArt(battle: Battle): Promise<void> {
    const { heroes, ids } = soundsOf(battle), sounds = SoundMgr.ins().prepare(heroes, ids), pictures = hudArtOf(battle);
    const hud = HUD_SKELETONS.map((name) => this.art.load(RES_DIR_DB_UI, name));
    await Promise.all([this.bodies.load(battle), this.art.preload(battle), bringPictures(pictures), ...hud]);
    await inPatience(sounds);
    await this.art.drawOnce(this._effBackLayer, pictures);
  }

  /** Somebody joins the battle that runs. He waits outside the field until his body is there. */
  protected addHero(record: FightEntityData, isB: boolean): BaseEntity {
    const { battle } = this, entity = battle.entityMgr.addOneEntity(record, isB);
    void Promise.all([this.bodies.load(battle), this.art.preloadOne(record)]).then(() => {
      if (this.battle === battle && !battle.isEnd) this.addOneHeroComplete(entity);
    });
    return entity;
  }

  protected addOneHeroComplete(_entity: BaseEntity): void {}

  /** Brings what shows somebody who will join. */
  protected preloadDb(record: FightEntityData): void {
    void this.art.preloadOne(record).then(() => this.preloadDBComplete());
  }

  protected preloadDBComplete(): void {}

  protected loadAllHeroComplete(): void {
    if (this._isStartFight) return;
    this.battle.onEntrance(false, () => this.onEntranceComplete());
    if (this._isCountDown) this.beginning.countDown(() => this.onCountDownComplete());
  }

  /** The number that the battle is announced with; 0 where it has none. */
  protected get round(): number {
    return 0;
  }

  protected onEntranceComplete(): void {
    if (!this._isCountDown) this.playStart();
  }

  protected onCountDownComplete(): void {
    this.beginning.after(AFTER_COUNTDOWN, () => this.playStart());
  }

  private playStart() {
    if (this.getFightType() === FightType.GUILD_ADVENTURE) this.onStartEffComplete();
    else this._startEffLayer?.setTime2Play(() => this.onStartEffComplete());
  }

  /** Says that the next battle of this window begins; at once where nobody looks. */
  protected announce(then: () => void): void {
    if (!this.isSeen) return then();
    this.setFightStartView();
    this._startEffLayer!.setTime2Play(then);
  }

  protected onStartEffComplete(): void {
    if (this._isStartFight) return;
    this.endStart();
    this.runFight();
  }

  /** Nothing comes before the battle any more. */
  protected endStart(): void {
    this._isStartFight = true;
    this.beginning.end();
  }

  protected runFight(): void {
    this.battle.runFight();
    this._UILayer.showSkipG();
  }

  // A frame

  /** Lets a frame of that length pass. */
  protected pass(ms: number): void {
    const { battle, driver } = this;
    for (let left = driver.stepsIn(ms); left > 0; left--) {
      if (left === 1) this.keepPlaces();
      // Between the steps of the battle: whatever it says, the same battle begins.
      if (!battle.isManualPause) this.beginning.step(FightConst.FRAME_INTERVAL);
      battle.step();
    }
    if (this.isSeen) this.draw(battle.isManualPause ? 0 : driver.passed);
    else this.clearMoments();
  }

  private keepPlaces() {
    this.lastCameraX = this.battle.camera.x;
    this.bodies.keepPlaces();
  }

  /** Draws what so many milliseconds of the battle have changed. */
  protected draw(ms: number): void {
    const { battle, driver: { rest }, shake, lastCameraX } = this;
    const cameraX = lastCameraX + (battle.camera.x - lastCameraX) * rest;
    shake.draw(ms);
    this.bodies.draw(rest, cameraX, ms);
    this.buffEffects.draw(ms);
    this.effects.draw(ms, battle);
    this.floats.draw(ms);
    this._UILayer.tick(ms);
    this._bgLayer.draw(cameraX - shake.x);
    for (const one of this.moving) {
      one.x = shake.x - cameraX;
      one.y = shake.y;
    }
  }

  /** Does anybody look? Where not, the battle goes on and nothing of it is drawn. */
  get isSeen(): boolean {
    return this.visible && !this._isCutOut && !this.isRushing && !frames.hidden;
  }

  // What others ask and order

  getFightType(): number {
    return this.kind.fightType ?? this._fightData.battle_type ?? 0;
  }

  /** The id of the battle; none where the server knows nothing of it. */
  get fid(): string | undefined {
    return this._fightData.fid;
  }

  /** What `openFight` was given behind the fight type. */
  protected get fightParams(): Params {
    return FightCtrl.ins().getParams(this.getFightType()) ?? [];
  }

  /** Is it the battle behind the main screen, which never ends? */
  isIdleFight(): boolean {
    return this.getFightType() === FightType.IDLE;
  }

  /** Is its outcome known? */
  get isFinish(): boolean {
    return this.battle.isFinish;
  }

  /** What the server sent for it. */
  get startRecord(): StartRecord {
    return this._fightData;
  }

  /** The milliseconds that are left. */
  getRealTime(): number {
    return this.battle._realTime;
  }

  /** The chosen speed: 1, 2 or 4. */
  setTimeScale(speed: number): void {
    this._timeScale = speed;
    this.driver.scale = SCALES[speed] ?? 1;
  }

  getTimeScale(isReal = true): number {
    return isReal ? this.driver.scale : this._timeScale;
  }

  setAuto(on: boolean): void {
    this.battle.command({ do: 'auto', on });
  }

  isAuto(): boolean {
    return this.battle.isAuto;
  }

  /** The player's own pause; wind-ups pause the battle by themselves. */
  pauseFight(): void {
    this.battle.command({ do: 'pause' });
    this.sounds.stop();
  }

  resumeFight(): void {
    this.battle.command({ do: 'resume' });
  }

  /** Plays the rest of the battle at once. */
  skipFight(): void {
    if (this._isSkipFight) return;
    this._isSkipFight = this.isRushing = true;
    battleArrived(this);
    if (!this._isStartFight) {
      this.battle.onEntrance();
      this.onStartEffComplete();
    }
    this.battle.play();
    this.isRushing = false;
    this.sounds.stop();
  }

  get isCutOut(): boolean {
    return this._isCutOut;
  }

  /** Another battle takes the screen, or gives it back. This one goes on. */
  cutOutFight(cut: boolean): void {
    if (this._isCutOut === cut) return;
    if (cut && this.getFightType() === FightType.MAP_ADVENTURE) tellCutOut();
    dataHooks.log(cut ? CUT_OUT : CUT_IN);
    this.sounds.stop();
    if (cut && this.endsWhenCutOut) return Vclose(this);
    // The one in front goes behind.
    if (!cut) this._fightModel.cutOutFight();
    this._isCutOut = cut;
    for (let i = 0; i < this.count; i++) this.at(i)!.visible = !cut;
  }

  /** Nothing comes of it any more: it need not wait for the player to look again. */
  private get endsWhenCutOut(): boolean {
    const type = this.getFightType();
    return this.isRefused || type === FightType.DEMO || type === FightType.FRIEND
      || (type === FightType.NONE && !!this.battle?.isRecordFight);
  }

  // What the battle tells; modes hear more of it

  onHPChange(entity: BaseEntity, hp: number, shield: number): void {
    this._UILayer.onHPChange(entity, hp, shield);
  }

  /** In the idle battle an award lies where somebody falls. */
  onEntityDie(entity: BaseEntity): void {
    if (!this.isIdleFight()) return;
    const { _x, _ry, info, battle } = entity, tall = this.bodies.of(entity)?.tall ?? 0;
    this._fightModel.onIdleShowAward(_x - battle.camera.x, _ry - tall / 2, info._posId);
  }

  onTriggerPassive(_entity: BaseEntity, _passiveSkillId: number): void {}

  /** A hint for so many milliseconds that a rage skill is ready. */
  showRageGuide(_ms: number): void {}

  /** The outcome is known: 1 won, 0 lost. */
  onFightFinish(_result: number): void {
    this._UILayer.stopTime();
    // Its code comes while the last ones fall. What is missing is told when it opens.
    void viewCode.load(this.kind.result).catch(() => {});
  }

  /** All is over: the server hears of it. */
  onFightEnd(result: number): void {
    if (this._fightData.fid && this.checkNeedRequestResult()) this.requestResult(result);
  }

  protected checkNeedRequestResult(): boolean {
    return !SILENT.includes(this.getFightType());
  }

  /** Tells the server the outcome; modes may say another one than that of the battle. */
  protected requestResult(result: number): void {
    this.isReported = true;
    const report = reportFinish(this.battle, this._fightData, this.wasAuto, result, this.tellFinish);
    if (report) this._upLoadRecord.push(report);
  }

  /** The question by which the server hears of it. */
  protected readonly tellFinish = (finish: Finish): void => FightCtrl.ins().requestBattleFinish(finish);

  /** The records of the battles that it has shown, one after another. */
  getUpLoadRecord(): readonly BattleRecord[] {
    return this._upLoadRecord;
  }

  /** Those of the next battles are told apart from them. */
  protected nextFightCleanRecord(): void {
    this._upLoadRecord.length = 0;
  }

  /** Is the result of that type the one of this battle? */
  getIsCurrFightFinish(): boolean {
    return !!this.fid && this._fightModel.getFightResult(this.getFightType())?.fid === this.fid;
  }

  private takeResult() {
    this.fightResult = this._fightModel.getFightResult(this.getFightType());
    this.onFightResult();
  }

  /** Nothing comes of it, because the server does not take the result or has forgotten the battle: the player can leave. */
  protected endWithoutResult(): void {
    this.isRefused = true;
    if (this.isClosed) return;
    if (this.isCutOut) Vclose(this);
    else this._UILayer.showWayOut();
  }

  /** The next battle of that type begins here; without one it is over. */
  nextFight4CutOut(start: StartRecord | undefined, type: number): void {
    if (type !== this.getFightType()) return;
    if (!start) return Vclose(this);
    if (this.battle.isRecordFight) return;
    this.nextFightCleanRecord();
    this.nextFightStart(start);
  }

  nextFightQueue4CutOut(_starts: readonly StartRecord[] | undefined, _type: number): void {}

  /** The server has answered: what lies over the battle goes, and the result comes. */
  protected onFightResult(): void {
    for (const over of ['ArraySystemListPanel', 'GuideView1', 'ArrayTipsView'] as const) Vclose(over);
    this.openResultView();
  }

  protected openResultView(...more: unknown[]): void {
    if (this.isCutOut) this.openFloatPanel(this.outcome());
    else void Vmgr.openNamed(this.kind.result, [this, ...more]);
  }

  private openFloatPanel(outcome: Outcome) {
    void Vmgr.openNamed(this.kind.floatPanel, [outcome]);
  }

  /** What the small window of its result is opened with. */
  protected outcome(): Outcome {
    return { type: this.getFightType(), view: this, resultData: this.fightResult, record: this.battle.record };
  }

  private get kind() {
    return this.constructor as typeof FightView;
  }

  // The end

  override close(...args: unknown[]): void {
    super.close(...args);
    this.isClosed = true;
    this.lockTabs(Lock.FREE);
    // Who leaves after the last blow has still won.
    if (this.battle?.isFinish) this.skipFight();
    if (this.isReported && !this.fightResult && !this.isRefused) this.showResultLater();
    battleArrived(this);
    this.endStart();
    this._fightModel.dispatch('EVENT_BATLE_CLOSE');
    this.battle?.stop();
    frames.drop(this.pass, this);
    stage.off('resize', this.setStageOffset, this);
    this.clearField();
    this.art.close();
  }

  /** The answer is still on its way: the small window shows it when it comes. */
  protected showResultLater() {
    const { fid } = this, { view: _, ...outcome } = this.outcome(), later = {}, model = this._fightModel;
    model.onEv('EVENT_FIGHT_REFUSED', (refused: string) => refused === fid && model.removeAll(later), later);
    model.onEv('EVENT_FIGHT_RESULT', (answered: string) => {
      if (answered !== fid) return;
      model.removeAll(later);
      this.openFloatPanel({ ...outcome, resultData: model.getFightResult(outcome.type) });
    }, later);
  }

  private clearField() {
    this.clearMoments();
    this.buffEffects.clear();
    this.bodies.clear();
  }

  /** What was in flight is over when somebody looks again. */
  private clearMoments() {
    this.effects.clear();
    this.floats.clear();
  }

  private setStageOffset() {
    if (this.isIdleFight()) return;
    this.y = fieldTop();
    Object.assign(this._uiContainer, { y: -this.y, width: stage.width, height: StageUtils.uiRoot.height });
  }
}

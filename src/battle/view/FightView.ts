import { frames, Group, Random, stage } from '../../engine';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { RES_DIR_DB_EFFECT } from '../../framework/util/resDirs';
import { BaseSpriteView } from '../../framework/view/BaseSpriteView';
import { tellFailure } from '../../framework/view/loadResource';
import { StageUtils } from '../../framework/view/StageUtils';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { FightCtrl } from '../flow/FightCtrl';
import { type FightResult, FightModel } from '../flow/FightModel';
import type { Outcome } from '../result/Outcome';
import { Battle } from '../sim/Battle';
import { ParseFightData } from '../sim/data/ParseFightData';
import type { DisplayRecord, StartRecord } from '../sim/data/StartRecord';
import type { BaseEntity } from '../sim/entity/BaseEntity';
import { FightConst } from '../sim/FightConst';
import type { BattleRecord } from '../sim/record/FightRecord';
import { Blows } from './effects/Blows';
import { Effects } from './effects/Effects';
import { Floats } from './effects/Floats';
import { Shake } from './effects/Shake';
import { Sounds } from './effects/Sounds';
import { Bodies } from './field/Bodies';
import { BuffEffects } from './field/BuffEffects';
import { FightBgView } from './field/FightBgView';
import { layer } from './field/layer';
import { effectsOf } from './effectsOf';
import { FightArt } from './FightArt';
import { FightDriver } from './FightDriver';
import { FightPort } from './FightPort';
import { reportFinish } from './reportFinish';
import type { BaseFightUI } from './hud/BaseFightUI';
import { FightUIView } from './hud/FightUIView';
import { loadActions } from './loadActions';

/** Fight types whose battles end without a word to the server. */
const SILENT = [6, 26, 27, 28, 29, 30, 100];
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
  private readonly moving = [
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

  protected readonly port = new FightPort(this);
  private readonly driver = new FightDriver();
  private readonly _fightModel = FightModel.ins();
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

  constructor(
    parent: Group | null, protected readonly _fightData: StartRecord,
    protected readonly _fightDisplay: DisplayRecord = FightCtrl.ins().getDisplayOf(_fightData),
  ) {
    super(parent);
    // Its skeletons are its own, and cheap to hide.
    this.enabledVisibleDB = false;
  }

  // The beginning

  override loadResource(ready: (args: unknown[]) => void): void {
    loadActions().then(() => super.loadResource(ready), (error) => {
      tellFailure(error);
      Vclose(this);
    });
  }

  override initUI(): void {
    super.initUI();
    this.setTimeScale(this._fightModel.fightTimeScale);
    this._UILayer = this._uiContainer.add(this.setFightUI());
    this._UILayer.initUI();
    stage.on('resize', this.setStageOffset, this);
    this.setStageOffset();
    if (this._fightData.fid) this._fightModel.cutOutFight();
  }

  override initData(): void {
    super.initData();
    this.setFightData();
    SoundMgr.ins().playBattleSoundBg(this.getFightType());
    frames.every(this.pass, this);
    const model = this._fightModel;
    model.onEv('EVENT_FIGHT_RESULT', (fid: string) => fid === this._fightData.fid && this.onFightResult(), this);
    model.onEv('EVENT_CLOSE_FIGHT', (type: number) => type === this.getFightType() && Vclose(this), this);
    model.onEv('EVENT_CUT_OUT_FIGHT', () => this.cutOutFight(true), this);
    this.noteRole();
    model.dispatch('EVENT_BATLE_OPEN');
  }

  override open(_start: StartRecord, _display?: DisplayRecord): void {
    super.open();
  }

  /** What the player is now: the result runs on from it. */
  private noteRole() {
    const value = (id: number) => Number(RoleModel.ins().getAttrValue(id));
    const [exp, maxExp, grade] = [RoleAttr.Exp, RoleAttr.ExpMax, RoleAttr.Grade].map(value);
    Object.assign(this._fightModel, { exp, maxExp, grade });
  }

  /** What lies around the field. */
  protected setFightUI(): BaseFightUI {
    return new FightUIView(this);
  }

  /** Makes the battle, and shows it. */
  protected setFightData(): void {
    this.show(this.makeBattle());
  }

  /** The battle of the start record. */
  protected makeBattle(): Battle {
    const { _fightData: start, port } = this, { enc_key, time = 0, rage_multi = 0 } = start;
    const random = new Random(enc_key ?? null), fightType = this.getFightType();
    const data = ParseFightData.createTeamData(start, { ...this._fightDisplay }, fightType, random);
    this.wasAuto = this._fightModel.fightAuto;
    return new Battle(data, { random, fightType, time, rageMulti: rage_multi, isAuto: this.wasAuto, port });
  }

  /** Shows a battle from its beginning. */
  show(battle: Battle): void {
    this.clearField();
    this.battle = battle;
    this._isStartFight = false;
    this.lastCameraX = battle.camera.x;
    this._bgLayer.init(battle.mapId);
    this._UILayer.init();
    void this.loadArt(battle).then(() => {
      if (this.battle === battle && !battle.isEnd) this.loadAllHeroComplete();
    });
  }

  /** Nothing loads once the battle runs. What cannot be had keeps nobody waiting. */
  private async loadArt(battle: Battle) {
    const effects = Array.from(effectsOf(battle), (name) => this.art.load(RES_DIR_DB_EFFECT, name));
    await Promise.all([this.bodies.load(battle), ...effects]);
  }

  protected loadAllHeroComplete(): void {
    if (!this._isStartFight) this.battle.onEntrance(false, () => this.onEntranceComplete());
  }

  protected onEntranceComplete(): void {
    this.onStartEffComplete();
  }

  protected onStartEffComplete(): void {
    if (this._isStartFight) return;
    this._isStartFight = true;
    this.runFight();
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
  private draw(ms: number) {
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
    this._isCutOut = cut;
    this.sounds.stop();
    for (let i = 0; i < this.count; i++) this.at(i)!.visible = !cut;
  }

  // What the battle tells; modes hear more of it

  onHPChange(entity: BaseEntity, hp: number, shield: number): void {
    this._UILayer.onHPChange(entity, hp, shield);
  }

  onEntityDie(_entity: BaseEntity): void {}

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

  protected requestResult(_result: number): void {
    const report = reportFinish(this.battle, this._fightData, this.wasAuto);
    if (report) this._upLoadRecord.push(report);
  }

  /** The records of the battles that it has shown, one after another. */
  getUpLoadRecord(): readonly BattleRecord[] {
    return this._upLoadRecord;
  }

  /** The server has answered: what lies over the battle goes, and the result comes. */
  protected onFightResult(): void {
    this.fightResult = this._fightModel.getFightResult(this.getFightType());
    for (const over of ['ArraySystemListPanel', 'GuideView1', 'ArrayTipsView'] as const) Vclose(over);
    this.openResultView();
  }

  protected openResultView(): void {
    const { result, floatPanel } = this.kind;
    if (this.isCutOut) void Vmgr.openNamed(floatPanel, [this.outcome()]);
    else void Vmgr.openNamed(result, [this]);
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
    // Who leaves after the last blow has still won.
    if (this.battle?.isFinish) this.skipFight();
    this._fightModel.dispatch('EVENT_BATLE_CLOSE');
    this.battle?.stop();
    frames.drop(this.pass, this);
    stage.off('resize', this.setStageOffset, this);
    this.clearField();
    this.art.close();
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

  /** The field is laid out for one height, and stands in the middle of any. */
  private setStageOffset() {
    const offset = (stage.height - FightConst.STAGE_HEIGHT) / 2;
    this.y = offset;
    Object.assign(this._uiContainer, { y: -offset, width: stage.width, height: StageUtils.uiRoot.height });
  }
}

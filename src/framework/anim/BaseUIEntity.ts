import { frames, Group, guard, type Heard, type Skeleton, trouble, Tween } from '../../engine';
import { delayFrame } from '../event/marks';
import { RES_DIR_DB_EFFECT, RES_DIR_DB_ENTITY, RES_DIR_DB_UI } from '../util/resDirs';
import { DBFactory } from './DBFactory';

/** The `loopTime` that loads an animation and does not play it. */
const AT_REST = -2;

/** One that had to be loaded becomes clear in so many milliseconds, as pictures do. */
const FADE = 120;

const folders: Readonly<Record<number, string>> = { 1: RES_DIR_DB_ENTITY, 3: RES_DIR_DB_EFFECT };

/** Told which animation was played through, and whether it was the last of a chain. */
export type OnLoop = (aniName: string, isLast: boolean) => void;
/** Told the name of what an animation has come to, such as "hit1". */
export type OnFrame = (name: string) => void;

/** What an animation is to be. */
export interface DBOptions {
  dbName?: string;
  /** The skeleton's first animation when none is given. */
  aniName?: string;
  /** How many times it plays, 0 for ever; -2 only loads it. */
  loopTime?: number;
  /** 1 a figure of battles, 3 an effect, else one of the interface. */
  dbType?: number;
  timeScale?: number;
  isFlip?: boolean;
  /** Does it give its memory back while its window is hidden? */
  invisibleClean?: boolean;
  onLoop?: OnLoop;
  /** Told the `dbName` when it is there. */
  onLoad?: (dbName: string) => void;
  /** It cannot be had. */
  onMissing?: () => void;
  onFrame?: OnFrame;
  onFrameObj?: object;
}

export type DBSource = string | DBOptions;

/** A skeletal animation. It is loaded when it comes onto the stage, and gives its memory back when it leaves. */
export class BaseUIEntity extends Group {
  /** What plays after the present one. */
  $dbInfoGroup: DBSource[] = [];
  /** Does it leave its parent when it has played? */
  removeAfterPlayOnce = false;
  private readonly options: DBOptions = {};
  private readonly buildingDbs = new Set<string>();
  private _dbAni: Skeleton | null = null;
  private _isCleared = false;
  private _dbVisible = true;
  /** Could its skeleton not be had? */
  private isMissing = false;

  constructor(source?: DBSource) {
    super();
    if (source) this.choose(source);
  }

  /** The animations below a container, whatever lies between. */
  static getUIEntities(container: Group, found: BaseUIEntity[] = []): BaseUIEntity[] {
    for (let i = 0; i < container.count; i++) {
      const child = container.at(i);
      if (child instanceof BaseUIEntity) found.push(child);
      else if (child instanceof Group) this.getUIEntities(child, found);
    }
    return found;
  }

  /** A window was hidden or shown: so are the animations in it. */
  static setChildDBVisible(container: Group, on: boolean): void {
    for (const entity of BaseUIEntity.getUIEntities(container)) entity.$setDBVisible(on);
  }

  get dbName(): string {
    return this.options.dbName ?? '';
  }

  /** The animation that it plays. */
  get aniName(): string {
    return this.options.aniName || (this._dbAni?.actions[0] ?? '');
  }

  get dbAni(): Skeleton | null {
    return this._dbAni;
  }

  get isReady(): boolean {
    return !!this._dbAni;
  }

  /** Is its skeleton still on its way? */
  get isComing(): boolean {
    return !!this.dbName && !this._dbAni && !this._isCleared && !this.isMissing && !this.rests;
  }

  get isPlaying(): boolean {
    return this._dbAni?.playing ?? false;
  }

  /** Was its memory given back? It loads nothing until `build`. */
  get isCleared(): boolean {
    return this._isCleared;
  }

  getAnimationNames(): string[] {
    return this._dbAni?.actions ?? [];
  }

  build(): void {
    this._isCleared = this.isMissing = false;
    this.load();
  }

  /** Runs with the next frame, while it is on the stage. */
  @delayFrame(1)
  load(): void {
    void this.bring();
  }

  /** Is the skeleton of that name not wanted any more? */
  aborted(name: string): boolean {
    return this._isCleared || name !== this.dbName;
  }

  /** Shows another skeleton or another animation. The same one goes on playing, unless it is to begin again. */
  refresh(source: DBSource, forceReplay = false): this {
    const { dbName, aniName } = this;
    this.choose(source);
    if (!this.stage || this.rests) return this;
    if (dbName !== this.dbName) {
      this.clearDBAni(true);
      this.build();
    } else if (this._dbAni && (forceReplay || aniName !== this.aniName)) this.begin();
    return this;
  }

  /** Plays an animation that many times, 0 for ever. */
  play(name: string, loops = 0): void {
    this.options.aniName = name;
    this.options.loopTime = loops;
    const ani = this._dbAni;
    if (!ani || loops === AT_REST) return;
    const { actions } = ani;
    const isThere = actions.includes(this.aniName);
    // Somebody may wait for its end: another one plays in its place.
    if (!isThere) trouble.report(new Error(`The skeleton "${this.dbName}" has no animation "${name}"`));
    ani.play(isThere ? this.aniName : actions[0]!, Math.max(0, loops));
  }

  stop(): void {
    this._dbAni?.halt();
  }

  pause(): void {
    this._dbAni?.hold();
  }

  resume(): void {
    this._dbAni?.go();
  }

  /** Shows an animation as it is at that second. */
  gotoAndStopByTime(name: string, time: number): void {
    this._dbAni?.showAt(name, time);
  }

  setPlayTimeScale(scale: number): void {
    this.options.timeScale = scale;
    if (this._dbAni) this._dbAni.speed = scale;
  }

  /** Turns to the side of its team. */
  changTarget(side: number): void {
    this.mirrored = side === 0 || side === 2;
  }

  /** Ends it. */
  release(): void {
    this.clearDBAni(true);
    this.removeSelf();
  }

  /** Gives its memory back. One that plays only once leaves its parent as well, unless it is to stay. */
  clearDBAni(keepAttached = false): void {
    this._isCleared = true;
    this.destroyDBAni();
    if (!keepAttached && this.removeAfterPlayOnce) frames.beforeDraw(this.leave, this);
  }

  destroyDBAni(): void {
    if (this._dbAni) {
      Tween.stop(this._dbAni);
      DBFactory.destroyArmatureDisplay(this._dbAni);
    }
    this._dbAni = null;
  }

  /** Its window was hidden or shown. One that somebody listens to plays on. */
  $setDBVisible(on: boolean): void {
    if (this._dbVisible === on) return;
    this._dbVisible = on;
    const { onLoop, onFrame, invisibleClean = true } = this.options;
    if (onLoop || onFrame || !invisibleClean) return;
    if (!on) this.clearDBAni(true);
    else if (this.stage) this.build();
  }

  // What follows answers itself, to be said in a row.

  /** Plays once and leaves its parent. */
  loopOnce(): this {
    this.removeAfterPlayOnce = true;
    return this.loop(1);
  }

  loop(times: number): this {
    this.options.loopTime = times;
    return this;
  }

  onLoop(fn?: OnLoop): this {
    this.options.onLoop = fn;
    return this;
  }

  onLoad(fn?: (dbName: string) => void): this {
    this.options.onLoad = fn;
    return this;
  }

  onFrame(fn?: OnFrame, owner?: object): this {
    this.options.onFrame = fn;
    this.options.onFrameObj = owner;
    return this;
  }

  setDBType(type: number): this {
    this.options.dbType = type;
    return this;
  }

  setAniName(name: string): this {
    this.options.aniName = name;
    return this;
  }

  timeScale(scale: number): this {
    this.options.timeScale = scale;
    return this;
  }

  flip(on = true): this {
    this.options.isFlip = on;
    return this;
  }

  /** It keeps its memory while its window is hidden. */
  stopInvisibleClean(): this {
    this.options.invisibleClean = false;
    return this;
  }

  protected override enteredStage(): void {
    if (!this.rests) this.build();
  }

  protected override leftStage(): void {
    this.clearDBAni();
  }

  private get rests() {
    return !this._dbVisible && this.options.invisibleClean !== false;
  }

  private choose(source: DBSource) {
    const { dbName } = this;
    const options = typeof source === 'string' ? { dbName: source } : source;
    Object.assign(this.options, options);
    if (dbName !== this.dbName) this.options.aniName = options.aniName;
  }

  private async bring() {
    const { dbName, buildingDbs } = this;
    if (this._isCleared || !dbName || buildingDbs.has(dbName) || this._dbAni?.bodyName === dbName) return;
    buildingDbs.add(dbName);
    const folder = folders[this.options.dbType ?? 0] ?? RES_DIR_DB_UI;
    const isLate = !DBFactory.isLoaded(dbName);
    const display = await DBFactory.build(folder, dbName, () => this.aborted(dbName));
    buildingDbs.delete(dbName);
    if (!display) {
      if (this.aborted(dbName)) return;
      this.isMissing = true;
      this.options.onMissing?.();
      return;
    }
    if (this.aborted(dbName)) return DBFactory.destroyArmatureDisplay(display);
    this.destroyDBAni();
    this._dbAni = this.add(display);
    if (isLate) Tween.of(display).set({ alpha: 0 }).to({ alpha: 1 }, FADE);
    display.speed = this.options.timeScale ?? 1;
    display.mirrored = this.options.isFlip ?? false;
    display.on('pass', this.passed, this);
    display.on('cue', this.cued, this);
    this.begin();
  }

  private begin() {
    this.play(this.aniName, this.options.loopTime);
    this.options.onLoad?.(this.dbName);
  }

  private passed({ data }: Heard<'pass'>) {
    const { onLoop, loopTime } = this.options;
    const playsAgain = !!loopTime && this.isPlaying;
    if (onLoop) guard(onLoop, undefined, data, !this.$dbInfoGroup.length);
    if (playsAgain) return;
    const next = this.$dbInfoGroup.shift();
    if (next) this.refresh(next, true);
    else if (this.removeAfterPlayOnce) this.removeSelf();
  }

  private cued({ data }: Heard<'cue'>) {
    this.options.onFrame?.call(this.options.onFrameObj, data);
  }

  private leave() {
    if (this._isCleared) this.removeSelf();
  }
}

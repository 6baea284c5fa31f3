/*
 * Draws a level and follows its play. build makes a CLWorld from the map and pictures for what
 * stands in it; update advances that world, compares it with what it was before the step, and
 * answers changes with sounds and tweens. The world decides and the visuals copy it, the foes by
 * equal index, the keys by equal position. build must run before update or `player` is used.
 */
import { Group, Picture, Tween, type Visual } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { STAND } from '../../../framework/anim/stand';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { GameMode } from '../CasualGamesHelper';
import type { CLFoe } from './CLFoe';
import { type CLMap, Sign, TILE } from './CLMap';
import { type CLPlayer, PlayerState } from './CLPlayer';
import { CLWorld } from './CLWorld';

const HERO = '1001';
const FOE = '5002';
const [HERO_SIZE, FOE_SIZE] = [0.5, 0.42];
const SOUNDS = { JUMP: 139, KEY: 118, HIT: 143, STEP: 140 } as const;
/** How far ahead of the figure one sees, and how soon the picture follows. */
const AHEAD = 90;
const FOLLOW = 0.006;
/**
 * Foes this far outside the picture still walk, so they are already moving when they come into
 * view.
 */
const BEYOND = 60;
/**
 * The level is drawn enlarged, so a width of 720 shows 720 / 1.25 = 576 of its units.
 */
const SIZE = 1.25;
/** Of the level, as much as is seen at once. */
const WIDTH = 720 / SIZE;
/** The buttons below take so much. */
const CONTROLS = 236;

/** Shows a level and the figures in it. */
export class CLGameScene extends Group {
  /** Buttons and words lie here, over the level. */
  readonly uiLayer = new Group();
  private readonly field = new Group();
  private world!: CLWorld;
  private hero!: BaseUIEntity;
  private foes: BaseUIEntity[] = [];
  private keys: Picture[] = [];
  private door!: Picture;
  private seenX = 0;
  private time = 0;

  constructor(readonly mode: number, readonly gameId: number) {
    super();
    Object.assign(this.uiLayer, { left: 0, right: 0, top: 0, bottom: 0 });
    Object.assign(this.field, { bottom: CONTROLS, scale: SIZE });
    this.add(this.field);
    this.add(this.uiLayer);
  }

  get player(): CLPlayer {
    return this.world.player;
  }

  build(map: CLMap): void {
    const { field } = this, isHurry = this.mode === GameMode.HURRY;
    // Tweens of the previous level are stopped before their visuals are dropped.
    for (let i = 0; i < field.count; i++) Tween.stop(field.at(i)!);
    field.clear();
    this.world = new CLWorld(map);
    Object.assign(field, { width: map.width, height: map.height });
    this.door = put(field, isHurry ? 'cl_toilet_png' : 'cl_gate_png', this.world.door, 90, 126);
    for (let line = 0; line < map.lines; line++) for (let column = 0; column < map.columns; column++) this.showTile(map, column, line);
    this.keys = this.world.keys.map((key) => put(field, 'cl_key_png', key, 48, 48));
    this.foes = this.world.foes.map(({ x, y }) => createDB({ dbName: FOE, aniName: 'run' }, x, y, field, FOE_SIZE, FOE_SIZE));
    this.hero = createDB({ dbName: HERO, aniName: STAND }, 0, 0, field, HERO_SIZE, HERO_SIZE);
    // Set outright, so that a level opens with the view in place instead of gliding there.
    this.seenX = this.aim();
    // A level of the KEYS mode that has no keys begins with its door open.
    this.openDoor();
    this.show();
  }

  update(ms: number): void {
    // State, speed and number of keys are copied before the step; `player` is the live object, so
    // comparing the two afterwards shows what has happened.
    const { world, player, player: { state, control: { speedY } }, keys } = this, { length } = world.keys;
    this.time += ms;
    world.update(ms, this.seenX - BEYOND, this.seenX + WIDTH + BEYOND);
    // A jump is recognised by its speed: from standing or falling to faster than 500 upwards,
    // which is negative, within one frame.
    if (speedY >= 0 && player.control.speedY < -500) play(SOUNDS.JUMP);
    if (length !== world.keys.length) this.takeKey(keys);
    if (state !== player.state) this.act(player.state);
    // Closes a share of the distance that depends on the time passed, about 9 % in 16 ms, so the
    // view follows equally fast at different frame rates.
    this.seenX += (this.aim() - this.seenX) * (1 - Math.exp(-FOLLOW * ms));
    this.show();
  }

  private showTile(map: CLMap, column: number, line: number) {
    const sign = map.at(column, line), at = { x: (column + 0.5) * TILE, y: (line + 1) * TILE };
    // Ground with more ground above it is drawn as earth; the topmost tile gets the surface
    // picture.
    if (sign === Sign.GROUND) put(this.field, map.isGround(column, line - 1) ? 'cl_earth_png' : 'cl_ground_png', at, TILE, TILE);
    else if (sign === Sign.PLANK) put(this.field, 'cl_plank_png', at, TILE, TILE);
    else if (sign === Sign.SPIKES) put(this.field, 'cl_thorns_png', at, TILE, TILE);
  }

  /** Where the left edge of what is seen wants to be. */
  private aim(): number {
    // Looks ahead in the running direction: at x 1000 the edge wants to be at 712 when standing
    // and at 802 when running right.
    const { map, player: { control: { x, speedX } } } = this.world, middle = x + Math.sign(speedX) * AHEAD - WIDTH / 2;
    // Keeps the view inside the level; a map narrower than the view gives 0, as the outer max
    // wins.
    return Math.max(0, Math.min(map.width - WIDTH, middle));
  }

  private show() {
    const { world, field, hero, foes, keys, player: { control, isFree } } = this;
    field.x = -this.seenX * SIZE;
    // Once the level has ended, the tweens of act move the figure, and copying its position would
    // fight them. At speed 0 it keeps the side it last faced.
    if (isFree) {
      hero.x = control.x;
      hero.y = control.y;
      if (control.speedX) hero.mirrored = control.speedX < 0;
    }
    for (let i = 0; i < foes.length; i++) this.showFoe(foes[i]!, world.foes[i]!);
    // Adding `i` shifts the phase, so the keys do not bob in step.
    for (let i = 0; i < keys.length; i++) keys[i]!.offsetY = Math.sin(this.time / 260 + i) * 6;
  }

  private showFoe(visual: BaseUIEntity, foe: CLFoe) {
    if (foe.isGone) {
      // `touchable` serves as a mark that this foe's end was already shown; without it sound and
      // tween would start again in each frame.
      if (!visual.touchable) return;
      visual.touchable = false;
      play(SOUNDS.STEP);
      Tween.of<Group>(visual).to({ scaleY: FOE_SIZE * 0.2 }, 120).to({ alpha: 0 }, 180);
      return;
    }
    visual.x = foe.x;
    visual.mirrored = foe.side < 0;
  }

  private takeKey(shown: readonly Picture[]) {
    // Pictures and keys are matched by x and y, so a key's picture may be moved by its offset
    // only.
    const { keys: left } = this.world, isLeft = ({ x, y }: Visual) => left.some((key) => key.x === x && key.y === y);
    play(SOUNDS.KEY);
    for (const key of shown) if (!isLeft(key)) Tween.of(key).to({ offsetY: -50, alpha: 0 }, 260).call(() => key.removeSelf());
    // A taken key leaves the list at once, so show no longer sets the offset that its tween is
    // moving.
    this.keys = shown.filter(isLeft);
    this.openDoor();
  }

  private openDoor() {
    if (this.mode === GameMode.KEYS && !this.world.keys.length) this.door.source = 'cl_gate_open_png';
  }

  /**
   * Runs once per change of state. Its ending tweens last 500 ms for a win, 860 for a hit and 680
   * for time run out, all within the 0.9 seconds that CLGameCore waits before it reports the
   * result.
   */
  private act(state: number) {
    const { hero, door } = this, { STANDS, RUNS, WINS, OUT_OF_TIME, HIT } = PlayerState;
    // JUMPS matches no branch here, so in the air the last animation goes on.
    if (state === STANDS || state === RUNS) return hero.play(state === RUNS ? 'run' : STAND);
    if (state === WINS) {
      if (this.mode === GameMode.HURRY) door.source = 'cl_toilet_open_png';
      hero.play('run');
      Tween.of<Group>(hero).to({ x: door.x }, 200).to({ alpha: 0 }, 300);
    } else if (state === HIT) {
      play(SOUNDS.HIT);
      Tween.of<Group>(hero).to({ offsetY: -120, rotation: 90 }, 260, 'sineOut').to({ offsetY: 900, rotation: 240 }, 600, 'sineIn');
    } else if (state === OUT_OF_TIME) {
      hero.play(STAND);
      const shiver = Tween.of<Group>(hero);
      // Eight swings of 60 ms to alternate sides, then the figure tips over.
      for (let i = 0; i < 8; i++) shiver.to({ offsetX: i % 2 ? -8 : 8 }, 60);
      shiver.to({ offsetX: 0, rotation: 90 }, 200);
    }
  }
}

const play = (id: number) => SoundMgr.ins().playSoundById(id);

/** A picture that stands on a point. */
const put = (field: Group, source: string, { x, y }: { x: number; y: number }, width: number, height: number): Picture =>
  field.add(Object.assign(new Picture(source), { x, y, width, height, anchorX: width / 2, anchorY: height, touchable: false }));

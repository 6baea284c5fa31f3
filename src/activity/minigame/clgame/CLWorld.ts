import { CLFoe } from './CLFoe';
import { type CLMap, Sign, TILE } from './CLMap';
import { CLPlayer, PlayerState } from './CLPlayer';
import { PlayerCtrComponent } from './PlayerCtrComponent';

/** No step is longer, or one could fall through a plank. */
const STEP = 1 / 90;
const REACH = 24;

interface Thing {
  readonly x: number;
  readonly y: number;
}

/** A level as it is played: the figure, the keys to its door, and those who walk about. Knows no display. */
export class CLWorld {
  readonly player: CLPlayer;
  readonly foes: readonly CLFoe[];
  readonly door: Thing;
  keys: readonly Thing[];
  private readonly spikes: readonly Thing[];

  constructor(readonly map: CLMap) {
    const control = new PlayerCtrComponent(map), [start = { x: TILE, y: 0 }] = map.find(Sign.PLAYER);
    this.player = new CLPlayer(Object.assign(control, start));
    this.foes = map.find(Sign.FOE).map(({ x, y }) => new CLFoe(map, x, y));
    this.keys = map.find(Sign.KEY);
    this.spikes = map.find(Sign.SPIKES);
    this.door = map.find(Sign.DOOR)[0] ?? { x: map.width - TILE, y: map.height };
  }

  /** Those who walk outside of what is seen stand still. */
  update(ms: number, seenFrom = 0, seenTo = Infinity): void {
    for (let left = ms / 1000; left > 0; left -= STEP) this.step(Math.min(left, STEP), seenFrom, seenTo);
  }

  private step(seconds: number, seenFrom: number, seenTo: number) {
    const { player, player: { control }, foes, keys, spikes, door, map } = this;
    player.update(seconds);
    for (const foe of foes) if (!foe.isGone && foe.x > seenFrom && foe.x < seenTo) foe.update(seconds);
    if (!player.isFree) return;
    for (const foe of foes) if (!foe.isGone && control.touches(foe.x, foe.y, CLFoe.HALF, CLFoe.HIGH)) this.meet(foe);
    for (const { x, y } of spikes) if (control.touches(x, y, REACH, 22)) player.changeState(PlayerState.HIT);
    for (const key of keys) if (control.touches(key.x, key.y, REACH, TILE)) this.keys = keys.filter((other) => other !== key);
    if (!this.keys.length && control.isOnGround && control.touches(door.x, door.y, 0, TILE)) player.changeState(PlayerState.WINS);
    if (control.y > map.height + TILE * 2) player.changeState(PlayerState.HIT);
  }

  /** Who comes down on it is thrown up again, and it is gone. */
  private meet(foe: CLFoe) {
    const { player, player: { control } } = this;
    if (control.speedY <= 0 || control.y > foe.y - CLFoe.HIGH / 3) return player.changeState(PlayerState.HIT);
    foe.isGone = true;
    control.bounce();
  }
}

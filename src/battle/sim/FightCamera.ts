import type { Battle } from './Battle';

/** Pixels a millisecond. */
const SPEED = 0.4;

/** Where the camera looks. Rules ask for it, so it is the battle's own; the screen only follows. */
export class FightCamera {
  /** The left edge of what is seen. */
  x = 0;

  constructor(private readonly battle: Battle) {}

  /** Moves towards a place. */
  scorllMap(x: number, ms: number): void {
    const way = x - this.x, most = SPEED * ms;
    this.move2Pos(Math.abs(way) <= most ? x : this.x + Math.sign(way) * most);
  }

  /** Looks there at once. Spirits and magic wares keep their places on the screen. */
  move2Pos(x: number): void {
    const way = x - this.x, { elfMgr, magicMgr } = this.battle;
    if (!way) return;
    this.x = x;
    for (const isB of [false, true]) {
      for (const one of elfMgr.getElfList(isB)) one._x += way;
      for (const one of magicMgr.getMagicList(isB)) one._x += way;
    }
  }

  /** The same, for tweens. */
  get place(): number {
    return this.x;
  }

  set place(x: number) {
    this.move2Pos(x);
  }

  setShakeType(kind: number): void {
    this.battle.record.setActDataShake(kind);
    this.battle.port.setShakeType(kind);
  }
}

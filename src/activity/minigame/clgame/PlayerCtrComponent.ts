import { type CLMap, Sign, TILE } from './CLMap';

const [HALF, HIGH] = [17, 54];
/** In pixels and seconds. */
const PACE = 330;
const PUSH = 2800;
const PUSH_IN_AIR = 2000;
const FALL = 2700;
const FASTEST = 1000;
const JUMP = 940;
/** Who lets the button go early jumps lower, but not before he has risen for so long. */
const SHORT = 380;
const LEAST = 0.06;
/** A tap that comes a little before the feet are down counts when they are. */
const PATIENCE = 0.12;

const toward = (value: number, aim: number, step: number) => (value < aim ? Math.min(aim, value + step) : Math.max(aim, value - step));

/** Moves the figure as its buttons say. Its x and y are between its feet. */
export class PlayerCtrComponent {
  right = false;
  left = false;
  x = 0;
  y = 0;
  speedX = 0;
  speedY = 0;
  isOnGround = false;
  private isUp = false;
  /** For so long a jump is still wanted. */
  private wish = 0;
  /** Since the last jump. */
  private rising = Infinity;

  constructor(private readonly map: CLMap) {}

  get up(): boolean {
    return this.isUp;
  }
  set up(on: boolean) {
    if (on && !this.isUp) this.wish = PATIENCE;
    this.isUp = on;
  }

  update(seconds: number): void {
    const aim = (Number(this.right) - Number(this.left)) * PACE;
    this.speedX = toward(this.speedX, aim, (this.isOnGround ? PUSH : PUSH_IN_AIR) * seconds);
    this.rising += seconds;
    if (this.wish > 0 && this.isOnGround) {
      this.speedY = -JUMP;
      this.wish = this.rising = 0;
    } else if (!this.up && this.rising > LEAST && this.speedY < -SHORT) this.speedY = -SHORT;
    this.wish -= seconds;
    this.speedY = Math.min(FASTEST, this.speedY + FALL * seconds);
    this.moveX(this.speedX * seconds);
    this.moveY(this.speedY * seconds);
  }

  /** Flies up again, as from something it has stepped on. */
  bounce(): void {
    this.speedY = -JUMP * 0.7;
  }

  touches(x: number, y: number, halfWidth: number, height: number): boolean {
    return Math.abs(this.x - x) < HALF + halfWidth && this.y > y - height && this.y - HIGH < y;
  }

  private moveX(way: number) {
    const { map } = this, x = Math.min(map.width - HALF, Math.max(HALF, this.x + way));
    const ahead = Math.floor((x + Math.sign(way) * HALF) / TILE);
    const [head, feet] = [Math.floor((this.y - HIGH) / TILE), Math.floor((this.y - 1) / TILE)];
    for (let line = head; line <= feet; line++) {
      if (!map.isGround(ahead, line)) continue;
      this.speedX = 0;
      this.x = way > 0 ? ahead * TILE - HALF - 0.01 : (ahead + 1) * TILE + HALF;
      return;
    }
    this.x = x;
  }

  private moveY(way: number) {
    const { map } = this, y = this.y + way, [from, to] = [Math.floor((this.x - HALF) / TILE), Math.floor((this.x + HALF - 0.02) / TILE)];
    const line = Math.floor((way > 0 ? y : y - HIGH) / TILE);
    this.isOnGround = false;
    for (let column = from; column <= to; column++) {
      // A plank carries whom it has had above it.
      const carries = way > 0 && this.y <= line * TILE && map.at(column, line) === Sign.PLANK;
      if (!carries && !map.isGround(column, line)) continue;
      this.speedY = 0;
      this.isOnGround = way > 0;
      this.y = way > 0 ? line * TILE : (line + 1) * TILE + HIGH;
      return;
    }
    this.y = y;
  }
}

import { frames, Group, type Picture } from '../../engine';
import { chance, part, strew } from '../../framework/util/drift';

const ROCKETS = 2;
const SPARKS = 18;
const COLOURS = 5;
/** A rocket comes every so many seconds. Of that it takes one part to be seen, and of this another to rise. */
const PERIOD = 13;
const SEEN = 0.26;
const RISE = 0.34;

/** Rockets that rise from the lower edge and burst. The clock alone moves them. */
export class FireWorks extends Group {
  private readonly rockets: Picture[][] = [];

  /** `place` tells them from others: its rockets rise at times of their own. */
  constructor(readonly place: string) {
    super();
    this.childrenTouchable = false;
    // login/spark{0..4}.png
    for (let i = 0; i < ROCKETS; i++) this.rockets.push(strew(this, SPARKS, `login/spark${(i + place.length) % COLOURS}.png`));
  }

  setWidthHeight(width: number, height: number): void {
    Object.assign(this, { width, height });
  }

  protected override enteredStage(): void {
    frames.every(this.move, this);
  }

  protected override leftStage(): void {
    frames.drop(this.move, this);
  }

  private move() {
    const t = frames.now / 1000;
    const own = this.place.charCodeAt(this.place.length - 1);
    for (let i = 0; i < ROCKETS; i++) this.fly(this.rockets[i]!, t / PERIOD + i / ROCKETS + own * 0.37, own + i);
  }

  private fly(sparks: Picture[], age: number, seed: number) {
    const round = Math.floor(age);
    const life = part(age) / SEEN;
    for (const spark of sparks) spark.visible = life < 1;
    if (life >= 1) return;
    const x = this.width * (0.15 + chance(seed, round) * 0.7);
    const top = this.height * (chance(round, seed) * 0.3 - 0.2);
    const burst = Math.max(0, (life - RISE) / (1 - RISE));
    const reach = (1 - (1 - burst) ** 3) * (90 + chance(seed + 1, round) * 50);
    for (let i = 0; i < sparks.length; i++) {
      const spark = sparks[i]!;
      const angle = (i / sparks.length) * Math.PI * 2 + round;
      const far = reach * (i % 2 ? 1 : 0.62);
      spark.x = x + Math.cos(angle) * far;
      spark.y = burst ? top + Math.sin(angle) * far + burst * burst * 70 : this.height - (this.height - top) * (1 - (1 - life / RISE) ** 2);
      spark.scale = burst ? 0.7 * (1 - burst * 0.6) : 0.3;
      spark.alpha = burst ? 1 - burst * burst : i ? 0 : 0.9;
    }
  }
}

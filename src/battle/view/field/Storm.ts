import { Group, Shape, Tween, type Visual } from '../../../engine';
import { chance, part } from '../../../framework/util/drift';
import { FightConst } from '../../sim/FightConst';

const { STAGE_WIDTH, STAGE_HEIGHT } = FightConst;
const HEIGHT = 1.2 * STAGE_HEIGHT;
const WIDTH = 1.8 * STAGE_WIDTH;
const LEAN = 14;
/** All that is seen of the field, also behind a notch. */
const SKY = { x: 0, y: -140, width: STAGE_WIDTH, height: HEIGHT + 140 } as const;
/** Two curtains of rain: pixels a millisecond, drops, their length and how clear they are. */
const CURTAINS = [[1.1, 70, 46, 0.16], [1.7, 45, 84, 0.26]] as const;
/** Lightning comes about so often, and lights the field for a moment. */
const STRIKE_MS = 7500;
const LIGHT_MS = 420;

/** Rain and lightning over a field. */
export class Storm extends Group {
  private readonly light = this.add(new Shape()).rect(SKY, 0xc8d8ff);
  private readonly dawn = this.add(new Shape()).rect(SKY, 0xffb46a);
  private readonly rain = this.add(new Group());
  private readonly curtains = CURTAINS.map(([, drops, length, alpha], k) => {
    const curtain = this.rain.add(new Shape());
    for (let i = 0; i < drops; i++) {
      const x = chance(i, k) * WIDTH, y = chance(i, k + 9) * HEIGHT;
      // Twice, so that it has no end.
      for (const from of [0, HEIGHT]) curtain.rect({ x, y: y + from, width: 2 + k, height: length }, 0xd8e6ff, alpha, 1);
    }
    return curtain;
  });
  private passed = 0.55 * STRIKE_MS;

  constructor() {
    super();
    Object.assign(this, { width: 0, height: 0, childrenTouchable: false });
    Object.assign(this.rain, { width: 0, height: 0, x: -0.2 * STAGE_WIDTH, rotation: LEAN });
    this.light.alpha = this.dawn.alpha = 0;
  }

  /** It clears up, and the light is warm. */
  calm(ms: number): void {
    Tween.of<Visual>(this.rain).to({ alpha: 0 }, ms).call(() => (this.rain.visible = false));
    Tween.of<Visual>(this.dawn).wait(ms / 2).to({ alpha: 0.15 }, ms, 'sineInOut');
  }

  stop(): void {
    Tween.stop(this.rain);
    Tween.stop(this.dawn);
  }

  draw(ms: number): void {
    if (!this.rain.visible) return;
    this.passed += ms;
    this.curtains.forEach((curtain, k) => (curtain.y = part((this.passed * CURTAINS[k]![0]) / HEIGHT) * HEIGHT - HEIGHT));
    const strike = part(this.passed / STRIKE_MS) * STRIKE_MS;
    this.light.alpha = strike < LIGHT_MS ? 0.34 * (1 - strike / LIGHT_MS) * this.rain.alpha : 0;
  }
}

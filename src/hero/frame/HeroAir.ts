/*
 * Lets twelve motes drift over a group while it is on the stage. The camp sets their picture, size
 * and direction, and `move` works out each position anew from the clock, so nothing is carried
 * from frame to frame.
 */
import { frames, Group, Picture } from '../../engine';
import { chance, part } from '../../framework/util/drift';

const MOTES = 12;
const WIDTH = 720;

/** What drifts through the air of each camp: petals, or lights that rise. */
const petals: readonly number[] = [3, 5];

/** The air around a hero moves. */
export class HeroAir extends Group {
  private readonly motes = Array.from({ length: MOTES }, () => this.add(new Picture()));
  private falls = false;

  set camp(camp: number) {
    this.falls = petals.includes(camp);
    const source = this.falls ? 'login/petal.png' : 'kit/glow';
    const size = this.falls ? null : 26;
    for (const mote of this.motes) Object.assign(mote, { source, touchable: false, width: size, height: size });
  }

  protected override enteredStage(): void {
    frames.every(this.move, this);
  }

  protected override leftStage(): void {
    frames.drop(this.move, this);
  }

  private move() {
    const t = frames.now / 1000;
    const { height, falls } = this;
    this.motes.forEach((mote, i) => {
      // One life lasts from 8 to 14.4 seconds, depending on the mote, and `i / MOTES` spreads
      // their starts.
      const age = t / (8 + (i % 5) * 1.6) + i / MOTES;
      const life = part(age);
      const sway = Math.sin((t / 3 + i) * 2) * 18;
      mote.x = chance(i, Math.floor(age)) * WIDTH + sway - (falls ? life * 160 : 0);
      mote.y = height * (falls ? life : 1 - life);
      mote.scale = 0.5 + (i % 4) * 0.18;
      mote.rotation = falls ? age * 400 : 0;
      // A mote is invisible at both ends of its life, which hides its jump to a new column. At
      // `life` 0.075 alpha is 0.425, and from 0.15 to 0.75 it stays at 0.85.
      mote.alpha = Math.min(1, life / 0.15, (1 - life) / 0.25) * 0.85;
    });
  }
}

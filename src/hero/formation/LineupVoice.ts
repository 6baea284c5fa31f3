import type { Visual } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import type { OfferedHero } from './OfferedHero';

const LINEUP = 1;
const PAUSE = 500;

/** Heroes say something as they join a line-up, but not all at once. */
export class LineupVoice {
  /** The number of the hero who has just begun to speak; 0 for nobody. */
  heroNo = 0;

  constructor(private readonly owner: Visual) {}

  speak({ HeroNo, FashionNo }: OfferedHero): void {
    if (this.heroNo) return;
    this.heroNo = HeroNo;
    const sounds = SoundMgr.ins();
    sounds.stopHeroEffect();
    sounds.playCViewSound(LINEUP, HeroNo, FashionNo, this.owner, true);
    TimerMgr.ins().delayTimer(PAUSE, this.done, this);
  }

  /** A hero has left: he ends in the middle of a word. */
  hush(heroNo: number): void {
    if (heroNo === this.heroNo) SoundMgr.ins().stopHeroEffect();
  }

  private done() {
    this.heroNo = 0;
  }
}

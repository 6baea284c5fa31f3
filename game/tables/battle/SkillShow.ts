import type { Art, ByName, Int } from '../kinds';

/** How a skill or buff looks. What takes time in it decides battles too. */
export interface SkillShow {
  /** The action that the body plays. */
  name?: string;
  /** Effects at the start of the action, on each target hit, and on those that the `Fx` reach. */
  attack?: ShowEffect[];
  hurt?: ShowEffect[];
  fxHurt?: ShowEffect[];
  /** A knock-up and a knock-back: pixels and milliseconds. */
  fly?: { width: Int; height: Int; time: Int };
  back?: { width: Int; time: Int };
  /** 1: the head bar is hidden while a rage skill winds up. */
  headHideEff?: Int;
  /** 1: the opening of a rage skill is played `headCircleTimes` times. */
  headType?: Int;
  headCircleTimes?: Int;
}

export interface ShowEffect {
  /** The skeleton, and its action if not the first. */
  res: Art<'dragon/effect/{}', string>;
  action?: string;
  /** Where on the body, and whether below it. */
  x?: Int;
  y?: Int;
  isBack?: Int;
  /** 1: it covers the screen, and nobody casts a rage skill meanwhile. */
  isScreen?: Int;
  /** A projectile: pixels a second, or milliseconds for any way. */
  speed?: Int;
  time?: Int;
  /** Milliseconds of the action before it leaves. */
  delay?: Int;
}

export type Table = ByName<SkillShow>;

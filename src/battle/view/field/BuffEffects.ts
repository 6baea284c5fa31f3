import type { Skeleton } from '../../../engine';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { type ShowEffect, SkillConfig } from '../../sim/rows/SkillConfig';
import { playOf } from '../effects/playOf';
import type { FightArt } from '../FightArt';
import type { Bodies } from './Bodies';

/** What a buff shows on its owner. */
interface Play {
  readonly owner: BaseEntity;
  readonly effects: readonly ShowEffect[];
  /** It goes on until it is removed. */
  readonly isLasting: boolean;
  /** How many of the buff there are, where the effect tells. */
  count: number;
  isVisible: boolean;
  /** Battle milliseconds since it began. */
  time: number;
  /** By place in `effects`; null where it is not drawn now. */
  readonly drawn: (Skeleton | null)[];
}

/** The effects of buffs, by the number of their play. They are kept as data and drawn while somebody looks. */
export class BuffEffects {
  private readonly plays = new Map<number, Play>();

  constructor(private readonly art: FightArt, private readonly bodies: Bodies) {}

  playBuffEffet(play: number, owner: BaseEntity, name: string, isLasting: boolean): void {
    const effects = SkillConfig.find(name)?.hurt ?? [];
    this.plays.set(play, { owner, effects, isLasting, count: 0, isVisible: true, time: 0, drawn: effects.map(() => null) });
  }

  onRemoveEffect(play: number): void {
    const one = this.plays.get(play);
    if (one) this.hide(one);
    this.plays.delete(play);
  }

  playEffectNum(play: number, count: number): void {
    const one = this.plays.get(play);
    if (one) one.count = count;
  }

  setEffectVisible(play: number, isVisible: boolean): void {
    const one = this.plays.get(play);
    if (one) one.isVisible = isVisible;
  }

  draw(ms: number): void {
    for (const [play, one] of this.plays) {
      one.time += ms;
      const isOver = !one.isLasting && one.effects.every(({ res, action }) => one.time >= playOf(res, action).ms);
      if (isOver) this.onRemoveEffect(play);
      else if (one.isVisible) this.show(one);
      else this.hide(one);
    }
  }

  private show({ owner, effects, time, count, drawn }: Play) {
    const body = this.bodies.of(owner);
    for (let i = 0; body && i < effects.length; i++) {
      const { res, action: wanted, x = 0, y = 0, isBack } = effects[i]!, { action, ms } = playOf(res, wanted);
      const skeleton = (drawn[i] ??= this.art.show(res, isBack ? body._effLocalBackLayer : body._effLocalFrontLayer));
      if (!skeleton) continue;
      skeleton.x = x;
      skeleton.y = y - body.middle;
      const isCounting = count && skeleton.actions.includes(`${count}`);
      skeleton.showAt(isCounting ? `${count}` : action, (time % ms) / 1000);
    }
  }

  private hide({ drawn }: Play) {
    for (let i = 0; i < drawn.length; i++) {
      if (drawn[i]) this.art.hide(drawn[i]!);
      drawn[i] = null;
    }
  }

  clear(): void {
    for (const play of this.plays.values()) this.hide(play);
    this.plays.clear();
  }
}

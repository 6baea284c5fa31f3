import type { Skeleton } from '../../../engine';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { type ShowEffect, SkillConfig } from '../../sim/rows/SkillConfig';
import { playOf } from '../effects/playOf';
import type { FightArt } from '../FightArt';
import type { Bodies } from './Bodies';
import type { FightBody } from './FightBody';

/** What stays for long stands behind its owner, and shows around him. */
const LASTING = { size: 150, alpha: 0.85 };
const SHORT = { size: 110, alpha: 0.6 };

/** One effect of a buff. */
interface Part {
  readonly effect: ShowEffect;
  readonly action: string;
  readonly ms: number;
  /** Null where it is not drawn now. */
  skeleton: Skeleton | null;
}

/** What a buff shows on its owner. */
interface Play {
  readonly id: number;
  readonly owner: BaseEntity;
  readonly parts: readonly Part[];
  /** It goes on until it is removed. */
  readonly isLasting: boolean;
  /** It looks the same whichever way its owner looks. */
  readonly notFlip: boolean;
  /** The action that tells how many of the buff there are, where the effect has it. */
  count: string;
  isVisible: boolean;
  /** Battle milliseconds since it began. */
  time: number;
}

/** The effects of buffs, by the number of their play. They are kept as data and drawn while somebody looks. */
export class BuffEffects {
  private readonly plays = new Map<number, Play>();

  constructor(private readonly art: FightArt, private readonly bodies: Bodies) {}

  playBuffEffet(id: number, owner: BaseEntity, name: string, isLasting: boolean, notFlip = false): void {
    const parts = (SkillConfig.find(name)?.hurt ?? []).map((effect) => {
      return { effect, ...playOf(effect.res, effect.action), skeleton: null };
    });
    this.plays.set(id, { id, owner, parts, isLasting, notFlip, count: '', isVisible: true, time: 0 });
  }

  onRemoveEffect(id: number): void {
    const one = this.plays.get(id);
    if (one) this.hide(one);
    this.plays.delete(id);
  }

  playEffectNum(id: number, count: number): void {
    const one = this.plays.get(id);
    if (one) one.count = `${count}`;
  }

  setEffectVisible(id: number, isVisible: boolean): void {
    const one = this.plays.get(id);
    if (one) one.isVisible = isVisible;
  }

  /** They stand still with the battle, but for those of who winds up a rage skill. */
  draw(ms: number): void {
    for (const one of this.plays.values()) {
      const { owner: { battle, info } } = one, body = this.bodies.of(one.owner);
      if (!battle.isPause || info._isWindup) one.time += ms;
      if (!one.isLasting && isOver(one)) this.onRemoveEffect(one.id);
      else if (body && one.isVisible && !(info._isWindup && info._isHeadHidden)) this.show(one, body);
      else this.hide(one);
    }
  }

  private show({ parts, isLasting, notFlip, count, time }: Play, body: FightBody) {
    const { size, alpha } = isLasting ? LASTING : SHORT, isTurned = notFlip && body.entity.info._isDBFilp;
    for (let i = 0; i < parts.length; i++) {
      const part = parts[i]!, { effect: { res, x = 0, y = 0, isBack }, action, ms } = part;
      // Who winds up a rage skill stands before all that lies on him.
      const layer = isBack || isLasting || body.isBright ? body._effLocalBackLayer : body._effLocalFrontLayer;
      const skeleton = (part.skeleton ??= this.art.show(res, layer));
      if (!skeleton) continue;
      if (skeleton.parent !== layer) layer.take(skeleton);
      skeleton.mirrored = isTurned;
      skeleton.rotation = 0;
      skeleton.scale = Math.min(1, size / Math.max(skeleton.bodyWidth, skeleton.bodyHeight, 1));
      skeleton.alpha = alpha;
      skeleton.x = isTurned ? -x : x;
      skeleton.y = y - body.middle;
      skeleton.showAt(action, (time % ms) / 1000);
      if (count) skeleton.showAt(count, (time % ms) / 1000);
    }
  }

  private hide({ parts }: Play) {
    for (let i = 0; i < parts.length; i++) {
      const part = parts[i]!;
      if (part.skeleton) this.art.hide(part.skeleton);
      part.skeleton = null;
    }
  }

  clear(): void {
    for (const play of this.plays.values()) this.hide(play);
    this.plays.clear();
  }
}

function isOver({ parts, time }: Play) {
  for (let i = 0; i < parts.length; i++) if (time < parts[i]!.ms) return false;
  return true;
}

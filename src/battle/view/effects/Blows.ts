import { Attr } from '../../sim/attributes';
import { Float } from '../../sim/BattlePort';
import type { BaseEntity, HPChange } from '../../sim/entity/BaseEntity';
import type { Bodies } from '../field/Bodies';
import type { FightBody } from '../field/FightBody';
import type { Shake } from './Shake';
import { Sound, type Sounds } from './Sounds';

/** A blow that takes this part of all hit points throws as far as any. */
const HEAVY = 0.15;
const LIGHT_FAR = 7;
const HEAVY_FAR = 26;
const CRIT_FAR = 12;
const CRIT_HOP = 16;
/** Who strikes and who is struck stand still so long: three frames, and longer for a last blow. */
const CRIT_MS = 50;
const KILL_MS = 120;
const KILL_FAR = 40;
const SLIP = 26;
/** From the middle shake on the whole field feels it. */
const MIDDLE = 2;

/** What one sees and hears of a blow, without any number: how hard it was, and whether it struck at all. */
export class Blows {
  constructor(private readonly bodies: Bodies, private readonly shake: Shake, private readonly sounds: Sounds) {}

  /** Damage that comes by itself strikes nobody. */
  floatHPMsg(entity: BaseEntity, value: number, { isCrit, isInterval, isShared }: HPChange): void {
    const body = this.bodies.of(entity);
    if (!body || value >= 0 || isInterval) return;
    const weight = Math.min(1, -value / entity.info.getAttribute_f(Attr.MaxHp) / HEAVY);
    const isShielded = body.hasLostShield();
    if (isShielded) body.jolt.ring();
    body.jolt.strike(LIGHT_FAR + (HEAVY_FAR - LIGHT_FAR) * weight + (isCrit ? CRIT_FAR : 0), isCrit ? 1 : 0.5 + weight / 2);
    if (isCrit) this.stop(body, CRIT_MS, CRIT_HOP);
    if (!isShared) this.sounds.hit(isCrit ? Sound.CRIT : isShielded ? Sound.SHIELD : Sound.HIT);
  }

  floatFontMsg(kind: number, entity: BaseEntity): void {
    const jolt = this.bodies.of(entity)?.jolt;
    if (kind === Float.DODGED) jolt?.aside.push(SLIP);
    else if (kind === Float.ABSORBED) {
      jolt?.ring();
      this.sounds.hit(Sound.SHIELD);
    }
  }

  /** The last blow is the heaviest. */
  onEntityDie(entity: BaseEntity): void {
    const body = this.bodies.of(entity);
    if (!body) return;
    body.jolt.strike(KILL_FAR);
    this.stop(body, KILL_MS, CRIT_HOP);
    this.sounds.hit(Sound.FALL);
  }

  /** Time stands still for him and for who struck him. */
  private stop(body: FightBody, ms: number, hop: number) {
    const { battle, info } = body.entity, striker = battle.entityMgr.getEntityByObjID(info._curAckerId);
    body.jolt.hold(ms);
    body.jolt.up.push(hop);
    if (striker) this.bodies.of(striker)?.jolt.hold(ms);
    this.shake.begin(MIDDLE);
  }
}

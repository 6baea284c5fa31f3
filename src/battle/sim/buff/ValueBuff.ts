import { Attr } from '../attributes';
import { Float } from '../BattlePort';
import type { BaseEntity } from '../entity/BaseEntity';
import { floatChange } from './floatChange';
import { Fx } from './fxTypes';
import { HeldBuff } from './HeldBuff';

type Amount = (fx: readonly number[], owner: BaseEntity, originer: BaseEntity) => number;

const OWNER = 1;
const PERCENT = 1;
const ATTACK = 1;

const given: Amount = ([, amount = 0]) => amount;

/** By effect type: how much, and the notice. */
const KINDS: Readonly<Record<number, readonly [amount: Amount, float?: number]>> = {
  // [whose, percent]
  [Fx.ATTACK]: [([, whose, percent = 0], owner, originer) => {
    return (whose === OWNER ? owner : originer).info.getAttribute(Attr.Ack) * percent * 0.01;
  }, Float.ATTACK],
  // [percent]
  [Fx.DEFENCE]: [([, percent = 0], { info }) => info.getAttribute(Attr.Def) * percent * 0.01, Float.DEFENCE],
  // [amount]
  [Fx.HEAL]: [given],
  [Fx.SUCK]: [given, Float.SUCK],
  [Fx.RAGE_GAIN]: [given],
  [Fx.HIT]: [given, Float.HIT],
  [Fx.CRIT]: [given, Float.CRIT],
  [Fx.PIERCE]: [given],
  // [amount, more for each whom the owner's skill hits]
  [Fx.HURT_TAKEN]: [([, amount = 0, each = 0], { skill }) => amount + each * skill.getBeHitEntitys().length],
  // [amount, 1 for percent]
  [Fx.DODGE]: [([, amount = 0, mode], { info }) => {
    return mode === PERCENT ? info.getAttribute(Attr.Dodge) * amount * 0.01 : amount;
  }, Float.DODGE],
  // [amount]
  [Fx.HEAL_TAKEN]: [given, Float.HEAL],
  [Fx.CRIT_HURT]: [given],
  [Fx.HURT_DEALT]: [given],
  [Fx.CRIT_RESIST]: [given],
  [Fx.LINK_RESIST]: [given],
  // [attack or hit points of the giver, percent]
  [Fx.CURSE]: [([, base, percent = 0], _owner, { info }) => {
    return info.getAttribute_f(base === ATTACK ? Attr.Ack : Attr.MaxHp) * percent * 0.01;
  }],
};

/** Fine enough for all, and such that sums come back to exactly 0: rules ask whether something is left. */
const GRAIN = 2 ** 20;

/** Adds to the buff value of its effect type. How much is fixed when it comes. */
export class ValueBuff extends HeldBuff {
  private amount = 0;

  override init(): boolean {
    const { row: { fx, fxType }, _owner: owner } = this, [amount, float] = KINDS[fxType]!;
    this.amount = Math.round(amount(fx, owner, this._originer) * GRAIN) / GRAIN;
    if (float) floatChange(float, owner, fx[fxType === Fx.ATTACK ? 2 : 1] ?? 0);
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    this._owner.info.changeBuffData(this.row.fxType, by * this.amount);
  }
}

import type { HeroSkillData, SkillHitEff } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { FightConst } from '../FightConst';
import { numbers, Rows } from './Rows';

/** An event of a hit point: its type, then its values. */
export type HitEvent = readonly number[];

/** What the events of hit points are. */
export const Hit = { INTERRUPT: 1, DAMAGE: 2, FLY: 3, BACK: 4, SHAKE: 5, SKILL_TARGETS: 6, TARGETS: 7 } as const;

/** A buff that a skill gives. */
export interface SkillBuff {
  readonly id: number;
  /** In percent. */
  readonly chance: number;
  readonly target: readonly number[];
  /** At the last hit point instead of the first. */
  readonly atLast: boolean;
}

const SELF_FX = 12;
const FX = 9;

/** A skill as its texts say, read. Effects are lists by type; what a type lacks is an empty list. */
export class SkillRow {
  readonly hitEff: SkillHitEff | undefined;
  /** `SelfFx` 1 to 12; the first value of each is 0 where the row names none. */
  readonly selfFx: readonly (readonly number[])[];
  /** `Fx` 1 to 9. */
  readonly fx: readonly (readonly number[])[];
  /** `SpecialFx` by type. */
  private readonly specialFx: (readonly number[])[] = [];
  /** The events of each hit point from 1 on, in the order in which they happen. */
  readonly hits: readonly (readonly HitEvent[] | undefined)[];
  /** How many hit points the table gives. */
  readonly hitCount: number;
  readonly buffs: readonly SkillBuff[];

  constructor(readonly id: number, readonly conf: HeroSkillData) {
    this.hitEff = Conf.SkillHitEff[id];
    this.selfFx = lists(conf.SelfFx, SELF_FX).map((values) => (values.length ? values : [0]));
    this.fx = lists(conf.Fx, FX);
    for (const text of [conf.SpecialFx, conf.SpecialFx1]) {
      const [type, ...values] = numbers(text);
      if (type) this.specialFx[type] = values;
    }
    const hits: (HitEvent[] | undefined)[] = [undefined];
    for (let i = 1; i <= FightConst.MAX_HIT_POINTS; i++) {
      hits.push(this.hitEff?.[`HitEff${i}` as 'HitEff1']?.slice().sort((a, b) => rank(a) - rank(b)));
    }
    this.hits = hits;
    this.hitCount = hits.filter(Boolean).length;
    this.buffs = ([1, 2, 3] as const).flatMap((slot) => {
      const id = conf[`Buff${slot}`], chance = conf[`BuffChance${slot}`], target = conf[`BuffTarget${slot}`];
      return id && chance && target ? [{ id, chance, target, atLast: conf[`BuffTime${slot}`] === 2 }] : [];
    });
  }

  /** The values of a `SpecialFx`; undefined where the skill has it not. */
  special(type: number): readonly number[] | undefined {
    return this.specialFx[type];
  }
}

/** New targets come first, then damage, then the rest. */
function rank([type]: HitEvent) {
  return type === Hit.TARGETS ? 0 : type === Hit.DAMAGE ? 1 : 2;
}

function lists(text: string | undefined, most: number): number[][] {
  const all = Array.from({ length: most + 1 }, (): number[] => []);
  for (const entry of text?.split('|') ?? []) {
    const [type, ...values] = numbers(entry);
    if (type && all[type]) all[type].push(...values);
  }
  return all;
}

/** The skills by id. */
export const skillRows = new Rows((id) => {
  const conf = Conf.HeroSkillData[id];
  return conf ? new SkillRow(id, conf) : null;
});

import { BitmapLabel, clamp, type Group } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { Pooled } from '../../../framework/anim/Pooled';
import { Float } from '../../sim/BattlePort';
import type { BaseEntity, HPChange } from '../../sim/entity/BaseEntity';
import type { Bodies } from '../field/Bodies';
import type { FightBody } from '../field/FightBody';
import { Column } from './Column';
import { type Manner, manners } from './manners';

/** The notices that say a word; the others are told by numbers, bars and effects. */
const words: Readonly<Record<number, () => readonly [string, Manner]>> = {
  [Float.IMMUNE]: () => [Lang.FLOAT_IMMUNE, manners.word],
  [Float.ABSORBED]: () => [Lang.FLOAT_ABSORBED, manners.absorbed],
  [Float.DODGED]: () => [Lang.FLOAT_DODGED, manners.dodged],
  [Float.KILL]: () => [Lang.FLOAT_KILL, manners.kill],
};

/** Where more can be read at once, all go sooner. */
const READABLE = 7;
const MOST_HURRY = 3;
/** How clear they are while somebody winds up a rage skill. */
const IN_DARK = 0.5;
const UNSEEN = 0.004;

/** Numbers and words that rise from fighters: each has a column over his head, and a smaller one at his feet. */
export class Floats {
  private readonly labels = new Pooled(() => new BitmapLabel());
  private readonly heads = new Map<FightBody, Column>();
  private readonly feet = new Map<FightBody, Column>();
  /** Letters are painted when they are drawn first: before the battle, where nobody sees it. */
  private readonly samples: BitmapLabel[];

  constructor(private readonly bodies: Bodies, private readonly layer: Group) {
    const text = `0123456789${Object.values(words).map((word) => word()[0]).join('')}`;
    this.samples = Object.values(manners).map(({ font }) => {
      return Object.assign(this.labels.show(layer), { font, text, alpha: UNSEEN });
    });
  }

  floatHPMsg(entity: BaseEntity, value: number, { isCrit, isInterval, isShared }: HPChange): void {
    const { heal, crit, interval, shared, hurt } = manners;
    const manner = value > 0 ? heal : isInterval ? interval : isCrit ? crit : isShared ? shared : hurt;
    this.column(entity, manner)?.add(manner, Math.abs(value));
  }

  floatFontMsg(kind: number, entity: BaseEntity, _value: number): void {
    const [word, manner] = words[kind]?.() ?? [];
    if (manner) this.column(entity, manner)?.add(manner, word!);
  }

  private column(entity: BaseEntity, { atFeet }: Manner): Column | undefined {
    const body = this.bodies.of(entity), columns = atFeet ? this.feet : this.heads;
    if (!body) return undefined;
    let column = columns.get(body);
    if (column) return column;
    for (const one of this.samples.splice(0)) this.labels.hide(one);
    columns.set(body, (column = new Column(body, this.labels, this.layer)));
    return column;
  }

  draw(ms: number): void {
    let count = 0;
    for (const column of this.heads.values()) count += column.count;
    this.layer.alpha = 1 - this.bodies.darkMask.part * (1 - IN_DARK);
    const hurry = clamp(count / READABLE, 1, MOST_HURRY);
    for (const column of this.heads.values()) column.draw(ms, hurry);
    for (const column of this.feet.values()) column.draw(ms, 1);
  }

  clear(): void {
    for (const columns of [this.heads, this.feet]) {
      for (const column of columns.values()) column.clear();
      columns.clear();
    }
  }
}

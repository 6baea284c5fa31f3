import { BitmapLabel, type Group } from '../../../engine';
import { Pooled } from '../../../framework/anim/Pooled';
import { Float } from '../../sim/BattlePort';
import type { BaseEntity, HPChange } from '../../sim/entity/BaseEntity';
import type { Bodies } from '../field/Bodies';

const MS = 800;
const RISE = 70;
/** So much of its time it is seen whole. */
const CLEAR = 0.6;

const look = (size: number, colour: number) => ({ size, colour, bold: true, edge: 3, edgeColour: 0x2a1a20 });
const looks = {
  hurt: look(30, 0xffffff),
  crit: look(44, 0xffb13c),
  interval: look(22, 0xe7a5ff),
  heal: look(30, 0x7dff6a),
  word: look(24, 0xffe492),
};

/** The notices that say a word; the others are told by numbers, bars and effects. */
const words: Readonly<Record<number, string>> = {
  [Float.IMMUNE]: '免疫',
  [Float.ABSORBED]: '吸收',
  [Float.DODGED]: '闪避',
  [Float.KILL]: '击杀',
};

interface Floating {
  readonly label: BitmapLabel;
  readonly x: number;
  readonly y: number;
  time: number;
}

/** Numbers and words that rise from fighters. */
export class Floats {
  private readonly labels = new Pooled(() => new BitmapLabel());
  private readonly floating: Floating[] = [];

  constructor(private readonly bodies: Bodies, private readonly layer: Group) {}

  floatHPMsg(entity: BaseEntity, value: number, { isCrit, isInterval }: HPChange): void {
    const kind = value > 0 ? 'heal' : isCrit ? 'crit' : isInterval ? 'interval' : 'hurt';
    this.float(entity, `${Math.abs(value)}`, kind);
  }

  floatFontMsg(kind: number, entity: BaseEntity, _value: number): void {
    if (words[kind]) this.float(entity, words[kind], 'word');
  }

  private float(entity: BaseEntity, text: string, kind: keyof typeof looks) {
    const body = this.bodies.of(entity);
    if (!body) return;
    const label = this.labels.show(this.layer);
    label.font = looks[kind];
    label.text = text;
    label.anchorX = label.width / 2;
    this.floating.push({ label, x: body.drawnX, y: body.drawnY - body.tall - 40, time: 0 });
  }

  draw(ms: number): void {
    const { floating } = this;
    let kept = 0;
    for (let i = 0; i < floating.length; i++) {
      const one = floating[i]!, { label } = one;
      one.time += ms;
      const part = one.time / MS;
      if (part >= 1) {
        this.labels.hide(label);
        continue;
      }
      floating[kept++] = one;
      label.x = one.x;
      label.y = one.y - RISE * part;
      label.alpha = Math.min(1, (1 - part) / (1 - CLEAR));
    }
    floating.length = kept;
  }

  clear(): void {
    for (const { label } of this.floating.splice(0)) this.labels.hide(label);
  }
}

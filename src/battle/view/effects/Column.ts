import { type BitmapLabel, clamp, type Group } from '../../../engine';
import type { Pooled } from '../../../framework/anim/Pooled';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { FightConst } from '../../sim/FightConst';
import type { FightBody } from '../field/FightBody';
import type { Manner } from './manners';

const POP_MS = 90;
/** The next one waits so long. */
const NEXT_MS = 130;
/** So many of a kind wait each by itself, where there is time to read them; more become one that counts up. */
const MOST_WAITING = 3;
const COUNT_MS = 260;
/** Those over so many go sooner. */
const MOST_SHOWN = 3;
const SOONER = 3;
/** A number rises fast at first: after this time the greater part of its way is behind it. */
const RISE_MS = 130;
/** So much of its time it is seen whole. */
const CLEAR = 0.6;
const OVER_HEAD = 26;
const UNDER_FEET = 14;
/** So near they come to the edge of the screen. */
const EDGE = 6;

interface Floating {
  readonly manner: Manner;
  /** A word, or a number that more may be added to. */
  what: string | number;
  /** It stands for many. */
  isMany: boolean;
  time: number;
  label: BitmapLabel | null;
}

function isSame(this: string, { what }: Floating) {
  return what === this;
}

/** What rises from one fighter, one after the other: no two lie over each other. */
export class Column {
  private readonly waiting: Floating[] = [];
  /** The newest first. */
  private readonly shown: Floating[] = [];
  private next = 0;
  /** How much sooner all go now, because there are many everywhere; 1 where there is time. */
  private hurry = 1;

  constructor(
    private readonly body: FightBody, private readonly labels: Pooled<BitmapLabel>, private readonly layer: Group,
  ) {}

  /** How many can be read now. */
  get count(): number {
    return this.shown.length;
  }

  /** A word that can still be read is not said again. */
  add(manner: Manner, what: string | number): void {
    const { waiting } = this;
    if (typeof what === 'string' && (waiting.some(isSame, what) || this.shown.some(isSame, what))) return;
    let same = 0, last: Floating | undefined;
    for (const one of waiting) {
      if (one.manner !== manner) continue;
      same++;
      last = one;
    }
    if (!last || same < MOST_WAITING / this.hurry) waiting.push({ manner, what, isMany: false, time: 0, label: null });
    else if (typeof what === 'number') {
      last.what = (last.what as number) + what;
      last.isMany = true;
    }
  }

  draw(ms: number, hurry: number): void {
    const { shown, waiting } = this;
    this.hurry = hurry;
    this.next -= ms;
    if (waiting.length && this.next <= 0) this.show(waiting.shift()!);
    let under = -Infinity;
    for (let i = 0; i < shown.length; i++) {
      const one = shown[i]!;
      one.time += one.time < POP_MS ? ms : ms * (i < MOST_SHOWN ? hurry : SOONER);
      if (one.time < one.manner.ms) under = this.place(one, under);
      else {
        this.labels.hide(one.label!);
        shown.splice(i--, 1);
      }
    }
  }

  private show(one: Floating) {
    const { font } = one.manner, label = (one.label = this.labels.show(this.layer));
    label.font = font;
    this.next = NEXT_MS * this.hurry;
    this.shown.unshift(one);
  }

  /** Puts it on its way, and over what came after it. Answers how high it reaches. */
  private place({ manner, what, isMany, time, label }: Floating, under: number): number {
    const { body } = this, { up, aside, pop, hop = 0, atFeet, high, ms } = manner, part = time / ms;
    const counted = isMany ? Math.ceil((what as number) * Math.min(1, time / COUNT_MS)) : what;
    label!.text = typeof counted === 'number' ? CommonUtils.transFightNum(counted) : counted;
    label!.anchorX = label!.width / 2;
    label!.anchorY = high / 2;
    label!.scale = time < POP_MS ? pop + ((1 - pop) * time) / POP_MS : 1;
    label!.alpha = Math.min(1, (1 - part) / (1 - CLEAR));
    const way = 1 - Math.exp(-time / RISE_MS), far = Math.max(up * way, under);
    const bounce = hop * Math.abs(Math.sin(part * Math.PI * 2)) * (1 - part);
    const { info, battle } = body.entity, edge = battle.camera.x + label!.width / 2 + EDGE;
    const x = body.drawnX + (info._isMonster ? aside : -aside) * way;
    label!.x = clamp(x, edge, edge + FightConst.STAGE_WIDTH - label!.width - 2 * EDGE);
    label!.y = atFeet ? body.drawnY + UNDER_FEET + far : body.drawnY - body.tall - OVER_HEAD - far - bounce;
    return far + high;
  }

  clear(): void {
    for (const { label } of this.shown.splice(0)) this.labels.hide(label!);
    this.waiting.length = 0;
  }
}

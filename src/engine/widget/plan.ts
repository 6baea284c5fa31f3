/*
 * Turns a skin object into a plan that all its wearers share: parts are read recursively, values
 * become key and value pairs, and the state names are gathered on the way. Plans are kept by the
 * identity of the skin, so changing a skin object after its first reading has no effect. Skins
 * marked by `distrust` also have their fields checked against a sample of the part's class; the
 * mark has to be there before the first `planOf`.
 */
import { trouble } from '../core/Clock';
import { Arrange, type ArrangeOptions } from '../display/Arrange';
import { Group } from '../display/Group';
import type { Visual } from '../display/Visual';
import { kindOf, type KindClass } from './kinds';
import type { Step } from './skin';

export type Values = readonly (readonly [key: string, value: unknown])[];

/** One part of a skin, read once for all the widgets that wear it. */
export interface PartPlan {
  /**
   * Unique in the whole skin, nested parts included, as `ui` is one flat list of names.
   */
  readonly name: string;
  /** Nothing where the part is the widget itself. */
  readonly make: KindClass | null;
  readonly values: Values;
  readonly parts: readonly PartPlan[];
  readonly states: Readonly<Record<string, StatePlan>> | null;
  readonly moves: Readonly<Record<string, readonly Step[]>> | null;
}

export interface StatePlan {
  readonly absent: boolean;
  readonly values: Values;
}

export interface Plan {
  readonly parts: readonly PartPlan[];
  /** Every state that a part knows. */
  readonly states: ReadonlySet<string>;
}

/**
 * Stands in the shared plan for an `Arrange`; `put` makes a new one from it for each target, so
 * that widgets do not share one.
 */
class Lining {
  constructor(
    readonly kind: 'row' | 'column' | 'grid',
    readonly options: ArrangeOptions,
  ) {}
}

const plans = new WeakMap<object, Plan>();
const foreign = new WeakSet<object>();
/**
 * One object of each class, made only to look at, because fields set in a constructor cannot be
 * seen on the class itself.
 */
const samples = new Map<KindClass, Visual>();
const linings = new Set(['row', 'column', 'grid']);
/**
 * Keys that shape the plan and are never set on a part.
 */
const own = new Set(['is', 'parts', 'in', 'moves', 'absent']);
/** A skin has a size without setting one on its widget, whose own goes first. */
const ownSize: Record<string, string> = { width: '$skinWidth', height: '$skinHeight' };

/** Reads a skin; the same one only once. */
export function planOf(skin: object): Plan {
  let plan = plans.get(skin);
  if (!plan) {
    const reader: Reader = { names: new Set(), states: new Set(), foreign: foreign.has(skin) };
    plan = { parts: partsOf(skin, reader), states: reader.states };
    // Stored only after a full reading, so a skin that throws will throw again next time.
    plans.set(skin, plan);
  }
  return plan;
}

/** Sets one value that a skin gives. */
export function put(target: object, key: string, value: unknown): void {
  (target as Record<string, unknown>)[key] = value instanceof Lining ? new Arrange(value.kind, value.options) : value;
}

/** What comes from outside must not set more than a skin can. */
export function distrust(skin: object): void {
  foreign.add(skin);
}

interface Reader {
  readonly names: Set<string>;
  readonly states: Set<string>;
  readonly foreign: boolean;
}

function partsOf(parts: object, reader: Reader): PartPlan[] {
  return Object.entries(parts as Record<string, any>).map(([name, part]) => {
    if (reader.names.has(name)) throw new Error(`The skin has two parts named "${name}"`);
    reader.names.add(name);
    for (const state in part.in) reader.states.add(state);
    const self = part.is === 'Self';
    // `Self` is checked as a plain Group, whatever widget wears the skin.
    const kind = self ? Group : kindOf(part.is);
    // The check comes before the renaming: `width` of `Self` passes as `width` and then becomes
    // `$skinWidth`, which the check would refuse for its `$`.
    const valuesOf = (from: object): Values => entriesOf(from, kind, reader.foreign).map(([k, v]) => valueOf(k, v, self));
    return {
      name,
      make: self ? null : kind,
      values: valuesOf(part),
      parts: part.parts ? partsOf(part.parts, reader) : [],
      states: part.in ? mapped(part.in, (state) => ({ absent: state.absent === true, values: valuesOf(state) })) : null,
      moves: part.moves ? mapped(part.moves, (steps) => steps.map((step: Step) => stepOf(step, kind, reader))) : null,
    };
  });
}

function mapped<T>(from: Record<string, any>, to: (value: any) => T): Record<string, T> {
  return Object.fromEntries(Object.entries(from).map(([name, value]) => [name, to(value)]));
}

function stepOf(step: Step, kind: KindClass, { foreign }: Reader): Step {
  if (!foreign) return step;
  const { ms, ease, wait, ...values } = step;
  // Of a foreign step only numbers stay: `{ x: 10, visible: false, ms: 200 }` keeps `x` and `ms`.
  return { ms, ease, wait, ...Object.fromEntries(entriesOf(values, kind, true).filter(([, v]) => typeof v === 'number')) };
}

function valueOf(key: string, value: any, self: boolean): Values[number] {
  if (linings.has(key)) return ['arrange', new Lining(key as Lining['kind'], value)];
  return [(self && ownSize[key]) || key, value];
}

function entriesOf(from: object, kind: KindClass, foreign: boolean): [string, unknown][] {
  const entries = Object.entries(from).filter(([key]) => !own.has(key));
  return foreign ? entries.filter(([key, value]) => settable(kind, key, value)) : entries;
}

function settable(kind: KindClass, key: string, value: unknown): boolean {
  let sample = samples.get(kind);
  if (!sample) samples.set(kind, (sample = new kind()));
  // A skin held in a field gets a plan of its own later, so the mark must be passed on now.
  if (typeof value === 'object' && value && /skin$/i.test(key)) distrust(value);
  if (!key.startsWith('$')) {
    if (linings.has(key)) return true;
    for (let at: object | null = sample; at && at !== Object.prototype; at = Object.getPrototypeOf(at)) {
      const field = Object.getOwnPropertyDescriptor(at, key);
      if (field?.set || (field?.writable && typeof field.value !== 'function')) return true;
      // The nearest definition decides: a getter without a setter, or a method, ends the search
      // even if a class further up has a settable field of that name.
      if (field) break;
    }
  }
  // Only this one value is dropped; the rest of the skin is still used.
  trouble.report(new Error(`A skin of the theme cannot set "${key}"`));
  return false;
}

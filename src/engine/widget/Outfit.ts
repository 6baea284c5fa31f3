import type { Group } from '../display/Group';
import type { Visual } from '../display/Visual';
import { planOf, put, type PartPlan, type Plan, type StatePlan } from './plan';
import type { Step } from './skin';

/** A part that looks otherwise in some state. */
interface Changeable {
  readonly part: Visual;
  readonly states: Readonly<Record<string, StatePlan>>;
  /** The parts that share its parent, back to front. */
  readonly siblings: readonly Visual[];
  readonly home: Group;
  /** What the changed values were before. */
  before: Map<string, unknown>;
  absent: boolean;
}

/** The parts that one widget got from its skin. */
export class Outfit {
  readonly ui: Record<string, Visual> = Object.create(null);
  private readonly plan: Plan;
  private readonly outer: Visual[] = [];
  private readonly changeable: Changeable[] = [];
  /** What the skin set on the widget itself, and what was there before. */
  private readonly worn: { key: string; value: unknown; before: unknown }[] = [];
  private moves: { part: Visual; moves: Readonly<Record<string, readonly Step[]>> }[] | null = null;

  constructor(
    private readonly widget: Group,
    skin: object,
  ) {
    this.plan = planOf(skin);
  }

  /** Makes the parts, behind all that the widget holds already. */
  putOn(): void {
    this.make(this.plan.parts, this.widget, this.outer);
  }

  /** Takes the parts out again. */
  takeOff(): void {
    this.show([]);
    for (const part of this.outer) if (part.parent === this.widget) this.widget.remove(part);
    for (const { key, value, before } of this.worn) if (read(this.widget, key) === value) put(this.widget, key, before);
  }

  knows(state: string): boolean {
    return this.plan.states.has(state);
  }

  /** Shows these states and no other; where two change one value, the later one wins. */
  show(states: readonly string[]): void {
    for (const item of this.changeable) this.change(item, states);
  }

  /** The steps of a movement with the part that each list of them moves. */
  movesOf(name: string): { part: Visual; steps: readonly Step[] }[] {
    return (this.moves ?? []).flatMap(({ part, moves }) => (moves[name] ? [{ part, steps: moves[name] }] : []));
  }

  private make(plans: readonly PartPlan[], parent: Group, siblings: Visual[]) {
    for (const plan of plans) {
      const part = plan.make ? new plan.make() : this.widget;
      this.ui[plan.name] = part;
      if (plan.make) part.name = plan.name;
      for (const [key, value] of plan.values) {
        const before = plan.make ? null : read(part, key);
        put(part, key, value);
        if (!plan.make) this.worn.push({ key, value: read(part, key), before });
      }
      if (plan.parts.length) this.make(plan.parts, part as Group, part === this.widget ? siblings : []);
      if (plan.make) {
        parent.add(part, parent === this.widget ? siblings.length : Infinity);
        siblings.push(part);
      }
      if (plan.states) {
        const { states } = plan;
        this.changeable.push({ part, states, siblings, home: parent, before: new Map(), absent: false });
      }
      if (plan.moves) (this.moves ??= []).push({ part, moves: plan.moves });
    }
  }

  private change(item: Changeable, states: readonly string[]) {
    const { part, before } = item;
    if (!before.size && !item.absent && !states.some((state) => state in item.states)) return;
    const next = new Map<string, unknown>();
    let absent = false;
    for (const state of states) {
      const plan = item.states[state];
      if (!plan) continue;
      absent ||= plan.absent;
      for (const [key, value] of plan.values) next.set(key, value);
    }
    for (const [key, value] of before) {
      if (next.has(key)) continue;
      before.delete(key);
      put(part, key, value);
    }
    for (const [key, value] of next) {
      if (!before.has(key)) before.set(key, read(part, key));
      put(part, key, value);
    }
    if (absent === item.absent) return;
    item.absent = absent;
    if (!absent) item.home.add(part, placeOf(item));
    else if (part.parent === item.home) item.home.remove(part);
  }
}

/** A size that nobody set must not be pinned to what was measured. */
function read(part: Visual, key: string): unknown {
  const own = key === 'width' ? '$ownWidth' : key === 'height' ? '$ownHeight' : key;
  return (part as unknown as Record<string, unknown>)[own];
}

/** Where a part belongs among its siblings that are there now. */
function placeOf({ part, siblings, home }: Changeable): number {
  const own = siblings.indexOf(part);
  for (let i = own - 1; i >= 0; i--) if (siblings[i]!.parent === home) return home.indexOf(siblings[i]!) + 1;
  for (let i = own + 1; i < siblings.length; i++) if (siblings[i]!.parent === home) return home.indexOf(siblings[i]!);
  return 0;
}

import { Group, Label, type List, type Row, Scroller, touches, type Visual, Widget } from '../../src/engine';

/** Is it on the stage, and nothing that holds it hidden? */
function isSeen(visual: Visual): boolean {
  for (let v: Visual | null = visual; v; v = v.parent) if (!v.visible) return false;
  return visual.stage !== null;
}

/** The parts of that name, those in front first. */
function* named(within: Visual, name: string): Generator<Visual> {
  if (within instanceof Widget) {
    const part = within.part<Visual>(name);
    if (part) yield part;
  }
  if (within instanceof Group) for (let i = within.count - 1; i >= 0; i--) yield* named(within.at(i)!, name);
}

/** A piece of the screen, as a player sees and touches it. Its parts go by the names that the skins give them. */
export class Seen<T extends Visual = Visual> {
  constructor(readonly visual: T) {}

  /** The part of that name that is in front. */
  part<P extends Visual = any>(name: string): P {
    const parts = [...named(this.visual, name)];
    const seen = parts.find(isSeen);
    if (!seen) throw new Error(`${parts.length ? 'Hidden' : 'Nowhere'} in ${nameOf(this.visual)}: ${name}`);
    return seen as P;
  }

  /** Is a part of that name to be seen? */
  shows(name: string): boolean {
    return [...named(this.visual, name)].some(isSeen);
  }

  /** What stands on a part, or on all of it. */
  text(name?: string): string {
    return textOf(name === undefined ? this.visual : this.part(name));
  }

  /** Taps the middle of a part. An error when something else lies there. */
  tap(name?: string): void {
    const part = name === undefined ? this.visual : this.part<Visual>(name);
    const { x, y } = part.toStage(part.width / 2, part.height / 2);
    const hit = part.stage?.pick(x, y) ?? null;
    if (!part.stage?.touchesOn) throw new Error(`No touch is heard now: ${name} was tapped before the screen came to rest`);
    if (!part.holds(hit) && !hit?.holds(part)) throw new Error(`${nameOf(part)} lies under ${nameOf(hit)}`);
    touches.down(0, x, y);
    touches.up(0, x, y);
  }

  /** A row of a list, scrolled into sight if need be. */
  row(name: string, index: number): Seen<Row> {
    const list = this.part<List>(name);
    if (!list.rowAt(index) && list.parent instanceof Scroller) {
      const { kind } = list.arrange!;
      list[kind === 'row' ? 'scrollX' : 'scrollY'] = list.placeOf(index);
      list.settle();
    }
    const row = list.rowAt(index);
    if (!row) throw new Error(`${name} has no row ${index}, only ${list.rows.length}`);
    return new Seen(row);
  }

  /** Does a part carry a red dot? */
  redDot(name: string): boolean {
    const mark = (this.part(name) as Widget).part<Visual>('imgRed');
    return !!mark && isSeen(mark);
  }
}

const nameOf = (visual: Visual | null) => visual?.name || visual?.constructor.name || 'nothing';

function textOf(visual: Visual): string {
  if (visual instanceof Label) return visual.text;
  if (!(visual instanceof Group)) return '';
  const texts: string[] = [];
  for (let i = 0; i < visual.count; i++) if (visual.at(i)!.visible) texts.push(textOf(visual.at(i)!));
  return texts.filter(Boolean).join(' ');
}

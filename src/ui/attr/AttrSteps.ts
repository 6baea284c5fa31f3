import { column, List } from '../../engine';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import { type AttrStep, AttrStepRow } from './AttrStepRow';

/** Attributes now and next, a row for each: `attrs.show(now, next)`. */
export class AttrSteps extends List<AttrStep> {
  constructor() {
    super();
    this.rowClass = AttrStepRow;
    this.reuse = false;
    this.arrange = column({});
  }

  /** Without `next`, as at the highest level, they stand alone. */
  show(now: Attrs, next?: Attrs): void {
    this.rows.replaceAll(AttrSteps.of(now, next));
  }

  /** The rows of two sets of attributes, in the order of battle. */
  static of(now: Attrs, next: Attrs = now): AttrStep[] {
    return AttrUtil.getAttrArr({ ...now, ...next }).map(({ key }) => {
      const [before = 0, after = 0] = [now[key], next[key]];
      return before === after ? { key, now: before } : { key, now: before, next: after };
    });
  }
}

import { AttrStepRow } from '../../../ui/attr/AttrStepRow';
import type { AttributeStep } from '../SkyCrackHelp';

/** An attribute of an exclusive item now and after the next step. */
export class SkyCrackExclusiveAttrItem extends AttrStepRow<AttributeStep> {
  protected override dataChanged(): void {
    const { key, value, next } = this.data;
    this.showStep(value === next ? { key, now: value } : { key, now: value, next }, this.index === (this.list?.rows.length ?? 0) - 1);
  }
}

import { AttrStepRow } from '../../ui/attr/AttrStepRow';

/** A value before a step and after it. */
export interface AttrStep {
  /** An attribute, or "Score" for the fighting power. */
  key: string;
  cvalue: number;
  nvalue: number;
  /** Is it the last one? No line follows then. */
  isShow?: boolean;
}

/** What a step makes of an attribute. */
export class HeroAttributeItem extends AttrStepRow<AttrStep> {
  protected override dataChanged(): void {
    const { key, cvalue: now, nvalue: next, isShow = false } = this.data;
    this.showStep({ key, now, next }, isShow);
  }
}

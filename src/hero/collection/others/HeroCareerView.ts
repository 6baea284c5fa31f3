import type { Point } from '../../../engine';
import { RuleTipsView } from '../../../ui/rule/RuleTipsView';

const CAREERS = 361;

/** Says what each career is good for. */
export class HeroCareerView extends RuleTipsView {
  override open(at: Point): void {
    super.open(at, 1, CAREERS);
  }
}

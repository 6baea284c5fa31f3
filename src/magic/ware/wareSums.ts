import type { AttrStep } from '../../ui/attr/AttrStepRow';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import type { WareAdds } from '../wareSteps';

/** What a ware adds now and next: first to the box, then to every hero. */
export function stepsOf(now: WareAdds, next: WareAdds = now): AttrStep[] {
  const ofBox = AttrSteps.of(now.attr, next.attr).map((step) => ({ ...step, key: `Magic${step.key}` }));
  return [...ofBox, ...AttrSteps.of(now.heroAttr, next.heroAttr)];
}

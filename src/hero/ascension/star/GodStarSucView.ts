/*
 * Shows what an unlocked star has done for its hero, by setting the attribute totals kept before
 * the unlock against the totals counted now.
 */
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { AttrSteps } from '../../../ui/attr/AttrSteps';
import { RiseView } from '../../../ui/reward/RiseView';
import { GodStarHelp } from '../GodStarHelp';
import { GodStarModel, StarState } from './GodStarModel';

/** A star has been unlocked: what it has changed for its hero. */
export class GodStarSucView extends RiseView {
  override titNameSource = 'img_xingtu_success_ysz_png';

  override open(hero: HeroItemInfo, state: StarState, _map: number, _star: number): void {
    super.open();
    const steps = AttrSteps.of(GodStarModel.ins().beforeUnlockAttsObj, GodStarHelp.getToatalMapAttrsObj(hero));
    // Attributes without a value after the unlock are left out, and the picture after it is lit
    // for DONE alone.
    this.show({
      before: 'god_star_next_png', after: state === StarState.DONE ? 'god_star_lit_png' : 'god_star_next_png',
      steps: steps.filter(({ next }) => next !== undefined),
    });
  }
}

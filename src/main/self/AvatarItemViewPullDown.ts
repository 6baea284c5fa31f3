import { call } from '../../framework/event/features';
import { AvatarItemView } from '../../ui/head/AvatarItemView';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';

/** A hero of the campaign's line-up, which comes in from above. */
export class AvatarItemViewPullDown extends AvatarItemView {
  protected override dataChanged(): void {
    super.dataChanged();
    call('HeroTrialHelp.setArrayIcon', this, !!this.data?.isTrial);
    ItemRendererEffect.pullDownAuto(this);
  }
}

import { call } from '../../framework/event/features';
import type { RewBoxInfo } from '../reward/CmnRewBox';
import { EffectRewBox } from './EffectRewBox';

/** `type` of a box that has no condition: it can always be tapped. */
const FREE = 2;

/** A box for the goals of merged servers. */
export class MergeRewBox extends EffectRewBox<RewBoxInfo & { type: number }> {
  protected override readonly effect = 'hfhd_hefumubiao_kelingqu';

  protected override onCmnGet(): void {
    call('MergeCtrl.sendSevenBoxMsg', this.data.no);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { item, imgFinish } = this.ui;
    item.hideBackImg();
    if (this.data.type !== FREE) return;
    item.setClickEvent(() => this.onCmnGet());
    item.setGray(false);
    imgFinish.visible = false;
  }
}

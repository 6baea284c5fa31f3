import { call } from '../../framework/event/features';
import { EffectRewBox } from './EffectRewBox';

/** A box for the fights of a day in the arena. */
export class ArenaRewBox extends EffectRewBox {
  protected override readonly effect = 'jingjibaoxiangq';

  protected override onCmnGet(): void {
    call('ArenaCtrl.sendGetBoxMsg', this.data.no);
  }
}

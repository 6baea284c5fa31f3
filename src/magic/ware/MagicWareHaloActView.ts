import { Lang } from '../../framework/config/Lang';
import { RiseView } from '../../ui/reward/RiseView';
import { MagicModel } from '../MagicModel';

/** So many wares stand in the box for the first time: their halo is awake. */
export class MagicWareHaloActView extends RiseView {
  override open(): void {
    super.open();
    const text = MagicModel.ins().getDisplayNum() > 2 ? Lang.MAGIC_BOX_HALO_TIPS3 : Lang.MAGIC_BOX_HALO_TIPS2;
    const [name = '', ...words] = text.split('\n');
    this.show({ title: 'img_js_jiesuan_jihuochenggon_ysz_png', after: 'icon/funcicons/magic.png', skill: { name, words: words.join('\n') } });
  }
}

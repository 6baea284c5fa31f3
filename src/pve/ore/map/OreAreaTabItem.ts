import type { Parts } from '../../../engine';
import { onPicture } from '../../../ui/kit/look';
import { ComTabTitleItem } from '../../../ui/tab/ComTabTitleItem';
import type { TabEntry } from '../../../ui/tab/TabEntry';
import { OreModel } from '../OreModel';

/** An area, and the tier to which it belongs. */
export interface AreaTab extends TabEntry {
  readonly index: number;
  readonly param: number;
}

const skin = {
  self: { is: 'Self', width: 72, height: 72 },
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 56, height: 56, alpha: 0.85, in: { selected: { width: 70, height: 70, alpha: 1 } } },
  label: { is: 'Label', ...onPicture.heading, size: 24, midX: 0, midY: 0, in: { selected: { size: 32 } } },
} satisfies Parts<'selected'>;

/** The number of an area. The one in which the player holds a spot is golden. */
export class OreAreaTabItem extends ComTabTitleItem<AreaTab> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    super.dataChanged();
    const { tier_cnt, area_no } = OreModel.ins().tierInfo ?? {}, { param, index } = this.data;
    const isOwn = param === tier_cnt && index === area_no;
    this.part<{ source: string }>('imgBack')!.source = isOwn ? 'img_sjzd_cengshudi2_png' : 'img_sjzd_cengshudi_png';
  }
}

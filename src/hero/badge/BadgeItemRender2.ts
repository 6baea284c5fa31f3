/*
 * Draws one badge of the atlas in its finished form and opens a preview of it on a tap. The number
 * in the second half of the pair is turned into a fresh BadgeInfo on every data change, and
 * picture, name, rarity colour, stars and light are read from that record. Ownership plays no part
 * here, so the look is the same for every player.
 */
import type { Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper } from '../../ui/kit/look';
import { BadgeInfo, BadgeShowType } from './BadgeInfo';
import { BadgeModel } from './BadgeModel';

/** A place in its row, and the badge that stands there. */
export type MapPair = readonly [place: number, badgeNo: number];

/**
 * The row takes the touch itself and its children take none, which is why addEvents() listens on
 * the row and not on a picture.
 */
const skin = {
  self: { is: 'Self', width: 210, height: 262, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  grpEft: { is: 'Group', midX: 0, y: 100 },
  imageIcon: { is: 'Picture', midX: 0, top: 22, width: 150, height: 150 },
  typeImg: { is: 'Picture', left: 10, top: 10, width: 40, height: 40 },
  starList: { is: 'List', rowClass: 'BadgeStarItem', reuse: false, midX: 0, top: 178, row: { gap: -4 } },
  nameLab: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 14 },
} satisfies Parts;

/** A badge in the atlas, as good as it can become. */
export class BadgeItemRender2 extends BaseItemRender<MapPair, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The pair is read at the moment of the tap, so the preview follows the row's current data.
    // The falseData record is shared through the model: the next preview, or a call of
    // getMapData(), fills the same object anew.
    this.addTouchEvent(this, () => Vopen('TipsBadge', BadgeModel.ins().falseData.init(this.data[1]), BadgeShowType.preview));
  }

  protected override dataChanged(): void {
    const { imageIcon, nameLab, typeImg, starList, grpEft } = this.ui, info = new BadgeInfo().init(this.data[1]), { Name, Rare } = info.cfg;
    imageIcon.source = info.icon;
    typeImg.source = info.typeImg;
    nameLab.text = Name;
    ColorUtil.setColorByQuality(nameLab, Rare);
    // BadgeStarItem ignores its data, so the value 1 is a mere filler and the length alone counts:
    // a starMax of 5 gives five stars.
    starList.rows.replaceAll(Array<number>(info.starMax).fill(1));
    // Clearing comes first, or the lights of the former badge would stay under the new ones.
    // Rarity 6 asks for tujian_6_2 and then tujian_6_1.
    grpEft.clear();
    // dragon/ui/tujian_{4,6,8}_{1,2}
    for (const layer of [2, 1]) createDB(`tujian_${Rare}_${layer}`, 0, 0, grpEft);
  }
}

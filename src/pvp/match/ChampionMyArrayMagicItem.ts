/*
 * Draws one place for a magic ware: a frame, the ware's icon and a lock. Whether the place is open
 * and whether it holds a ware are told apart, so the lock and the icon do not depend on each
 * other. A tap builds a ware from the data of that moment and opens its tip.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { MagicWareInfo } from '../../magic/MagicWareInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { full } from '../../ui/kit/look';
import type { ContestMagic } from '../../hero/formation/ContestSide';

/**
 * These two end the name of the frame's picture, for a place without a ware and for one with it.
 */
const EMPTY = 2;
const TAKEN = 5;

const skin = {
  self: { is: 'Self', width: 52, height: 52, touchable: true, childrenTouchable: false },
  imgFrame: { is: 'Picture', ...full },
  imgIcon: { is: 'Picture', midX: 0, midY: 0, width: 40, height: 40 },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 30, height: 30, source: 'kit/lock' },
  imgZhu: { is: 'Picture', left: -6, top: -6, width: 26, height: 26, source: 'img_zhandhoubuzheng_zhu_png', visible: false },
} satisfies Parts;

/** A magic ware beside a line-up that is only shown; a tap tells of it. */
export class ChampionMyArrayMagicItem extends BaseItemRender<ContestMagic, typeof skin> {
  static override skin: object = skin;

  /** The first ware leads the others. */
  setImgZhuVis(on: boolean): void {
    this.ui.imgZhu.visible = on;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.showTip());
  }

  protected override dataChanged(): void {
    const { imgFrame, imgIcon, imgLock } = this.ui, { isOpen, conf } = this.data;
    imgLock.visible = !isOpen;
    // img_benfuzhengbasai_touxiangkuang{2,5}_png
    imgFrame.source = `img_benfuzhengbasai_touxiangkuang${conf ? TAKEN : EMPTY}_png`;
    // Null takes away the icon of the ware that was here before.
    imgIcon.source = conf ? PropItemInfo.getIoncUrl(conf.ItemNo) : null;
  }

  private showTip() {
    const { conf, magicNo, grade, smallStarLv = 0, star } = this.data ?? {};
    // An empty place, or one that has no data yet, ignores the tap.
    if (!conf || !magicNo) return;
    const ware = new MagicWareInfo(magicNo);
    // Details are set only with a grade. A missing small star counts as 0, while a missing star is
    // left out altogether.
    if (grade) ware.setInfo({ MagicNo: magicNo, Grade: grade, SmallStarLv: smallStarLv, ...(star && { Star: star }) });
    Vopen('TipMagic3', ware, false);
  }
}

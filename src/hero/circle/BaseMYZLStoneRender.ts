/*
 * Draws one place of a circle and decides what a tap on it opens. The position in its data leads
 * to the bone set there; the last three places fall back to the one bone that belongs there, shown
 * as a preview. The result is kept in `bagItem`, which the tap handler reads later, so drawing has
 * to come before tapping. The red point is refreshed by its own event as well as by new data.
 */
import type { Parts } from '../../engine';
import { BagHelp } from '../../bag/BagHelp';
import { ItemGetWayViewMYZL } from '../../bag/ways/ItemGetWayViewMYZL';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { RES_MYZL_GRAY_ICON } from '../../framework/util/resDirs';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPicture } from '../../ui/kit/look';
import { MYZLHelp } from './MYZLHelp';
import { MYZLModel } from './MYZLModel';

/** A place of a circle. */
export interface StoneSlot {
  circleId: number;
  /** 10 times the circle, and the place from 1 to 7. */
  pos: number;
}

const middle = { is: 'Picture', midX: 0, touchable: false } as const;

export const stoneSkin = {
  self: { is: 'Self', width: 124, height: 146 },
  imgFrame: { ...middle, top: 0, width: 112, height: 112 },
  imgIcon: { ...middle, top: 20, width: 72, height: 72 },
  imgQuality: { ...middle, top: 4, width: 104, height: 104 },
  imgAdd: { is: 'Picture', right: 8, top: 74, width: 36, height: 36, source: 'kit/plus', touchable: false },
  labName: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, bottom: 0 },
  imgRed: { is: 'RedDot', right: 10, top: 2 },
} satisfies Parts;

/** From this place on there is only one bone that fits. */
const FIXED = 5;
const SPECIAL = 7;
/**
 * Places 1 to 4 get frame 1, places 5 and 6 frame 2, and place 7 frame 3.
 */
const frameOf = (place: number) => (place === SPECIAL ? 3 : place >= FIXED ? 2 : 1);

/** A place of a circle with its bone, or with the one that belongs there. */
export class BaseMYZLStoneRender extends BaseItemRender<StoneSlot, typeof stoneSkin> {
  static override skin: object = stoneSkin;
  /** What it shows; it has no id while the player doesn't own it. */
  bagItem: BagItemInfo | undefined;
  protected readonly model = MYZLModel.ins();

  /** From 1 to 7. */
  protected get place(): number {
    // The last digit of the position: 23 is place 3 of circle 2.
    return this.data.pos % 10;
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, this.model.postSlotRed);
    this.addTouchEvent(this, this.onTap);
  }

  protected override dataChanged(): void {
    const { imgFrame, imgIcon, imgQuality, imgAdd, labName } = this.ui;
    const { place, model, data: { circleId, pos } } = this;
    const set = model.getEquipByPos(pos);
    // An empty place from 1 to 4 leaves this undefined, because several bones fit there and none
    // can stand for it.
    const bone = set ?? (place >= FIXED ? MYZLHelp.bagInfo(MYZLHelp.getItemNo(place, circleId)) : undefined);
    // This fills a missing rarity and star into the bone itself and returns the same object, so
    // `set` has both when the name is written further down.
    this.bagItem = bone && MYZLHelp.transPropItem(bone);
    // Place 7 shows its bone in full colour even while empty; places 5 and 6 stay grey until a
    // bone is set, although their bone is known.
    const isLit = !!bone && (!!set || place === SPECIAL);
    // img_sxcc_daojudikuang{1..3}_png ui2/mingyunzhilun2/grayIcon/img_sxcc_gray{1..4}{1..7}.png
    imgFrame.source = `img_sxcc_daojudikuang${frameOf(place)}_png`;
    // The grey pictures are named by the whole position, so each place of each circle has its own,
    // such as gray35 for place 5 of circle 3.
    imgIcon.source = isLit ? PropItemInfo.getIoncUrl(bone.ItemNo) : `${RES_MYZL_GRAY_ICON}img_sxcc_gray${pos}.png`;
    imgIcon.greyed = !isLit;
    imgIcon.alpha = isLit ? 1 : 0.6;
    // img_pinzhikuang_xiaoyuan_{lv,lan,zi,cheng,hong,fen,feng,jin,huancai}_png
    imgQuality.source = isLit ? `img_pinzhikuang_xiaoyuan_${BagHelp.getColorSpell(bone.Rare ?? 1)}_png` : null;
    // The plus follows the bone that is really set and not `isLit`, so an empty place 7 is lit and
    // still has its plus.
    imgAdd.visible = !set;
    const name = MYZLHelp.getPosName(circleId, place);
    labName.text = set ? `${name} ${StringUtils.format(Lang.NCIRCLE_RANK2, set.Star)}` : name;
    labName.colour = set ? ColorUtil.getColorByQuality(set.Rare ?? 1, false, true) : ColorUtil.DARK_COMMON_WHITE;
    // The red point depends on circle and position, so new data needs it read again without
    // waiting for the event.
    this.showRed();
  }

  protected onTap(): void {
    const { model, bagItem, place, data: { circleId, pos } } = this;
    // Set before any window opens, because the model's current circle is shared and must be that
    // of the tapped place.
    model.curCircleId = circleId;
    // The order of the cases matters. An owned bone has an id and opens its own tip; an empty
    // place 5 or 6 opens the tip of its preview bone. An empty place 1 to 4 or 7 opens the choice
    // of bones if the bag has one that fits, and otherwise the ways to get the most common one.
    if (bagItem?.Id) Vopen('TipCircleEquip', bagItem);
    else if (bagItem && place !== SPECIAL) Vopen('TipCircleEquip', bagItem, true);
    else if (model.getFitting(pos).length) Vopen('MYZLEquipReplaceView', MYZLHelp.getInfoCnf(circleId).SubKind, circleId, pos);
    else ItemGetWayViewMYZL.showView(MYZLHelp.getWayItemNo(pos)[0] ?? 0);
  }

  private showRed() {
    const { circleId, pos } = this.data;
    this.ui.imgRed.visible = this.model.getRedPoint(2, circleId, pos);
  }
}

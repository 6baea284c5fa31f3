/*
 * Draws one badge of the hall, on the left or the right by turns, with its stars, suit, name and
 * red dot. Everything is read from the model through the first number in the row's itemList. An
 * owned badge floats up and down and has effects behind it; the loop is started by float and has
 * to be stopped when the row leaves the stage.
 */
import { type Parts, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPicture } from '../../ui/kit/look';
import { BadgeShowType } from './BadgeInfo';
import { type BadgeGroup, BadgeModel } from './BadgeModel';

/** Between these heights a badge floats, on the left and on the right. */
const FLOATS = { left: [-40, -50], right: [0, -10] } as const;
/**
 * One way takes this long, so up and down again takes twice as much.
 */
const TIDE = 1000;

/**
 * Rows overlap in the hall, so the row itself takes no touches and only grpAll does; the empty
 * side doesn't cover its neighbours.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 350, touchable: false },
  grpAll: {
    is: 'Group', width: 316, height: 350, touchable: true, childrenTouchable: false, in: { left: { x: 34 }, right: { x: 370 } }, parts: {
      bgImg: { is: 'Picture', midX: 0, bottom: 14, width: 300, height: 93, source: 'img_bowuzhi_taizi_png', in: { right: { bottom: -26 } } },
      grp_eff: { is: 'Group', midX: 0, midY: -45, in: { right: { midY: -5 } } },
      grpThing: {
        is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
          imageIcon: { is: 'Picture', midX: 0, midY: -40, width: 190, height: 190, in: { right: { midY: 0 } } },
          typeImg: { is: 'Picture', left: 30, midY: -120, width: 48, height: 48, in: { right: { midY: -80 } } },
          imgSuit: { is: 'Picture', right: 10, midY: -120, in: { right: { midY: -80 } } },
          list: { is: 'List', rowClass: 'BadgeStarItem', reuse: false, midX: 0, midY: 72, row: { gap: -4 }, in: { right: { midY: 112 } } },
          imgPlate: { is: 'Picture', midX: 0, midY: 114, width: 196, height: 42, source: 'kit/money', in: { right: { midY: 154 } } },
          lblName: { is: 'Label', ...onPicture.strong, size: 26, midX: 0, midY: 112, in: { right: { midY: 152 } } },
        },
      },
      imgRed: { is: 'RedDot', right: 0, top: 22, in: { right: { top: 62 } } },
    },
  },
} satisfies Parts<'left' | 'right'>;

/** A badge in the hall. One that the player hasn't is grey, and leads to its fragments. */
export class BadgeItemListRender extends BaseItemRender<BadgeGroup, typeof skin> {
  static override skin: object = skin;
  showRed = true;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.grpAll, this.onTap);
    this.refreshOn(this.refreshRed, BadgeModel.ins().postItemRed);
    // If the data came while the row had no stage, float set the height but started no tween, so
    // it is tried again here. Without data, info would have nothing to read.
    if (this.data) this.float();
  }

  protected override leftStage(): void {
    super.leftStage();
    // The tween loops and would never end by itself.
    Tween.stop(this.ui.imageIcon);
  }

  protected override dataChanged(): void {
    const { imageIcon, typeImg, lblName, imgSuit, list, grpThing, grp_eff } = this.ui, { info } = this, { cfg, star, lv, data } = info;
    // Rows 0, 2 and 4 stand left, 1 and 3 right. It must be set before float, which looks up its
    // heights by the state.
    this.state = this.itemIndex % 2 ? 'right' : 'left';
    grpThing.greyed = !data;
    imageIcon.source = info.icon;
    typeImg.source = info.typeImg;
    // An owned badge with 3 stars gives [1, 1, 1], and one with 0 stars an empty list. A badge
    // that isn't owned gets a single entry.
    list.rows.replaceAll(Array<number>(data ? star : 1).fill(1));
    lblName.text = `${cfg.Name} ${lv}${Lang.LEVEL}`;
    lblName.colour = data ? ColorUtil.getColorByQuality(cfg.Rare, false, true) : onPicture.strong.colour;
    // Suits are numbered from 1 but the table counts from 0: suit 1 is at index 0. A SuitNo of 0
    // finds nothing, and the picture is taken away.
    const suit = Conf.GoldBadgeSuit[cfg.SuitNo - 1];
    imgSuit.source = suit ? `${suit.SuitPic}${data ? '' : 'an'}_ysz_png` : null;
    // Emptied first, since rows are filled again and the layers would pile up. Layer 2 is added
    // before layer 1, which therefore lies in front.
    grp_eff.clear();
    // dragon/ui/hunhuan{4,6,8}_{1,2}
    if (data) for (const layer of [2, 1]) createDB(`hunhuan${cfg.Rare}_${layer}`, 0, 0, grp_eff);
    this.float();
    this.refreshRed();
  }

  private get info() {
    return BadgeModel.ins().infoOf(this.data.itemList[0]!);
  }

  private float() {
    const { imageIcon } = this.ui, [low, high] = FLOATS[this.state as 'left' | 'right'];
    // The old loop is stopped before the height is set, or it would go on pulling at midY. On the
    // left the icon then moves from -40 to -50 and back, on the right from 0 to -10.
    Tween.stop(imageIcon);
    imageIcon.midY = low;
    if (this.info.data && this.stage) Tween.of(imageIcon, { loop: true }).to({ midY: high }, TIDE).to({ midY: low }, TIDE);
  }

  private refreshRed() {
    // With showRed off the dot stays hidden, whatever the model says.
    this.ui.imgRed.visible = this.showRed && BadgeModel.ins().getRedPoint(1, this.info.badgeNo);
  }

  private onTap() {
    const { info } = this;
    if (info.data) Vopen('TipsBadge', info, BadgeShowType.own);
    else Vopen('ItemGetWayView', info.cfg.NeedItemNo);
  }
}

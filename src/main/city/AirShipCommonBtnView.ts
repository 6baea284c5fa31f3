/*
 * Shows one building of the city: its picture, name board, item count and moving parts.
 * AirShipView creates it, then calls initView, which stores the building, and only then addDG and
 * the tap handler can use it. Touches make the inner group sink while the view itself keeps its
 * size.
 */
import { BagModel } from '../../bag/BagModel';
import { type Parts, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { AppVars } from '../../framework/util/AppVars';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseView } from '../../framework/view/BaseView';
import { full, onPicture } from '../../ui/kit/look';
import { AirShipView } from './AirShipView';
import type { Building } from './Building';

/** From the lower edge of its picture to the threshold of a building. */
const FOOT = 22;
const TAP_SOUND = 114;

const skin = {
  grpHouse: {
    is: 'Group', parts: { imgBuild: { is: 'Picture', ...full, exactHit: true }, grpMc: { is: 'Group' } },
  },
  comName: { is: 'AirshipCommonName', midX: 0, bottom: -38 },
  lblItem: { is: 'Label', ...onPicture.strong, midX: 0, bottom: -62, visible: false },
} satisfies Parts;

/** A building of the city with its board. */
export class AirShipCommonBtnView extends BaseView<typeof skin> {
  static override skin: object = skin;
  override tapSound = TAP_SOUND;
  private building: Building | null = null;

  /** In which decoration of the city it stands. */
  constructor(private readonly suit = 1) {
    super();
  }

  get comName() {
    return this.ui.comName;
  }

  initView(building: Building): void {
    const { Width, Height, Img, UnOpenImg, HideImg, IsIOSAudit, ItemNo } = building;
    const { grpHouse, imgBuild, lblItem } = this.ui;
    // A building 200 wide and 180 high is anchored at 100, 158, so its position in the city means
    // the threshold. The inner group gets the same point and shrinks towards it.
    const foot = { anchorX: Width / 2, anchorY: Height - FOOT };
    this.building = building;
    Object.assign(this, { width: Width, height: Height, ...foot });
    Object.assign(grpHouse, { width: Width, height: Height, x: foot.anchorX, y: foot.anchorY, ...foot });
    // Without a picture for the closed state a building is never drawn as locked.
    const isLocked = !!UnOpenImg && !ActivateUtils.checkIdAndTip(building.FunId, false);
    const picture = isLocked ? UnOpenImg : Img;
    // In decoration 2, airship_TAVERN_png becomes airship_TAVERN_2_png; a name without that ending
    // stays as it is.
    imgBuild.source = this.suit > 1 ? picture.replace(/_png$/, `_${this.suit}_png`) : picture;
    imgBuild.visible = !HideImg;
    this.visible = !(IsIOSAudit && AppVars.isAuditing);
    lblItem.visible = !!ItemNo;
    if (ItemNo) lblItem.text = `${BagModel.ins().getGoodsNumByNo(ItemNo)}`;
  }

  /** Lets what moves on it begin. */
  addDG(): void {
    // Needs initView before it, as the building is null until then. A missing position means the
    // upper left corner.
    const { HaveMc, McName, PosMc: [x, y] = [0, 0] } = this.building!;
    if (HaveMc && McName) createDB(McName, x, y, this.ui.grpMc);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => AirShipView.onEntranceClick(this.building!));
    this.addEUIEvent(this, 'down', () => this.sink(0.96));
    // All three endings are needed, or a finger that slides off would leave the house small.
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(this, end, () => this.sink(1));
  }

  /** It gives a little under the finger. */
  private sink(size: number) {
    const { grpHouse } = this.ui;
    // A quick tap releases while the sinking still runs; without the stop both tweens would pull
    // at the scale.
    Tween.stop(grpHouse);
    Tween.of(grpHouse).to({ scale: size }, 140, size < 1 ? 'sineOut' : 'backOut');
  }
}

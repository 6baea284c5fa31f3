/*
 * An arrow that leads one layer up or down from the one on the map. Its owner sets isNext first
 * and then layer; the setter works out the target and draws arrow, lock, red dot and name for it.
 * A tap on an open layer asks the server to enter it, on a locked one it only shows a message.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackHelp } from '../SkyCrackHelp';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  self: { is: 'Self', width: 84, height: 104, touchable: true, childrenTouchable: false },
  imgArrow: { is: 'Picture', x: 42, y: 32, width: 64, height: 64, anchorX: 32, anchorY: 32, source: 'kit/becomes' },
  imgLock: { is: 'Picture', midX: 0, top: 12, source: 'kit/lock' },
  labLayer: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0 },
  imgRed: { is: 'RedDot', right: 4, top: 0, visible: false },
} satisfies Parts;

/** Leads to the layer before or after the one that is shown. */
export class SkyCrackLayerSwitch extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * Must be set before layer, whose setter reads it; changing it later redraws nothing.
   */
  isNext = false;
  private to = 0;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      if (!this.isOpen) return Toast.popTip(Lang.CRACK_LAYER_LOCKED);
      // Stores the scrollBottom flag before the request, so it is already set when the new map
      // comes.
      CommonUtils.saveCheckBState(SkyCrackHelp.scrollBottom, true);
      SkyCrackCtrl.ins().sendEnterMap(this.to);
    });
  }

  /** The layers that are cleared, and the next one. */
  private get isOpen() {
    // With a pass_tier of 2, layers up to 3 are open. Without map info it counts as 0, which
    // leaves layer 1.
    return this.to <= (SkyCrackModel.ins().mapInfo?.pass_tier ?? 0) + 1;
  }

  /** The layer that is shown. */
  set layer(layer: number) {
    const { imgArrow, imgLock, labLayer, imgRed } = this.ui;
    // From layer 3 the arrows lead to 4 and 2. A target without a row in the table hides the
    // arrow, as before the first layer or after the last.
    this.to = layer + (this.isNext ? 1 : -1);
    this.visible = !!Conf.SkyCrackLayer[this.to];
    // One picture serves both directions; the way back is mirrored.
    imgArrow.scaleX = this.isNext ? 1 : -1;
    imgLock.visible = !this.isOpen;
    imgArrow.greyed = !this.isOpen;
    // The dot belongs to the forward arrow, and only while newLayeSwitch names the layer being
    // shown.
    imgRed.visible = this.isNext && SkyCrackModel.ins().newLayeSwitch === layer;
    labLayer.text = StringUtils.format(Lang.CRACK_PASSLAYER, CommonUtils.transNumToCHN(this.to));
  }
}

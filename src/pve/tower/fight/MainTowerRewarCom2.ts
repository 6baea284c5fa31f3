/*
 * Draws a small box for a tower's pass task: the icon of its first reward, and below it either how
 * much is still missing or that it can be claimed. When the task becomes ready, a light appears
 * and the icon shakes in a loop. isReady remembers the last state, so the animation changes only
 * when the state does, and leaving the stage puts everything back.
 */
import { type Parts, Tween } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPicture } from '../../../ui/kit/look';
import { type Task, TaskStatus } from '../../../welfare/task/TaskModel';
import { MainTowerRewarCom } from '../MainTowerRewarCom';

/** It shakes: so far to the side, in so many milliseconds. */
const SHAKE = [[-7, 32], [5, 48], [-4, 64], [2, 64], [-1, 64], [0.6, 80], [0, 80]] as const;
/**
 * One round takes 432 ms of shaking and this rest, 1432 ms together. The last step of SHAKE
 * returns to 0, so the loop starts again without a jerk.
 */
const PAUSE = 1000;

/**
 * The icon turns about its middle because its anchor is half of its 72 pixels. Its x of 49 is
 * therefore a centre, and the picture spans 13 to 85 in the box of 98.
 */
const skin = {
  self: { is: 'Self', width: 98, height: 116 },
  passBoxGrp: {
    is: 'Group', width: 98, height: 116, touchable: true, parts: {
      imgBack: { is: 'Ink', width: 98, height: 84 },
      imgSlot: { is: 'Picture', x: 9, y: 5, width: 80, height: 74, source: 'kit/glow', alpha: 0.5, touchable: false },
      imageIcon: { is: 'Picture', x: 49, y: 42, width: 72, height: 72, anchorX: 36, anchorY: 36, touchable: false },
      labRate: { is: 'Label', ...onPicture.note, size: 20, midX: 0, top: 86 },
      imgRed: { is: 'RedDot', right: -6, top: -8, visible: false },
    },
  },
} satisfies Parts;

/** The same in little. */
export class MainTowerRewarCom2 extends MainTowerRewarCom<typeof skin> {
  static override skin: object = skin;
  private light: BaseUIEntity | null = null;
  private isReady = false;

  protected override setReward([first]: PropItemInfo[]): void {
    // An empty reward list clears the picture.
    this.ui.imageIcon.source = first ? PropItemInfo.getPropData(first).iconUrl : null;
  }

  protected override setLblDesc({ CurProgress, MaxProgress, Status }: Task): void {
    const { labRate, imgRed, passBoxGrp } = this.ui, isReady = Status === TaskStatus.READY;
    imgRed.visible = false;
    // With 27 of 30 done, the text is filled with 3.
    labRate.text = isReady ? Lang.CANRECEIVE : StringUtils.format(Lang.MORE_PASS_REWARD, MaxProgress - CurProgress);
    labRate.colour = isReady ? ColorUtil.DARK_COMMON_GREEN : onPicture.note.colour;
    // The text above is renewed at each call, but the effects stop here unless readiness has
    // changed; otherwise every refresh would restart the shaking.
    if (isReady === this.isReady) return;
    this.isReady = isReady;
    // The light is made when first needed and afterwards just hidden or shown.
    if (isReady) this.light ??= createDB({ dbName: 'MYZD_kelingqutx' }, 49, 38, passBoxGrp, 1, 1, 2);
    if (this.light) this.light.visible = isReady;
    this.shake(isReady);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.shake(false);
    this.light?.release();
    this.light = null;
    // Back to false, so that a task still ready counts as a change when the box is filled again,
    // and light and shaking return.
    this.isReady = false;
  }

  private shake(isOn: boolean) {
    const { imageIcon } = this.ui;
    // The running tween has to stop before the rotation is set, or it could tilt the icon again.
    Tween.stop(imageIcon);
    imageIcon.rotation = 0;
    if (!isOn) return;
    const tween = Tween.of(imageIcon, { loop: true });
    for (const [rotation, ms] of SHAKE) tween.to({ rotation }, ms);
    tween.wait(PAUSE);
  }
}

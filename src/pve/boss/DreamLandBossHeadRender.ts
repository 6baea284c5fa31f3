/*
 * Draws one boss as a round portrait with his name, and reports a tap on it by boss number. The
 * list's owner supplies the tap handler and says which head is selected; the portrait itself
 * depends only on the row's data.
 */
import type { dreamland } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';

/**
 * Glow, ring and face share the centre (56, 56): -14 + 70, 6 + 50 and 13 + 43. Keep that when
 * resizing one of them.
 */
const skin = {
  self: { is: 'Self', width: 112, height: 132 },
  imgGlow: { is: 'Picture', x: -14, y: -14, width: 140, height: 140, source: 'kit/glow', visible: false },
  imgRing: { is: 'Picture', x: 6, y: 6, width: 100, height: 100, source: 'kit/round-gold' },
  imgMask: { is: 'Picture', x: 13, y: 13, width: 86, height: 86, source: 'kit/round-gold' },
  imgFace: { is: 'Picture', x: 13, y: 13, width: 86, height: 86 },
  labName: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, bottom: 2 },
  grpTouch: { is: 'Group', ...full, touchable: true },
} satisfies Parts;

/** One of the bosses of the dreamland. */
export class DreamLandBossHeadRender extends BaseItemRender<dreamland.Boss, typeof skin> {
  static override skin: object = skin;
  /**
   * Until a handler is set, a tap does nothing.
   */
  private clicked: ((boss: number) => void) | null = null;

  setClickEvent(call: (boss: number) => void): void {
    this.clicked = call;
  }

  setSelected(on: boolean): void {
    const { imgGlow, imgRing } = this.ui;
    imgGlow.visible = on;
    imgRing.greyed = !on;
  }

  protected override addEvents(): void {
    // The number is read at the tap, so a row given new data reports its new boss.
    this.addTouchEvent(this.ui.grpTouch, () => this.clicked?.(this.data.boss_no));
  }

  protected override dataChanged(): void {
    // A monster missing from the config yields an empty object, hence no icon and an empty face.
    const { imgFace, imgMask, labName } = this.ui, { monster, name } = this.data, { Icon } = Conf.MonsterData[monster] ?? {};
    imgFace.source = Icon ? PathUtil.getAvatarSmallImgPath(Icon) : null;
    imgFace.clip = imgMask;
    labName.text = name;
  }
}

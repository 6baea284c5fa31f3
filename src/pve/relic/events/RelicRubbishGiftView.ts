/*
 * Shows a greyed animation in front of a picture, and a sentence with the number that open
 * receives. The animation is made once in initUI and stays, while each opening writes the sentence
 * anew.
 */
import type { Parts } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';

/**
 * grpArt has no size: the animation is put at its 0, 0, so midX and y name the very point where it
 * stands. It takes no touches.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 540, title: '喜怒无常', parts: {
      imgHall: { is: 'Picture', ...across, top: 84, height: 230, source: 'img_sxzd_bossdi_hong_png' },
      grpArt: { is: 'Group', midX: 0, y: 290, width: 0, height: 0, greyed: true, touchable: false, childrenTouchable: false },
      labDesc: { is: 'Label', ...onPaper.strong, ...across, top: 338, lineGap: 8, alignX: 'middle' },
      btnClose1: { is: 'GoldButton', midX: 0, bottom: 34, label: '知道了' },
    },
  },
} satisfies Parts;

const SIZE = 1.3;

/** The gift was none: the god has taken the box back, and some blessings with it. */
export class RelicRubbishGiftView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    createDB({ dbName: 'relic_gift' }, 0, 0, this.ui.grpArt, SIZE, SIZE);
    this.addTouchEvent(this.ui.btnClose1, () => this.closeSelf());
  }

  /**
   * The number goes into the text as it is; a zero gets no wording of its own.
   */
  override open(lost: number): void {
    super.open();
    this.ui.labDesc.text = StringUtils.format(Lang.RELIC_TOWER_AUTO_DECBUFF, lost);
  }
}

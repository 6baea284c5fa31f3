/*
 * Shows a drawn reward in a window while two animations play in the group behind it. An unseen
 * plate over the whole window takes the taps until the first animation has run its entry. After
 * that the same animation goes on looping, and the second one plays once and is gone.
 */
import type { Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { full, onPicture } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  grpMiddle: {
    is: 'Group', midX: 0, midY: -40, width: 720, height: 1000, touchable: false, parts: {
      imgGlow: { is: 'Picture', midX: 0, top: 250, width: 480, height: 480, source: 'kit/glow', touchable: false },
      grpEffect: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
      labTitle: { is: 'Label', ...onPicture.title, size: 44, midX: 0, top: 210, text: '鸿运当头' },
      item: { is: 'BasePropItemBigWithName', midX: 0, top: 424 },
    },
  },
  rectStop: { is: 'Plate', ...full, alpha: 0, touchable: true },
} satisfies Parts;

/** Something special was drawn. */
export class DivinationLuckView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(reward: PropItemInfo, kind = 1): void {
    super.open();
    const { grpEffect, item, rectStop } = this.ui, [ground, burst] = kind === 1 ? ['teshujiangli2', 'teshujiangli'] : ['qijihuanbao_3', 'qijihuanbao_2'];
    item.isDark = true;
    item.data = reward;
    // Nothing may keep the player here for good.
    const free = () => void (rectStop.visible = false);
    // The end of 'in' frees the taps and moves on to 'loop'. With the animation missing no such
    // end would come, so onMissing frees them too; it calls only free, as there is nothing to
    // loop.
    const back = createDB({ dbName: ground!, aniName: 'in', loopTime: 1, onMissing: free, onLoop: () => {
      free();
      back.play('loop');
    } }, 360, 490, grpEffect);
    createDB({ dbName: burst!, loopTime: 1 }, 360, 500, grpEffect).removeAfterPlayOnce = true;
  }
}

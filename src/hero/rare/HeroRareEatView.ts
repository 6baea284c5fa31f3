/*
 * Asks the player to confirm before a rare hero is put in as material. `open` keeps the callback
 * and fills in the head and the question; the agreeing button runs the callback, while the other
 * one just closes the window.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 470, title: '珍稀英雄', parts: {
      imgRays: { is: 'Picture', midX: 0, top: -10, width: 340, height: 340, source: 'kit/rays', alpha: 0.5, touchable: false },
      head: { is: 'AvatarItemBigView', midX: 0, top: 88, touchable: false, childrenTouchable: false },
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 236, width: 500, alignX: 'middle', lineGap: 10 },
      noBtn: { is: 'BlueButton', midX: -130, bottom: 34, label: '再想想' },
      okBtn: { is: 'GoldButton', midX: 130, bottom: 34, label: '放 入' },
    },
  },
} satisfies Parts;

/** Asks about a hero who is too good to be any material. */
export class HeroRareEatView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private go: (() => void) | null = null;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.noBtn, this.closeSelf);
    this.addTouchEvent(this.ui.okBtn, () => {
      // The callback is taken out and the window closed before it runs, so whatever it opens comes
      // after this window is gone.
      const { go } = this;
      this.closeSelf();
      go?.();
    });
  }

  /** `go` runs only where the player agrees. */
  override open(go: () => void, heroNo: number): void {
    super.open();
    this.go = go;
    // Head and name come from the hero number alone, so the caller need not pass the record of an
    // owned hero; a missing name leaves that part of the question blank.
    const hero = HeroItemInfo.getHeroItemData(heroNo);
    this.ui.head.data = hero;
    this.ui.labText.text = `${hero.config?.Name ?? ''}十分珍稀，\n确定要作为升阶材料吗？`;
  }
}

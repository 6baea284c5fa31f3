/*
 * Draws a hero's avatar in the list of HeroChangeView, with a lock and a frame for the chosen one
 * laid over it.
 */
import type { Parts } from '../../engine';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  icon: { is: 'AvatarItemView', x: 4, y: 4 },
  imgLock: { is: 'Picture', right: 8, top: 34, width: 26, height: 30, source: 'kit/lock', visible: false },
  imgChosen: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false },
} satisfies Parts;

/** One of the heroes that the pond takes. */
export class HeroChangeRenderer extends BaseItemRender<HeroItemInfo, typeof skin> {
  static override skin: object = skin;

  /**
   * The choice is not part of the row's data, so the view has to set it again whenever a row is
   * filled or the choice changes.
   */
  setChosen(on: boolean): void {
    this.ui.imgChosen.visible = on;
  }

  protected override dataChanged(): void {
    this.ui.icon.data = this.data;
    // Set both ways, so that a row given another hero does not keep the old lock.
    this.ui.imgLock.visible = this.data.LockType === HERO_LOCK_TYPE1;
  }
}

import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  hero: { is: 'AvatarItemView', x: 4, y: 4 },
  imgSuits: { is: 'Badge', left: -6, top: -8, scale: 0.8, text: '符合', colour: 'green', visible: false },
  imgChosen: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false },
} satisfies Parts;

/** A hero who could go out for a bounty. */
export class RewardTaskHeroItem extends BaseItemRender<HeroItemInfo, typeof skin> {
  static override skin: object = skin;

  /** Does he go, or would he fulfil what is still missing? */
  mark(isChosen: boolean, suits: boolean): void {
    this.ui.imgChosen.visible = isChosen;
    this.ui.imgSuits.visible = suits;
  }

  protected override dataChanged(): void {
    this.ui.hero.data = this.data;
  }
}

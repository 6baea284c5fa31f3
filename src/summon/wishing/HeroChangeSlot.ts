/*
 * Shows one side of the exchange, either a hero's picture or an empty pedestal, with a hint below.
 * HeroChangeView fills both slots through show on each refresh.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPicture } from '../../ui/kit/look';

/**
 * The slot takes touches as a whole and its children take none; the view listens on the left slot
 * to let the chosen hero go.
 */
const skin = {
  self: { is: 'Self', width: 202, height: 318, touchable: true, childrenTouchable: false },
  imgLight: { is: 'Picture', midX: 0, y: -60, width: 400, height: 400, source: 'kit/glow' },
  imgStand: { is: 'Picture', midX: 0, y: 206, width: 280, height: 87, source: 'img_biaoti_taizi_png' },
  imgEmpty: { is: 'Picture', midX: 0, y: 12, width: 166, height: 232, source: 'ui2/herorare/yxsj_hero_maskdefault.png' },
  icon: { is: 'AvatarItemView1', midX: 0, midY: -18, scale: 1.34 },
  labHint: { is: 'Label', ...onPicture.body, midX: 0, bottom: 0 },
} satisfies Parts;

/** The place of a hero above the pond: of the one who is given, or of the one who comes. */
export class HeroChangeSlot extends BaseView<typeof skin> {
  static override skin: object = skin;

  show(hero: HeroItemInfo | null, hint: string): void {
    const { icon, labHint, imgStand, imgEmpty } = this.ui;
    icon.data = hero;
    icon.visible = !!hero;
    // Pedestal and mask stand in for the icon, so exactly one of the two looks is visible.
    imgEmpty.visible = imgStand.visible = !hero;
    labHint.text = hint;
  }
}

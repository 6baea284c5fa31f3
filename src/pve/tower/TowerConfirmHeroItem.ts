/*
 * Draws a hero's head with his name below it, leaving both to the head view inside.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroHead } from '../../ui/head/HeroHead';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 104, height: 132 },
  icon: { is: 'AvatarItemView', midX: 0 },
  lblName: { is: 'Label', ...onPaper.note, size: 18, midX: 0, top: 104 },
} satisfies Parts;

/** A hero with his name, where a line-up is to be confirmed. */
export class TowerConfirmHeroItem extends BaseItemRender<HeroHead, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { icon, lblName } = this.ui;
    // The head gets this row's label before its data, because nothing here writes the name: the
    // head does so when its data arrives.
    Object.assign(icon.ui, { nameLabel: lblName });
    icon.data = this.data;
  }
}

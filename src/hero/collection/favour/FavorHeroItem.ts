import type { Label, Parts } from '../../../engine';
import { AvatarItemView1 } from '../../list/AvatarItemView1';
import { AvatarItemView1Skin } from '../../../ui/head/headSkins';
import { onPicture } from '../../../ui/kit/look';
import { FavorModel } from './FavorModel';

const { grpItem } = AvatarItemView1Skin;

export const FavorHeroItemSkin = {
  ...AvatarItemView1Skin,
  grpItem: {
    ...grpItem, parts: {
      ...grpItem.parts,
      grpFavor: {
        is: 'Group', right: 0, top: 40, width: 56, height: 52, parts: {
          imgHeart: { is: 'Picture', width: 56, height: 52, source: 'img_haogan_heart_png' },
          labFavor: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, midY: -4 },
        },
      },
    },
  },
} satisfies Parts;

/** A hero, and how fond he is of the player. */
export class FavorHeroItem extends AvatarItemView1 {
  static override skin: object = FavorHeroItemSkin;

  override updateRp(): void {
    if (this.data) this.redVisible = FavorModel.ins().getRedPoint(1, this.data.HeroNo ?? 0);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { data } = this;
    this.part<Label>('labFavor')!.text = data ? `${FavorModel.ins().gradeOf(data.HeroNo ?? 0)}` : '';
    this.updateRp();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRp, FavorModel.ins().postFavorHeroRed, 'HeroIllustrationModel.postslot');
  }
}

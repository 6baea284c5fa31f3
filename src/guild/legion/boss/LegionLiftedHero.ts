/*
 * Draws a place in one of two looks: the hero's head and name, or an empty slot with a plus. The
 * data decides, with null for an empty place. The lowest line tells what a tap does, but this
 * class doesn't handle the tap itself.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { onPaper } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 160, height: 210 },
  imgSlot: { is: 'Picture', midX: 0, top: 0, width: 128, height: 128, source: 'kit/slot' },
  imgPlus: { is: 'Picture', midX: 0, top: 40, width: 48, height: 48, source: 'kit/plus' },
  head: { is: 'AvatarItemView', midX: 0, top: 12, touchable: false, visible: false },
  labName: { is: 'Label', ...onPaper.strong, midX: 0, top: 138 },
  labWhat: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 172 },
} satisfies Parts;

/** A place for a hero whom the legion lifts; a tap fills or empties it. */
export class LegionLiftedHero extends BaseItemRender<HeroItemInfo | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgPlus, head, labName, labWhat } = this.ui, hero = this.data;
    head.visible = !!hero;
    imgPlus.visible = !hero;
    // An emptied place keeps the last hero's data in the head, which is why its visibility has to
    // be switched as well.
    if (hero) head.data = hero;
    // A hero whose number the config doesn't know gets an empty name, not the words for a free
    // place.
    labName.text = hero ? (Conf.HeroData[hero.HeroNo]?.Name ?? '') : '空位';
    labWhat.text = hero ? '点击卸下' : '点击晋升';
  }
}

import type { Parts } from '../../../engine';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { full, onPicture } from '../../../ui/kit/look';
import type { GiftRow } from './ActLimitGiftsHelp';

const skin = {
  self: { is: 'Self', ...full, touchable: false, childrenTouchable: false },
  imgBack: { is: 'Scenery', midY: 0 },
  grpHero: { is: 'HeroPainting', midX: 0, midY: 60 },
  labName: { is: 'Label', ...onPicture.title, size: 56, midX: 0, top: 112 },
} satisfies Parts;

/** What stands behind packs, by their pictures' numbers: a place, and who shows the pack. */
const VIEWS: Readonly<Record<number, readonly [place: string, hero: number]>> = {
  1001: ['ui2/bg/harbour.jpg', 1012],
  1003: ['ui2/bg/deck.jpg', 1011],
  2001: ['ui2/bg/library.jpg', 1006],
  2201: ['ui2/bg/market.jpg', 1014],
  3001: ['ui2/bg/vault.jpg', 1001],
  5001: ['ui2/bg/forge.jpg', 1003],
  6001: ['ui2/bg/tavern.jpg', 1007],
  70001: ['ui2/bg/snow.jpg', 1024],
  70002: ['ui2/bg/volcano.jpg', 1009],
  8001: ['ui2/bg/garden.jpg', 1002],
  9001: ['ui2/bg/bamboo.jpg', 1010],
  10001: ['ui2/bg/seabed.jpg', 1023],
  11001: ['ui2/bg/ruins.jpg', 1013],
};

/** In the order of the panes. */
export const PICTURES = [1001, 1003, 2001, 2201, 3001, 5001, 6001, 70001, 70002, 8001, 9001, 10001, 11001] as const;

/** What stands behind a pack. It is made with the number of its picture. */
export class ActLimitGiftRender extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  constructor(private readonly picture: number) {
    super();
  }

  override onAdded({ Name }: GiftRow): void {
    const { imgBack, grpHero, labName } = this.ui, [place, hero] = VIEWS[this.picture]!;
    imgBack.source = place;
    labName.text = Name;
    grpHero.show(hero);
  }
}

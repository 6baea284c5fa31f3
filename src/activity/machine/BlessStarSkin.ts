/*
 * Lays out the star's scene as plain data: backdrop, star, four prizes around it, buttons, luck
 * label and the wish row. BlessStarView reaches these parts by key through its ui, so a key
 * renamed here must be renamed there too.
 */
import type { Parts } from '../../engine';
import { drawPanel, drawTime } from '../../ui/draw/drawSkin';
import { full, onPicture } from '../../ui/kit/look';

const left = { is: 'IconButton', left: 10 } as const;

/**
 * The satisfies check keeps the exact type of each part, and BlessStarView passes that type on to
 * its base class.
 */
export const BlessStarSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/wish_garden.jpg' },
  grpStar: { is: 'Group', midX: 0, midY: -130, touchable: false, childrenTouchable: false },
  /** What floats around the star. */
  grpShown: {
    is: 'Group', midX: 0, midY: -105, width: 560, height: 430, parts: {
      item1: { is: 'BasePropItem', left: 20, top: 30 }, item2: { is: 'BasePropItem', right: 20, top: 0 },
      item3: { is: 'BasePropItem', left: 0, bottom: 40 }, item4: { is: 'BasePropItem', right: 0, bottom: 70 },
    },
  },
  grpTime: drawTime,
  held: { is: 'MoneySlot', right: 20, top: 14 },
  btnHelp: { ...left, top: 76, icon: 'icon/funcicons/book.png', label: '概率' },
  btnLog: { is: 'IconButton', right: 10, top: 76, icon: 'icon/funcicons/mail.png', label: '记录' },
  labLuck: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 346 },
  wish: { is: 'BlessStarWishItem', left: 14, right: 14, bottom: 180 },
  panel: drawPanel,
} satisfies Parts;

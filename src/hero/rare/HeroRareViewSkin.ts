/*
 * Describes the hero-raising tab as layout data, measured from the bottom. A paper with the list
 * fills the lower part, and the figure, the material places and the batch button stand at offsets
 * from LIST above it, so changing LIST moves them together.
 */
import type { Parts } from '../../engine';

/** How high the list is with all that belongs to it. */
const LIST = 486;

/**
 * The paper reaches from 4 to 4 + 482 = 486, which is LIST. The material places start 6 above
 * that, in the area that wanted also covers, so those two are shown in turn.
 */
export const HeroRareViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpEffect: { is: 'Group', midX: 0, bottom: LIST + 430 },
  heroGroup: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: LIST + 246, parts: {
      grpModel: { is: 'Group', midX: 0, bottom: 30 },
      rareItem: { is: 'HeroRareItem', left: 20, top: 16 },
    },
  },
  wanted: { is: 'HeroWanted', left: 0, right: 0, top: 0, bottom: LIST, text: '点选下方的英雄，为他升阶' },
  needHerosView: { is: 'HeroUpRareCom', midX: 0, bottom: LIST + 6 },
  upRareBatchBtn: {
    is: 'IconButton', right: 20, bottom: LIST + 250, icon: 'icon/funcicons/heroes.png', label: '批量升阶', scale: 0.86, red: true, visible: false,
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 4, height: LIST - 4, parts: {
      bagScroll: {
        is: 'ListBox', left: 14, right: 14, top: 16, bottom: 84, foot: 'kit/slot', parts: {
          itemList: {
            is: 'List', rowClass: 'HeroRareRenderer', grid: { columns: 6, gap: 10, gapY: 12, pad: { left: 9, top: 8, bottom: 8 } },
          },
        },
      },
      noItem: { is: 'CommonNoMsgBar', midX: 0, midY: -30, visible: false },
      campTab: { is: 'ComCampCarRarTab', midX: 0, bottom: 12 },
    },
  },
} satisfies Parts;

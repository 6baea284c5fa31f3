/*
 * Lays out the guild's hall: a picture behind, and over it a scroller that moves sideways only.
 * The effects' group spans the whole map like grpBuildings, so it takes no touches itself and lets
 * none reach its children.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

const [WIDTH, HEIGHT] = [1440, 1680] as const;

export const GuildSkin = {
  imgBehind: { is: 'Picture', ...full, source: 'kit/ink' },
  scrollerBg: {
    is: 'Scroller', ...full, scrollsY: false, parts: {
      grpWorld: {
        is: 'Group', width: WIDTH, parts: {
          grpMap: {
            is: 'Group', width: WIDTH, height: HEIGHT, midY: 0, parts: {
              gp_Eff: { is: 'Group', width: WIDTH, height: HEIGHT, touchable: false, childrenTouchable: false },
              grpBuildings: { is: 'Group', width: WIDTH, height: HEIGHT },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/*
 * Lays out the common frame of tips: a veil, and a centred card with a head of fixed height above
 * two areas for content, one that scrolls and one that doesn't. The skin holds no logic; several
 * parts of the head start hidden, and the code of a tip switches on what it needs, as the spirit's
 * tip does with its help and reset buttons.
 */
import type { Parts } from '../../engine';
import { colours, full, onInk, onPicture } from '../../ui/kit/look';

/**
 * Shared by the three rows under the name, so that their titles and values line up alike.
 */
const line = { gap: 2, alignY: 'middle' } as const;
/**
 * The titles of the two lines get their text from code; the row for what the player has spreads
 * this and adds a fixed text.
 */
const title = { is: 'Label', ...onInk.note, size: 22, colour: colours.ink.gold } as const;
/**
 * Long values wrap at 330, which keeps them on the card: the words start at 176 of 620, so 114 are
 * left for the title and the gap.
 */
const value = { is: 'Label', ...onInk.body, size: 22, maxWidth: 330, lineGap: 2 } as const;

/**
 * Three item views share this place and lie over each other, so a tip that shows another one has
 * to hide the first, which starts visible.
 */
const icon = { x: 30, y: 32, childrenTouchable: false } as const;

export const TipsBaseSkin2 = {
  backRect: { is: 'Veil' },
  card: {
    is: 'Group', midX: 0, midY: 0, parts: {
      imgShadow: { is: 'Picture', left: -14, right: -14, top: -8, bottom: -20, source: 'kit/shadow', alpha: 0.6, touchable: false },
      imgBack: { is: 'Picture', ...full, source: 'kit/tip', touchable: true },
      grpAll: {
        is: 'Group', width: 620, column: {}, parts: {
          grpContent: {
            is: 'Group', width: 620, height: 178, parts: {
              imgQuality: { is: 'Picture', left: 3, right: 3, top: 3, bottom: 0 },
              gp_Eff: { is: 'Group', x: 90, y: 92 },
              item: { is: 'BaseItemView', ...icon },
              item6: { is: 'BasePropBigNoBgItem', ...icon, visible: false },
              btnHelp: { is: 'HelpButton', right: 16, top: 16, visible: false },
              btnDestroy: { is: 'PaperButton', right: 16, bottom: 16, width: 116, height: 56, visible: false },
              itemDestiny: { is: 'BaseItemView', ...icon, visible: false },
              grpWords: {
                is: 'Group', x: 176, midY: 2, column: { gap: 8 }, parts: {
                  labName: { is: 'Label', ...onPicture.heading, size: 30, maxWidth: 410 },
                  grpLine1: { is: 'Group', row: line, parts: { labTitle1: title, labValue1: value } },
                  grpLine2: { is: 'Group', row: line, parts: { labTitle2: title, labValue2: value } },
                  gpHas: { is: 'Group', row: line, parts: { labHas: { ...title, text: '拥有：' }, hasNum: { is: 'Label', ...onInk.strong, size: 22 } } },
                },
              },
            },
          },
          scroll: {
            is: 'Scroller', width: 620, scrollsX: false, parts: {
              scrollGroup: { is: 'Group', column: { gap: 16, alignX: 'middle', pad: { top: 20 } } },
            },
          },
          scrollContent: { is: 'Group', width: 620, column: { gap: 18, alignX: 'middle', pad: { top: 20, bottom: 28 } } },
        },
      },
    },
  },
} satisfies Parts;

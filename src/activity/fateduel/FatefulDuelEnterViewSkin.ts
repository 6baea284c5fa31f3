/*
 * Lays out the duel's screen: pictures behind, the scrolling column of chapters in the middle, the
 * blessing and buttons above it and the player's standing at the foot. The view finds the parts by
 * their names and fills in the pictures, texts and row classes that depend on the duel.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * The foot stands 8 above the edge and is 278 high, so it ends at 286; the column ends at 294,
 * which leaves a gap of 8.
 */
const FOOT = 286;
/**
 * Side of the square blessing picture. The effect group sits at half of it, 52, so that an effect
 * placed at 0, 0 is centred on the picture.
 */
const BALL = 104;

/**
 * In grpBuff and grpRank the children take no touches, so a tap on them counts for the group,
 * where the view listens.
 */
export const FatefulDuelEnterViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgBg1: { is: 'Picture', left: 0, right: 0, top: -84, bottom: -112 },
  scroller: {
    is: 'ListBox', left: 0, right: 0, top: 150, bottom: FOOT + 8, parts: {
      list: { is: 'List', column: { pad: { top: 24, bottom: 20 }, alignX: 'middle' } },
    },
  },
  imgBg2: { is: 'Picture', left: 22, top: 14 },
  btnHelp: { is: 'HelpButton', left: 282, top: 24, visible: false },
  imgTime: { is: 'Picture', left: 0, top: 98, width: 400, height: 44, source: 'kit/name-plate' },
  grpTime: {
    is: 'Group', left: 28, top: 98, height: 44, row: { alignY: 'middle' }, parts: {
      labTime: { is: 'Label', ...onPicture.note },
      labCountDown: { is: 'Label', ...onPicture.good, size: 22 },
    },
  },
  btnReport: { is: 'IconButton', right: 148, top: 16, icon: 'icon/funcicons/book.png', label: '对决记录' },
  grpBuff: {
    is: 'Group', right: 20, top: 10, width: BALL, height: BALL + 18, touchable: true, childrenTouchable: false, parts: {
      grpBuffEff: { is: 'Group', x: BALL / 2, y: BALL / 2 },
      imgBuff: { is: 'Picture', width: BALL, height: BALL },
      labBuff: { is: 'Label', ...onPicture.heading, midX: 0, top: 34 },
      labBuffName: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: -8, text: '命运眷顾' },
    },
  },
  grpFoot: {
    is: 'Group', left: 16, right: 16, bottom: 8, height: FOOT - 8, parts: {
      imgBg3: { is: 'Picture', ...full },
      labCount: { is: 'Label', ...onInk.body, midX: 0, top: 16 },
      grpRank: {
        is: 'Group', left: 14, right: 14, top: 54, bottom: 14, touchable: true, childrenTouchable: false, parts: {
          imgRank: { is: 'Picture', ...full },
          listRank: { is: 'List', left: 12, top: 14, width: 330, column: { gap: 8 } },
          labScore: { is: 'Label', ...onInk.body, left: 372, top: 16 },
          labRank: { is: 'Label', ...onInk.body, left: 372, top: 52 },
          labReward: { is: 'Label', ...onInk.note, left: 372, top: 88, visible: false },
          listReward: { is: 'List', rowClass: 'BasePropItem', left: 372, top: 122, scale: 0.68, row: { gap: 14 } },
          imgMore: { is: 'Picture', right: 12, midY: 0, source: 'kit/arrow-right', scale: 0.7 },
        },
      },
    },
  },
} satisfies Parts;

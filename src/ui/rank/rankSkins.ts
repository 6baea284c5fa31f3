import type { Parts } from '../../engine';
import { colours, full, onPaper, small } from '../kit/look';

/** Numbers of places, one set of letters for all rows. */
const placeFont = { size: 30, bold: true, colour: colours.paper.word } as const;
const medal = { x: 16, midY: 0, width: 76, height: 76 } as const;
const place = { x: 10, midY: 0, width: 88, height: 40 } as const;

/** The ground of a row. The player's own is golden. */
const ground = { is: 'Picture', ...full, source: 'kit/row', in: { own: { source: 'kit/row-own' } } } as const;

/** A row of a ranking: place, head, name and power, and a number on the right. */
export const RankRowSkin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: ground,
  imgRank: { is: 'Picture', ...medal },
  grpRank: { is: 'Group', ...place, parts: { lblRankNum: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 } } },
  comHead: { is: 'BaseHeadView', x: 108, midY: 0 },
  grpName: {
    is: 'Group', x: 212, midY: 0, column: { gap: 8 }, parts: {
      labName: { is: 'Label', ...onPaper.strong }, fightImg: { is: 'Label', ...onPaper.note },
    },
  },
  lblScore: { is: 'Label', ...onPaper.heading, colour: colours.paper.gold, right: 28, midY: 0 },
} satisfies Parts<'own' | 'top' | 'other'>;

const { lblScore: _, ...withoutScore } = RankRowSkin;

/** The same with a button that replays a fight. */
export const RankReplaySkin = {
  ...withoutScore,
  btnData: { is: 'PaperButton', ...small, width: 110, right: 20, midY: 0, label: '录像' },
} satisfies Parts<'own' | 'top' | 'other'>;

/** A row of a table of rewards: the places, and what they get. */
export const CmnRankRewItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgSelf: { is: 'Picture', ...full, source: 'kit/row-own', visible: false },
  imgLine: { is: 'Picture', left: 0, right: 0, top: -18, source: 'kit/line', visible: false },
  imgTop: { is: 'Picture', ...medal, x: 26 },
  grpRank: {
    is: 'Group', x: 8, midY: 0, width: 112, height: 40, parts: { bmlRank: { is: 'BitmapLabel', font: placeFont, midX: 0, midY: 0 } },
  },
  noRank: { is: 'Label', ...onPaper.strong, x: 8, width: 112, alignX: 'middle', midY: 0, visible: false },
  labHint: { is: 'Label', ...onPaper.note, left: 136, midY: 0, visible: false, text: '进入榜单，就能得到排名奖励' },
  scroll: {
    is: 'Scroller', left: 130, right: 14, midY: 0, height: 86, scrollsY: false, parts: {
      list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 10, pad: { top: 3 } } },
    },
  },
} satisfies Parts;

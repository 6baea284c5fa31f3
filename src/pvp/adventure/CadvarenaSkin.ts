/*
 * Lays out the adventure arena as plain data: the background, a panel with the player's standing
 * and the ways to other windows, the grid of places, and the foot. CadvarenaView reaches the parts
 * by the names given here, so renaming one means changing it there too. Labels without a text stay
 * empty until the view fills them from the model.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

/**
 * Shared by the three way buttons. The const assertion keeps is a literal type instead of string,
 * so that the spread copies still fit Parts.
 */
const way = { is: 'IconButton', width: 84, height: 112 } as const;

export const CadvarenaSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/sky_isles_arena.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.2 },
  grpOwn: {
    is: 'Ink', left: 16, right: 16, top: 98, height: 150, parts: {
      labRankWord: { is: 'Label', ...onInk.note, left: 24, top: 24, text: '当前排名' },
      labRank: { is: 'Label', ...onInk.title, size: 36, letterGap: 0, left: 124, top: 14 },
      labDefence: { is: 'Label', ...onInk.body, left: 24, top: 66 },
      labTime: { is: 'Label', ...onInk.note, left: 24, top: 104 },
      grpWays: {
        is: 'Group', right: 16, top: 20, row: { gap: 8 }, parts: {
          btnRank: { ...way, icon: 'icon/funcicons/ranking.png', label: '百强' },
          btnReward: { ...way, icon: 'icon/funcicons/gift.png', label: '奖励' },
          btnDefence: { ...way, icon: 'icon/funcicons/lineup.png', label: '防守' },
        },
      },
    },
  },
  list: { is: 'List', rowClass: 'CadvarenaViewItemRenderer', midX: 0, midY: 16, grid: { columns: 3, gap: 14, gapY: 26 } },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      btnSkip: { is: 'InkCheck', left: 150, midY: 0, width: 190 },
      grpLeft: {
        is: 'Group', right: 28, midY: 0, row: { gap: 12, alignY: 'middle' }, parts: {
          labLeft: { is: 'Label', ...onInk.strong }, btnAdd: { is: 'PlusButton' },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip', title: '跨服冒险竞技场', moneys: [23, 2] },
} satisfies Parts;

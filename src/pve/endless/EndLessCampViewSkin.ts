/*
 * Describes the parts of the camp page and of one layer row as plain data. The names are the link
 * to the code: `EndLessCampView` and `EndLessCampLayerItem` reach the parts through `ui` by them,
 * and lists name their row classes as strings. Renaming a part therefore means changing its view
 * too.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPaper, small } from '../../ui/kit/look';

/**
 * What the three buttons above the fight button share; each adds its side, icon and label.
 */
const way = { is: 'IconButton', width: 84, top: 820 } as const;

/**
 * The blocks are placed by fixed numbers from the top: the head ends at 124, the list runs from
 * 136 to 636, the prizes from 648 to 806, and the buttons begin at 820. Whoever makes one taller
 * must move those below it.
 */
export const EndLessCampViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpHead: {
    is: 'Ink', left: 24, right: 24, top: 12, height: 112, parts: {
      labCamp: { is: 'Label', ...onInk.heading, left: 22, top: 18 },
      labTime: { is: 'Label', ...onInk.body, left: 22, bottom: 18 },
      labRank: { is: 'Label', ...onInk.body, left: 250, bottom: 18 },
      btn_autoSet: { is: 'InkButton', ...small, right: 16, midY: 0, label: '增益设置' },
    },
  },
  scroll: {
    is: 'ListBox', left: 24, right: 24, top: 136, height: 500, parts: {
      list: { is: 'List', rowClass: 'EndLessCampLayerItem', column: { gap: 10 } },
    },
  },
  grpPrize: {
    is: 'Ink', left: 24, right: 24, top: 648, height: 158, parts: {
      labRule: { is: 'Label', ...onInk.note, left: 22, top: 14 },
      listPrize: { is: 'List', rowClass: 'EndLessCampPrizeItem', left: 12, right: 12, top: 48, height: 100, row: { gap: 12 } },
    },
  },
  btnCamps: { ...way, left: 70, icon: 'icon/funcicons/tasks.png', label: '全部阵营' },
  btnRank: { ...way, left: 318, icon: 'icon/funcicons/arena.png', label: '阵营排行' },
  btnFriend: { ...way, right: 70, icon: 'icon/funcicons/friends.png', label: '支援英雄' },
  btnFight: { is: 'GoldButton', midX: 0, bottom: 24, label: '开始试炼' },
} satisfies Parts;

/**
 * The row is 171 high, and the clipped avatar fills 165 of it with 3 left above and below. Badges
 * and lock are all declared here; `refreshUI` picks those that fit the state of the layer.
 */
export const EndLessCampLayerSkin = {
  self: { is: 'Self', percentWidth: 100, height: 171 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgCamp: { is: 'Picture', ...full },
  imgSelected: { is: 'Picture', ...full, source: 'kit/row-own', visible: false },
  maskAvatar: {
    is: 'Group', right: 3, top: 3, width: 420, height: 165, clip: 'box', touchable: false,
    parts: { imgAvatar: { is: 'Picture', scale: 0.42, y: -128 } },
  },
  imgMask: { is: 'Picture', ...full, source: 'kit/row-ink', alpha: 0.8, touchable: false },
  labLayer: { is: 'Label', ...onPaper.title, left: 26, top: 34 },
  labNum: { is: 'Label', ...onPaper.body, left: 26, bottom: 34 },
  grpFight: { is: 'Group', right: 22, bottom: 16, parts: { imgFight: { is: 'Badge', colour: 'gold', text: '挑战中' } } },
  imgPassed: { is: 'Badge', colour: 'green', right: 22, bottom: 16, text: '已通关' },
  imgLock: { is: 'Picture', midX: 0, midY: -22, source: 'kit/lock' },
  labOpenTip: { is: 'Label', ...onInk.body, midX: 0, midY: 36 },
  imgSelect: { is: 'Badge', colour: 'red', right: 22, top: 14, text: '当前层' },
  imgRed: { is: 'RedDot', right: -2, top: -4 },
} satisfies Parts;

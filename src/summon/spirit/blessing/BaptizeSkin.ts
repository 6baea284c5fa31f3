/*
 * Lays out the blessing pane for BaptizeView. Everything that depends on the state of a career
 * starts hidden, so neither half shows before the first answer: an open career then gets its rows,
 * icon, effect and panel, a closed one the task list with the unlock button. The groups of zero
 * size are anchors for effects, which are placed at their origin and so sit on the middle line of
 * the pane.
 */
import type { Parts } from '../../../engine';
import { across, onPaper } from '../../../ui/kit/look';

const row = { is: 'BaptizeAttrView' } as const;

/**
 * The five cards stand one above two pairs; at 116 high they end at 116, 250 and 388, inside the
 * 420 of grpAttrs. In the panel of 348, costs end at 226 and grpSenior starts at 348 - 16 - 100 =
 * 232, so a taller cost row would run into it. The children of grpSenior take no touches, which
 * leaves a tap on the slot to the group.
 */
export const BaptizeSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  tabs: { is: 'TabBar', midX: 0, top: 14, rowClass: 'BaptizeTabItem', reuse: false, row: { gap: 8 } },
  btnPreview: { is: 'IconButton', right: 18, top: 120, icon: 'icon/funcicons/book.png', label: '祝福预览' },
  grpActive: { is: 'Group', midX: 0, width: 0, height: 0, visible: false, touchable: false },
  grpIcon: {
    is: 'Group', midX: 0, width: 260, height: 260, visible: false, touchable: false, parts: { imgCareer: { is: 'Picture', midX: 0, midY: 0, width: 260, height: 260 } },
  },
  grpAttrs: {
    is: 'Group', midX: 0, width: 692, height: 420, visible: false, parts: {
      item1: { ...row, midX: 0, top: 0 }, item2: { ...row, left: 0, top: 134 }, item3: { ...row, right: 0, top: 134 },
      item4: { ...row, left: 0, top: 272 }, item5: { ...row, right: 0, top: 272 },
    },
  },
  grpWashing: { is: 'Group', midX: 0, width: 0, height: 0, visible: false, touchable: false },
  panel: {
    is: 'Paper', left: 14, right: 14, bottom: 10, height: 348, visible: false, parts: {
      scrSuit: {
        is: 'Scroller', left: 26, right: 26, top: 18, height: 144, scrollsX: false, parts: { labSuit: { is: 'Label', ...onPaper.note, size: 20, width: 640, lineGap: 7 } },
      },
      imgLine: { is: 'Divider', left: 20, right: 20, top: 168 },
      grpSenior: {
        is: 'Group', left: 24, bottom: 16, width: 340, height: 100, touchable: true, childrenTouchable: false, visible: false, parts: {
          slot: { is: 'ItemSlot', left: 0, midY: 0, scale: 0.94 },
          labSenior: { is: 'Label', ...onPaper.strong, size: 22, left: 112, top: 8, width: 226 },
          labDesc: { is: 'Label', ...onPaper.note, size: 20, left: 112, top: 40, width: 226, lineGap: 4 },
        },
      },
      grpCost: {
        is: 'Group', midX: 0, top: 178, height: 48, row: { gap: 10, alignY: 'middle' }, parts: { labCost: { is: 'Label', ...onPaper.note }, costs: { is: 'CostRows' } },
      },
      btnWash: { is: 'GoldButton', right: 40, bottom: 26 },
    },
  },
  grpCond: {
    is: 'Paper', midX: 0, midY: 40, width: 660, height: 470, visible: false, parts: {
      labCond: { is: 'Label', ...onPaper.strong, midX: 0, top: 34 },
      scroll: { is: 'ListBox', ...across, top: 88, bottom: 132, parts: {
        listCond: { is: 'List', rowClass: 'BaptizeBarView', column: { gap: 12 } },
      } },
      btnUnlock: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

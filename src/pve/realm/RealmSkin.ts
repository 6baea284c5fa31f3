/*
 * Lays out the daily realm from top to bottom: the strip of types, the levels of a type, and the
 * foot with its buttons. Rows are built from class names given as strings, so renaming such a
 * class means changing it here too.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/**
 * The strip ends at 162 + 160 = 322, so the levels start 12 below it.
 */
export const RealmSkin = {
  img_bg: { is: 'Picture', ...full },
  cmnTopBar: { is: 'TopStrip', moneys: [2] },
  realmTypeImg: { is: 'Picture', midX: 0, top: 98, touchable: false },
  scroller: {
    is: 'Scroller', left: 0, right: 0, top: 162, height: 160, scrollsY: false, parts: {
      list: { is: 'List', rowClass: 'RealmViewItemRenderer', row: { gap: 0, pad: { left: 5, top: 8 } } },
    },
  },
  scroller_view: {
    is: 'ListBox', left: 16, right: 16, top: 334, bottom: 148, parts: {
      view_list: { is: 'List', rowClass: 'RealmPanelNewItem', column: { gap: 12, pad: { top: 4, bottom: 8 } } },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      goBackBtn: { is: 'BackButton', left: 18, midY: 0 },
      oneStrongerBtn: { is: 'GoldButton', midX: 0, midY: 0, label: '一键扫荡', visible: false },
    },
  },
} satisfies Parts;

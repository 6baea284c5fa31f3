/*
 * Lays out the tree tab as plain data: the tree picture with its four places, two icon buttons on
 * the right, and a bottom panel for grade, stage, power, attributes and the cost of the next
 * grade. SpiritTreeView takes this object as its skin and reaches the parts by their keys, so a
 * key renamed here must be renamed there too. Labels without a text here get it from that view.
 */
import type { Parts } from '../../engine';
import { onInk } from '../../ui/kit/look';

/**
 * The places differ only in position. The const assertion keeps the kind a literal type, which the
 * check against Parts and the typed ui of the view build on.
 */
const place = { is: 'SpiritTreeItem' } as const;
const icon = { is: 'IconButton', right: 18 } as const;

/**
 * The panel ends 12 + 322 = 334 above the lower edge, so btnBag at 354 clears it by 20; a taller
 * panel means moving both icon buttons. imgFull and grpUp overlap, and the view shows one at a
 * time.
 */
export const SpiritTreeSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgTree: { is: 'Picture', midX: 0, midY: -203, width: 720, height: 960, source: 'tree_great_png' },
  grpBack: { is: 'Group', midX: 0, midY: 0, touchable: false },
  grpPlaces: {
    is: 'Group', midX: 0, midY: -168, width: 720, height: 670, parts: {
      item3: { ...place, x: 92, y: -34 }, item4: { ...place, x: 388, y: -7 }, item1: { ...place, x: 26, y: 330 }, item2: { ...place, x: 326, y: 344 },
    },
  },
  btnSpirit: { ...icon, bottom: 480, icon: 'icon/funcicons/lineup.png', label: '阵 容' },
  btnBag: { ...icon, bottom: 354, icon: 'icon/funcicons/bag.png', label: '灵宠背包' },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 322, touchable: true, parts: {
      grpGrade: {
        is: 'Group', left: 24, top: 16, row: { gap: 8, alignY: 'middle' }, parts: {
          labGradeTip: { is: 'Label', ...onInk.body }, labGrade: { is: 'Label', ...onInk.strong },
        },
      },
      grpRare: {
        is: 'Group', left: 254, top: 16, row: { gap: 8, alignY: 'middle' }, parts: {
          labRareTip: { is: 'Label', ...onInk.body }, labRare: { is: 'Label', ...onInk.strong },
        },
      },
      grpPower: {
        is: 'Group', right: 24, top: 10, height: 40, row: { gap: 6, alignY: 'middle' }, parts: {
          imgPower: { is: 'Picture', width: 32, height: 32, source: 'icon/funcicons/power.png' }, labPower: { is: 'Label', ...onInk.heading },
        },
      },
      imgLine: { is: 'Divider', left: 16, right: 16, top: 54 },
      labAttr: { is: 'Label', ...onInk.strong, left: 24, top: 76 },
      btnRare: { is: 'InkButton', left: 196, top: 64, width: 150, height: 50, label: '阶段加成' },
      list: { is: 'List', left: 14, top: 126, rowClass: 'SpiritTreeAtrrRender', reuse: false, column: { gap: 4 } },
      imgFull: { is: 'Label', ...onInk.title, right: 96, top: 164, text: '已达顶级', visible: false },
      grpUp: {
        is: 'Group', right: 24, top: 76, width: 290, height: 230, parts: {
          labCost: { is: 'Label', ...onInk.strong, midX: 0, top: 0 },
          listCost: { is: 'List', midX: 0, top: 36, rowClass: 'CommonMoneyBarItem', column: { gap: 6, alignX: 'middle' } },
          btnUp: { is: 'GoldButton', midX: 0, bottom: 0 },
        },
      },
    },
  },
} satisfies Parts;

/*
 * Lays out the bag window as nested parts. `BagView` reaches them by their keys directly under
 * `this.ui`, however deep they lie, so a key renamed here must be renamed there. `satisfies`
 * checks the shape but keeps the exact keys for `typeof BagViewSkin`.
 */
import type { Parts } from '../engine';
import { onPaper } from '../ui/kit/look';

/**
 * Spread into each button, so one change here resizes the whole row.
 */
const button = { width: 200, height: 68 } as const;

/**
 * The row class of `list` is only a start, since `turnTo` sets another for some pages. The action
 * buttons share one row, and `turnTo` shows those of the current page.
 */
export const BagViewSkin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/bag_hall.jpg' },
  grpEff1: { is: 'Group', x: 212, y: 322 },
  grpEff2: { is: 'Group', x: 512, y: 322 },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 258, bottom: 152, parts: {
      tabs: { is: 'Tabs', rowClass: 'BagViewMainTab' },
      grpCount: {
        is: 'Inset', left: 26, top: 78, height: 44, parts: {
          grpWords: {
            is: 'Group', left: 18, right: 18, midY: 0, row: { gap: 8, alignY: 'middle' }, parts: {
              labRoom: { is: 'Label', ...onPaper.note, text: '容量' },
              labNum: { is: 'Label', ...onPaper.strong },
              labWorn: { is: 'Label', ...onPaper.note },
            },
          },
        },
      },
      scroll: {
        is: 'ListBox', left: 26, right: 26, top: 134, bottom: 104, empty: '这里还没有东西', parts: { list: { is: 'List', rowClass: 'BagItemRenderer' } },
      },
      selProp: { is: 'CommonSelectBar3', right: 26, top: 78, width: 180 },
      grpBtns: {
        is: 'Group', midX: 0, bottom: 20, row: { gap: 22 }, parts: {
          btnSell: { is: 'BlueButton', ...button, label: '出 售' },
          btnMerge: { is: 'GoldButton', ...button, label: '一键合成' },
          btnResolve: { is: 'GoldButton', ...button, label: '分 解' },
          btnSmelt: { is: 'GoldButton', ...button, label: '熔 炼' },
          btnGodResolve: { is: 'BlueButton', ...button, label: '分 解' },
          btnGodShop: { is: 'GoldButton', ...button, label: '圣装商店' },
        },
      },
    },
  },
} satisfies Parts;

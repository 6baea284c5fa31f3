/*
 * Describes the window of an area's map as plain data: the scenery and the pillars' ground, the
 * panel of facts, the tabs of the areas, the counts and the ways to other windows. It holds no
 * behaviour; the buttons and most of the labels here are only named, and are filled and wired by
 * whoever uses the skin.
 */
import type { Parts } from '../../../engine';
import { onInk } from '../../../ui/kit/look';

/**
 * Spread into each button of the bottom row, so their kind and size change together.
 */
const way = { is: 'IconButton', scale: 0.94 } as const;

/**
 * Heights and distances hang together: the panel of facts ends at 94 + 104 = 198 and the tabs
 * begin at 204, so a higher panel must push them down. Inside the panel, 116 is kept free at the
 * right for btnBuff. grpBg has no size and sits in the middle, so its children are placed from the
 * centre, and it takes no touches.
 */
export const OreAreaSkin = {
  imgBg: { is: 'Scenery', midY: 0 },
  grpBg: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, touchable: false },
  grpArea: { is: 'Group', midX: -22, midY: 30, width: 720, height: 790 },
  grpInfo: {
    is: 'Ink', left: 14, right: 14, top: 94, height: 104, parts: {
      labArea: { is: 'Label', ...onInk.heading, left: 18, top: 12 },
      labEnd: { is: 'Label', ...onInk.note, size: 20, right: 116, top: 17 },
      grpEarn: { is: 'Group', left: 18, bottom: 12, row: { gap: 8, alignY: 'middle' }, parts: {
        labEarnTip: { is: 'Label', ...onInk.body, size: 22, text: '收益' },
        labEarn: { is: 'Label', ...onInk.good, size: 22 },
        btnEarn: { is: 'HelpButton', scale: 0.56 },
      } },
      grpHeld: { is: 'Group', right: 116, bottom: 16, row: { gap: 8, alignY: 'middle' }, parts: {
        labHeldTip: { is: 'Label', ...onInk.body, size: 22, text: '已占领' },
        labHeld: { is: 'Label', ...onInk.good, size: 22 },
      } },
      btnBuff: { is: 'IconButton', right: 12, top: 4, scale: 0.86, icon: 'icon/funcicons/guild.png', label: '加成' },
    },
  },
  scrTabs: {
    is: 'Scroller', left: 14, right: 14, top: 204, height: 76, scrollsY: false, parts: {
      tabs: { is: 'TabBar', rowClass: 'OreAreaTabItem', row: { gap: 4 } },
    },
  },
  grpCnt: {
    is: 'Ink', left: 14, right: 14, bottom: 144, height: 60, parts: {
      grpOccupy: { is: 'Group', left: 18, midY: 0, row: { gap: 8, alignY: 'middle' }, parts: {
        labOccupy: { is: 'Label', ...onInk.body, size: 22 }, btnBuy: { is: 'PlusButton', scale: 0.8 },
      } },
      labPlunder: { is: 'Label', ...onInk.body, size: 22, right: 20, midY: 0 },
    },
  },
  comTopView: { is: 'TopStrip', title: '圣境争夺', moneys: [32, 2] },
  imgBar: { is: 'BottomStrip' },
  grpWays: {
    is: 'Group', right: 16, bottom: 14, row: { gap: 28 }, parts: {
      btnRank: { ...way, icon: 'icon/funcicons/ranking.png', label: '排行' },
      btnChoose: { ...way, icon: 'icon/funcicons/tower.png', label: '层数' },
      btnRecord: { ...way, icon: 'icon/funcicons/battle.png', label: '战报' },
      btnArray: { ...way, icon: 'icon/funcicons/lineup.png', label: '防守' },
      btnShop: { ...way, icon: 'icon/funcicons/shop.png', label: '商店' },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 24 },
} satisfies Parts;

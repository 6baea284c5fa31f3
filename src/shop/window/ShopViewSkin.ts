/*
 * Lays out the shop window as plain data that ShopView takes as its skin: scenery with two
 * figures, a sheet of paper with sub tabs, strip, goods and buttons, and the main tabs at the
 * bottom. ShopView finds the parts by these names, nested ones too, and changes the position and
 * visibility of several at run time.
 */
import type { Parts } from '../../engine';
import { onInk, onPaper } from '../../ui/kit/look';

/**
 * The paper ends 136 + 12 = 148 above the lower edge and so stays clear of the bar.
 */
const BAR = 136;
/**
 * Spread first in the parts of the strip, so later keys win: comWish has height 96, drawn at 0.6
 * as about 58.
 */
const low = { height: 56, midY: 0 } as const;

/**
 * Renaming a part here breaks the reads of this.ui in ShopView. The top and bottom of scroll are
 * starting values that it overwrites.
 */
export const ShopViewSkin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/shop_hall.jpg' },
  grpPaint1: { is: 'Group', x: 500, y: 320, visible: false },
  grpPaint2: { is: 'Group', x: 214, y: 320, visible: false },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 256, bottom: BAR + 12, hugs: true, parts: {
      subTabs: { is: 'Tabs', visible: false },
      strip: {
        is: 'Ink', left: 20, right: 20, top: 74, height: 72, parts: {
          grpLeft: {
            is: 'Group', left: 20, midY: 0, column: { gap: 2 }, parts: {
              lblStage: { is: 'Label', ...onInk.body, size: 22 },
              labSpe: { is: 'Label', ...onInk.body, size: 22, text: '遣散英雄可得英雄币' },
              labTime: { is: 'Label', ...onInk.note, size: 22 },
            },
          },
          grpRight: {
            is: 'Group', right: 12, midY: 0, height: 64, row: { gap: 10, alignY: 'middle' }, parts: {
              cbxQuick: { is: 'InkCheck', ...low, label: '自动购买' },
              btnSetting: { is: 'InkButton', ...low, width: 104, label: '设置' },
              comWish: { is: 'ItemSlot', ...low, scale: 0.6, width: 96, height: 96 },
              btnWish: { is: 'InkButton', ...low, width: 150 },
              comHero: { is: 'Picture', ...low, width: 56 },
              btnHero: { is: 'InkButton', ...low, width: 150 },
              btnIll: { is: 'InkButton', ...low, width: 104, label: '图鉴' },
            },
          },
        },
      },
      scroll: {
        is: 'ListBox', left: 24, right: 20, top: 160, bottom: 108, empty: '这里还没有商品', parts: {
          list: { is: 'List', rowClass: 'ShopViewListItem', column: { gap: 12 } },
        },
      },
      grpFoot: {
        is: 'Group', midX: 0, bottom: 18, height: 76, row: { gap: 20, alignY: 'middle' }, parts: {
          btnJump: { is: 'BlueButton', label: '前 往' },
          btnRefresh: { is: 'GoldButton', width: 270 },
          lblRefreshCnt: { is: 'Label', ...onPaper.strong },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip', title: '百宝铺' },
  imgBar: { is: 'BottomStrip', height: BAR },
  scrTabs: {
    is: 'Scroller', left: 112, right: 8, bottom: 2, height: 132, scrollsY: false, parts: {
      tabs: { is: 'TabBar', rowClass: 'ShopTab', row: { gap: 4 } },
    },
  },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
} satisfies Parts;

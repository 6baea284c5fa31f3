/*
 * Describes the tavern screen as nested data that the view builds its parts from and reaches by
 * name. The picture and the shade fill the background, the main group hangs from the bottom edge,
 * and the foot and the top strip lie outside it. Prices, icons and most states are left open here,
 * because the view fills them for the kind of draw that is selected. Parts that depend on a
 * running activity or a free draw start hidden.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

/** Places are counted on a screen that is so high; on a lower one its upper part is missing. */
const HEIGHT = 1440;
/**
 * Shared by the buttons of both side columns, so a change of scale here changes the two together.
 */
const way = { is: 'IconButton', scale: 0.84 } as const;
/** Below the name of a way that is open for a time; it is wider than the picture. */
const timeLeft = { is: 'Label', ...onPicture.note, size: 22, right: 0, top: 110 } as const;
/**
 * The extra height makes room for the time: a label of size 22 at 110 ends near 132, inside 138.
 */
const passing = { ...way, height: 138, visible: false } as const;
/**
 * Each price is centred over its button: the group is 600 wide, and a button 250 wide at left 10
 * has its centre at 135, which is 165 left of the middle.
 */
const cost = { is: 'Group', height: 36, row: { gap: 6, alignY: 'middle' } } as const;
const money = { is: 'Picture', width: 36, height: 36 } as const;

/**
 * The main group sticks to the bottom, so on a screen 1280 high its top lies at -160 and a part
 * with y 262 appears at 102. The middle group is a strip of three places, each 720 wide, that
 * starts one place to the left; a page at x 720 in it is the one in view.
 */
export const TavernSkin = {
  rect: { is: 'Plate', ...full, colour: 0x1b2047 },
  imgBack: { is: 'Picture', midX: 0, bottom: 0, width: 820, height: 1640, source: 'ui2/bg/tavern.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.32 },
  grpMain: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: HEIGHT, parts: {
      grpMiddle: { is: 'Group', x: -720, y: 262, width: 2160, height: 620 },
      wishing: { is: 'WishingPanel', midX: 0, y: 896, visible: false },
      grpLeft: {
        is: 'Group', left: 12, y: 262, column: { gap: 0 }, parts: {
          btnRule: { ...way, icon: 'icon/funcicons/book.png', label: '说明' },
          btnIntegral: { ...way, icon: 'icon/funcicons/medal.png', label: '积分' },
          btnSetting: { ...way, icon: 'icon/funcicons/settings.png', label: '设置' },
        },
      },
      grpRight: {
        is: 'Group', right: 12, y: 262, column: { gap: 0 }, parts: {
          btnAry: { ...way, icon: 'ui2/uiPanel/strength.png', label: '变强' },
          btnPrivilege: { ...way, icon: 'icon/funcicons/vip.png', label: '特权' },
          btnGo: { ...passing, label: '冲榜', parts: { labRankTime: timeLeft } },
          btnYxjj: { ...passing, icon: 'icon/funcicons/heroes.png', label: '英雄集结', parts: { labWeeksTime: timeLeft } },
        },
      },
      grpChoices: {
        is: 'Group', midX: 0, y: 832, row: { gap: 20 }, parts: { comReward: { is: 'TavernReward' }, comChooseCamp: { is: 'TavernChooseCamp' } },
      },
      grpMc: { is: 'Group', midX: 0, y: 910, width: 688, height: 108, parts: { integral: { is: 'TavernIntegralBar' } } },
      grpBtn: {
        is: 'Group', midX: 0, y: 1037, width: 600, height: 146, parts: {
          imgFreeBg: { is: 'Picture', midX: -165, bottom: -4, width: 270, height: 34, source: 'kit/notice', visible: false },
          lblFree: { is: 'Label', ...onPicture.strong, size: 20, midX: -165, bottom: 0, visible: false },
          grpCost1: { ...cost, midX: -165, top: 0, parts: { imgCost1: money, labCost1: { is: 'Label', ...onPicture.strong } } },
          btnOnce: { is: 'BlueButton', left: 10, top: 40, width: 250, tapSound: 103 },
          grpCost2: { ...cost, midX: 165, top: 0, parts: { imgCost2: money, labCost2: { is: 'Label', ...onPicture.strong } } },
          btnTen: { is: 'GoldButton', right: 10, top: 40, width: 250, tapSound: 103 },
          lblTakeCardNum: { is: 'Label', ...onPicture.note, size: 20, midX: 165, bottom: 0 },
        },
      },
      imgTakeBg: { is: 'Ink', left: 12, right: 12, y: 1188, height: 112, alpha: 0.85 },
      listTake: { is: 'List', midX: 0, y: 1196, rowClass: 'TavernBottomItem', row: { gap: 14 } },
    },
  },
  foot: {
    is: 'BottomStrip', parts: {
      btnClose: { is: 'BackButton', left: 20, midY: 0 },
      viewTab: { is: 'NavTabs', left: 150, right: 150, midY: 0 },
    },
  },
  comTopView: { is: 'TopStrip' },
} satisfies Parts;

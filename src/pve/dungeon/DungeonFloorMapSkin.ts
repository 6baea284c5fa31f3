/*
 * Describes the dungeon board's screen as plain data: an entry names its kind of component under
 * `is` and gives place, looks and nested parts. DungeonFloorMapView takes the object as its static
 * skin and the type of its `ui` from it, and reaches a part at any depth by its bare key, such as
 * `ui.btnShop` from within grpUpper. A key must therefore stay unique across the groups.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

/**
 * Spread first into the five round buttons, so a button's own keys would win over these.
 */
const round = { is: 'IconButton', width: 72, height: 96 } as const;

/**
 * `satisfies` checks the entries and still keeps their exact keys for the view's `ui`. btnSweeping
 * and btnOkeyBattle lie on the same spot and both start hidden; the view sees to it that they do
 * not show together.
 */
export const DungeonFloorMapSkin = {
  imgBack: { is: 'Picture', ...full },
  imgBackTop: { is: 'Picture', left: 0, right: 0, top: 0, height: 300, touchable: false },
  grpFloor: {
    is: 'Ink', left: 16, top: 100, width: 264, height: 88, parts: {
      labFloor: { is: 'Label', ...onInk.title, size: 30, left: 18, top: 12 },
      labTime: { is: 'Label', ...onInk.note, left: 18, top: 52 },
    },
  },
  grpUpper: {
    is: 'Group', right: 14, top: 98, row: { gap: 8 }, parts: {
      btnView: { ...round, icon: 'kit/chest', label: '战果' },
      btnRank: { ...round, icon: 'icon/funcicons/rank.png', label: '排行' },
      btnBuff: { ...round, icon: 'icon/funcicons/power.png', label: '增益' },
      btnShop: { ...round, icon: 'icon/funcicons/shop.png', label: '商店' },
      btnSetting: { ...round, icon: 'icon/funcicons/setting.png', label: '设置' },
    },
  },
  imgDouble: { is: 'Badge', right: 342, top: 92, height: 28, text: '双倍', colour: 'gold', visible: false },
  board: { is: 'DungeonFloorBoard', midX: 0 },
  listHero: { is: 'List', rowClass: 'DungeonFloorMyHeroRender2', midX: 0, bottom: 146, row: { gap: 14 } },
  grpClouds: {
    is: 'Group', ...full, childrenTouchable: false, touchable: false, visible: false, parts: {
      imgCloud0: { is: 'Picture', midX: -240, midY: -260, scale: 3.4, source: 'login/cloud0.png' },
      imgCloud1: { is: 'Picture', midX: 240, midY: -40, scale: 3.4, source: 'login/cloud1.png' },
      imgCloud2: { is: 'Picture', midX: -180, midY: 260, scale: 3.4, source: 'login/cloud2.png' },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      listItem: { is: 'List', rowClass: 'DungeonFlooUserItem', left: 128, midY: 0, row: { gap: 12 } },
      btnSweeping: { is: 'GoldButton', right: 20, midY: 0, visible: false },
      btnOkeyBattle: { is: 'BlueButton', right: 20, midY: 0, label: '一键战斗', visible: false },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
} satisfies Parts;

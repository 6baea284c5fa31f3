/*
 * Describes the layout of the tower window as plain data: the board at the back, the info panel
 * with its entry buttons above, and step cards, automatic mode and foot strip below.
 * RelicTowerView takes it as its skin and reaches the parts by their keys, so renaming a key here
 * means changing the code there as well. Parts that depend on the state of the board begin
 * invisible and are shown by the view once it knows that state.
 */
import type { Parts } from '../../../engine';
import { full, onInk, onPicture } from '../../../ui/kit/look';

/**
 * Spread into every icon button. With "as const" the type keeps the literal 'IconButton', where a
 * plain object would widen it to string.
 */
const entry = { is: 'IconButton' } as const;

/**
 * "satisfies" checks the shape while keeping the exact keys, from which the view's ui gets its
 * types. btnGp starts empty on purpose: the view moves btnBoss, btnAutoSetting and itemGp between
 * it and the invisible grpUp. Groups of zero width and height, such as grpCloud and grpBuffEff,
 * are anchor points for animations and take no touches.
 */
export const RelicTowerViewSkin = {
  imgBg: { is: 'Picture', ...full },
  mapView: { is: 'RelicTowerMapView', ...full },
  grpCloud: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, touchable: false, childrenTouchable: false },
  // All that leads on from here lies above the board, which stays free.
  grpInfo: {
    is: 'Ink', left: 14, right: 14, top: 98, height: 184, parts: {
      labDegree: { is: 'Label', ...onInk.strong, left: 18, top: 10 },
      labGetTimer: { is: 'Label', ...onInk.note, right: 18, top: 12 },
      labAssess: { is: 'Label', ...onInk.note, left: 18, top: 44 },
      grpEntries: {
        is: 'Group', left: 14, bottom: 6, scale: 0.84, row: { gap: 4 }, parts: {
          boxGp: { ...entry, icon: 'kit/chest', label: '目标' },
          grpBuff: {
            is: 'Group', width: 84, height: 112, parts: {
              imgBuffCnt: { ...entry, icon: 'icon/funcicons/power.png', label: '祝福' },
              labBuff: { is: 'Label', ...onPicture.heading, left: 2, top: 4, touchable: false },
              grpBuffEff: { is: 'Group', x: 42, y: 42, width: 0, height: 0, touchable: false, childrenTouchable: false },
            },
          },
          btnRank: { ...entry, icon: 'icon/funcicons/rank.png', label: '排行' },
          btnEvent: { ...entry, icon: 'icon/funcicons/book.png', label: '事件' },
          btnShop: { ...entry, icon: 'icon/funcicons/shop.png', label: '商店' },
          btnExWeapons: { ...entry, icon: 'icon/funcicons/weapon.png', label: '专武' },
          btnGp: { is: 'Group', row: { gap: 4 }, parts: {} },
        },
      },
    },
  },
  /** Those of them that are not wanted now. */
  grpUp: {
    is: 'Group', visible: false, parts: {
      btnBoss: { ...entry, icon: 'icon/funcicons/boss.png', label: '魔王', visible: false },
      btnAutoSetting: { ...entry, icon: 'icon/funcicons/setting.png', label: '设置', visible: false },
      itemGp: {
        is: 'Group', width: 84, height: 112, visible: false, touchable: true, childrenTouchable: false, parts: {
          imgMagic: { is: 'Picture', width: 84, height: 84 },
          labMagic: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0, text: '法宝' },
        },
      },
    },
  },
  comHook: { is: 'RelicHookCom', left: 12, bottom: 142, visible: false },
  grpSteps: {
    is: 'Group', midX: 14, bottom: 146, width: 440, height: 184, parts: {
      labStepCount: { is: 'Label', ...onPicture.strong, midX: 0, top: 0, touchable: false },
      comStepCards: { is: 'RelicStepCards', midX: 0, bottom: 0, visible: false },
    },
  },
  btnAutoState: {
    is: 'Group', right: 24, bottom: 196, width: 84, height: 84, visible: false, touchable: true, childrenTouchable: false, parts: {
      imgAuto: { is: 'Picture', x: 42, y: 42, width: 84, height: 84, anchorX: 42, anchorY: 42, source: 'relic_tower_auto_png' },
    },
  },
  autoLabel: { is: 'Label', ...onPicture.strong, right: 24, width: 84, alignX: 'middle', bottom: 164, visible: false, touchable: false },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      cbxShowStep: { is: 'InkCheck', left: 128, top: 24, label: '显示落点' },
      grpSkip: {
        is: 'Group', left: 128, top: 72, parts: { cbxSkip: { is: 'InkCheck', label: '跳过战斗' } },
      },
      btnArrayQi: { is: 'BlueButton', right: 222, midY: 0, width: 190, label: '对决阵容' },
      btnArrayImg: { is: 'BlueButton', right: 20, midY: 0, width: 190, label: '试炼阵容' },
    },
  },
  comTopView: { is: 'TopStrip', title: '圣墟之巅', moneys: [30] },
} satisfies Parts;

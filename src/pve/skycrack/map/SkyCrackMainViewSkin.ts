/*
 * Lays out the layer window: a scrolling map in the middle, the road with its five figures below
 * it, an info panel and buttons around them. SkyCrackMainView looks up passes and figures by built
 * names such as p2_w1 and grp_mod3, so a renamed part is no longer found. It also shifts some
 * parts by the screen's offset, so the positions here hold only for the full height. The two road
 * pictures are 722 wide but lie 720 apart, so they overlap by 2 at the seam; the view's constant
 * for the road must agree with that distance.
 */
import type { Parts } from '../../../engine';
import { full, onInk, onPicture } from '../../../ui/kit/look';

/**
 * The point given is where the item's anchor goes, 60 from its left and 92 from its top, not its
 * corner. SkyCrackPassItem keeps this y as its home and adds the screen's offset to it. The
 * coordinates count within mapGroup, 720 wide and 1070 high.
 */
const pass = (x: number, y: number) => ({ is: 'SkyCrackPassItem', x, y }) as const;
/**
 * The const assertion keeps the part's kind as a literal type; as a plain string it would no
 * longer tell the check against Parts which kind of part this is.
 */
const button = { is: 'IconButton', width: 76, height: 104 } as const;
/**
 * A button that spreads this may still set its own right edge afterwards, since the later key
 * wins. btnRank does so with 102, which is 14 + 76 + 12: it stands left of the preview button with
 * a gap of 12.
 */
const corner = { ...button, right: 14 } as const;
/** The figures on the road are small ones. */
const figure = (x: number, y: number) => ({ is: 'Group', x, y, width: 0, height: 0, scale: 2.7, childrenTouchable: false }) as const;

/** Drawn for a screen of 1560; lower ones move the map up. */
export const SkyCrackMainViewSkin = {
  img_bg: { is: 'Picture', ...full },
  scroller: {
    is: 'Scroller', left: 0, right: 0, top: 250, bottom: 300, parts: {
      content: {
        is: 'Group', parts: {
          mapGroup: {
            is: 'Group', width: 720, height: 1070, parts: {
              ways: { is: 'SkyCrackWays', width: 720, height: 1070 },
              boss: { is: 'SkyCrackBossItem', x: 360, y: 318 },
              p2_w1: pass(140, 600), p1_w1: pass(124, 830),
              p3_w2: pass(352, 540), p2_w2: pass(374, 710), p1_w2: pass(346, 870),
              p4_w3: pass(572, 500), p3_w3: pass(606, 630), p2_w3: pass(566, 760), p1_w3: pass(600, 890),
              startPos: { is: 'Group', x: 360, y: 1010, width: 0, height: 0 },
              towerEnter: {
                is: 'Group', x: 556, y: 268, width: 140, height: 150, touchable: true, visible: false, parts: {
                  grpGlow: { is: 'Group', midX: 0, midY: 0, touchable: false },
                  imgTower: { is: 'Picture', midX: 0, top: 0, width: 110, height: 110, source: 'icon/funcicons/stars.png' },
                  labTower: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 0, text: '星辰塔' },
                  imgEnterRed: { is: 'RedDot', right: 14, top: 6, visible: false },
                },
              },
            },
          },
        },
      },
    },
  },
  switchPre: { is: 'SkyCrackLayerSwitch', left: 10, y: 400 },
  switchNext: { is: 'SkyCrackLayerSwitch', right: 10, y: 400 },
  grpRoad: {
    is: 'Group', left: 0, right: 0, bottom: 128, height: 180, touchable: false, childrenTouchable: false, parts: {
      img_lu_1: { is: 'Picture', x: 0, width: 722, height: 180 },
      img_lu_2: { is: 'Picture', x: 720, width: 722, height: 180 },
      grp_mod1: figure(500, 128), grp_mod2: figure(436, 162), grp_mod3: figure(356, 124), grp_mod4: figure(290, 160), grp_mod5: figure(212, 130),
    },
  },
  grpInfo: {
    is: 'Ink', left: 14, top: 98, width: 470, height: 146, touchable: false, childrenTouchable: false, parts: {
      labLayer: { is: 'Label', ...onInk.title, size: 30, left: 18, top: 10 },
      labHard: { is: 'Label', ...onInk.body, size: 22, right: 18, top: 16 },
      labBattleCnt: { is: 'Label', ...onInk.body, size: 22, left: 18, top: 52 },
      lab_tips: { is: 'Label', ...onInk.note, size: 20, left: 18, top: 82 },
      labRestTime: { is: 'Label', ...onInk.note, size: 20, left: 18, top: 110 },
    },
  },
  btnRank: { ...corner, right: 102, top: 98, icon: 'icon/funcicons/rank.png', label: '排行', visible: false },
  previewGrp: {
    is: 'Group', right: 14, top: 98, width: 76, height: 132, visible: false, parts: {
      btnPreview: { ...button, icon: 'icon/funcicons/stars.png', label: '星辰塔' },
      labOpen: { is: 'Label', ...onPicture.good, size: 20, midX: 0, top: 106, text: '已开启' },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      buttons: {
        is: 'Group', right: 22, midY: 0, row: { gap: 26 }, parts: {
          btnBag: { ...button, icon: 'icon/funcicons/treasure.png', label: '宝物' },
          btnAddUp: { ...button, icon: 'icon/funcicons/power.png', label: '加持' },
          btnShop: { ...button, icon: 'icon/funcicons/shop.png', label: '商店' },
          btnPreReward: { ...button, icon: 'kit/chest', label: '奖励' },
          btnPassCase: { ...button, icon: 'icon/funcicons/book.png', label: '通关' },
        },
      },
    },
  },
  cloudGroup: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
  comTopView: { is: 'TopStrip', moneys: [42, 2] },
} satisfies Parts;

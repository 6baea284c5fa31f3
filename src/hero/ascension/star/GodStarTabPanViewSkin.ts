/*
 * Lays out the star page: a sky with the map, its name and the buttons above, and a panel with
 * attributes, cost and the unlock button below. The panel has a fixed height and the sky takes the
 * rest, so both are measured from PANEL. GodStarTabPanView finds the parts by their names here and
 * decides which of them are seen.
 */
import type { Parts } from '../../../engine';
import { onInk, onPicture } from '../../../ui/kit/look';

/**
 * The upper edge of the panel, from the bottom: 6 + (392 - 6) = 392. The sky ends at 392 + 40 =
 * 432, and bmFight begins at 392 - 34 = 358, so it reaches up from within the panel.
 */
const PANEL = 392;
/** Room for the power of the stars, on the edge of the panel. */
const EDGE = 40;

const imgArrow = { is: 'Picture', midX: 0, midY: 0, width: 40, height: 46, source: 'btn_public_jiantou_1_png' } as const;
/**
 * The children take no touches, so the whole 76 by 110 field answers, not just the smaller picture
 * in it.
 */
const arrow = { is: 'Group', midY: 40, width: 76, height: 110, touchable: true, childrenTouchable: false } as const;
/**
 * Hidden and without room in the row until refeshMaterials finds a hero needed for it.
 */
const place = { is: 'GodStarPlace', visible: false, inLayout: false } as const;

export const GodStarTabPanViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgSky: { is: 'Scenery', bottom: 0, source: 'star_map_sky.jpg', touchable: true },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  grpSky: {
    is: 'Group', left: 0, right: 0, top: 84, bottom: PANEL + EDGE, parts: {
      imgChart: { is: 'Picture', midX: 0, midY: 30, width: 560, height: 560, source: 'star_map_rings_png', alpha: 0.25, touchable: false },
      mapCom: { is: 'GodStarMapCom', midX: 0, midY: 40 },
      grpName: {
        is: 'Group', midX: 0, top: 14, column: { gap: 2, alignX: 'middle' }, touchable: false, parts: {
          imgMapName: { is: 'Picture' }, labMapCnt: { is: 'Label', ...onPicture.strong },
        },
      },
      imgCamp: { is: 'Picture', left: 22, top: 18, width: 60, height: 60, touchable: true },
      btnAttrs: { is: 'IconButton', right: 96, top: 8, scale: 0.86, icon: 'icon/funcicons/book.png', label: '总览' },
      btnReset: { is: 'IconButton', right: 12, top: 8, scale: 0.86, icon: 'icon/funcicons/playback.png', label: '重置' },
      leftBtn: { ...arrow, left: 0, parts: { imgLeft: imgArrow } },
      rightBtn: { ...arrow, right: 0, parts: { imgRight: { ...imgArrow, mirrored: true } } },
    },
  },
  panel: {
    is: 'Ink', left: 12, right: 12, bottom: 6, height: PANEL - 6, parts: {
      attrs: { is: 'AttrSteps', rowClass: 'GodStarAddAttrCom', left: 20, right: 20, top: 36 },
      grpStar: {
        is: 'Group', midX: 0, top: 46, width: 128, height: 170, parts: {
          imgStar: { is: 'Picture', width: 128, height: 128 },
          imgLight: { is: 'Picture', midX: 0, bottom: 0, source: 'img_xingtu_lit_ysz_png' },
        },
      },
      attrList: { is: 'List', rowClass: 'GodStarAtrrRender', midX: 0, top: 36 },
      grpMaterial: {
        is: 'Group', midX: 0, top: 154, height: 136, row: { gap: 18, alignY: 'middle' }, parts: {
          item0: place, item1: place, item2: place,
          itemList: { is: 'List', rowClass: 'GodStarCostItem', reuse: false, column: { gap: 8 } },
        },
      },
      labLimit: { is: 'Label', ...onInk.body, midX: 0, bottom: 38, text: '' },
      labUnclok: { is: 'Label', ...onInk.body, midX: 0, bottom: 38, text: '' },
      btnUnlock: { is: 'GoldButton', midX: 0, bottom: 14, label: '点 亮' },
    },
  },
  bmFight: { is: 'HeroScoreTitle', midX: 0, bottom: PANEL - 34 },
} satisfies Parts;

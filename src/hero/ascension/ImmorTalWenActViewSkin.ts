/*
 * Lays out a screen for runes: the page with its arrows and buttons above, a panel at the bottom
 * and the score where they meet. Two groups share the panel, gpSkill with a skill and gpAct with
 * attributes, cost and the unlock button. Both start invisible, so the view that uses this skin
 * has to show the one it needs.
 */
import type { Parts } from '../../engine';
import { onInk } from '../../ui/kit/look';

/**
 * The lower end is measured from this. The panel is 386 high and stands 6 above the bottom, so its
 * upper edge is at 392; grpPage ends 40 higher, at 432, and bmFight starts at 358, 34 below the
 * edge.
 */
const PANEL = 392;
/** Room for the power of the runes, on the edge of the panel. */
const EDGE = 40;

const imgArrow = { is: 'Picture', midX: 0, midY: 0, width: 40, height: 46, source: 'btn_public_jiantou_1_png' } as const;
const arrow = { is: 'Group', midY: 20, width: 76, height: 110, touchable: true, childrenTouchable: false } as const;
/**
 * Each use adds its own distance from the right, 96 or 12, with an icon and a label.
 */
const button = { is: 'IconButton', scale: 0.86, top: 8 } as const;

/**
 * imgBack, imgName and imgCamp name no source here; their pictures have to be set by the view.
 */
export const ImmorTalWenActViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgBack: { is: 'Scenery', bottom: 0, touchable: true },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  grpPage: {
    is: 'Group', left: 0, right: 0, top: 84, bottom: PANEL + EDGE, parts: {
      wenCom: { is: 'RunePageCom', midX: 0, midY: 30 },
      imgName: { is: 'Picture', midX: 0, top: 14, touchable: false },
      imgCamp: { is: 'Picture', left: 22, top: 18, width: 60, height: 60, touchable: true },
      btnAttr: { ...button, right: 96, icon: 'icon/funcicons/power.png', label: '总览' },
      btnAltas: { ...button, right: 12, icon: 'icon/funcicons/book.png', label: '图鉴' },
      btnPrev: { ...arrow, left: 0, parts: { imgLeft: imgArrow } },
      btnNext: { ...arrow, right: 0, parts: { imgRight: { ...imgArrow, mirrored: true } } },
    },
  },
  panel: {
    is: 'Ink', left: 12, right: 12, bottom: 6, height: PANEL - 6, parts: {
      gpSkill: {
        is: 'Group', midX: 0, top: 54, width: 640, height: 300, visible: false, parts: {
          skillCom: { is: 'RuneSkillCom', midX: 0, top: 30 },
          labHint: { is: 'Label', ...onInk.note, midX: 0, bottom: 10, text: '点击符文查看详情' },
        },
      },
      gpAct: {
        is: 'Group', left: 0, right: 0, top: 0, bottom: 0, visible: false, parts: {
          attrs: { is: 'AttrSteps', rowClass: 'GodStarAddAttrCom', left: 20, right: 20, top: 38 },
          attrList: { is: 'List', rowClass: 'GodStarAtrrRender', midX: 0, top: 120 },
          listCost: { is: 'List', rowClass: 'ImmorRuneActCostItem', midX: 0, top: 156, reuse: false, row: { gap: 30 } },
          labActived: { is: 'Label', ...onInk.good, midX: 0, bottom: 60, text: '已激活' },
          labLimit: { is: 'Label', ...onInk.body, midX: 0, bottom: 34, text: '请先激活上一个天道' },
          btnUnlock: { is: 'GoldButton', midX: 0, bottom: 14, label: '点 亮' },
        },
      },
    },
  },
  bmFight: { is: 'HeroScoreTitle', midX: 0, bottom: PANEL - 34 },
} satisfies Parts;

/*
 * Lays out the pane in two parts: above, the ware with its stars, skills and side buttons; below,
 * a paper of fixed height with the strip, the rise tabs, the sums, the costs and the button. Parts
 * that MagicWarePane shows in turn share a place: `rises` and labWake, btnGo and labMost.
 */
import type { Parts } from '../../engine';
import { across, onInk, onPaper, onPicture } from '../../ui/kit/look';

/**
 * Sets the border between both parts. The upper group ends 612 above the bottom, and the paper
 * reaches up to 604 (600 high, 4 from the edge), which leaves a gap of 8.
 */
const PAPER = 608;

/**
 * The strip scrolls sideways only, and its rows are MagicWareItem2, which brings the gift mark.
 * The text of labMost is replaced whenever showRise runs.
 */
export const MagicWarePaneSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpWare: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: PAPER + 4, parts: {
      plate: { is: 'NamePlate', midX: 0, top: 14 },
      imgLight: { is: 'Picture', midX: 0, midY: -24, width: 460, height: 460, source: 'kit/glow', touchable: false },
      imgWare: { is: 'Picture', midX: 0, midY: -24, width: 256, height: 256 },
      inkGrade: { is: 'Ink', midX: 0, bottom: 10, width: 320, height: 92 },
      labGrade: { is: 'Label', ...onInk.strong, midX: 0, bottom: 62 },
      stars: { is: 'Stars', midX: 0, bottom: 18, size: 40 },
      skillMain: { is: 'MagicWareSkillButton', left: 44, midY: -50 },
      skillHelp: { is: 'MagicWareSkillButton', left: 44, midY: 80 },
      btnGift: { is: 'IconButton', right: 46, midY: -166, icon: 'icon/funcicons/gift.png', label: '限时礼包' },
      labGift: { is: 'Label', ...onPicture.good, size: 22, midX: 0, top: 70 },
      btnTip: { is: 'IconButton', right: 46, midY: -50, icon: 'icon/funcicons/eye.png', label: '详情' },
      btnGMing: { is: 'IconButton', right: 46, midY: 80, icon: 'icon/funcicons/stars.png', label: '共鸣' },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 4, height: PAPER - 8, parts: {
      strip: {
        is: 'Scroller', left: 24, right: 24, top: 14, height: 130, scrollsY: false, parts: {
          wares: { is: 'List', rowClass: 'MagicWareItem2', row: { gap: 12, pad: { left: 6, top: 8, right: 6 } } },
        },
      },
      rises: { is: 'BoxTabs', ...across, top: 152 },
      labWake: { is: 'Label', ...onPaper.note, midX: 0, top: 170, text: '集齐碎片即可激活，激活后全体英雄获得属性' },
      scroll: {
        is: 'ListBox', left: 24, right: 24, top: 216, bottom: 150, parts: { steps: { is: 'AttrSteps' } },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 104 },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 22, width: 260 },
      labMost: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 56, text: '已达最高' },
    },
  },
} satisfies Parts;

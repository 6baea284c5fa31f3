/*
 * Lays out the chip search: the probe on top, the progress card below it and the two draw buttons
 * at the bottom. ChipResearchView fills in the texts, prices and chests.
 */
import type { Parts } from '../../engine';
import { onInk, onPaper, onPicture } from '../../ui/kit/look';

/**
 * Shared by both prices; as const keeps the part's type literal for the check against Parts.
 */
const cost = { is: 'CostRows', top: 12, isDark: true } as const;

/**
 * The heights stack from below: the panel ends at 170, the card spans 180 to 356, and the probe
 * starts at 362. labFree lies over cost1, and the view fills one of them at a time.
 */
export const ChipResearchSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  btnRecords: { is: 'IconButton', right: 18, top: 16, icon: 'icon/funcicons/book.png', label: '记录' },
  grpProbe: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 362, touchable: false, childrenTouchable: false, parts: {
      imgLight: { is: 'Picture', midX: 0, midY: 0, width: 560, height: 560, source: 'kit/glow' },
      imgProbe: { is: 'Picture', midX: 0, midY: -6, width: 360, height: 360, source: 'source_probe_png' },
      labHint: { is: 'Label', ...onPicture.note, midX: 0, bottom: 14, text: '罗盘所指，必有一枚芯片' },
    },
  },
  card: {
    is: 'Card', left: 14, right: 14, bottom: 180, height: 176, parts: {
      labProgress: { is: 'Label', ...onPaper.strong, left: 24, top: 16 },
      labTime: { is: 'Label', ...onPaper.note, right: 24, top: 17 },
      chests: { is: 'ChestBar', left: 30, right: 24, top: 50 },
    },
  },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 6, height: 164, parts: {
      cost1: { ...cost, midX: -165 },
      btnOne: { is: 'BlueButton', midX: -165, top: 62, width: 250 },
      labFree: { is: 'Label', ...onInk.good, midX: -165, top: 20 },
      cost10: { ...cost, midX: 165 },
      btnTen: { is: 'GoldButton', midX: 165, top: 62, width: 250, label: '探测10次' },
    },
  },
} satisfies Parts;

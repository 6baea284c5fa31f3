/*
 * Lays out a page in three bands: the ware with its six chip places on top, a strip for heroes,
 * and a paper with the list of wares, the attributes and the buttons. The two lower bands have
 * fixed heights and hang from the bottom edge, so a taller page gives its extra height to the
 * ware.
 */
import type { Parts } from '../../engine';
import { across, onInk, onPicture } from '../../ui/kit/look';

/**
 * The bands share these two heights, so change them here and not in one band. Measured from the
 * bottom, the paper ends at 4 + 476 = 480, the heroes run from 490 to 626, and the ware starts at
 * 632.
 */
const PAPER = 484;
const HEROES = 136;
/**
 * The six places differ in side and midY alone; -72, 36 and 144 keep them 108 apart.
 */
const left = { is: 'SourceChipPlace', left: 44 } as const;
const right = { is: 'SourceChipPlace', right: 44 } as const;

export const SourceWareViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpWare: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: PAPER + HEROES + 12, parts: {
      plate: { is: 'NamePlate', midX: 0, top: 14 },
      imgWare: { is: 'Picture', midX: 0, midY: 20, width: 250, height: 250 },
      labInfo: { is: 'Label', ...onPicture.note, midX: 0, top: 62 },
      labCounts: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 4 },
      btnCopy: { is: 'IconButton', right: 50, top: 2, scale: 0.82, icon: 'icon/sourceWare/6.png', label: '镜像' },
      place1: { ...left, midY: -72 }, place2: { ...left, midY: 36 }, place3: { ...left, midY: 144 },
      place4: { ...right, midY: -72 }, place5: { ...right, midY: 36 }, place6: { ...right, midY: 144 },
    },
  },
  inkHeroes: {
    is: 'Ink', left: 12, right: 12, bottom: PAPER + 6, height: HEROES, parts: {
      heroes: { is: 'List', midX: 0, midY: 0, rowClass: 'SourceHeroPlace', row: { gap: 14 } },
      labHeroes: { is: 'Label', ...onInk.note, midX: 0, midY: 0 },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 4, height: PAPER - 8, parts: {
      strip: {
        is: 'Scroller', ...across, top: 20, height: 134, scrollsY: false, parts: {
          wares: { is: 'List', rowClass: 'SourceWareTile', row: { gap: 10, pad: { left: 2, top: 8 } } },
        },
      },
      scroll: {
        is: 'ListBox', left: 24, right: 24, top: 164, bottom: 124, parts: {
          attrs: { is: 'List', rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 12, gapY: 10, pad: { left: 16 } } },
        },
      },
      btnFit: { is: 'BlueButton', bottom: 28, width: 200, label: '一键装配' },
      btnGo: { is: 'GoldButton', bottom: 28, width: 210 },
      btnOut: { is: 'PaperButton', midX: 226, bottom: 28, width: 200, label: '停 用' },
    },
  },
} satisfies Parts;

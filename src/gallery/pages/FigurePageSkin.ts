/*
 * Lays out the figure's stage above a sheet of controls: a strip of faces that moves sideways, the
 * action buttons, the speed slider and two checks.
 */
import type { Parts } from '../../engine';
import { onPaper, onPicture } from '../../ui/kit/look';

/**
 * The strip ends at 24 + 92 = 116, just above the heading at 132. The slider's 10 to 300 are
 * percentages, which the page divides by 100.
 */
export const FigurePageSkin = {
  isle: { is: 'Picture', midX: 0, bottom: 640, width: 460, height: 460, source: 'kit/rays', alpha: 0.35 },
  ground: { is: 'Group', midX: 0, bottom: 690 },
  labName: { is: 'Label', ...onPicture.heading, size: 34, midX: 0, top: 112 },
  paper: {
    is: 'Paper', left: 16, right: 16, bottom: 152, height: 500, parts: {
      scroll: { is: 'Scroller', left: 24, right: 24, top: 24, height: 92, scrollsY: false, parts: { faces: { is: 'List', row: { gap: 12 } } } },
      head: { is: 'Heading', top: 132, text: '动作' },
      actions: { is: 'Group', left: 24, right: 24, top: 186, grid: { columns: 5, gap: 12, gapY: 12, alignX: 'middle' } },
      labSpeed: { is: 'Label', ...onPaper.body, left: 30, bottom: 106, text: '速度' },
      slider: { is: 'SlideBar', left: 110, right: 30, bottom: 90, min: 10, max: 300, value: 100 },
      checks: { is: 'Group', left: 30, bottom: 20, row: { gap: 40 }, parts: {
        chkMirror: { is: 'Check', label: '转身' }, chkGrey: { is: 'Check', label: '灰色' },
      } },
    },
  },
} satisfies Parts;

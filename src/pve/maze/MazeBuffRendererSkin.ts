import type { Parts } from '../../engine';
import { full, onPaper } from '../../ui/kit/look';

/** A card to choose; in the bag it lies. */
export const MazeBuffRendererSkin = {
  self: { is: 'Self', width: 208, height: 330, in: { bag: { width: 600, height: 132 } } },
  grpBack: { is: 'Group', x: 104, y: 165, touchable: false, in: { bag: { absent: true } } },
  imgRow: { is: 'Picture', ...full, source: 'kit/row', visible: false, touchable: false, in: { bag: { visible: true } } },
  imgBg: { is: 'Picture', width: 208, height: 330, touchable: false, in: { bag: { x: 14, y: 8, width: 73, height: 116 } } },
  imgIcon: { is: 'Picture', midX: 0, top: 34, width: 96, height: 96, touchable: false, in: { bag: { midX: NaN, left: 22, top: 20, width: 57, height: 57 } } },
  imgType: { is: 'Picture', left: 12, top: 12, width: 40, height: 40, touchable: false, in: { bag: { left: 34, top: 84, width: 34, height: 34 } } },
  labName: { is: 'Label', ...onPaper.heading, midX: 0, top: 140, touchable: false, in: { bag: { midX: NaN, left: 110, top: 20 } } },
  labDesc: {
    is: 'Label', ...onPaper.body, size: 22, left: 18, right: 18, top: 186, lineGap: 4, alignX: 'middle', touchable: false,
    in: { bag: { left: 110, right: 24, top: 64, alignX: 'start' } },
  },
  grpFore: { is: 'Group', x: 104, y: 165, touchable: false, in: { bag: { absent: true } } },
} satisfies Parts<'bag'>;

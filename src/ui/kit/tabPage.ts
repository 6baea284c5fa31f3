import type { Parts } from '../../engine';
import { full } from './look';

/** A screen of panes, each under its tab at the foot: they go into `grpPanel`, before a picture that `shade` darkens. */
export const tabPage = (title: string, source: string, moneys: readonly number[] = [], shade = 0.25) =>
  ({
    imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source },
    imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: shade },
    grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
    comTopView: { is: 'TopStrip', title, moneys },
    foot: {
      is: 'BottomStrip', parts: {
        backBtn: { is: 'BackButton', left: 20, midY: 0 },
        tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
      },
    },
  }) satisfies Parts;

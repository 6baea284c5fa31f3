/*
 * Holds the parts that the skins of the tabs share: a paper for the work above and a paper of
 * heroes below, parted at `TOP`.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * Moves both papers at once: the upper one starts at 8 and is 468 - 16 = 452 high, so it ends at
 * 460, 8 above the lower one.
 */
const TOP = 468;

/** What a tab does, above the heroes to choose from. */
export const workPaper = { is: 'Paper', left: 12, right: 12, top: 8, height: TOP - 16 } as const;
export const field = { ...across, top: 82, height: 232 } as const;

export const labDesc = {
  is: 'Label', ...onPaper.note, midX: 0, top: 320, width: 560, alignX: 'middle', touchable: false,
} as const;

export const heroesPaper = {
  is: 'Paper', left: 12, right: 12, top: TOP, bottom: 6, parts: {
    scroll: {
      is: 'ListBox', left: 24, right: 24, top: 20, bottom: 88, foot: 'kit/slot', parts: {
        list: { is: 'List', rowClass: 'HeroPlayBackCmnRenderView', grid: { columns: 6, gap: 4, gapY: 6, pad: { left: 2, bottom: 8 } } },
      },
    },
    campCarRarTab: { is: 'ComCampCarRarTab', midX: 0, bottom: 14 },
  },
} as const satisfies Parts[string];

export const self = { is: 'Self', percentWidth: 100, percentHeight: 100 } as const;

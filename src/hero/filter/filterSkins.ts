/*
 * Builds the looks of the hero filter from two functions: one makes a cell of a given width, the
 * other a strip with its hidden panel. The four strips differ only in their ground and in the gap
 * between cells. The names of the parts are those that the filter's code reaches for, so they must
 * change together.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/** A cell of the filter: a sign, on gold while it is chosen. */
const cell = (width: number) =>
  ({
    self: { is: 'Self', width, height: 58 },
    imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-on', visible: false, in: { selected: { visible: true } } },
    imgIcon: { is: 'Picture', midX: 0, midY: 0 },
  }) satisfies Parts<'selected'>;

export const CampTab1Skin = cell(58);
const rarityCell = cell(90);

/** How far the panel reaches above the strip. */
const PANEL = 124;

/** A strip with the camps; above it a panel with rarities and careers slides out. */
const strip = (ground: string, gap = 4) => {
  const cells = { is: 'List', rowClass: 'ComCampCarRarTabRenderer', reuse: false, row: { gap } } as const;
  // Six camps and the five gaps between them: 6 * 58 + 5 * 4 = 368, or 408 with a gap of 12. The
  // 84 added below leave room for the button.
  const width = 6 * 58 + 5 * gap;
  // `slideGroup` starts a full panel height down, outside the clip of `maskGroup`; moved to y 0 it
  // fills it.
  return {
    self: { is: 'Self', width: width + 84, height: 66 },
    imgLine0: { is: 'Picture', ...full, source: ground, in: { open: { top: -PANEL } } },
    maskGroup: {
      is: 'Group', x: 10, y: 4 - PANEL, width, height: PANEL, clip: 'box', parts: {
        slideGroup: {
          is: 'Group', y: PANEL, width, height: PANEL, visible: false, in: { open: { visible: true } }, parts: {
            ratityTab: { ...cells, rowSkin: rarityCell },
            careerTab: { ...cells, y: 62 },
          },
        },
      },
    },
    campTab: { ...cells, x: 10, y: 4 },
    imgBack: {
      is: 'Button', right: 6, top: 6, width: 58, height: 54, skin: { face: { is: 'Picture', ...full, source: 'kit/button-ink' } },
    },
    claseeBtn: {
      is: 'Picture', right: 22, top: 17, width: 26, height: 28, rotation: -90, source: 'kit/arrow-right', touchable: false, in: { open: { rotation: 90 } },
    },
  } satisfies Parts<'open'>;
};

export const ComCampCarRarTabSkin = strip('kit/ink');
export const ComCampCarRarTab1Skin = strip('kit/tip');
export const ComCampCarRarTab2Skin = strip('kit/slot');
export const RewardTaskCampCarRarTabSkin = strip('kit/row', 12);

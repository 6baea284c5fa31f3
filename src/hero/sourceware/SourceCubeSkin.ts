/*
 * Lays out the cube's page: the cube with a skill at each of four corners above, and a sheet with
 * gains, room, costs and the button below. The full state, for a cube that rises no more, lowers
 * the sheet and gives the space to the cube.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/** How high the paper is, and how high when the cube rises no more. */
const [PAPER, FULL] = [440, 286];
/**
 * The const assertion keeps the literal name, which a spread into the typed parts would otherwise
 * widen to string.
 */
const skill = { is: 'SourceCubeSkill' } as const;

/**
 * The group's bottom and the paper's height must change together. The paper is 440 - 8 = 432 high
 * and starts 4 from the bottom, so it ends at 436, 4 short of the group; when full it ends at 282
 * against 286.
 */
export const SourceCubeSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpCube: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: PAPER, in: { full: { bottom: FULL } }, parts: {
      imgCube: { is: 'Picture', midX: 0, midY: 14, width: 370, height: 370, source: 'source_cube_png' },
      plate: { is: 'NamePlate', midX: 0, top: 16 },
      skill1: { ...skill, left: 28, midY: -110 }, skill2: { ...skill, right: 28, midY: -110 },
      skill3: { ...skill, left: 28, midY: 120 }, skill4: { ...skill, right: 28, midY: 120 },
      labHint: { is: 'NamePlate', midX: 0, bottom: 8, text: '魔方与回响之力，惠及所有装备武魂的英雄' },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 4, height: PAPER - 8, in: { full: { height: FULL - 8 } }, parts: {
      labTitle: { is: 'Heading', midX: 0, top: 22 },
      attrs: { is: 'AttrSteps', ...across, top: 72 },
      grpRoom: {
        is: 'Group', ...across, top: 206, height: 50, parts: {
          labRoom: { is: 'Label', ...onPaper.body, left: 14, midY: 0 },
          labCarry: { is: 'Label', ...onPaper.body, right: 18, midY: 0 },
        },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 118 },
      btnRise: { is: 'GoldButton', midX: 0, bottom: 30, label: '升 级' },
    },
  },
} satisfies Parts<'full'>;

/*
 * Lays out the map of the five strongholds, with the contest head above and a paper below that
 * shows a team and the button to set it. The strongholds are placed by `fort` in columns and rows,
 * so the two steps at the top move all of them together.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

const [APART, ROW] = [226, 208] as const;
/**
 * Column and row may be fractions: `fort4` at 0.46 and 1.04 gets x 103.96 and y 216.32. The lower
 * two lie evenly around the column 0.96 of `fort2`.
 */
const fort = (column: number, row: number) => ({ is: 'LegionWarPoint', x: APART * column, y: ROW * row }) as const;

/**
 * The areas depend on each other's heights: the head ends at 230 and the map starts at 236, while
 * the paper reaches up to 440 from the bottom and the map stops at 450.
 */
export const LegionWarMainSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 1440, height: 1680, source: 'guild_hall_sky_jpg' },
  comTopView: { is: 'TopStrip', title: '军团战' },
  grpHead: { is: 'Group', left: 0, right: 0, top: 84, height: 146, parts: { head: { is: 'ContestHead' } } },
  grpArea: {
    is: 'Group', left: 0, right: 0, top: 236, bottom: 450, parts: {
      grpForts: {
        is: 'Group', midX: 0, midY: 0, width: 662, height: 2.1 * ROW + 20, parts: {
          fort1: fort(0, 0.1), fort2: fort(0.96, 0), fort3: fort(1.92, 0.1), fort4: fort(0.46, 1.04), fort5: fort(1.46, 1.04),
        },
      },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, bottom: 118, height: 322, parts: {
      labPoint: { is: 'Label', ...onPaper.heading, left: 34, top: 26 },
      labWho: { is: 'Label', ...onPaper.body, right: 34, top: 30 },
      listTeam: { is: 'List', rowClass: 'LegionWarHeroItem', midX: 0, top: 84, height: 96, row: { gap: 8 } },
      btnSet: { is: 'GoldButton', midX: 0, bottom: 28, label: '布 防' },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

/*
 * Raises the cube and its skills for items, and turns both, with the grade from recycled chips,
 * into attributes for heroes who carry source wares. The cube's grade is a number of the player,
 * and the skills' grades lie in the wares state. Each step is paid through pay and then written
 * inside lifting.
 */
import { AttrUtil } from '../../src/records/AttrUtil';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, setNumber } from '../role/role';
import { handlers } from '../rules';
import { lifting } from './heroes';
import { lifts } from './lifts';

/**
 * A number that was never set reads as 0 and counts as grade 1.
 */
const gradeOf = (player: Player) => numberOf(player, 'SourceCubeGrade') || 1;

/** The cube, its skills and recycled chips lift everybody who carries a source ware. */
export const cube = lifts((player, { source_info = [] }) => {
  if (!source_info.length) return null;
  const skills = Object.entries(player.state.wares.skills).map(([no, grade]) => tables.SourceCubeSkillGrade[Number(no)]![grade]!.Attrs);
  const { Attrs: recycled } = tables.SourceChipGrade[numberOf(player, 'SourceChipGrade')]!;
  return { add: AttrUtil.combineAttrObjs(tables.SourceCubeGrade[gradeOf(player)]!.Attrs, recycled, ...skills) };
});

/** Takes what a step costs, if the cube is far enough; the last step has no price. */
function pay(player: Player, { Grade = 0, NeedItems }: { Grade?: number; NeedItems?: { ItemNo: number; ItemCnt: number } }) {
  // A row without NeedItems marks the end, and it refuses before the cube's grade is looked at.
  const { ItemNo: no, ItemCnt: count } = NeedItems ?? refuse(1472);
  if (gradeOf(player) < Grade) refuse(1471);
  spend(player, [{ tagtype: 'item', no, count }]);
}

export default handlers({
  1827: ({ state: { wares } }) => ({
    skill_info: Object.keys(tables.SourceCubeUnlockGrade).map(Number).map((no) => ({ unlock_no: no, skill_grade: wares.skills[no] ?? 0 })),
  }),

  1828: (player) => {
    const next = gradeOf(player) + 1;
    // The price stands in the row of the present grade, the result in the next: going from 1 to 2
    // pays by row 1 and takes MaxSourceCnt from row 2.
    pay(player, tables.SourceCubeGrade[next - 1]!);
    lifting(player, () => {
      setNumber(player, 'SourceCubeGrade', next);
      setNumber(player, 'MaxSourceCnt', tables.SourceCubeGrade[next]!.MaxSourceCnt);
    });
    return {};
  },

  1829: (player, { unlock_no }) => {
    const { skills } = player.state.wares;
    // A skill that has a grade is unlocked already; from there it rises through 1831, which in
    // turn refuses one that is still locked.
    if (skills[unlock_no]) refuse(1472);
    pay(player, tables.SourceCubeUnlockGrade[unlock_no] ?? refuse(213));
    lifting(player, () => (skills[unlock_no] = 1));
    return { unlock_no, skill_grade: 1 };
  },

  1831: (player, { unlock_no }) => {
    const { skills } = player.state.wares, grade = skills[unlock_no] ?? refuse(213);
    pay(player, tables.SourceCubeSkillGrade[unlock_no]![grade]!);
    lifting(player, () => (skills[unlock_no] = grade + 1));
    return { unlock_no, skill_grade: grade + 1 };
  },
});

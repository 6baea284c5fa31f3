/*
 * Goes through the team hero by hero: the weapon comes first, then the canon, and where favour is
 * open the gifts and the rewards of its grades.
 */
import { amountOf } from '../../../sandbox/bag/bag';
import { tables } from '../../../sandbox/data';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** Weapons, skills and gifts that belong to one hero alone. */
export default function ownThings(life: Life): void {
  const { list } = life.state.heroes, gifts = Object.keys(tables.HeroFeelItem).map(Number);
  for (const { Id: hero_id, HeroNo: hero_no, magic_info = [] } of life.team) {
    const weapon = (id: number, hero_ids: number[] = []) => life.ask('own weapons', id, { hero_id, hero_ids });
    // Only another hero of the same number at grade 1 is given up, never the fighter himself.
    const copy = () => list.find(({ Id, HeroNo, Grade }) => HeroNo === hero_no && Id !== hero_id && Grade === 1);
    weapon(3506);
    // A copy is offered only when raising without one gives null or undefined; with no copy left
    // the loop ends.
    while (weapon(3507) ?? (copy() && weapon(3507, [copy()!.Id])));
    for (const magic_pos of [1, 2, 3]) if (!magic_info.length) life.ask('canon', 3650, { hero_id, magic_pos, skill_index: 1 });
    if (!life.has(Func.FAVOUR)) continue;
    for (const item_no of gifts) while (amountOf(life.player, item_no) && life.ask('favour', 1318, { hero_no, item_no }));
    const { grade = 0, taken = [] } = life.state.favour.heroes[hero_no] ?? {};
    // At grade 3 with 1 taken, he asks for 2 and 3.
    for (let at = 1; at <= grade; at++) if (!taken.includes(at)) life.ask('favour', 1314, { hero_no, grade: at });
  }
}

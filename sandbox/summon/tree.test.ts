/*
 * Sends the upgrade request twice with gold for one upgrade, then checks the replies, the hero's
 * strength and the battle side that is built from the same player.
 */
import { expect, test } from 'vitest';
import { ownSide } from '../battle/own';
import { enter, pass } from '../enter';
import { strengthOf } from '../hero/heroes';
import { sandbox } from '../sandbox';

const WOOD = 110021;

test('the tree grows for wood and gold, lifts all heroes, and its spirits fight along', async () => {
  const items = [{ Id: 1, ItemNo: 110003, Amount: 1, IsWarElf: 2, Pos: 1 }, { Id: 2, ItemNo: WOOD, Amount: 4 }];
  const world = await sandbox({ state: { bag: { items, lastId: 2 }, role: { numbers: { Cash: 2000, Grade: 1 } } } });
  // `before` is measured here, ahead of the loop, so that the later comparison shows what the new
  // grade adds.
  const line = enter(world), { player } = world, told: unknown[] = [];
  line.listen(1512, ({ trees_grade }: any) => told.push(`grade ${trees_grade}`), {});
  const power = () => strengthOf(player, player.state.heroes.list[0]!).score, before = power();
  // The first round uses up the 2000 gold and reaches grade 2; the second is refused with 211 and
  // leaves the grade alone.
  for (let i = 0; i < 2; i++) {
    line.sendMsg(1500, {}, () => {}, (code) => told.push(code));
    pass(100);
  }
  expect([told, player.state.tree.grade, player.state.role.numbers.Cash]).toEqual([['grade 2', 211], 2, 0]);
  expect(power()).toBeGreaterThan(before);
  const side = ownSide(player, player.state.lineup);
  expect(side).toMatchObject({ oelflist: [{ pos: 1, itemNo: 110003, id: '1' }], otrees_grade: 2 });
  expect(side.oelfbattleack).toBeGreaterThan(0);
});

/*
 * Wins the same fate temple battle twice in one game, first in front and then cut out behind other
 * screens. Each round goes through the real result window, so it covers the opening of the boxes
 * as well as the display of what they held.
 */
import { expect, test } from 'vitest';
import { openFight } from '../../../../tests/kit/openFight';
import { play } from '../../../../tests/kit/play';
import { BagModel } from '../../../bag/BagModel';
import { layers } from '../../../framework/view/layers';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { FightModel } from '../../../battle/flow/FightModel';
import type { FightView } from '../../../battle/view/FightView';

const heroes = { list: [1, 2, 3, 4, 5].map((Id) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6 })), lastId: 5 };

test('the boxes of a won battle open at once, two or one, in front and behind other screens', async () => {
  const game = await play({ heroes, role: { numbers: { Grade: 999 } } }), shown: unknown[] = [];
  const owned = () => BagModel.ins().getGoodsNumByNo(10004);
  // The rounds share one player, so the goods are counted anew before each: 12 from the first win,
  // 6 from the second.
  for (const isBehind of [false, true]) {
    const before = owned();
    await openFight(game, 40, 101, 1, true);
    if (isBehind) FightModel.ins().cutOutFight();
    (layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightView).skipFight();
    await game.pass(3000);
    // The closing 0 says that no box is left unopened in the world's state.
    shown.push([game.front, owned() - before, game.text().includes('灵气露'), game.world.state.fatetemple.boxes.length]);
    Vclose(Vmgr.getTop()!);
    await game.settle();
  }
  expect(shown).toEqual([['FateTempleFightResulView', 12, true, 0], ['FateTempleReslutFloatPanel', 6, true, 0]]);
});

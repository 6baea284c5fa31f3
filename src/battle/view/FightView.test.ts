import { expect, test } from 'vitest';
import { drawSetup } from '../../../sandbox/battle/draw';
import { fight } from '../../../sandbox/battle/fight';
import { play } from '../../../tests/kit/play';
import { frames } from '../../engine';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose } from '../../framework/view/ViewMgr';
import { SeedFightView } from '../../gallery/pages/SeedFightView';
import type { Battle } from '../sim/Battle';

const textOf = (battle: Battle) => JSON.stringify(battle.record.createReport(true));

test('a battle goes the same way whether anybody looks or not, at any speed', async () => {
  const game = await play();
  await viewCode.load('FightView');
  const { start, display, heroes } = drawSetup(7);
  const silent = textOf(fight(drawSetup(7)));
  const watch = async (look: (view: SeedFightView) => void, ms?: number) => {
    const view = await game.open(SeedFightView, start, display, heroes);
    look(view);
    const text = textOf(await game.fight(ms));
    Vclose(view);
    return text === silent;
  };
  const ways = {
    x1: await watch((view) => view.setTimeScale(1)),
    x2: await watch((view) => view.setTimeScale(2)),
    x4: await watch((view) => view.setTimeScale(4)),
    'few frames': await watch((view) => view.setTimeScale(2), 90),
    'hidden for a while': await watch((view) => {
      view.visible = false;
      frames.after(10_000, () => (view.visible = true));
    }),
    'skipped while they walk in': await watch((view) => view.skipFight()),
    'skipped later': await watch((view) => frames.after(9000, () => view.skipFight())),
  };
  expect(ways).toEqual({
    x1: true, x2: true, x4: true, 'few frames': true, 'hidden for a while': true,
    'skipped while they walk in': true, 'skipped later': true,
  });
}, 60_000);

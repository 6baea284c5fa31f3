/*
 * Plays the opening story in a running test game and checks how it ends. One helper drives it in
 * frames of 16 ms and taps the dialog away until the view has left the stage. The first test lets
 * the game's own command table run; the others put a table in its place in which faulty rows stand
 * between an entrance and a finish, and expect the end in under five seconds.
 */
import { expect, test, vi } from 'vitest';
import type { DramaFightData } from '../../../build/types/tables';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { Conf } from '../../framework/config/Conf';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { DramaFightView } from './DramaFightView';

/** Watches the story as one who taps through what is said to him; answers the seconds that it took. */
async function watch(game: Game, view: DramaFightView): Promise<number> {
  let passed = 0;
  for (; view.stage; passed += 16) {
    if (passed > 120_000) throw new Error('The story does not end');
    await passFrame(16);
    if (Vmgr.getView('GuideFightDialogView')?.stage) game.tap('area');
  }
  return passed / 1000;
}

test('the story is told to its end: all enemies fall, and the three are left', async () => {
  const missing = vi.spyOn(console, 'info');
  const game = await play(), view = await game.open('DramaFightView');
  const end = vi.spyOn(view, 'onFightEnd').mockImplementation(function (this: DramaFightView) {
    left = this.battle.entityMgr.getAllEntitys().map(({ info }) => info._heroId).sort();
    Vmgr.close(this);
  });
  // The mock above writes to this variable before it is declared in the text. That works because
  // nothing is awaited in between, so the mock cannot run before the frames of the watch below.
  let left: number[] = [];
  const seconds = await watch(game, view);
  expect(end).toHaveBeenCalledWith(1);
  expect(left).toEqual([1001, 1002, 1004]);
  expect([seconds > 25, seconds < 60]).toEqual([true, true]);
  expect(missing.mock.calls.filter(([line]) => /^The story/.test(line))).toEqual([]);
});

const enter: DramaFightData = { Cmd: 'Enter', Array1: [1], Array2: [11] };
const finish: DramaFightData = { Cmd: 'Finish' };

test.each<[string, ...DramaFightData[]]>([
  ['a skill of nobody', { Cmd: 'Skill', Skill: '1,5,100101,1', Time: 100 }],
  ['a target of nobody, or nobody as one', { Cmd: 'AITarget', AITarget: '2,4,1,1' }, { Cmd: 'AITarget', AITarget: '1,1,2,5' }],
  ['words of somebody who is not there', { Cmd: 'Dialog1', Dialog: [109] }],
  ['a step that is not there', { Cmd: 'Dialog1', Dialog: [9], Time: 1e9 }],
  ['an arrival of nobody', { Cmd: 'AddHero', AddHero: '1,99' }, { Cmd: 'PreloadDB', AddHero: '1,99' }],
])('the story passes over %s', async (_, ...rows) => {
  const game = await play();
  vi.spyOn(console, 'info').mockImplementation(() => {});
  // The rows get their index as key: two rows give 0 for the entrance, 1 and 2 for themselves and
  // 3 for the finish.
  vi.spyOn(Conf, 'DramaFightData', 'get').mockReturnValue(Object.fromEntries([enter, ...rows, finish].map((row, i) => [i, row])));
  expect(await watch(game, await game.open('DramaFightView'))).toBeLessThan(5);
});

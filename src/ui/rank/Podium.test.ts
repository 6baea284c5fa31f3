/*
 * Opens a window with a podium and reads its steps as text, first with two players whose fields
 * are named differently, then with none.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vready } from '../../framework/view/ViewMgr';

const skin = { podium: { is: 'Podium' } } satisfies Parts;

class Hall extends BaseWin<typeof skin> {
  static override skin = skin;
}

test('the first stands in the middle, whatever the server calls his fields; nobody stands on a free step', async () => {
  const game = await play();
  const opening = Vready(Hall);
  await game.settle();
  const { podium } = (await opening)!.ui;
  // The first player has no score, so his note is 0分; the third step has no player and gets no
  // note.
  podium.show([{ Name: '云中客', SerName: '云海', photo: 1002 }, { name: '青衣', score: 300 }], ({ score }) => `${score ?? 0}分`);
  await game.settle();
  expect([game.text('first'), game.text('second'), game.text('third')]).toEqual(['1 [云海]云中客 0分', '2 青衣 300分', '3 虚位以待']);
  // A step that is used again must lose both the name and the figure.
  podium.show([]);
  await game.settle();
  expect([game.text('first'), podium.ui.first.ui.figure.count]).toEqual(['1 虚位以待', 0]);
});

import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vready } from '../../framework/view/ViewMgr';
import type { Match } from './Bracket';

const skin = { bracket: { is: 'Bracket' } } satisfies Parts;

class Cup extends BaseWin<typeof skin> {
  static override skin = skin;
}

test('a knockout ends with its champion, who is open while the final is; only what has been fought can be watched', async () => {
  const game = await play();
  const opening = Vready(Cup);
  await game.settle();
  const { bracket } = (await opening)!.ui, seen: Match[] = [];
  bracket.watch = (match) => seen.push(match);
  const half: Match = { names: ['甲', '乙'], winner: 1, canWatch: true };
  const rounds = (final: Match): Match[][] => [[half, { names: ['丙', '丁'], winner: 0 }], [final]];
  bracket.show(rounds({ names: ['乙', '丙'] }));
  await game.settle();
  expect(game.text('grpNames')).toBe('甲 乙 丙 丁 乙 丙 —');
  const { grpEyes } = bracket.ui;
  expect(grpEyes.count).toBe(1);
  grpEyes.at(0)!.raise('tap');
  expect(seen).toEqual([half]);
  bracket.show(rounds({ names: ['乙', '丙'], winner: 1 }));
  await game.settle();
  expect(game.text('grpNames')).toBe('甲 乙 丙 丁 乙 丙 丙');
});

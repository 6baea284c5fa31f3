/*
 * Opens a small concrete subclass of `RiseView` twice without closing it in between. It checks
 * which parts show for which fields, and that the `closed` callback of each rise runs exactly
 * once, in order.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Vclose } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { type Rise, RiseView } from './RiseView';

class SampleRise extends RiseView {
  override open(rise: Rise) {
    this.show(rise);
  }
}

test('each rise tells once that it was seen, also when the next one comes first', async () => {
  const game = await play();
  const heard: string[] = [];
  const sword = PropItemInfo.createCfgItem(30001, 1)!;
  await game.open(SampleRise, { before: sword, after: sword, steps: [{ key: 'Ack', now: 1, next: 2 }], closed: () => heard.push('A') });
  expect([game.shows('card'), game.shows('imgTo'), game.shows('grpSkill')]).toEqual([true, true, false]);
  // Neither `before` nor steps are given, so arrow and card disappear. Opening over the first rise
  // has already told A, while B waits for the close.
  await game.open(SampleRise, { after: 'icon/item/30001.png', closed: () => heard.push('B') });
  expect([game.shows('card'), game.shows('imgTo'), heard]).toEqual([false, false, ['A']]);
  Vclose(SampleRise);
  expect(heard).toEqual(['A', 'B']);
});

/*
 * Checks the row's three cases: a new value shows arrow and text, an empty string hides just the
 * arrow, and a missing one hides both and puts the name in the middle.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { AttrAddRednerCom } from './AttrAddRednerCom';

test('an attribute without a new value stands in the middle', async () => {
  await play();
  const row = stage.add(new AttrAddRednerCom());
  const shown = (addAttr?: string) => {
    row.data = { key: 'Ack', attrName: '攻击', baseAttr: '1', addAttr };
    return [row.ui.imgArrow.visible, row.ui.addAttr.visible, row.ui.grpLeft.midX === 0];
  };
  expect([shown('2'), shown(''), shown()]).toEqual([[true, true, false], [false, true, false], [false, false, true]]);
});

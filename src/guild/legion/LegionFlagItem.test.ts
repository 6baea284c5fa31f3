/*
 * Checks which pictures a flag shows for known and unknown icons.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { LegionFlagItem } from './LegionFlagItem';

test('a flag has its picture, large or small; one that nobody knows leaves the cloth', async () => {
  await play();
  const flag = new LegionFlagItem(), { imgHead, imgBtm } = flag.ui;
  const shown = ([icon, cloth, isSmall]: [number, number, boolean?]) => {
    flag.setFlagHead(icon, cloth, isSmall);
    return [imgHead.source, imgBtm.source];
  };
  // One flag serves all three cases, so the null also proves that the icon of the case before is
  // cleared and not kept.
  expect(([[1, 2], [2, 1, true], [99, 3]] as [number, number, boolean?][]).map(shown)).toEqual([
    ['legion_icon_1_png', 'legion_flag_2_png'], ['legion_icon_2_s_png', 'legion_flag_1_s_png'], [null, 'legion_flag_3_png'],
  ]);
});

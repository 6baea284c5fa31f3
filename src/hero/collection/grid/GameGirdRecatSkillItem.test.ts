/*
 * Checks when a skill row says that its skill is not active. Each case starts a game with the same
 * four worn things, and only the skill and the wearer of the grid change from case to case.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { stage } from '../../../engine';
import { viewCode } from '../../../framework/view/ViewCode';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { GameGirdRecatSkillItem } from './GameGirdRecatSkillItem';

const [ALWAYS, SUIT, ART] = [9060001, 9060002, 9060003];
const [RING, PENDANT, SCROLL] = [90001, 90002, 60001];
const worn = (Id: number, ItemNo: number, WearId = '1') => ({ Id, ItemNo, Amount: 1, WearId });

test.each<[what: string, skillNo: number, wearer: string, tells: string | null]>([
  ['a grid in the bag', SUIT, '', null],
  ['a skill that always counts', ALWAYS, '1', null],
  ['both pieces of the suit', SUIT, '1', null],
  ['one piece of the suit', SUIT, '2', '未激活'],
  ['the art that it asks for', ART, '2', null],
  ['another hero has learnt the art', ART, '1', '未激活'],
])('%s', async (_, skillNo, WearId, tells) => {
  // Hero 1 wears ring and pendant, hero 2 a ring and the scroll. So the suit is whole for 1 alone,
  // and the art is there for 2 alone.
  await play({ bag: { lastId: 9, items: [worn(1, RING), worn(2, PENDANT), worn(3, RING, '2'), worn(4, SCROLL, '2')] } });
  await viewCode.load('GameGirdRecatSkillItem');
  const row = stage.add(new GameGirdRecatSkillItem()), seen = new Seen(row);
  row.data = { skillNo, bag: { Id: 9, ItemNo: 190002, Amount: 1, WearId } as BagItemInfo };
  // The label is given a text even while it is hidden, so visibility has to be asked first.
  expect(seen.shows('labState') ? seen.text('labState') : null).toBe(tells);
  row.removeSelf();
});

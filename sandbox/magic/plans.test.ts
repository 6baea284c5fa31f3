/*
 * Saves plans of wares for one fight type and looks at the result through ownSide: that type uses
 * its plan, while another keeps the wares of the box.
 */
import { expect, test } from 'vitest';
import { ownSide } from '../battle/own';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';
import { magicSlice } from './wares';

const CAMPAIGN = 1, TOWER = 2, ATTACK = 1;

test('in each fight type the wares of its plan fight, at their stars and with their halo', async () => {
  const world = await sandbox({ state: { magic: magicSlice.start('gods') as object } }), line = enter(world), { player } = world;
  const save = (battle_type: number, ...nos: number[]) => {
    const formationInfo = nos.map((magicNo, i) => ({ posId: i + 1, magicNo }));
    line.sendMsg(2285, { battle_type, ad_type: ATTACK, formationInfo } as never, () => {});
    pass(100);
  };
  const side = (type: number) => {
    const { omagiclist, omagicboxunlockInfo, o_magic_haloskills, omagicattr } = ownSide(player, player.state.lineup, [], type);
    const damage = omagicattr.i_attr.find(({ key }) => key === 'Damage')?.value ?? 0;
    const wares = omagiclist.map(({ magicNo, starLv, smallStarLv }) => [magicNo, starLv, smallStarLv]);
    return [wares, omagicboxunlockInfo, o_magic_haloskills, damage];
  };
  // No plan is saved for the campaign, so it shows the two wares of the box with star and small
  // star, the open places, the halo for two wares and their Damage.
  const ofBox = [[[1003, 4, 0], [1001, 4, 2]], [1, 2], [18100002], 1500];
  save(TOWER, 1002);
  expect([side(CAMPAIGN), side(TOWER)]).toEqual([ofBox, [[[1002, 3, 0]], [1, 2], [], 0]]);
  // Neither the same ware twice nor 1009 may replace the plan saved before, which must still stand
  // at the end.
  save(TOWER, 1002, 1002);
  save(TOWER, 1009);
  expect(side(TOWER)[0]).toEqual([[1002, 3, 0]]);
});

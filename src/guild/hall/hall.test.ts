import { expect, test } from 'vitest';
import { leadGuild } from '../../../tests/kit/leadGuild';
import { play } from '../../../tests/kit/play';
import { utilHooks } from '../../framework/util/utilHooks';
import type { Group } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GuildBountyHelp } from '../boss/GuildBountyHelp';
import { GuildCtrl } from '../core/GuildCtrl';
import type { GuildCommonBtnView } from './GuildCommonBtnView';
import { relicWindow } from './relicWindow';

/** Leads a guild of its own. */
async function leading() {
  const game = await play({ role: { numbers: { Grade: 40 } } });
  leadGuild(game);
  await game.settle();
  return game;
}

test('members are led to their hall, where one building opens once', async () => {
  const member = await leading();
  await Vmgr.openNamed('GuildView', [3]);
  await member.settle();
  expect([member.front, member.told]).toEqual(['GuildHallView', ['开服第7天且帮派等级达到3级开启']]);
  member.told.length = 0;
  GuildCtrl.ins().sendGuildInfo();
  await member.settle();
  expect(member.told).toEqual([]);
});

const state = { live: 5, act_cnt: 9, isAfterBattle: false, hasRise: true };

test.each([
  ['too few members', { is_act: 1, act_cnt: 4, battle_club: 1 }, 'GuildRelicMainView'],
  ['a battle runs', { is_act: 1, battle_club: 1 }, 'GuildRelicMapView'],
  ['no opponent', { is_act: 1 }, 'GuildRelicTipsView'],
  ['before it', { is_act: 0, battle_club: 1 }, 'GuildRelicTipsView'],
  ['just after it', { is_act: 0, battle_club: 1, isAfterBattle: true }, 'GuildRelicMapView'],
  ['between two seasons', { is_act: 21 }, 'GuildRelicTipsView'],
  ['the knockout', { is_act: 7 }, 'GuildRelicRiseMainView'],
  ['the knockout, while the ranking is still open', { is_act: 7, is_open_rise: 1 }, 'GuildRelicMainView'],
  ['the knockout, closed to the player', { is_act: 7, hasRise: false }, 'GuildRelicTipsView'],
])('the war for relics: %s', (_, how, window) => {
  expect(relicWindow({ ...state, ...how })[0]).toBe(window);
});

test('the bounty boss comes and goes at its seconds', async () => {
  await play();
  const { startTime, endTime } = GuildBountyHelp.getIsUnderway();
  const serverTime = utilHooks.serverTime;
  const at = (now: number) => {
    utilHooks.serverTime = () => now;
    const { isOpen, isAddDay } = GuildBountyHelp.getIsUnderway();
    return [isOpen, isAddDay];
  };
  try {
    expect([startTime - 1, startTime, endTime, endTime + 1].map(at)).toEqual([[false, false], [true, false], [true, true], [false, true]]);
  } finally {
    utilHooks.serverTime = serverTime;
  }
  expect(GuildBountyHelp.getPRankCnfs().map(({ CL_Ranks }) => CL_Ranks).slice(0, 5)).toEqual([[1, 1], [2, 2], [3, 3], [4, 10], [11, 20]]);
});

test('a building that is closed says until when', async () => {
  const game = await leading();
  await game.open('GuildHallView');
  const bounty = game.part<Group>('grpBuildings').find('guildBountyBoss') as GuildCommonBtnView;
  expect(bounty.judgeBountyIsLock()).toBe(true);
  bounty.openView();
  expect(game.told).toEqual(['开服第3天12:00开启']);
});

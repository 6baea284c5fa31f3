/*
 * Plays the guild's hall against a sandbox server: the way in, the choice of the relic window, the
 * bounty boss's hours, and the marks on the buildings. Most tests lead a guild, open the hall,
 * change the server's world and let time pass or settle before they read the building's parts. The
 * last one cuts the line again and again, then counts listeners and timers to find leftovers.
 */
import { expect, test } from 'vitest';
import { announce } from '../../../sandbox/guild/cross';
import { guildOf, Office, RANKS, uidOf } from '../../../sandbox/guild/guilds';
import { some } from '../../../sandbox/people/people';
import { leadGuild } from '../../../tests/kit/leadGuild';
import { play } from '../../../tests/kit/play';
import { DAY } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import type { Group } from '../../engine';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GuildBountyHelp } from '../boss/GuildBountyHelp';
import { GuildCtrl } from '../core/GuildCtrl';
import { GuildModel } from '../core/GuildModel';
import type { GuildCommonBtnView } from './GuildCommonBtnView';
import { relicWindow } from './relicWindow';

/** Leads a guild of its own. */
async function leading() {
  const game = await play({ role: { numbers: { Grade: 40 } } });
  leadGuild(game);
  await game.settle();
  return game;
}

// Building 3 is still closed here, so its attempt to open shows as one message, and the hall stays
// in front.
test('members are led to their hall, where one building opens once', async () => {
  const member = await leading();
  await Vmgr.openNamed('GuildView', [3]);
  await member.settle();
  expect([member.front, member.told]).toEqual(['GuildHallView', ['开服第7天且帮派等级达到3级开启']]);
  // Emptied so that the next check sees only what the renewed guild info causes; a second opening
  // would tell its condition again.
  member.told.length = 0;
  GuildCtrl.ins().sendGuildInfo();
  await member.settle();
  expect(member.told).toEqual([]);
});

/**
 * The rows override this. With 9 members against the 5 needed, the guild counts as big enough
 * unless a row says otherwise; the first row's 4 is below 5 and wins even over its battle_club.
 */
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
  // Compares the window's name only; the argument 1 that goes with the open ranking is not looked
  // at.
  expect(relicWindow({ ...state, ...how })[0]).toBe(window);
});

test('the bounty boss comes and goes at its seconds', async () => {
  await play();
  const { startTime, endTime } = GuildBountyHelp.getIsUnderway();
  const serverTime = utilHooks.serverTime;
  // Stops the clock at `now` and asks afresh, so each second is judged by itself.
  const at = (now: number) => {
    utilHooks.serverTime = () => now;
    const { isOpen, isAddDay } = GuildBountyHelp.getIsUnderway();
    return [isOpen, isAddDay];
  };
  try {
    // Both ends belong to the opening. At endTime itself isOpen is still true while isAddDay has
    // already turned true; one second later only isAddDay is left.
    expect([startTime - 1, startTime, endTime, endTime + 1].map(at)).toEqual([[false, false], [true, false], [true, true], [false, true]]);
  } finally {
    // The hook is shared by the whole module, so a clock left standing would reach the tests that
    // follow, even after a failed check.
    utilHooks.serverTime = serverTime;
  }
  expect(GuildBountyHelp.getPRankCnfs().map(({ CL_Ranks }) => CL_Ranks).slice(0, 5)).toEqual([[1, 1], [2, 2], [3, 3], [4, 10], [11, 20]]);
});

test('a building that is closed says until when', async () => {
  const game = await leading();
  await game.open('GuildHallView');
  const bounty = game.part<Group>('grpBuildings').find('guildBountyBoss') as GuildCommonBtnView;
  expect(bounty.judgeBountyIsLock()).toBe(true);
  // Opening a locked building tells its condition instead of showing a window.
  bounty.openView();
  expect(game.told).toEqual(['开服第3天12:00开启']);
});

test('who stands in the hall when the day of the bounty boss begins sees its building open', async () => {
  const game = await leading(), { world } = game.world;
  await game.open('GuildHallView');
  const { ui } = game.part<Group>('grpBuildings').find('guildBountyBoss') as GuildCommonBtnView, seen = [];
  await game.pass(2000);
  // The hall is not opened again in this loop, so the building has to change its look by itself
  // within the 61 seconds after each new day.
  for (let day = 1; day <= 3; day++) {
    seen.push(ui.imgBuild.greyed);
    world.turnOn(DAY);
    await game.pass(61_000);
  }
  // Four readings, on days 1 to 4: grey on the first two, in colour from the third, which is the
  // day that the closed building's message names.
  expect([...seen, ui.imgBuild.greyed]).toEqual([true, true, false, false]);
});

test('the shop tells of what the coins of the guild are enough for, until somebody has looked', async () => {
  const game = await leading(), { player, world } = game.world;
  await game.open('GuildHallView');
  const { imgRed } = (game.part<Group>('grpBuildings').find('guildShop') as GuildCommonBtnView).ui, seen = [imgRed.visible];
  world.change(() => void (player.state.role.numbers.ClubCash = 50));
  await game.pass(61_000);
  seen.push(imgRed.visible);
  // Looking into the shop is what clears the mark: the coins stay at 50, so only the visit can
  // explain the last false. 1002 is the shop that the building itself opens.
  await game.open('ShopView', 1002);
  await game.open('GuildHallView');
  expect([...seen, imgRed.visible]).toEqual([false, true, false]);
});

test('the legion has its place in the open hall as soon as its stage is announced', async () => {
  const game = await leading();
  await game.open('GuildHallView');
  const { ui } = game.part<Group>('grpBuildings').find('army') as GuildCommonBtnView;
  // The part exists before the stage is announced; only its name is hidden, so the test checks
  // visibility and not presence.
  expect(ui.grpName.visible).toBe(false);
  game.world.world.change(() => void announce(game.world.player));
  await game.settle();
  expect(ui.grpName.visible).toBe(true);
});

test('ten lost lines leave office, members and red points as the server has them, and forty openings nothing behind', async () => {
  const game = await leading(), { player, world } = game.world, model = GuildModel.ins(), [, VICE, ELITE] = RANKS;
  const people = some(10, 5), guild = () => guildOf(player)!;
  const hall = () => game.part<Group>('grpBuildings').find('guildInfomation') as GuildCommonBtnView;
  // Each round changes the guild while the line is down, so the client can learn of it only after
  // the line is back.
  for (let i = 0; i < 10; i++) {
    await game.open('GuildHallView');
    game.world.cut();
    // Offices alternate, ELITE in even rounds and VICE in odd ones, so a stale office shows at
    // once. With i others and the player, the guild has i + 1 members.
    const office = i % 2 ? VICE! : ELITE!, others = people.slice(0, i).map(({ uid }) => ({ uid, office: Office.MEMBER, given: 0 }));
    // Rounds 0, 3, 6 and 9 have no applicant, so the red point must also go out. people[i] lies
    // just past the slice taken as members, so nobody is both.
    const applicants = i % 3 ? [{ uid: people[i]!.uid, at: world.now }] : [];
    world.change(() => void Object.assign(guild(), { applicants, members: [{ uid: uidOf(player), office, given: 0 }, ...others] }));
    game.world.lineIs = 'up';
    await game.pass(8000);
    await game.open('GuildHallView');
    const { myOffice, myGuildInfo } = model;
    expect([myOffice, myGuildInfo!.MemberNum, hall().ui.imgRed.visible]).toEqual([office, i + 1, guild().applicants.length > 0]);
  }
  const left: number[] = [];
  for (let i = 0; i < 40; i++) {
    await game.open('GuildHallView');
    await game.open('AirShipView');
    left.push(MessageCenter.ins().size + TimerMgr.ins().count);
  }
  // Compared with the second round and not the first, so that what is set up once on the first
  // visit does not count as left behind.
  expect(left.at(-1)).toBe(left[1]);
});

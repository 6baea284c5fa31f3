/*
 * Plays the event announcements through a running game: icons in the main view, the order of
 * invitations and their daily limit. Most of the set-up goes through hold, which sets the events
 * of the test world, and ask, which requests them and waits until the game has settled. The second
 * test feeds the model directly instead. The game is started afresh before each test, so no
 * invitation or clock carries over.
 */
import { beforeEach, expect, test } from 'vitest';
import { holdEvents } from '../../../tests/kit/holdEvents';
import { type Game, play } from '../../../tests/kit/play';
import { MINUTE } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { iconsIn } from '../../main/icons/fillIcons';
import { ArenaPreviewCtrl } from './ArenaPreviewCtrl';
import { ArenaPreviewModel } from './ArenaPreviewModel';

const CHAMPION = 1, SKY_PEAK = 3, TEAM_ARENA = 6, TOP_TEAM = 7;
const ICON = 80;

const grown = { role: { numbers: { Grade: 60 } } };
let game: Game;

const hold = (events: Parameters<typeof holdEvents>[1]) => holdEvents(game.world.world, events);
const icon = (id = ICON) => iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).find(({ data }) => data.id === id);
const ask = () => {
  ArenaPreviewCtrl.ins().reqArenaPrevInfos();
  return game.settle();
};

beforeEach(async () => (game = await play(grown as never)));

test('an event has its icon from half an hour before its start on, without the city opening again, and none after its end', async () => {
  hold({ [CHAMPION]: { isOpen: false, left: 31 * MINUTE } });
  await ask();
  const before = icon();
  // The icon is due after 60 seconds, when 30 minutes remain, and its timer adds one more second.
  // After 62 seconds 29 minutes 58 seconds are left, hence the 29 in the pattern.
  await game.pass(62_000);
  expect([before, icon()!['labTime']!.text]).toEqual([undefined, expect.stringMatching(/^29分\d+秒开启$/)]);
  hold({ [CHAMPION]: { isOpen: true, left: 30 } });
  await ask();
  const text = icon()!['labTime']!.text;
  // Two seconds past the 30 that were left, so the time is down to zero and the icon must be gone.
  await game.pass(32_000);
  expect([text, icon()]).toEqual([expect.stringMatching(/^0分\d+秒结束$/), undefined]);
});

test('invitations come one after the other; who follows one hears of no other', async () => {
  const runs = { is_open: 1, left_time: 3600, is_can: 1 };
  // Handed over as 7, 1, 3 to show that the model sorts by type: 1 comes first, then 3.
  ArenaPreviewModel.ins().onUpdArenaPreview({ preview: [TOP_TEAM, CHAMPION, SKY_PEAK].map((jingji_type) => ({ jingji_type, ...runs })) });
  await game.settle();
  const said = [game.text()];
  game.tap('btnClose');
  await game.settle();
  said.push(game.text());
  game.tap('btnGo');
  await game.settle();
  expect(said).toEqual([expect.stringContaining('冠军争霸赛'), expect.stringContaining('天下巅峰')]);
  // Type 7 was still waiting in the queue; following type 3 must drop it.
  expect(Vmgr.getView('ArenaInviteWin')).toBeFalsy();
});

test('a player is invited once a day, each time to something else', async () => {
  // Three days, so that both events still run after the clock has been turned on by one.
  const runs = { isOpen: true, left: 3 * 86400 };
  // The city does not invite to the first one.
  hold({ [TEAM_ARENA]: { isOpen: true, left: 60 }, [CHAMPION]: runs, [SKY_PEAK]: runs });
  game.world.state.invited = {};
  const invitation = async () => {
    await ask();
    // Stays without text when no invitation is open, which is what the second call of the same day
    // expects.
    const text = Vmgr.getView('ArenaInviteWin') && game.text();
    if (text) game.tap('btnClose');
    await game.settle();
    return text;
  };
  const said = [await invitation(), await invitation()];
  game.world.world.turnOn(86400);
  await game.open('MailView');
  game.tap('btnClose');
  said.push(await invitation());
  expect(said).toEqual([expect.stringContaining('冠军争霸赛'), undefined, expect.stringContaining('天下巅峰')]);
});

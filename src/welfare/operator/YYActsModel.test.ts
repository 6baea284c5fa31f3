/*
 * Checks the operator's settings against a player of grade 30 with 1000 diamonds bought: hidden
 * spending places, alternate art, super VIP, news and the sharing icon. beforeEach starts a new
 * game for each test, and many of the numbers lie right at or beside 30 and 1000 to show which
 * ends count.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { AppVars } from '../../framework/util/AppVars';
import { platform } from '../../login/host/WebPlatform';
import { ActivateModel } from '../../gate/ActivateModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { YYActsHelper } from './YYActsHelper';
import { YYActsModel } from './YYActsModel';

let game: Game;
let model: YYActsModel;
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 30, TotalRealYBAmount: 1000 } } });
  model = YYActsModel.ins();
});

test('on iOS the places where money is spent hide from those whom the operator names', () => {
  const shown = (settings: unknown) => {
    model.onGetEnterIconCnf(settings);
    return model.isShowEnterIcon;
  };
  const hidden = { roleGrade: [1, 30], totalPayAmount: [] };
  expect(shown(hidden)).toBe(true);
  platform().isIos = () => true;
  // Numbers in strings count, so grade 30 lies in '1' to '50'; a range with a word in it, or
  // settings without ranges, hide nothing.
  expect([hidden, { roleGrade: ['1', '50'] }, { roleGrade: [31, 50] }, { roleGrade: ['all', 50] }, [], 'off', undefined].map(shown))
    .toEqual([false, false, true, true, true, true, true]);
});

// 0 is the alternate art and 1 the usual. A range with one end, [1], counts neither as met nor as
// missed: with isAnd 0 nothing is met and the art is usual, with isAnd 1 nothing is missed and it
// is alternate.
test.each([
  ['2', {}, 0],
  [1, { isAnd: 0, roleGrade: [1, 99] }, 1],
  ['', { isAnd: 0, roleGrade: [1, 99], openDay: [900, 901] }, 0],
  [0, { isAnd: 0, roleGrade: [1] }, 1],
  [undefined, { isAnd: 1, roleGrade: [1] }, 0],
  [undefined, { isAnd: 1, roleGrade: [1, 99], openDay: [900, 901] }, 1],
  [undefined, [], 1],
])('the art of who is forced to %j under the conditions %j is %i', (forced, conditions, art) => {
  AppVars.forceHexie = forced;
  model.onGetHexieCdtCnf(conditions);
  expect(AppVars.isHexie).toBe(art);
});

test('a super VIP has bought enough, and comes from a place that is not shut out', () => {
  const isOpen = (superVip: typeof AppVars.superVip) => {
    AppVars.superVip = superVip;
    return YYActsHelper.isActOpen();
  };
  AppVars.login_ip = '10.0.0.1';
  const of = (rule: object) => isOpen({ level1: 1, vipEnterCdt: { grade: 30, createDay: 0, onlineTime: 0, ...rule } });
  // The 1000 bought reach '1000' but not 1001; level3 at 900 opens it too, though only with a
  // picture at a web address.
  expect([undefined, {}, { level1: '1000' }, { level1: 1001 }, { level1: 1001, level3: 900, img_bg3_url: 'https://a.b/c.png' },
    { level1: 1001, level3: 900, img_bg3_url: 'javascript:x' }].map(isOpen)).toEqual([false, false, true, false, true, false]);
  expect([{}, { grade: 31 }, { grade: undefined }, { loginIp: ['10.0.0.1'] }].map(of)).toEqual([true, false, false, false]);
});

test('news are for those above the lower end and up to the upper one', () => {
  const row = { grade: [20, 30], diamond: [0, 1000], server: [0, 0] };
  // Grade 30 is in [20, 30] but not in [30, 40], since the lower end itself is left out.
  const rows = [row, { ...row, grade: [30, 40] }, { ...row, server: [1, 2] }, { ...row, server: [0, 1] }, { ...row, diamond: [] }, null];
  expect(model.checkCanShowList(rows)).toEqual([rows[0], rows[3]]);
});

test('the icon for sharing looks again once both have answered, and comes back each day', async () => {
  let news = 0;
  model.observe(ActivateModel.ins().postUpdateIcon, () => news++);
  // One of the two answers is marked as outstanding, so setShowShareIcon posts nothing yet and
  // news stays 0.
  model.isGetShareAllData[1] = false;
  model.setShowShareIcon();
  const seen = [[model.isShowShareIcon(), news]];
  for (const share of [0, 1]) {
    game.world.player.push(1843, { follow: 0, share });
    await game.settle();
    seen.push([model.isShowShareIcon(), news]);
  }
  GameSceneModel.ins().dispatch('EVENT_ZERO_HOUR');
  seen.push([model.isShowShareIcon(), news]);
  expect(seen).toEqual([[true, 0], [true, 1], [false, 2], [true, 3]]);
});

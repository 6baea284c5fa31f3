/*
 * Sets one of three review flags in AppVars, draws the icons of the main screen anew, and checks
 * that no row marked for that review is left. Then it taps the remaining icons one by one; each
 * must open something or tell the player something. Every visit has to end at home, because the
 * next one looks for its icon there.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { isAtHome, leave } from '../../../tests/kit/tapAll';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr } from '../../framework/view/ViewMgr';
import { iconsIn } from '../../main/icons/fillIcons';

const icons = () => {
  const { groupTopBtn, groupBottomBtn } = Vmgr.getView('MainUIView')!.ui.uiIcons.ui;
  return [groupTopBtn, groupBottomBtn].flatMap((group) => iconsIn(group)).filter(({ inLayout }) => inLayout);
};

/** Opens what an icon leads to, and comes back; answers whether the player has seen or read anything. */
async function visit(game: Game, id: number): Promise<boolean> {
  // Emptied first, so that only what this visit tells counts.
  game.told.length = 0;
  icons().find(({ data }) => data.id === id)!.raise('tap');
  await game.settle();
  const hasOpened = !isAtHome(), pages = Vmgr.getView('WelfareView');
  // Fails only if WelfareView is open without a single tab; when it is not open, undefined differs
  // from 0. The id is there to name the icon in a failure.
  expect([id, pages?.ui.tabList.rows.length]).not.toEqual([id, 0]);
  for (let i = 0; i < 3 && !isAtHome(); i++) await leave(game);
  expect([id, isAtHome()]).toEqual([id, true]);
  return hasOpened || game.told.length > 0;
}

test.each([
  ['isAuditing', 'IsIOSShield'], ['isSeaAuditing', 'IsShowDNY'], ['isMiniGmAudit', 'IsShowXYX'],
] as const)('under %s what is flagged is gone, and every icon that is left leads somewhere', async (review, flag) => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  AppVars[review] = 1;
  Vmgr.getView('MainUIView')!.updateIcons();
  await game.settle();
  const shown = icons().map(({ data }) => data);
  expect(shown.filter((row) => row[flag])).toEqual([]);
  expect(shown.length).toBeGreaterThan(4);
  for (const { id } of shown) expect([id, await visit(game, id)]).toEqual([id, true]);
});

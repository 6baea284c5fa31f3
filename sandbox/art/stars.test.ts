/*
 * Guards against two banners being marked by the same pair, and against banners for which `starOf`
 * gives nothing.
 */
import { expect, test } from 'vitest';
import { artNames } from './names';
import { starOf } from './stars';

test('each event and each offer is known by somebody or something of its own', () => {
  const banners = artNames().filter((name) => /themeBg\/event_|ui2\/welfare\/(?!recharge_goal)/.test(name));
  const stars = banners.map((name) => [name, starOf(name)?.slice(0, 2).join(' ')] as const);
  expect(banners.length).toBeGreaterThan(30);
  // A lone space is what joining two empty entries gives; such banners may repeat. Otherwise the
  // first holder of a pair passes and later ones are listed in the failure.
  expect(stars.filter(([, star], i) => star === undefined || (star !== ' ' && stars.findIndex(([, other]) => other === star) !== i))).toEqual([]);
});

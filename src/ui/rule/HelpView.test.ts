/*
 * Opens the rules window on three made-up rules, one for each `Type`, and checks which boxes show
 * and what they say. The rules are put into the shared table before the tests and removed
 * afterwards. The last test goes over the whole table and looks for tabs that would be empty.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { RuleData } from '../../../build/types/tables';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { viewHooks } from '../../framework/view/viewHooks';

/**
 * The record of 9001 splits into five pieces: two pairs of title and text, and a last title that
 * is dropped. 9002 has an `ImageRule`, which gives it a second tab; 9003 has a record alone and so
 * no tab bar.
 */
const RULES = {
  9001: { Desc: '一', Type: 1, RuleDesc: '规则', Record: '甲#T#第一段#T#乙#T#第二段#T#丙' },
  9002: { Desc: '二', Type: 2, RuleDesc: '每日{0}次', ImageRule: 'preview_banner_hero_png#M#一行' },
  9003: { Desc: '三', Type: 3, Record: '没有' },
};
let game: Game;

beforeAll(async () => {
  game = await play();
  Object.assign(Conf.RuleData, RULES);
});
afterAll(() => {
  for (const rule of Object.keys(RULES)) delete (Conf.RuleData as Record<string, unknown>)[rule];
});

/**
 * Keeps the order of this list, which the expected arrays must follow.
 */
const seen = () => ['srcNom', 'srcTit', 'boxImg', 'tabBar'].filter((part) => game.shows(part));

// Columns: rule, wanted tab, values for the text, visible parts, and the text of the first of
// those parts.
test.each([
  ['rules, with a record behind a tab', 9001, 0, [], ['srcNom', 'tabBar'], '规则'],
  ['a record in sections; a title without text is none', 9001, 1, [], ['srcTit', 'tabBar'], '甲 第一段 乙 第二段'],
  ['the first tab for one that is not there', 9001, 5, [], ['srcNom', 'tabBar'], '规则'],
  ['values in the text', 9002, 0, ['3'], ['srcNom', 'tabBar'], '每日3次'],
  ['pictures between lines', 9002, 1, [], ['boxImg', 'tabBar'], '一行'],
  ['a record alone', 9003, 0, [], ['srcNom'], '没有'],
])('it shows %s', async (_, rule, tab, params, parts, text) => {
  await game.open('HelpView', rule, tab, params);
  expect([seen(), game.text(parts[0])]).toEqual([parts, text]);
});

test('rules that are not there do not open', async () => {
  // Goes through the hook that help buttons use, which `HelpCtrl` sets.
  viewHooks.openHelp(9999);
  await game.settle();
  expect(game.front).not.toBe('HelpView');
});

test('the values are there again after a look at the pictures; a help button opens it', async () => {
  viewHooks.openHelp(9003);
  await game.settle();
  expect([game.front, game.text('labTitle')]).toEqual(['HelpView', '三']);
  await game.open('HelpView', 9002, 0, ['7']);
  game.row('tabList', 1).tap();
  await game.settle();
  // Two tabs: 162 * 2 + 2 = 326.
  expect([seen(), game.part('tabBar').width]).toEqual([['boxImg', 'tabBar'], 326]);
  game.row('tabList', 0).tap();
  await game.settle();
  expect(game.text('descripLab')).toBe('每日7次');
});

test('no rules have a tab with nothing behind it', () => {
  // `Type` 3 has no rules tab and `Type` 2 no record tab, so those texts may be missing there.
  const isEmpty = ({ Type, RuleDesc, Record }: RuleData) => (Type !== 3 && !RuleDesc) || (Type !== 2 && !Record);
  expect(Object.values(Conf.RuleData).filter(isEmpty).map(({ Desc }) => Desc)).toEqual([]);
});

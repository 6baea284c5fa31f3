/*
 * Checks which window a jump to a theme opens, for several sets of running themes. A made-up
 * ThemeActHelper answers for the themes, and a spy on Vmgr.openNamed writes down each window with
 * its arguments instead of opening it. Each case compares these windows and how many messages the
 * player got. The helper and the scenes are shared by the tests, so they are taken away after
 * each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { pretend } from '../../framework/event/features';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ItemGetWayJump } from './ItemGetWayJump';

const WAY = { Id: 7, Title: '主题', FuncOpenNo: 1150 };
/**
 * The way has Id 7, so this list leads to it, while the next one with 8 does not.
 */
const listed = [{ id: 7, actType: 3, subType: 1 }];
const other = [{ id: 8, actType: 3, subType: 1 }];
const CLOSED = 2;

interface Theme {
  iway?: typeof listed;
  isOpen?: boolean;
  scene?: number;
}

/** Themes as they run, by family. */
function run(themes: Record<number, Theme>) {
  const modelOf = ({ iway, isOpen = false, scene = 0 }: Theme) => ({
    getThemeMainCfg: () => ({ ThemeActNo: 1, iway }),
    themeIsOpen: () => isOpen,
    // CLOSED as subtype finds no activity; any other one gets tab 5.
    getThemeActInfo: (_: number, subType: number) => (subType === CLOSED ? undefined : { tab_no: 5 }),
    getThemeTabCfg: () => ({ ActBtnNo: 2 }),
    getSceneType: () => scene,
    enterActList: { 2: [5, 6] },
  });
  pretend('ThemeActHelper', {
    // A family that is not in the case has no controller, as if no theme ran there.
    getCtrl: (family: number) => themes[family] && { getModel: () => modelOf(themes[family]!) },
    // The place in the list is the family, so family 3 finds no window.
    getActBaseView: (family: number) => ['', 'ThemeActivityView', 'ThemeActivityView2'][family],
  });
}

let game: Game;
let opened: unknown[][];
beforeEach(async () => {
  game = await play({});
  opened = [];
  vi.spyOn(Vmgr, 'openNamed').mockImplementation(async (window, args = []) => {
    opened.push([window, ...args]);
    return undefined;
  });
  // In scene 9 both activities get tab 5, so its case expects [5, 5] and not the [5, 6] of
  // enterActList. In scene 10 the second has the subtype CLOSED, which leaves activity 3 alone
  // there.
  Object.assign(Conf.ThemeactivitySence, {
    9: { Sort: [{ ActId: 3, SibId: 1, Single: 2 }, { ActId: 4, SibId: 1, Single: 2 }] },
    10: { Sort: [{ ActId: 3, SibId: 1, Single: 1 }, { ActId: 3, SibId: CLOSED, Single: 2 }] },
  });
});
afterEach(() => {
  pretend('ThemeActHelper', null);
  for (const scene of [9, 10]) delete (Conf.ThemeactivitySence as Record<number, unknown>)[scene];
});

test.each<[what: string, themes: Record<number, Theme>, opens: unknown[][], told: number]>([
  ['no theme runs', {}, [], 1],
  ['the first family leads there', { 1: { iway: listed, isOpen: true } }, [['ThemeActivityView', 3, 1, false, [5, 6]]], 0],
  ['only the second does', { 1: { iway: other }, 2: { iway: listed, isOpen: true } }, [['ThemeActivityView2', 3, 1]], 0],
  ['it shares a scene', { 1: { iway: listed, isOpen: true, scene: 9 } }, [['ThemeActivityView', 3, 1, false, [5, 5]]], 0],
  ['it stands alone in one', { 1: { iway: listed, isOpen: true, scene: 10 } }, [['ThemeActivityView', 3, 1, true]], 0],
  ['its activity is closed', { 1: { iway: other }, 2: { iway: listed } }, [], 1],
  ['the themes have no ways', { 1: {}, 2: {} }, [], 0],
  ['a linked one has no window', { 3: { iway: listed, isOpen: true } }, [], 1],
])('%s', (_, themes, opens, told) => {
  run(themes);
  ItemGetWayJump.jumpFun(WAY);
  expect([opened, game.told.length]).toEqual([opens, told]);
});

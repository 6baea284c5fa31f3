import { expect, test, vi } from 'vitest';
import { sandbox } from '../../sandbox/sandbox';
import { List, random, stage, touches, trouble, type Visual } from '../../src/engine';
import { netHooks } from '../../src/framework/net/netHooks';
import { layers } from '../../src/framework/view/layers';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import { MoneyType } from '../../src/role/MoneyType';
import { comeIn, forget, passFrame, start } from './start';
import { isAtHome, tappable } from './tapAll';

const FRAME = 16;
/** So late is each answer, and so long does a tap get to do its work. */
const LATE = 100;
const WORK = 320;
const DEEPEST = 6;
/** From these the others are reached. */
const HALLS: [string, ...unknown[]][] = [
  ['AirShipView'], ['HeroFrameView', 5], ['SourceWareMainView'], ['MYZLMainView'], ['BadgeView'], ['ForgeHouseView'], ['HeroPlayBackView'],
  ['FashionSkinShopView'], ['MagicWareMainView'], ['StarDomainView'], ['HeroChangeView'], ['WishingStarPondView'], ['JadeThroneInjectView'],
  ['RelicTowerView'], ['RelicForceMainView'], ['SkyCrackAddUpWin'], ['StellarTowerView'], ['ThemeActivityView', 136], ['ThemeActivityView', 137],
  ['ForeignInfoView'], ['MercenaryView'], ['RuneSpiritMainView'], ['EndLessJumpView'], ['MazeLevelView'], ['DungeonFloorMapView'],
  ['MailView'], ['FriendView'], ['AuctionView', 1], ['MaidShopView'],
];
/** They lead back, or out of the game. */
const WAYS_OUT = /close|back(Btn|Rect)|btnExit|btnAccount/i;
/** They go on to the next one. */
const ONWARD = /left|right|prev|next/i;

const rest = async (ms: number) => {
  for (let passed = 0; passed < ms; passed += FRAME) await passFrame(FRAME);
};

/** All that can be tapped in front, each row of a list by itself. */
function* inFront(): Generator<Visual> {
  for (const one of tappable(isAtHome() ? stage : Vmgr.getView(Vmgr.getTop()!)!)) {
    if (!(one instanceof List)) yield one;
    else for (let i = 0; i < one.rows.length; i++) if (one.rowAt(i)) yield one.rowAt(i)!;
  }
}

/** Somebody in the city who owns all there is, and taps each thing so many times in one frame while answers are late. */
async function enter(times: number) {
  forget();
  const world = await sandbox({ account: 'gods' }), { state } = world, refused: number[] = [], shows = vi.spyOn(Vmgr as any, 'show');
  world.world.change(() => (state.role.texts.Name = '测试者'));
  await start(world);
  trouble.report = () => {};
  // What the server draws follows from what it is asked.
  world.world.onMessage = (id) => void (random.state = id);
  await comeIn();
  await rest(3000);
  netHooks.refused = (code) => void refused.push(code);

  return {
    /** Money, things and heroes. */
    owns(): Record<string, number> {
      const all: Record<string, number> = { heroes: state.heroes.list.length };
      for (const money of Object.keys(MoneyType)) all[money] = state.role.numbers[money] ?? 0;
      for (const { ItemNo, Amount } of state.bag.items) all[ItemNo] = (all[ItemNo] ?? 0) + Amount;
      return all;
    },
    /** What the server has refused since it was last asked. */
    refusals: () => refused.splice(0).map((code) => `refused ${code}`),
    /** Taps the middle of something; false if it is covered there. */
    async tap(target: Visual) {
      const { x, y } = target.toStage(target.width / 2, target.height / 2), isThere = () => target.holds(stage.pick(x, y));
      if (!isThere()) return false;
      Object.assign(world.player.visit!, { troubles: { get: () => LATE, delete() {} } });
      // Where a finger may rest, each tap means one more.
      const isMore = target.hears('upOutside') || ONWARD.test(target.name);
      for (let i = isMore ? times - 1 : 0; i < times && isThere(); i++) {
        touches.down(0, x, y);
        touches.up(0, x, y);
      }
      await rest(WORK);
      return true;
    },
    /** Closes what has opened over a window, and opens it again if it is gone. */
    async backTo(window?: string) {
      layers.LAYER_FIGHT.clear();
      while (Vmgr.getTop()!.name !== window && !isAtHome()) {
        Vclose(Vmgr.getTop()!);
        await rest(FRAME);
      }
      stage.touchesOn = true;
      if (!window || Vmgr.getTop()!.name === window) return true;
      const [, args = []] = (shows.mock.calls as [Function, unknown[]][]).findLast(([{ name }]) => name === window) ?? [];
      void Vmgr.openNamed(window, args);
      await rest(WORK);
      return Vmgr.getTop()!.name === window;
    },
  };
}

/** Taps through all windows. Answers what each tap has brought and taken, and what was refused. */
async function walk(times: number): Promise<Map<string, string>> {
  const { owns, refusals, tap, backTo } = await enter(times), notes = new Map<string, string>(), seen = new Set<string>();
  const explore = async (path: string, depth: number) => {
    const window = Vmgr.getTop()!.name, known = new Map<string, number>();
    seen.add(path);
    for (let i = 0; i < [...inFront()].length; i++) {
      const target = [...inFront()][i]!, name = target.name || target.constructor.name, before = owns();
      // Of many that are alike two are enough, unless they lead on.
      if (WAYS_OUT.test(name) || known.get(name) === 2 || !(await tap(target))) continue;
      const after = owns(), changed = Object.keys({ ...before, ...after }).filter((key) => before[key] !== after[key]);
      const changes = changed.map((key) => `${key} ${(after[key] ?? 0) - (before[key] ?? 0)}`);
      notes.set(`${path} ${name} ${i}`, [...changes, ...refusals()].join(', '));
      // A question is another one each time.
      const front = Vmgr.getTop()!.name, next = /^Confirm/.test(front) ? `${path} ${name} ${front}` : front;
      if (front === window || seen.has(next)) known.set(name, (known.get(name) ?? 0) + 1);
      else if (depth < DEEPEST && !layers.LAYER_FIGHT.count) await explore(next, depth + 1);
      if (!(await backTo(window))) return;
    }
  };
  for (const [window, ...args] of HALLS) {
    await backTo();
    if (seen.has(window)) continue;
    void Vmgr.openNamed(window, args);
    await rest(WORK);
    await explore(Vmgr.getTop()!.name, 0);
  }
  return notes;
}

test('quick taps on anything pay, bring and are refused what one tap is', async () => {
  // Three: what was switched on and off ends as after one.
  const once = await walk(1), thrice = await walk(3);
  const differs = ([what, note]: [string, string]) => thrice.has(what) && thrice.get(what) !== note;
  expect([...once].filter(differs).map(([what, note]) => [what, note, thrice.get(what)])).toEqual([]);
  // It has really paid for things.
  expect([...once.values()].some((note) => note.includes('-'))).toBe(true);
});

/*
 * Plays the windows of the soul jades against a simulated server. Each test fills a bag and two
 * heroes through wearing, taps as a player would, and compares what is shown with what the models
 * hold. Acts mostly go through settled, which lets the game come to rest before anything is
 * checked; where the line is cut, the tap goes without it, so that the cut comes right after the
 * request.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { frames } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { SoulJadeModel } from './SoulJadeModel';

const PAGE = 3, DUST = 10113;
const hero = (Id: number, HeroNo: number) => ({ Id, HeroNo, Grade: 60, Rare: 4, LockType: 2, ShowItemRed: 1 });
type Jade = readonly [itemNo: number, wearer?: number, streng?: number];

/** Two heroes who can wear jades; the first fights and is shown. */
async function wearing(dust: number, ...jades: Jade[]) {
  // Ids follow the order of the arguments, from 1, so jade(1) is the first one given. WearId is a
  // string, empty for a jade nobody wears: [70012, 2, 2] in first place becomes Id 1 at level 2
  // with WearId '2'.
  const items = jades.map(([ItemNo, wearer, Streng = 0], i) => ({ Id: i + 1, ItemNo, Amount: 1, Streng, WearId: wearer ? `${wearer}` : '' }));
  // Only hero 1 stands in the lineup, which decides who gets red points. With no dust the stack is
  // left out altogether instead of being put in with an amount of 0.
  const game = await play({
    heroes: { list: [hero(1, 1001), hero(2, 1002)], lastId: 2 }, lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 },
    bag: { items: [...items, ...(dust ? [{ Id: 90, ItemNo: DUST, Amount: dust }] : [])], lastId: 99 },
    role: { numbers: { Grade: 60, Cash: 10_000_000 } },
  });
  // Taken once, after the game has started; hero(id) reads through this same object later on.
  const { heroInfo, heroes } = HeroModel.ins();
  const settled = async (act: () => void) => {
    act();
    await game.settle();
  };
  const tap = (name: string) => settled(() => game.tap(name));
  // The second button of the dialog is the one that agrees.
  const confirm = () => settled(() => new Seen(game.part('grpBtns').at(1)).tap());
  // Looks the jade up at each call, so a check after an act sees the present state. A jade that
  // has been melted is no longer there to be read.
  const jade = (id: number) => BagModel.ins().getBagInfoById(id)!;
  const show = () => game.open('HeroFrameView', PAGE, heroes, 0, heroInfo[1]);
  const place = (at: number) => settled(() => new Seen(game.part('soulJadeCom')).row('list', at).tap());
  // Tells the simulated server to turn down a request with this number; the answer to the message
  // itself is ignored.
  const refuse = (id: number) => settled(() => MainSocket.ins.sendMsg(3101, { text: `refuse ${id}` }, () => {}));
  return { game, settled, tap, confirm, place, jade, show, refuse, hero: (id: number) => heroInfo[id]! };
}

test('two jades of a rarity light the first line of its suit, and the hero gains it', async () => {
  const { game, settled, place, jade, show, hero } = await wearing(0, [70011], [70012], [70001, 2], [70001]);
  await show();
  const lines = () => game.part('listSuit').rows.items.map(({ SuitObj, Rare }: any) => Object.keys(SuitObj[Rare] ?? {}).join());
  expect([lines(), HeroModel.ins().getRedPoint(6, 1), HeroModel.ins().getRedPoint(6, 2)]).toEqual([['', '', ''], true, false]);
  // Measured before anything is worn. What the first jade brings is taken off separately below, so
  // the last difference holds the second jade and the suits.
  const attack = hero(1).attr.Ack!;
  await place(0);
  // Jade 3 would fit this place too, but hero 2 wears it; jade 2 belongs to another place.
  expect(game.part('list').rows.items.map(({ Id }: any) => Id)).toEqual([1, 4]);
  await settled(() => game.row('list', 0).tap('putOnBtn'));
  const alone = hero(1).attr.Ack! - attack;
  await place(1);
  await settled(() => game.row('list', 0).tap('putOnBtn'));
  // Two epic jades also count for the suit of the lower rarity, as a suit asks for its rarity or
  // above. The third suit asks for more and stays dark.
  expect([jade(1).WearId, jade(2).WearId, lines()]).toEqual(['1', '1', ['2', '2', '']]);
  expect(game.text('listSuit')).toMatch(/史诗命格套装属性.*装备2个史诗及以上品质命格（2\/2）.*装备4个史诗及以上品质命格（2\/4）/);
  // The suits of both rarities bring 90 and 270 besides what the jades do.
  expect(hero(1).attr.Ack! - attack - alone).toBeGreaterThanOrEqual(360);
  // Jade 4 is still free, but it is lower than the one worn in its place, so nothing calls for the
  // player.
  expect(HeroModel.ins().getRedPoint(6, 1)).toBe(false);
});

test('the worn jade comes first, unless the player hides it; better ones are marked for those who fight', async () => {
  const { game, settled, place, show, tap, jade } = await wearing(0, [70011, 1], [70021], [70001], [70011]);
  await show();
  await place(0);
  expect([game.front, game.text('scrollContent')]).toEqual(['TipSoulJade', expect.stringMatching(/卸 下.*更 换.*升 级/)]);
  // Called below without an instance, so slotsOf must do without "this".
  const { slotsOf } = SoulJadeModel.prototype;
  const open = async () => game.open('SoulJadeChangeView', slotsOf(1)[0]!, 1, 1001);
  await open();
  // The worn jade leads, then the others from high to low. Only the higher one is marked: the
  // fourth jade is the same item as the worn one, and equal is not better.
  expect([0, 1, 2, 3].map((at) => [game.row('list', at).text(), game.row('list', at).redDot('putOnBtn')])).toEqual([
    [expect.stringContaining('卸 下'), false], [expect.stringContaining('天枢神玉'), true],
    [expect.stringContaining('天枢灵玉'), false], [expect.stringContaining('天枢命玉'), false],
  ]);
  SoulJadeModel.ins().hidesWorn = true;
  await open();
  expect([game.part('list').rows.length, game.text('grpWorn')]).toEqual([3, expect.stringMatching(/天枢灵玉.*评分：\d+/)]);
  // The setting lives in the shared model and outlasts the window, so it is put back before the
  // worn row is needed again.
  SoulJadeModel.ins().hidesWorn = false;
  await open();
  await settled(() => game.row('list', 0).tap('putOnBtn'));
  // The button of the worn row takes the jade off, and the window closes with it.
  expect([game.front === 'SoulJadeChangeView', jade(1).WearId]).toEqual([false, '']);
  await open();
  await tap('btnGetWay');
  expect(game.front).toBe('ItemGetWayView');
});

test('a level is refused once, lost once, and then won', async () => {
  const { game, tap, jade, refuse } = await wearing(3, [70001, 1]);
  await game.open('SoulJadeUpView', jade(1));
  await refuse(3512);
  await tap('btnRise');
  expect([jade(1).Streng, game.told.length]).toEqual([0, 1]);
  // Not awaited: one frame lets the request go out, and the line is cut before the game has
  // settled.
  game.tap('btnRise');
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { items } = game.world.state.bag;
  // Whether or not the lost request arrived, the client must agree with the server after it is
  // back. Dust that is used up leaves no stack, hence the 0.
  expect([jade(1).Streng, BagModel.ins().getItemNum(DUST)]).toEqual([items[0]!.Streng, items[1]?.Amount ?? 0]);
  // The level may already have been won by the lost request; pressing again then would ask for a
  // second one.
  if (!jade(1).Streng) {
    await game.open('SoulJadeUpView', jade(1));
    await tap('btnRise');
  }
  expect(jade(1).Streng).toBe(1);
  // The dust left over doesn't pay for another level, so the button leads to the ways of getting
  // more.
  await game.open('SoulJadeUpView', jade(1));
  await tap('btnRise');
  expect(game.front).toBe('ItemGetWayView');
});

test('twelve melt at once; a worn one is set back, and stays with its hero', async () => {
  const twelve = Array.from({ length: 12 }, (): Jade => [70001]);
  // The worn jade comes first and gets Id 1, which the last check relies on; the twelve are free
  // and at level 0.
  const { game, settled, tap, confirm, jade } = await wearing(0, [70012, 2, 2], ...twelve);
  await game.open('SoulJadeManageView');
  await settled(() => game.row('rarities', 0).tap());
  await tap('btnSmelt');
  await confirm();
  // Twelve jades at 10 dust each. The worn one was not melted, though it lay in the same bag.
  expect([game.front, BagModel.ins().getItemNum(DUST)]).toEqual(['RewardView', 120]);
  Vclose('RewardView');
  await settled(() => game.row('tabs', 1).tap());
  expect(game.row('list', 0).part('comProp')).toBeTruthy();
  await settled(() => game.row('list', 0).tap());
  await tap('btnReset');
  await confirm();
  // Its two levels had cost 5 and 10.
  expect([jade(1).Streng, jade(1).WearId, BagModel.ins().getItemNum(DUST)]).toEqual([0, '2', 135]);
});

test('from every button the player comes back', async () => {
  // Jades with and without levels, worn and free, give every window something to act on.
  const { game, jade } = await wearing(500, [70001, 1, 2], [70002], [70011], [70021, 0, 3]);
  expect(await tapAll(game, 'SoulJadeManageView')).toContain('btnReset');
  expect(await tapAll(game, 'SoulJadeUpView', jade(1))).toContain('btnRise');
  expect(await tapAll(game, 'SoulJadeChangeView', SoulJadeModel.ins().slotsOf(1)[0]!, 1, 1001)).toContain('putOnBtn');
});

/*
 * Plays the soul disk page and the windows behind its buttons, and checks the texts, the red
 * points and what the models hold afterwards. withDisk builds the game with two heroes and returns
 * short actions, which tap something and wait until the game has settled. Where a test needs the
 * moment between question and answer, it taps through the game directly instead. Texts sent
 * through say make the answer to a given number late or refused.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { UniverRedType } from './elements';
import { UniverseCtrl } from './UniverseCtrl';
import { UniverseModel } from './UniverseModel';

/**
 * Tabs count from zero, so 5 is the sixth page.
 */
const PAGE = 5;
/**
 * Each is spent on one thing: crystal on the level of a piece, plate jade on the plate, marrow on
 * the rarity of the core, dew on washing it.
 */
const [CRYSTAL, PLATE_JADE, MARROW, DEW] = [201001, 201002, 201003, 201004];
/** Of the middle rarity, by element. */
const [FIRE, WIND, WATER, EARTH] = [160009, 160010, 160011, 160012];

const hero = (Id: number, HeroNo: number, Rare: number) => ({ Id, HeroNo, Grade: 60, Rare, LockType: 2, ShowItemRed: 1 });
/**
 * Left out, the hero means a piece that nobody wears, and the level is 1. So [WIND, 1, 1011, 9] is
 * a wind piece of level 9 on hero 1 in the first place of ring 1.
 */
type Piece = readonly [itemNo: number, hero?: number, pos?: number, level?: number];

/** One hero with a disk who fights, one who is still too low for it. */
async function withDisk(pieces: readonly Piece[], plate = 1) {
  // Goods take the ids 90 to 93 and pieces count from 1 in the order given, so piece(2) is the
  // second one that a test has named.
  const goods = [CRYSTAL, PLATE_JADE, MARROW, DEW].map((ItemNo, i) => ({ Id: 90 + i, ItemNo, Amount: 500 }));
  const worn = pieces.map(([ItemNo, wearer, Pos = 0, Streng = 1], i) => (
    { Id: i + 1, ItemNo, Amount: 1, Streng, Pos, WearId: wearer ? `${wearer}` : '' }
  ));
  const game = await play({
    heroes: { list: [{ ...hero(1, 1001, 20), GodPlateGrade: plate }, hero(2, 1002, 6)], lastId: 2 },
    lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 }, bag: { items: [...worn, ...goods], lastId: 99 },
    campaign: { won: 49, last: 0, taken: [] }, role: { numbers: { Grade: 60, Cash: 10_000_000 } },
  });
  // Settling lets a pending answer arrive. Whoever wants to look before that has to act without
  // it.
  const settled = async (act: () => void) => {
    act();
    await game.settle();
  };
  // Looked up at each use, since no window is open yet when withDisk returns.
  const disk = () => new Seen(game.part('disk'));
  return {
    game, settled, disk,
    tap: (name: string) => settled(() => game.tap(name)),
    press: (entry: string) => settled(() => new Seen(game.part('grpBtns').parent.getBtn(entry)).tap()),
    place: (ring: number, item: number) => settled(() => new Seen(disk().part(`shenpoPen${ring}`)).tap(`item${item}`)),
    /** Chooses the piece in the list; of several the one of that level. */
    wear: (no: number, level?: number) => settled(() => {
      const { items } = game.part('list').rows;
      // Without a level the first piece of that number is taken.
      const at = items.findIndex(({ ItemNo, Streng }: BagItemInfo) => ItemNo === no && (!level || Streng === level));
      game.row('list', at).tap('putOnBtn');
    }),
    // The group is asked for first, so that a page without it gives an empty list and is not
    // searched.
    lit: () => Object.keys(Conf.Line).map((no) => `line_${no}`).filter((name) => game.shows('grpLines') && game.part('grpLines').find(name).visible),
    say: (text: string) => settled(() => MainSocket.ins.sendMsg(3101, { text }, () => {})),
    piece: (id: number) => BagModel.ins().getBagInfoById(id)!,
    held: (no: number) => BagModel.ins().getItemNum(no),
  };
}

// Hero 2 has rarity 6 and is turned away, hero 1 has 20 and gets the page. With two heroes the
// second tap on the arrow comes round to hero 2, and the open page has to give way to the first
// tab.
test('a hero below the rank has no disk yet: the page says so, and the arrows lead away from it', async () => {
  const { game, settled } = await withDisk([]);
  const { heroes, heroInfo } = HeroModel.ins();
  const view = await game.open('HeroFrameView', 0, heroes, heroes.indexOf(heroInfo[2]!), heroInfo[2]!);
  await settled(() => game.row('listTab', PAGE).tap());
  expect([game.told, view.ui.listTab.selectedIndex]).toEqual([['英雄品质达到幻彩+后开启'], 0]);
  await settled(() => game.tap('rightBtn'));
  await settled(() => game.row('listTab', PAGE).tap());
  expect([view.ui.listTab.selectedIndex, game.text('att_1'), game.text('att_2')]).toEqual([PAGE, '焰环：攻击+400(未激活)', '岚环：未解锁']);
  await settled(() => game.tap('rightBtn'));
  expect([view.ui.listTab.selectedIndex, game.shows('disk')]).toEqual([0, false]);
});

test('three pieces light a ring; the core turns, unless the server refuses', async () => {
  const { game, tap, place, wear, lit, say, piece } = await withDisk([[WIND], [WATER], [EARTH]]);
  await game.open('HeroFrameView', PAGE);
  const power = HeroModel.ins().heroInfo[1]!.Score;
  await place(1, 1);
  await wear(WIND);
  await place(1, 2);
  await wear(WATER);
  expect([game.text('att_1'), lit()]).toEqual(['焰环：攻击+400(未激活)', []]);
  await place(1, 3);
  await wear(EARTH);
  // Three pieces are enough for the bonus of the ring, but a line also depends on the core, so
  // none is lit before the turn.
  expect([game.text('att_1'), [1, 2, 3].map((id) => piece(id).Pos), lit()]).toEqual(['焰环：攻击+400', [1011, 1012, 1013], []]);
  expect(HeroModel.ins().heroInfo[1]!.Score).toBeGreaterThan(power + 400);
  await say('refuse 2147');
  await tap('btnxz');
  // After the refusal the core is back at 0 with its old elements, and the player has had one
  // message.
  expect([game.part('grpTurn').rotation, lit(), game.told.length]).toEqual([0, [], 1]);
  // Two taps at once turn it once: earth comes to the ring.
  game.tap('btnxz');
  await tap('btnxz');
  // Two requests in all: the refused one, and one for the double tap, whose second half finds the
  // core locked.
  expect([game.sent(2147).length, game.part('grpTurn').rotation, lit()]).toEqual([2, 0, ['line_1']]);
});

test('answers that come late: the core turns once, whatever else is refused, and is washed and raised once', async () => {
  const { game, say } = await withDisk([[WIND, 1, 1011, 9]]);
  // Returns once the question has gone out, while its answer is still held back.
  const late = async (id: number, button: string) => {
    await say(`late 2000 ${id}`);
    game.tap(button);
    await until(() => game.sent(id).length);
  };
  await game.open('HeroFrameView', PAGE);
  await late(2147, 'btnxz');
  // No piece has the id 99, so this is refused while the turn still waits. That refusal carries
  // another number and must not free the core, which stays at 90 degrees.
  UniverseCtrl.ins().godsoulOffReq(99);
  await until(() => game.told.length);
  expect(game.part('grpTurn').rotation).toBe(90);
  expect(() => game.tap('core')).toThrow('lies under');
  game.tap('btnxz');
  await game.settle();
  game.tap('core');
  await game.open('ShenPoClearView', 1);
  await late(2149, 'btnSure');
  game.tap('btnSure');
  await game.settle();
  Vclose('ShenPoClearView');
  await game.open('ShenPoUpRareView', 1);
  await late(2146, 'btnSure');
  game.tap('btnSure');
  await game.settle();
  expect([2147, 2149, 2146].map((id) => game.sent(id).length)).toEqual([1, 1, 1]);
});

test('a core that turns while the line is lost stands as the server has it, and turns again', async () => {
  const { game, tap } = await withDisk([]);
  // Read anew at each call, since an answer can replace the whole core info of the hero.
  const first = () => HeroModel.ins().heroInfo[1]!.core_godsoul_info!.pinfo![0]!.kind;
  await game.open('HeroFrameView', PAGE);
  game.tap('btnxz');
  await until(() => game.sent(2147).length);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  await game.open('HeroFrameView', PAGE);
  // Counted after the line is back, so that the last check sees just the one new request, however
  // many went before.
  const kind = first(), turns = game.sent(2147).length;
  expect([game.part('grpTurn').rotation, kind]).toEqual([0, game.world.state.heroes.list[0]!.core_godsoul_info?.pinfo?.[0]?.kind ?? kind]);
  await tap('btnxz');
  expect([game.sent(2147).length, first() === kind]).toEqual([turns + 1, false]);
});

test('a plate that rises opens a ring; its reset gives all back, and the pieces above come off', async () => {
  const { game, tap, place, wear, held, piece } = await withDisk([[WIND, 1, 1011], [FIRE]]);
  await game.open('HeroFrameView', PAGE);
  // One piece is worn and two are owned, so there is still one for a free place.
  expect([game.redDot('btnsj'), UniverseModel.ins().getRedByType(1, UniverRedType.CANEQUIP)]).toEqual([true, true]);
  await tap('btncz');
  expect(game.told).toEqual(['1级印盘无法重生']);
  await tap('btnsj');
  await tap('btnSure');
  // The step to grade 2 took 20 of the 500 jade.
  expect([held(PLATE_JADE), game.text('att_2')]).toEqual([480, '岚环：生命+6000(未激活)']);
  await place(2, 1);
  await wear(FIRE);
  expect(piece(2).Pos).toBe(1021);
  await tap('btncz');
  await tap('btnDo');
  // The 20 jade are back. Piece 1 stays in ring 1, but piece 2 sat in ring 2, which grade 1 does
  // not open.
  expect([game.front, held(PLATE_JADE), piece(1).WearId, piece(2).WearId]).toEqual(['RewardView', 500, '1', '']);
  Vclose('RewardView');
  await game.settle();
  expect(game.text('att_2')).toBe('岚环：未解锁');
});

test('a worn piece is strengthened, replaced by a better one, and taken off', async () => {
  const { game, tap, press, place, wear, held, piece, say } = await withDisk([[WIND, 1, 1011], [FIRE, 0, 0, 5], [WIND, 0, 0, 9]]);
  await game.open('HeroFrameView', PAGE);
  await say('refuse 2124');
  // The refusal holds for one request: the first round adds a message, the second goes through and
  // the count stays at 1.
  for (const refusals of [1, 1]) {
    await place(1, 1);
    await press('menu_strengthen');
    await tap('btnSure');
    expect(game.told.length).toBe(refusals);
  }
  // One level took 12 crystals, and the grade of the element has followed its piece to 2.
  expect([piece(1).Streng, held(CRYSTAL), HeroModel.ins().heroInfo[1]!.godsoul_grade_info![1]!.grade]).toEqual([2, 488, 2]);
  await place(1, 1);
  await press('rune_replace');
  // Of the same element alone.
  expect(game.part('list').rows.length).toBe(2);
  // Both rows are wind pieces, the worn one among them, so the level has to pick the other.
  await wear(WIND, 9);
  expect([piece(1).WearId, piece(3).Pos]).toEqual(['', 1011]);
  await place(1, 1);
  await press('rune_putoff');
  expect(piece(3).WearId).toBe('');
});

test('the core rises when the hero and an element have come far enough', async () => {
  const { game, tap, held } = await withDisk([[WIND, 1, 1011, 7]]);
  await game.open('ShenPoUpRareView', 1);
  await tap('btnSure');
  expect(game.told).toEqual(['任意元素等级达到:8级']);
  // The piece goes from 7 to the 8 that the core asks for. That leaves the rarity window in front,
  // and the second tap reaches its button.
  await game.open('ShenPoUpLevelView', BagModel.ins().getBagInfoById(1)!);
  await tap('btnSure');
  await tap('btnSure');
  expect([game.front, held(MARROW), HeroModel.ins().heroInfo[1]!.core_godsoul_info!.rare]).toEqual(['ShenPoUpRareView', 490, 6]);
});

test('a core of the highest rarity is shown by itself', async () => {
  const { game } = await withDisk([]);
  HeroModel.ins().heroInfo[1]!.core_godsoul_info!.rare = 10;
  await game.open('ShenPoUpRareView', 1);
  expect([game.shows('grpNow'), game.shows('grpNext'), game.shows('btnSure'), game.text('costs')]).toEqual([true, false, false, '']);
});

test('a wash keeps what is locked, three places at most; from two on that costs more', async () => {
  const { game, tap, held } = await withDisk([]);
  await game.open('ShenPoClearView', 1);
  const kinds = () => HeroModel.ins().heroInfo[1]!.core_godsoul_info!.pinfo!.map(({ kind }) => kind);
  const [first, second, third] = kinds(), prices = [game.text('costs')];
  for (const box of ['check_0', 'check_1', 'check_2']) {
    await tap(box);
    prices.push(game.text('costs'));
  }
  // Held and needed, for none to three locks: the first lock is free, the second brings the dew
  // from 1 to 3, the third to 5.
  expect(prices).toEqual(['1000万/20000 500/1', '1000万/20000 500/1', '1000万/40000 500/3', '1000万/70000 500/5']);
  expect(game.shows('check_3')).toBe(false);
  await tap('btnSure');
  expect([held(DEW), kinds().slice(0, 3)]).toEqual([495, [first, second, third]]);
  // With three locks the fourth box was hidden; freeing one brings it back.
  await tap('check_0');
  expect([game.shows('check_3'), game.sent(2149)]).toEqual([true, [{ heroId: 1, locks: [1051, 1052, 1053] }]]);
});

test('from every button the player comes back', async () => {
  const { game } = await withDisk([[WIND, 1, 1011], [WATER]], 4);
  const { core_godsoul_info: core } = HeroModel.ins().heroInfo[1]!;
  // Each check names a button that must be among those tapped, so a round that found nothing does
  // not pass.
  expect(await tapAll(game, 'HeroFrameView', PAGE)).toContain('btnxz');
  expect(await tapAll(game, 'ShenPoTeShuTipsView', [1, core!.pinfo!])).toContain('GoldButton');
  expect(await tapAll(game, 'ShenPoReplaceView', 16)).toContain('putOnBtn');
});

/*
 * Plays the source ware windows against a simulated game and compares what the player sees, what
 * the client's models hold and what the world's state holds. Each test builds a player with owner
 * or hall, taps parts by name, and waits for the world to settle before it checks. The cases cover
 * waking, using, fitting chips, replacing, exchanging, copying, and recovering from a refusal or a
 * lost connection.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { frames, type Parts } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

const skin = { grpPane: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 } } satisfies Parts;

/** Holds the tab alone. */
class Hall extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override open() {
    super.open();
    this.setTabParent(this.ui.grpPane);
    this.addTabPane('SourceWareView', undefined, 100);
    this.showTabView(0);
  }
}

/**
 * The wares are numbered 100 above their kind, so LUTE 105 is of kind 5; the ware helper relies on
 * that when it subtracts 100.
 */
const SWORD = 101, SHIELD = 102, FAN = 103, LUTE = 105, MIRROR = 106, COPY_ITEM = 120303;
const hero = (Id: number, HeroNo: number) => ({ Id, HeroNo, Grade: 30, Rare: 4, LockType: 2, ShowItemRed: 1 });
const ware = (s_source_no: number, ware_state: number) => ({ s_source_no, source_no: s_source_no - 100, ware_state });
/** Six chips, one of each kind; 130001 is the first of rarity 4. */
const chips = (first: number, WearSourceNo = 0) => [0, 1, 2, 3, 4, 5].map((i) => ({ ItemNo: first + i, Amount: 1, WearSourceNo }));

/** A player of two heroes with such wares, of which three may be awake. */
async function owner(list: object[], items: object[]): Promise<Game> {
  // Ids run from 1 in list order, and lastId below is the length of the list, so that it matches
  // the highest Id given out. An item that brings its own Id would override this.
  const all = [...items, { ItemNo: COPY_ITEM, Amount: 7 }].map((item, i) => ({ Id: i + 1, ...item })) as any[];
  return play({
    wares: { list: list as any[] }, bag: { items: all, lastId: all.length }, role: { numbers: { Grade: 60, MaxSourceCnt: 3 } },
    heroes: { list: [hero(1, 1001), hero(2, 1002)], lastId: 2 },
  });
}

async function hall(list: object[], items: object[]): Promise<Game> {
  const game = await owner(list, items);
  await game.open(Hall);
  return game;
}

/**
 * Without a row the part itself is tapped, with one the entry of that list. Row 0 is a real row,
 * hence the test against undefined. Tests that need a second touch before the answer call game.tap
 * directly, as this one settles.
 */
async function tap(game: Game, name: string, row?: number) {
  if (row === undefined) game.tap(name);
  else game.row(name, row).tap();
  await game.settle();
}

/**
 * The states as the world holds them; known gives the same shape from the client's model, so the
 * two can be compared directly.
 */
const states = (game: Game) => Object.fromEntries(game.world.state.wares.list.map((one) => [one.s_source_no, one.ware_state]));
const known = () => Object.fromEntries(SourceWareModel.ins().getSourceList().map((one) => [one.s_source_no, one.ware_state]));
const carried = (id: number) => HeroModel.ins().heroInfo[id]!.sourceInfo?.map(({ s_source_no }) => s_source_no) ?? [];
const attack = (id: number) => HeroModel.ins().heroInfo[id]!.attr.Ack!;
const confirm = async (game: Game) => {
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap', undefined);
  await game.settle();
};
/**
 * Sends a line of text to the world as an instruction, such as 'refuse 1821', which has the next
 * wake request turned down.
 */
const ask = async (game: Game, text: string) => {
  MainSocket.ins.sendMsg(3101, { text }, () => {});
  await game.settle();
};

test('six chips wake a ware; in use it lifts the hero who carries it, until it leaves use', async () => {
  // The leading 0 fills index 0, so that before[id] can be read by hero id, 1 or 2.
  const game = await hall([ware(MIRROR, 0)], chips(130001)), before = [0, attack(1), attack(2)];
  // With its places empty the first tap only fits the six free chips: the state stays 0 and the
  // button still offers waking. The second tap wakes it.
  await tap(game, 'btnGo');
  expect([states(game), game.text('btnGo'), game.redDot('btnFit')]).toEqual([{ [MIRROR]: 0 }, '激 活', false]);
  await tap(game, 'btnGo');
  expect([game.front, game.text('card')]).toEqual(['SourceWareWakeView', expect.stringContaining('1740')]);
  Vclose('SourceWareWakeView');
  expect([states(game), game.text('btnGo'), game.redDot('btnGo')]).toEqual([{ [MIRROR]: 1 }, '使 用', true]);
  // It is the first of its rarity.
  expect([SourceWareModel.ins().copyInfo, game.world.state.redTips.includes(30401)]).toEqual([{ is_open: 1 }, true]);
  await tap(game, 'btnGo');
  // Row 0 has no hero yet, so the tap opens the choice of heroes instead of taking one off.
  await tap(game, 'heroes', 0);
  expect(game.front).toBe('SourceWareHeroView');
  await tap(game, 'slotsList', 0);
  await tap(game, 'btnPutIn');
  // Which hero stands first in the list is not settled here, so it is looked up. The ids are 1 and
  // 2, which makes 3 - id the other one.
  const id = carried(1).length ? 1 : 2;
  // The ware itself adds 1500, its first chip 240, the cube 100.
  expect([carried(id), carried(3 - id), attack(id) - before[id]!]).toEqual([[MIRROR], [], 1840]);
  // A hero carries the ware, so taking it out of use asks first and goes on only after confirm.
  await tap(game, 'btnOut');
  await confirm(game);
  expect([carried(id), known(), attack(id)]).toEqual([[], { [MIRROR]: 1 }, before[id]]);
});

test('a place lists the free chips that fit it; a chip of a sleeping ware comes off, one of a ware that is awake is changed', async () => {
  const game = await hall([ware(SWORD, 0), ware(FAN, 1)], [...chips(130011, SWORD), ...chips(130011, FAN), ...chips(130021)]);
  const held = (no: number) => SourceWareModel.ins().getChipBySNoAndPos(no).map((chip) => chip?.ItemNo);
  // FAN is shown first because awake wares come before sleeping ones. Of the six free chips just
  // one fits place 1, hence the single row.
  await tap(game, 'place1');
  expect([game.front, game.part('list').rows.length, game.shows('btnOff')]).toEqual(['SourceChipReplaceView', 1, false]);
  new Seen(game.part('list').rowAt(0)).tap('putOnBtn');
  await game.settle();
  expect(held(FAN)).toEqual([130021, 130012, 130013, 130014, 130015, 130016]);
  // Row 1 is SWORD, which sleeps, so its chip may come off without another taking its place.
  await tap(game, 'wares', 1);
  await tap(game, 'place1');
  await tap(game, 'btnOff');
  // Two of 130011 are now free: the one that 130021 pushed out of FAN and the one just taken off
  // SWORD.
  expect([held(SWORD)[0], BagModel.ins().getGoodsNumByNo(130011, true)]).toEqual([undefined, 2]);
});

test('where no more can be awake or in use, another ware goes for it', async () => {
  const game = await hall([ware(SWORD, 2), ware(SHIELD, 2), ware(FAN, 2), ware(LUTE, 0), ware(MIRROR, 0)], chips(130001, LUTE));
  // The three in use fill rows 0 to 2. Row 3 is MIRROR, which has no chips and finds none free
  // since LUTE wears all six, so the tap only tells what is needed.
  await tap(game, 'wares', 3);
  await tap(game, 'btnGo');
  expect(game.told).toEqual(['装满六枚芯片即可激活']);
  await tap(game, 'wares', 4);
  await tap(game, 'btnGo');
  // Row 4 is LUTE, full of chips, but three wares are awake already, which is the limit owner
  // sets. A sleeping ware has nothing to exchange, so btnChange is hidden.
  expect([game.front, game.shows('btnChange')]).toEqual(['SourceWareSwitchView', false]);
  await tap(game, 'btnGo');
  // The window had its first candidate, SWORD, selected, so that one falls asleep. LUTE is awake
  // afterwards but not in use: 1, not 2.
  expect(states(game)).toEqual({ [SWORD]: 0, [SHIELD]: 2, [FAN]: 2, [LUTE]: 1, [MIRROR]: 0 });
});

test('two wares change chips, heroes and use; what that brings is told before', async () => {
  const game = await hall([ware(SWORD, 2), ware(LUTE, 1)], [...chips(130001, SWORD), ...chips(130021, LUTE)]);
  const chipOf = (no: number) => SourceWareModel.ins().getChipBySNoAndPos(no, 1)[0]?.ItemNo, before = attack(1);
  SourceWareCtrl.ins().sendHeroOn(SWORD, 1, 3);
  await game.settle();
  // 600 from SWORD itself, 240 from its first chip and 100 from the cube, against a hero with no
  // ware.
  expect(attack(1) - before).toBe(600 + 240 + 100);
  await tap(game, 'wares', 1);
  await game.open('SourceWareSwitchView', LUTE);
  expect(game.text('labPower')).toMatch(/互换后英雄战力 .+ → .+/);
  await tap(game, 'btnChange');
  expect([known(), carried(1), attack(1) - before]).toEqual([{ [SWORD]: 1, [LUTE]: 2 }, [LUTE], 1500 + 240 + 100]);
  // Chips follow their kind and not the number of the place: the first place of SWORD takes the
  // first kind, 130021, while the first place of LUTE takes the fourth, 130004.
  expect([chipOf(SWORD), chipOf(LUTE)]).toEqual([130021, 130004]);
});

test('a refusal and a lost line leave everything as the server has it, and touches go on', async () => {
  const game = await hall([ware(MIRROR, 0)], chips(130001, MIRROR));
  await ask(game, 'refuse 1821');
  await tap(game, 'btnGo');
  expect([known(), game.told.length]).toEqual([{ [MIRROR]: 0 }, 1]);
  // Tapped without settling, then one frame, so that the line breaks while the request is under
  // way.
  game.tap('btnGo');
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(5000);
  expect(known()).toEqual(states(game));
  // The request may or may not have got through before the cut, and both are allowed. Only a ware
  // that still sleeps is tapped again; on an awake one the tap would put it into use and spoil the
  // check.
  if (!states(game)[MIRROR]) await tap(game, 'btnGo');
  expect([known(), states(game)]).toEqual([{ [MIRROR]: 1 }, { [MIRROR]: 1 }]);
});

test('a ware in use is copied once a tap; the copy is numbered, wants chips, and brings its price back', async () => {
  const game = await hall([ware(LUTE, 2)], chips(130001, LUTE));
  await tap(game, 'btnCopy');
  expect([game.front, game.world.state.redTips.includes(30401)]).toEqual(['SourceWearCopyView', false]);
  // Two taps before any answer must make one copy: 7 items less a price of 5 leave 2, as checked
  // below.
  game.tap('btnCopy');
  game.tap('btnCopy');
  await game.settle();
  const model = SourceWareModel.ins(), [copy = 0] = model.getCopyListByNo(5), left = () => BagModel.ins().getItemNum(COPY_ITEM);
  expect([model.getSourceName(copy), known()[copy], left()]).toEqual(['太虚琴(镜像体1号)', 0, 2]);
  // 2 items do not cover the price of 5, so the player is led to the ways of getting more and
  // nothing is spent.
  await tap(game, 'btnCopy');
  expect([game.front, left()]).toEqual(['ItemGetWayView', 2]);
  await game.open('SourceWearCopyView');
  new Seen(game.part('copies').rowAt(0)).tap('btnOff');
  await game.settle();
  await confirm(game);
  // The copy is gone and its 5 items are back: 2 + 5 = 7.
  expect([model.getSourceList().length, left()]).toEqual([1, 7]);
});

test('whatever is tapped in its windows, the player comes back', async () => {
  // SHIELD and SWORD each wear a full set and six chips stay free, so the windows opened below
  // have wares, chips and heroes to offer.
  const held = [...chips(130001, SHIELD), ...chips(130001, SWORD), ...chips(130021)];
  const game = await owner([ware(SWORD, 2), ware(SHIELD, 1), ware(LUTE, 2)], held);
  // tapAll gives back what it tapped; looking for one name in it makes sure the round really
  // reached the window's parts and did not pass by tapping nothing.
  expect(await tapAll(game, 'SourceWearCopyView')).toContain('cbxQuiet');
  expect(await tapAll(game, 'SourceWareSwitchView', SHIELD)).toContain('btnGo');
  expect(await tapAll(game, 'SourceChipReplaceView', SHIELD, 1)).toContain('btnGetWay');
  expect(await tapAll(game, 'SourceWareHeroView', LUTE, 1)).toContain('campTab');
});

/*
 * Plays the canon page through a whole game, from taps on the client to what the server keeps or
 * refuses. The tests share a start with three heroes, of whom just the first can be given canon
 * skills. They cover choosing skills and fighting with them, moving about the page with forbidden
 * requests, and the window shown when a rank brings new skills.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { MainSocket } from '../../../framework/net/MainSocket';
import { MagicCanonModel } from '../../ascension/canon/MagicCanonModel';
import { HeroModel } from '../../HeroModel';

const RARE_PAGE = 1, RESONANCE = 2;
const [SWORD, CAPTAIN] = [1001, 1004];
/**
 * Grade and the rest are alike for all, so the heroes differ by kind and star rank alone.
 */
const hero = (Id: number, HeroNo: number, Rare: number) => ({ Id, HeroNo, Rare, Grade: 60, LockType: 2, ShowItemRed: 1 });

/** A hero at the star rank of the second skills, one who has just no canon yet, and one who never will have. */
async function begin() {
  const game = await play({
    heroes: { list: [hero(1, SWORD, 13), hero(2, SWORD, 9), hero(3, CAPTAIN, 13)], lastId: 3 },
    lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 }, campaign: { won: 41, last: 0, taken: [] },
    role: { numbers: { Grade: 60 } },
  });
  const { heroInfo } = HeroModel.ins();
  await game.open('HeroFrameView', RARE_PAGE, [1, 2, 3].map((id) => heroInfo[id]!), 0, heroInfo[1]);
  return game;
}

/**
 * Waits until the game has settled, so the next step doesn't act on a page that is still changing.
 */
async function tap(game: Game, name: string) {
  game.tap(name);
  await game.settle();
}

/** Chooses a skill for a place, both counted from 1. */
async function empower(game: Game, place: number, skill: number) {
  await tap(game, `comItem${place}`);
  // Places are named from 1 but rows count from 0, so skill 2 is row 1.
  game.row('listItem', skill - 1).tap();
  await game.settle();
  await tap(game, 'btnEmpower');
}

test('a hero with four canon skills fights the same battle at the client and at the server', async () => {
  // In the order of places 1 to 4, matching the pairs chosen below.
  const game = await begin(), { state } = game.world, skills = [9021211, 9021222, 9021232, 9021242];
  expect([game.text('comItem1'), MagicCanonModel.ins().getRedPoint(1, 1)]).toEqual(['可赋能', true]);
  for (const [place, skill] of [[1, 1], [2, 2], [3, 2], [4, 2]] as const) await empower(game, place, skill);
  expect([1, 2, 3, 4].map((place) => game.text(`comItem${place}`))).toEqual(['磨锋', '裂魂', '浴血', '聚怒']);
  expect([HeroModel.ins().heroInfo[1]!.ExtraPassSkills, MagicCanonModel.ins().getRedPoint(1, 1)]).toEqual([skills, false]);
  await game.open('HeroRareView', RESONANCE, true);
  await tap(game, 'btnbattle');
  await tap(game, 'fight');
  const battle = await game.fight(60), [own] = battle.entityMgr.getOneSide(false);
  // Each chosen skill must be on the hero exactly once; a 0 would mean that it never reached the
  // battle.
  expect(skills.map((no) => own!.buff.getBuffNumByID(no))).toEqual([1, 1, 1, 1]);
  // Lets the result reach the server before its state is read. The client's damage is rounded down
  // for the comparison, and an empty `told` means that nothing was refused.
  await game.settle();
  // The server has fought it again, and keeps what came of it.
  expect([state.training.hurt, game.told]).toEqual([Math.floor(battle._bossAllHurt), []]);
});

test('the skills of a place take that of the star rank, which comes back; what the rank does not allow is refused', async () => {
  const game = await begin();
  await tap(game, 'comItem2');
  expect([game.shows('comCanon'), game.shows('bottomGroup'), game.shows('rectMask'), game.text('labTitle')]).toEqual([true, false, true, '法典·地']);
  // Row 2 is the third skill, which rank 13 doesn't open yet: the button is gone and a label names
  // the rank it needs.
  game.row('listItem', 2).tap();
  await game.settle();
  expect([game.shows('btnEmpower'), game.text('labState')]).toEqual([false, '英雄品质达到永恒后可赋能']);
  await tap(game, 'btnCanonBack');
  expect([game.shows('comCanon'), game.shows('bottomGroup'), game.shows('rectMask')]).toEqual([false, true, false]);
  // Who leaves the page leaves its skills.
  await tap(game, 'comItem4');
  game.row('listTab', 0).tap();
  await game.settle();
  expect(game.shows('rectMask')).toBe(false);
  game.row('listTab', RARE_PAGE).tap();
  await game.settle();
  expect([game.shows('comCanon'), game.shows('bottomGroup'), game.shows('comItem1')]).toEqual([false, true, true]);
  await tap(game, 'rightBtn');
  expect(game.shows('comItem1')).toBe(false);
  // These go straight to the socket, past the buttons that would hide them. The first three ask
  // hero 1 for a locked skill, a fifth place and a skill 0; the last two name heroes without a
  // canon. Settling after each keeps the refusals in this order.
  for (const [hero_id, magic_pos, skill_index] of [[1, 1, 3], [1, 5, 1], [1, 1, 0], [2, 1, 1], [3, 1, 1]] as const) {
    MainSocket.ins.sendMsg(3650, { hero_id, magic_pos, skill_index }, () => {});
    await game.settle();
  }
  expect(game.told).toEqual([...Array(3).fill('该法典技能尚未解锁'), ...Array(2).fill('该英雄尚未开启法典')]);
});

test('who reaches a rank with new skills for his canon is shown them, and reads what one does', async () => {
  // Integer keys are listed in rising order, so the second value is hero 2, who starts at rank 9.
  const game = await begin(), { heroInfo } = HeroModel.ins(), [, one] = Object.values(heroInfo);
  const rise = async (Rare: number) => {
    // Changes the rank in the client's model alone; no raise is asked of the server.
    Object.assign(one!, { Rare });
    await game.open('HeroRareUpRareSuccessPopView2', one!.Id, {});
    await tap(game, 'backRect');
    return game.front;
  };
  // Ranks 9 and 11 bring no new skills, so closing the success window leads back to the hero page.
  // Rank 10 is tried last because its extra window stays in front for the taps that follow.
  expect([await rise(9), await rise(11)]).toEqual(['HeroFrameView', 'HeroFrameView']);
  expect(await rise(10)).toBe('MagicCanonActSuccess');
  game.row('list', 1).tap();
  await game.settle();
  expect([game.front, game.text('labName')]).toEqual(['TipsMagicCanon', '锐目']);
});

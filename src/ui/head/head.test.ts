/*
 * Checks the heads of heroes and players against small made-up tables, without real pictures or
 * animations. `beforeEach` builds that world anew, `hero` makes records and `shown` puts a head on
 * the stage with its data. `lookOf` turns what can be seen into plain lists, so that a row used
 * again can be compared with a fresh head. The later tests look at single parts: rank colours,
 * camps, growing cards, secret places and player heads.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  assets, BitmapLabel, blankImage, frames, grid, Group, Label, List, Picture, registerKind, resetEngine, Scroller, stage, type Visual,
} from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Conf } from '../../framework/config/Conf';
import { fillLang } from '../../framework/config/Lang';
import { pretend } from '../../framework/event/features';
import { dropAll } from '../../framework/event/Singleton';
import { HeroModel } from '../../hero/HeroModel';
import { Badge } from '../kit/Badge';
import { RedDot } from '../kit/RedDot';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { AvatarItemBigView } from './AvatarItemBigView';
import { AvatarItemCircleView } from './AvatarItemCircleView';
import { AvatarItemView } from './AvatarItemView';
import { AvatarItemView1 } from '../../hero/list/AvatarItemView1';
import { BaseHeadCom } from './BaseHeadCom';
import { CmnArrayHero } from './CmnArrayHero';
import type { HeroHead } from './HeroHead';

/**
 * Keys of two rows in `ItemData` below: a card that shows its camp, and one for all camps that
 * shows none.
 */
const CARD = 70;
const UNIVERSAL = 71;

beforeEach(() => {
  resetEngine();
  dropAll();
  // A name that is not listed becomes its own file name, so the tests can read from a source which
  // picture was asked for.
  assets.unlisted = (name) => `${name}.png`;
  assets.read = async () => blankImage(8, 8);
  DBFactory.build = () => Promise.resolve(null);
  // Skins name these kinds as text, so they must be registered before the first head is made.
  for (const [name, type] of Object.entries({ RedDot, Badge, AvatarItemView })) registerKind(name, type);
  fillLang({ LEVEL: '级' });
  const hero = (no: number, Camp: number) => ({ Name: `H${no}`, Camp, Icon: no, Paint: `p${no}` });
  const ranks = Array.from({ length: 21 }, (_, i) => i + 1);
  // The rank is part of each name, which lets a test read it back from the picture.
  const rank = (n: number) => ({ HeroBagStar: `star${n}`, HeroBg: `bg${n}`, HeroBg1: `card${n}`, HeroCircleBg: `round${n}`, HeroCircleBg_1: `round${n}b` });
  // Heroes 8 and 9 are the special ones, whose camp can come from elsewhere. 500 is found only
  // among the monsters, and 777, used further down, in neither table.
  Object.assign(Conf, {
    HeroData: { 1: hero(1, 3), 2: hero(2, 1), 8: hero(8, 8), 9: hero(9, 9) },
    MonsterData: { 500: hero(500, 2) },
    HeroColor: Object.fromEntries(ranks.map((n) => [n, rank(n)])),
    ItemData: { [CARD]: { SubKind: 1, Rare: 6, IconNo: 700 }, [UNIVERSAL]: { SubKind: 101, Rare: 12, IconNo: 710 } },
    ItemVirtualData: {}, NameTitleListCnf: { 1: {}, 4: { DBName: 'glow' } },
  });
  pretend('HeroModel', HeroModel);
  // The player's own hero 40 is hero 2, of camp 1. A record bound to 40 should therefore show camp
  // 1, while 99 leads to nobody.
  HeroModel.ins().heroInfo[40] = new HeroItemInfo(2);
});

/**
 * `more` is applied last and so wins over the rank of 6 and the level of 60.
 */
const hero = (HeroNo: number, more: HeroHead = {}): HeroHead => Object.assign(new HeroItemInfo(HeroNo), { Rare: 6, Grade: 60 }, more);

function shown<T extends AvatarItemView>(head: T, data: HeroHead | null): T {
  stage.add(head).data = data;
  return head;
}

/** All that can be seen of an object. */
function lookOf(visual: Visual): unknown {
  // Hidden parts give null, and pictures or labels without content give an empty value. The filter
  // at the end drops both, so it makes no difference in which way a part is unseen.
  if (!visual.visible) return null;
  const { width, height, scaleX, alpha, greyed, bottom, midY } = visual;
  const own = [width, height, scaleX, alpha, greyed, bottom, midY];
  if (visual instanceof Picture) return visual.source && [...own, visual.source];
  if (visual instanceof Label || visual instanceof BitmapLabel) return visual.text && [...own, visual.text];
  if (visual instanceof BaseUIEntity) return [...own, visual.dbName];
  if (!(visual instanceof Group)) return own;
  return [own, Array.from({ length: visual.count }, (_, i) => lookOf(visual.at(i)!)).filter(Boolean)];
}

/**
 * Neighbours differ as much as they can: an empty row, a card, a monster, bound and lent heroes,
 * and one that no table knows.
 */
const heroes: (HeroHead | null)[] = [
  hero(1), hero(2, { Rare: 20, Grade: 0 }), null, hero(500, { Rare: 9 }), hero(8, { BingNormalSId: 40, assistType: 1 }),
  { itemNo: CARD, CampImg: 2, Rare: 6, HeroNo: 0 }, hero(9, { LinkCamp: 4, isTrial: true }), hero(1, { Rare: 1, BackupGrade: 9 }),
  hero(2, { Id: 40, Rare: 12 }), hero(777),
];

test.each([AvatarItemView, AvatarItemBigView, AvatarItemCircleView, AvatarItemView1])('nothing of a neighbour stays on a row that is used again: %o', (type) => {
  const scroller = stage.add(new Scroller());
  Object.assign(scroller, { width: 600, height: 500 });
  const list = scroller.add(new List());
  list.rowClass = type;
  list.arrange = grid({ columns: 3, gap: 10 });
  // Steps of 7 through ten records meet all of them: 0, 7, 4, 1 and so on. The second term shifts
  // the order by one after every 11 rows, so row 11 gets record 8, not 7.
  const rows = Array.from({ length: 300 }, (_, i) => heroes[(i * 7 + Math.floor(i / 11)) % heroes.length]);
  list.rows.replaceAll(rows);
  for (let step = 0; step < 40; step++) {
    // Jumps of 977 land on ever different rows. Step 6 is at 5862 and step 7 back at 839, so the
    // list is also scrolled upwards.
    list.scrollY = (step * 977) % 6000;
    frames.frame(16);
    const first = rows.findIndex((_, i) => list.rowAt(i));
    for (let i = first; list.rowAt(i); i++) {
      // The measure is a new head that has never held other data.
      const alone = shown(new type(), rows[i]!);
      frames.frame(0);
      expect(lookOf(list.rowAt(i)!)).toEqual(lookOf(alone));
      // Otherwise the heads made for comparison would pile up on the stage.
      alone.removeSelf();
    }
  }
});

// An empty text means that the part is hidden or has no content. The lent void hero names camp 8
// in his own record, and still shows the 1 of the hero he is bound to.
test.each<[string, HeroHead, camp: string, star: string, level: string]>([
  ['a hero', hero(1), '3', 'star6', '60级'],
  ['a monster without a level', hero(500, { Grade: 0 }), '2', 'star6', ''],
  ['a void hero', hero(8), '8', 'star6', '60级'],
  ['one that is bound to another', hero(8, { BingNormalSId: 40 }), '1', 'star6', '60级'],
  ['one of another player', hero(8, { BingNormalSId: 99 }), '8', 'star6', '60级'],
  ['a linked hero', hero(9, { LinkCamp: 4 }), '4', 'star6', '60级'],
  ['a hero whose record says the camp', hero(1, { Camp: 5 }), '5', 'star6', '60级'],
  ['a void hero that is lent', hero(8, { Camp: 8, isTrial: true, BingNormalSId: 40 }), '1', 'star6', '60级'],
  ['a card', { itemNo: CARD, CampImg: 2, Rare: 6, HeroNo: 0 }, '2', '', ''],
  ['a card for all camps', { itemNo: UNIVERSAL, CampImg: 2, Rare: 12, HeroNo: 0 }, '', '', ''],
])('%s has the same rank colour, camp, stars and level on every kind of head', (_, data, camp, star, level) => {
  for (const type of [AvatarItemView, AvatarItemBigView, AvatarItemCircleView, AvatarItemView1]) {
    const { rarityBgImg, campImg, grpCamp, rareStar, heroLvLab } = shown(new type(), data).ui;
    // No further digit may follow the rank: for 1 "bg1_2_png" passes and "bg12_2_png" does not.
    expect(rarityBgImg.source).toMatch(new RegExp(`^[a-z]+${data.Rare}(?!\\d)`));
    const seen = [grpCamp.visible && campImg.source, rareStar.visible && rareStar.source, heroLvLab.visible && heroLvLab.text];
    // The large card writes the bare number, "60" without the sign for the level.
    const number = type === AvatarItemView1 ? level.replace('级', '') : level;
    expect(seen.map((one) => one || '')).toEqual([camp && expect.stringContaining(`_${camp}_png`), star, number]);
  }
});

test('the frame and its animation tell the rank', () => {
  const head = shown(new AvatarItemView(), null);
  // One head is used for all ranks, so the 6 at the end of the list also proves that the animation
  // of 21 has gone.
  const light = (rare: number) => {
    head.data = hero(1, { Rare: rare });
    const effect = head.ui.gpEff.at(0) as BaseUIEntity | null;
    return [head.ui.rarityBgImg.source, effect?.visible ? effect.dbName : '', head.ui.rareStar.scale];
  };
  // 8 and 9 lie on either side of the first animated rank, and from 20 on the stars are smaller.
  expect([8, 9, 14, 20, 21, 6].map(light)).toEqual([
    ['bg8_2_png', '', 0.72], ['bg9_2_png', 'txbk_shenhua', 0.72], ['bg14_2_png', 'txbk_honghuang', 0.72],
    ['bg20_2_png', 'txbk_banshen', 0.68], ['bg21_2_png', 'txbk_shen', 0.68], ['bg6_2_png', '', 0.72],
  ]);
  head.setNull();
  expect([head.ui.imageIcon.source, head.ui.rarityBgImg.source]).toEqual(['ui2/herorare/s_yxsj_hero_maskdefault.png', 'bg1_2_png']);
});

test('cards grow in while a list fills, and can be touched then', () => {
  // Must be set before the card gets its data, which is when the growing starts.
  HeroModel.ins().isPlayItemZoom = true;
  const card = shown(new AvatarItemView1(), hero(1));
  expect([card.touchable, card.ui.grpItem.scale]).toEqual([false, 0]);
  // 15 frames of 16 ms, 240 ms in all, are enough for the card to reach full size.
  for (let i = 0; i < 15; i++) frames.frame(16);
  expect([card.touchable, card.ui.grpItem.scale]).toEqual([true, 1]);
});

test('a place in the line-up of another player keeps its secret', () => {
  const place = stage.add(new CmnArrayHero());
  const { hero: head, lblSecret } = place.ui;
  // The grey of a hidden head is left out, because `CmnArrayHero` returns before it touches that
  // value.
  const look = (data: CmnArrayHero['data']) => {
    place.data = data;
    return [head.visible, head.visible && head.greyed, lblSecret.visible];
  };
  expect(look({ heroNo: 1, rare: 6, isAlive: false })).toEqual([true, true, false]);
  expect(look({ heroNo: 2, isHide: true })).toEqual([false, false, true]);
  // The first hero made the same head grey, so this also shows that a living one clears it.
  expect(look({ heroNo: 2, isAlive: true })).toEqual([true, false, false]);
  expect(look({})).toEqual([false, false, false]);
  expect(look(null)).toEqual([false, false, false]);
});

test('the head of a player is a picture or moves, never both', () => {
  const com = stage.add(new BaseHeadCom());
  // One of the two is always missing: false for a hidden picture, undefined where there is no
  // animation.
  const look = () => [com.ui.imgHead.visible && com.ui.imgHead.source, com.dbHead?.dbName];
  com.refreshHead(1);
  expect(look()).toEqual(['icon/avatar/head/1.png', undefined]);
  com.refreshHead('DB_7');
  expect(look()).toEqual([false, 'DB_7']);
  // Title 1 has a row without `DBName`, so it is a picture and "DB_7" has to go.
  com.refreshNameTitle(1);
  expect(look()).toEqual(['icon/nameTitle/1.png', undefined]);
  com.refreshNameTitle(4);
  com.setTitleItemY(10);
  // Half of the height of 96 is 48, and the offset of 10 makes it 58.
  expect([...look(), com.dbHead!.y]).toEqual([false, 'glow', 58]);
  com.setTitleItemY();
  expect(com.dbHead!.y).toBe(48);
});

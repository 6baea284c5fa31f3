import type { sent } from '../../build/types/messages';
import type { HeroData } from '../../build/types/tables';
import { random } from '../../src/engine/core/random';
import { merge } from '../bag/merge';
import { type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { freeHero } from '../hero/back';
import { giveHero, type Hero, heroById } from '../hero/heroes';
import { letGo } from '../hero/spent';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { gain, numberOf, setNumber } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { Board, countPoints } from '../welfare/ranks';
import { did } from '../welfare/tasks';

declare module '../slice' {
  interface State {
    /** Who would come for whom, until the player decides; and the day that the draws were counted on. */
    pond: { proposal: { heroId: number; heroNo: number } | null; day: number };
  }
}

export const pond = slice('pond', () => ({ proposal: null, day: 0 }));

const A_DAY = 200;
/** What each draw adds, in star points and in wishing points. */
const POINTS = 10;
const LEGENDARY = 3;

/** One of the pool, by the chances that its preview shows. Enough fragments are a hero. */
function draw(camp: number): Reward {
  const rows = tables.WishingRateData[camp] ?? refuse(213);
  const { ItemNo, ItemNum } = random.pickByRate(rows, ({ Rate }) => Rate)!, row = tables.ItemData[ItemNo]!;
  return ItemNum === row.RelaKey?.MergeHeroCount ? merge(row, ItemNum) : { tagtype: 'item', no: ItemNo, count: ItemNum };
}

/** The draws of a new day begin at none. */
function countDay(player: Player): void {
  const { pond } = player.state, day = gameDay(player.world);
  if (pond.day === day) return;
  pond.day = day;
  setNumber(player, 'WishingPondDailyCnt', 0);
  setNumber(player, 'WishingPondLimitCnt', A_DAY);
}

const costOf = ({ HeroNo, Rare }: Hero) => tables.WishingPondTransCnf[tables.HeroData[HeroNo]!.Camp]?.[Rare]?.Cost ?? refuse(1313);

/** A hero who can go: there must be another one. */
function givenHero(player: Player, id: number): Hero {
  const hero = freeHero(player, id);
  return player.state.heroes.list.length > 1 ? hero : refuse(1313);
}

/** Who can stand in a hero's place: somebody else of his camp who knows that star rank. */
function othersFor({ HeroNo, Rare }: Hero): number[] {
  const { Camp } = tables.HeroData[HeroNo]!;
  const fits = ([no, row]: [string, HeroData]) =>
    Number(no) !== HeroNo && !row.IsHide && row.Camp === Camp && row.Rare <= Rare && Rare <= row.MaxRare;
  return Object.entries(tables.HeroData).filter(fits).map(([no]) => Number(no));
}

/** The open proposal; one whose hero has gone meanwhile is none. */
function proposed({ state }: Player): sent.wishingpond.S2c_trans {
  const { pond, heroes } = state;
  if (!heroes.list.some(({ Id }) => Id === pond.proposal?.heroId)) pond.proposal = null;
  return pond.proposal ?? {};
}

export default handlers({
  enters: countDay,
  everyMinute: countDay,

  470: (player, { camp, count }) => {
    const { OneDraw, TenDraw } = tables.WishingPondCnf.Draw[1]!;
    const { itemNo: no, amount } = count === 1 ? OneDraw : count === 10 ? TenDraw : refuse(213);
    countDay(player);
    const drawn = numberOf(player, 'WishingPondDailyCnt') + count;
    if (drawn > A_DAY) refuse(1302);
    spend(player, [{ tagtype: 'item', no, count: amount }]);
    const found = Array.from({ length: count }, () => draw(camp));
    for (const points of ['StarPoint', 'WishingPoint']) gain(player, points, POINTS * count);
    setNumber(player, 'WishingPondDailyCnt', drawn);
    countPoints(player, Board.WISH, count);
    showRewards(player, found);
    did(player, 'wish', count);
    return {};
  },

  617: (player, { camp }) => {
    const { Cost } = Object.values(tables.WishingPondDivineCnf).find((row) => row.camp === camp) ?? refuse(213);
    if (numberOf(player, 'Vip') < tables.WishingPondCnf.MinVIP) refuse(1312);
    if (numberOf(player, 'StarPoint') < Cost) refuse(1311);
    spend(player, [{ tagtype: 'starpoint', count: Cost }]);
    const isOne = ({ Camp, Rarity, IsHide }: HeroData) => Camp === camp && Rarity === LEGENDARY && !IsHide;
    const legends = Object.entries(tables.HeroData).filter(([, row]) => isOne(row));
    const [no, { Rare: rare }] = random.pick(legends)!;
    showRewards(player, [{ tagtype: 'hero', no: Number(no), count: 1, rare }]);
    return {};
  },

  506: proposed,

  473: (player, { heroId }) => {
    const hero = givenHero(player, heroId), { itemNo: no, amount: count } = costOf(hero);
    const others = othersFor(hero), fresh = others.filter((other) => other !== proposed(player).heroNo);
    const from = fresh.length ? fresh : others;
    const heroNo = random.pick(from) ?? refuse(1313);
    spend(player, [{ tagtype: 'item', no, count }]);
    return (player.state.pond.proposal = { heroId, heroNo });
  },

  505: ({ state }) => {
    state.pond.proposal = null;
    return {};
  },

  /** The new one takes over star rank and level: his own, not that of the hall where he may sit by now. */
  471: (player) => {
    const { heroId, heroNo } = proposed(player);
    if (!heroId || !heroNo) return refuse(1314);
    const hero = givenHero(player, heroId), { Rare } = hero, Grade = hero.BackupGrade || hero.Grade;
    if (!othersFor(heroById(player, heroId)).includes(heroNo)) refuse(1313);
    const is_new = player.state.heroes.list.some(({ HeroNo }) => HeroNo === heroNo) ? 0 : 1;
    letGo(player, [hero]);
    giveHero(player, heroNo, { Rare, Grade });
    player.state.pond.proposal = null;
    player.push(24, { show_type: 1, rinfo: [{ tagtype: 'hero', no: heroNo, count: 1, rare: Rare, grade: Grade, is_new }] });
    return {};
  },
});

import type { sky_crack } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { secondsIn, RatedHeroes } from '../../../src/pve/chapters/RatedHeroes';
import { JingJieTBRuleHelper } from '../../../src/pve/chapters/JingJieTBRuleHelper';
import type { Battle } from '../../../src/battle/sim/Battle';
import { drawReward, handOver, type Reward } from '../../bag/rewards';
import { drawMonsters } from '../../battle/draw';
import type { Foe } from '../../battle/foes';
import type { Fighter, Lineup } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { skyDisplay, treasureSkills } from './boosts';
import { tellMap } from './map';
import { clearedBy, keyOf, passesOf, running } from './period';
import { offer } from './treasures';

type Place = sky_crack.C2s_CommBattle;
type Crack = Player['state']['skycrack'];
type Rates = ReturnType<typeof hardened>['rates'];

const BOSS = 2;
const BOSS_PLACE = 4;
const GUARDS = 2;
const MOST = 5;

/** Each way has its own type of battle, and so its own line-up; 0 stands for the boss. */
export const crackType = (way: number): number => (way ? 73 + way : 72);
export const wayOf = ({ mon_type, pass_way }: Place): number => (mon_type === BOSS ? 0 : pass_way);

/** How strong all are in this period, whatever their own level is. */
function hardened(crack: Crack, grade: number) {
  const { Grade, Rate } = tables.SkyCrackHardDegree[crack.hard]!;
  return { grade: grade + Grade, rates: { MaxHp: Rate, Ack: Rate / 2, Def: Rate / 2 } };
}

function guards(crack: Crack, seed: number, own: number, count: number): Fighter[] {
  const { grade, rates } = hardened(crack, own);
  return drawMonsters(new Random(seed), { grade, count, boss: false }).fighters.map((one) => ({ ...one, rates }));
}

/** Who stands at a pass; the same for everybody. */
export function passGuards(crack: Crack, layer: number, way: number, pass: number): Lineup {
  ready();
  const { Grade } = tables.SkyCrackPass[layer]?.[way]?.[pass] ?? refuse(3901);
  return { fighters: guards(crack, 100 * layer + 10 * way + pass, Grade, Math.min(MOST, 1 + layer + pass)) };
}

/** A boss with his guards. The challenge entries count for him alone. */
export function bossGuards(crack: Crack, layer: number): Lineup {
  ready();
  const { Boss: no, Grade } = tables.SkyCrackLayer[layer] ?? refuse(3903), { grade, rates } = hardened(crack, Grade);
  const own: Rates = { ...rates };
  for (const { adv_type, adv_no } of crack.advs[layer] ?? []) {
    for (const [key, rate] of Object.entries(tables.SkyCrackAdv[adv_type]![adv_no]!.Rates)) own[key as keyof Rates] += rate;
  }
  const boss = { no, pos: BOSS_PLACE, grade, rare: tables.MonsterData[no]!.Rare, isBoss: true, rates: own };
  return { fighters: [...guards(crack, layer, Grade, GUARDS), boss] };
}

/** What all battles of a period have in common: a win costs a challenge, and the treasures help. */
function common(player: Player): Partial<Foe> & Pick<Foe, 'counts'> {
  const { until, battles } = running(player);
  if (battles <= 0) refuse(3900);
  return {
    isKept: true, prize: [], buffs: treasureSkills(player), shown: { sky_display: skyDisplay(player) },
    counts: () => running(player).until === until && running(player).battles > 0,
  };
}

/** Who stands there: at a pass of a way, or the boss of a layer. Where nobody says which one, it is the next. */
export function crackFoe(player: Player, way: number, place?: Place): Foe {
  const crack = running(player), { layer: own } = crack;
  const { tier_cnt: layer, pass_no } = place ?? { tier_cnt: own, pass_no: nextPass(crack, own, way) };
  if (layer > clearedBy(crack) + 1) refuse(3903);
  return way ? passFoe(player, layer, way, pass_no) : bossFoe(player, layer);
}

const isWon = ({ won }: Crack, layer: number, way: number, pass: number) => won.includes(keyOf(layer, way, pass));

/** The next one of a way; nothing where it is won to its end. */
const nextPass = (crack: Crack, layer: number, way: number) =>
  passesOf(layer).find((one) => one.way === way && !isWon(crack, layer, way, one.pass))?.pass;

function passFoe(player: Player, layer: number, way: number, pass = 0): Foe {
  const { RewardNo, Box } = tables.SkyCrackPass[layer]?.[way]?.[pass] ?? refuse(3901), shared = common(player);
  const isNext = () => nextPass(running(player), layer, way) === pass;
  if (!isNext()) refuse(3901);
  return {
    lineup: passGuards(running(player), layer, way, pass), ...shared, prize: drawReward(RewardNo),
    counts: () => shared.counts!() && isNext(),
    ended(hasWon) {
      if (!hasWon) return;
      const crack = running(player), key = keyOf(layer, way, pass);
      crack.battles--;
      crack.won.push(key);
      crack.way[layer] = way;
      if (Box) offer(crack, key);
      tellMap(player);
    },
    outcome: (hasWon) => ({ skyResult: { is_box: hasWon && Box ? 1 : 0 } }),
  };
}

function bossFoe(player: Player, layer: number): Foe {
  const { Boss, RewardNo, StarReward } = tables.SkyCrackLayer[layer] ?? refuse(3903), shared = common(player), crack = running(player);
  const ways = new Set(passesOf(layer).map(({ way }) => way));
  if (![...ways].some((way) => !nextPass(crack, layer, way))) refuse(3902);
  const more = (crack.advs[layer] ?? []).reduce((sum, { star_cnt }) => sum + star_cnt, 0), rewards: Reward[] = [];
  return {
    lineup: bossGuards(crack, layer), name: tables.MonsterData[Boss]!.Name, ...shared,
    ended(hasWon, _fid, battle) {
      if (!hasWon) return;
      const own = running(player), before = own.bosses[layer] ?? 0, stars = 1 + more + (battle ? rated(battle, layer) : 0);
      own.battles--;
      own.bosses[layer] = Math.max(before, stars);
      if (!before) rewards.push(...drawReward(RewardNo));
      for (let star = before; star < stars; star++) rewards.push(...drawReward(StarReward));
      tellMap(player);
    },
    outcome: (hasWon) => (hasWon ? { rinfo: handOver(player, rewards), skyResult: { is_box: 0 } } : {}),
  };
}

/** The stars that the way in which he was beaten is worth. */
function rated(battle: Battle, layer: number): number {
  const rater = new JingJieTBRuleHelper(tables.SkyCrackLimitRules), heroes = new RatedHeroes().of(battle);
  return rater.CalBattleStars(tables.SkyCrackLayer[layer]!.Rules, heroes, secondsIn(battle)).stars.reduce((sum, star) => sum + star, 0);
}

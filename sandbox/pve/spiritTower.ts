import type { sent, spirittower } from '../../build/types/messages';
import { WEEK } from '../../src/framework/util/seconds';
import { TowerYLConst } from '../../src/pve/spiritTower/TowerYLConst';
import { drawReward } from '../bag/rewards';
import type { Foe } from '../battle/foes';
import { type Fighter, startOf } from '../battle/Lineup';
import { fights } from '../battle/modes';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { fightIdOf } from '../people/fights';
import type { Player } from '../Player';
import { strongest } from '../people/people';
import { ranking, toldOf, toldOfOwn } from '../people/ranks';
import { refuse } from '../Refusal';
import { pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { gameDay, nextWeek, ofToday } from './days';

declare module '../slice' {
  interface State {
    spiritTower: {
      /** The fights with which the player has won his floors, and when the last one was. */
      fids: string[];
      time: number;
      /** What is left of the boss who is next; nothing while nobody has hurt him. */
      hp?: number | undefined;
      /** The challenges of that day. */
      day: number;
      fought: number;
      bought: number;
      /** The week of his floors ends then. */
      until?: number;
    };
  }
}

export const spiritTower = slice('spiritTower', () => ({ fids: [], time: 0, day: 0, fought: 0, bought: 0 }));

const PLACE = 4;
const BOSS_ID = `e${PLACE}`;
const AGAIN = 1;
const OVER = 2108;
/** Whose state is asked for. */
const ENEMIES = 2;

const floors = () => Object.keys(tables.SpiritTowerData).map(Number);

function bossOf(floor: number): Fighter | undefined {
  const { Boss: no = 0, Grade: grade = 0 } = tables.SpiritTowerData[floor] ?? {};
  return no ? { no, grade, pos: PLACE, rare: tables.MonsterData[no]!.Rare, isBoss: true } : undefined;
}

function maxHpOf(boss: Fighter): number {
  ready();
  const [entry] = startOf({ fighters: [] }, { fighters: [boss] }).ewarlist!;
  return entry!.i_attr!.find(({ key }) => key === 'MaxHp')!.value ?? 0;
}

/** With each week the tower is climbed anew, and the place that the player had at the end of the last one is paid. */
function today(player: Player) {
  const { state: { spiritTower: own }, world } = player, until = (own.until ??= nextWeek(world));
  if (until <= world.now) {
    const { rank } = ranks(player).own!;
    Object.assign(own, { until: nextWeek(world), fids: [], time: 0, hp: undefined });
    payPlace(player, rank);
  }
  return ofToday(own, world, { fought: 0, bought: 0 });
}

const lastOf = ({ state: { spiritTower }, world }: Player) => (spiritTower.until ?? nextWeek(world)) - TowerYLConst.LAST_DAYS;

/** On the last days of the week nobody climbs any more. */
function checkOpen(player: Player) {
  today(player);
  if (player.world.now >= lastOf(player)) refuse(OVER);
}

function payPlace(player: Player, rank: number) {
  const row = Object.values(tables.SpiritRewardData).find(({ Start, End }) => Start <= rank && rank <= End);
  if (!row) return;
  const text = `您在上期精灵塔的排行中名列|C=0x1e7e03&T=第${rank}名|，这是您的奖励，请查收。`;
  sendLetter(player, '精灵塔排行奖励', text, drawReward(row.Reward));
}

function challenges(player: Player) {
  const { FreeBattleCnt, BattlePrices } = tables.SpiritTowerBaseData, { fought, bought } = today(player);
  return { battle_cnt: Math.max(0, FreeBattleCnt + bought - fought), buy_cnt: BattlePrices.length - bought };
}

function mainOf(player: Player): sent.spirittower.S2c_MainUI {
  const { fids, hp } = today(player), boss = bossOf(fids.length + 1), max_hp = boss ? maxHpOf(boss) : 0;
  return { pass_no: fids.length, ...challenges(player), max_hp, left_hp: hp ?? max_hp };
}

/** The boss of the next floor, with the wounds of the tries before. Whoever begins again finds him whole, and pays no challenge. */
function spiritFoe(player: Player, { type }: Partial<spirittower.S2c_Battle> = {}): Foe {
  checkOpen(player);
  const own = today(player), floor = own.fids.length + 1, boss = bossOf(floor) ?? refuse(2105), isAgain = type === AGAIN;
  const mayTry = () => isAgain || challenges(player).battle_cnt > 0;
  if (!mayTry()) refuse(2107);
  return {
    lineup: { fighters: [boss] }, name: tables.MonsterData[boss.no]!.Name, prize: drawReward(tables.SpiritTowerData[floor]!.Reward),
    isKept: true,
    ...(!isAgain && own.hp !== undefined && { left: [{ hero_id: BOSS_ID, hp: own.hp }] }),
    counts: () => today(player).fids.length + 1 === floor && mayTry(),
    ended(isWon, fid, battle) {
      if (!isAgain) today(player).fought++;
      const left = battle?.entityMgr.getStateInfos(ENEMIES)[BOSS_ID];
      own.hp = isWon ? undefined : left ? left.hp : own.hp;
      if (isWon) {
        own.fids.push(fid);
        own.time = player.world.now;
      }
      player.push(640, mainOf(player));
    },
  };
}

/** The others climb all week, and each floor takes them longer than the one before. */
function ranks(player: Player): sent.spirittower.S2c_Rank {
  const { fids, time } = player.state.spiritTower, last = lastOf(player), begin = last + TowerYLConst.LAST_DAYS - WEEK;
  const others = strongest(30, 23).flatMap((person, i) => {
    const pace = 13_000 + 720 * i + (person.uid % 600), timeOf = (floor: number) => begin + pace * floor ** 2;
    const pass_no = floors().filter((floor) => timeOf(floor) <= Math.min(player.world.now, last)).length;
    return pass_no ? [{ ...toldOf(person), pass_no, pass_time: timeOf(pass_no), fid: fightIdOf(person) }] : [];
  });
  const mine = { ...toldOfOwn(player), pass_no: fids.length, ...(fids.length && { fid: fids.at(-1)!, pass_time: time }) };
  // Of two on the same floor the first one there stands higher.
  const { rows: list, own } = ranking(others, mine, ({ pass_no, pass_time = 0 }) => pass_no && pass_no * 1e12 - pass_time);
  return { list, own };
}

export const battles = fights({ 21: { asked: 587, foe: spiritFoe } });

export default handlers({
  everyMinute(player) {
    if (player.state.spiritTower.day === gameDay(player.world)) return;
    player.push(734, mainOf(player));
  },

  582(player) {
    player.push(2563, { floors: floors().map((pass_no) => ({ pass_no, first: tables.SpiritTowerData[pass_no]!.Boss })) });
    return mainOf(player);
  },

  583: (player) => ({ floors: today(player).fids.map((fid, i) => ({ pass_no: i + 1, fid })) }),

  581(player) {
    today(player);
    return ranks(player);
  },

  584: (player) => {
    checkOpen(player);
    pay(player, 'RealYuanBao', tables.SpiritTowerBaseData.BattlePrices[today(player).bought] ?? refuse(2107));
    today(player).bought++;
    return challenges(player);
  },
});

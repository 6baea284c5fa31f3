/*
 * Plays both trials through goOn, then collects what they pay. A wave is computed here by fight
 * and then settled in the world, and its wounds decide who enters the next one. The rewards come
 * last, so that they count the waves just won.
 */
import { find, settle } from '../../../sandbox/battle/battles';
import { fight, secondsOf } from '../../../sandbox/battle/fight';
import { isUp } from '../../../sandbox/battle/wounds';
import { tables } from '../../../sandbox/data';
import { WON } from '../../../src/battle/sim/fightTypes';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** Two runs, by the questions that begin one and go on with it. */
const trials = [
  { source: 'endless trial', run: 'trial', begin: 816, next: 829, most: tables.EndlessFightCnf.RewardCount },
  { source: 'trial of camps', run: 'camp', begin: 1124, next: 1134, most: 25 },
] as const;

/** Wave after wave with what is left of his heroes, but no more than pay. */
export default function endless(life: Life): void {
  if (!life.has(Func.ENDLESS)) return;
  trials.forEach((one) => goOn(life, one));
  while (life.ask('endless trial', 1417));
  // Each answer names the next step, and the chain ends when one names none.
  for (let step = life.ask('endless trial', 822)?.rewardStep; step; step = life.ask('endless trial', 821, { step })?.rewardStep);
  const camp = life.ask('trial of camps', 1127)?.camp;
  Object.values(tables.CampLongFightLayerCnf[camp] ?? {}).forEach(({ Rewards }, i) => {
    // Levels count from 1 by the order of the rows; an unknown camp has no rows and asks nothing.
    for (const wave of Object.keys(Rewards)) life.ask('trial of camps', 1130, { camp, level: i + 1, wave: Number(wave) });
  });
}

/**
 * It ends at the first refusal, missing offer or defeat, or after the given number of waves.
 */
function goOn(life: Life, { source, run, begin, next, most }: (typeof trials)[number]) {
  const { player } = life;
  let { owarlist } = life.ask(source, begin) ?? {};
  for (let i = 0; i < most; i++) {
    const buff = player.state[run].run?.offer[0], start = buff && life.ask(source, next, { buff, owarlist });
    if (!start) return;
    const one = find(player, start.fid), battle = fight(one.setup!), isWon = battle.result === WON;
    // The battle is settled before the clock moves on and before isUp reads the wounds.
    life.world.change(() => settle(player, one, isWon, secondsOf(battle), battle));
    life.pass(secondsOf(battle));
    if (!isWon) return;
    // If two of five fall, the next wave is asked for with three.
    owarlist = owarlist.filter(({ hero_id }: { hero_id: number }) => isUp(player, { run }, hero_id));
  }
}

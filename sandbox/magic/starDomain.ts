import { random } from '../../src/engine/core/random';
import { give } from '../bag/bag';
import { drawReward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    starDomain: {
      day: number;
      /** The draws of that day. */
      times: number;
      /** The part of the domain where he is, and what he has found lately, the newest first. */
      pool: number;
      found: number[];
    };
  }
}

export const starDomain = slice('starDomain', () => ({ day: 0, times: 0, pool: 0, found: [] }));

const FREE_RED = 32402;
/** So much of it is shown. */
const RECENT = 20;
/** How often a draw leads to a better part; else it leads back to the poorest. */
const BETTER = 1 / 3;

const pools = () => Object.keys(tables.SearchStarPool).map(Number);

function today({ state: { starDomain }, world }: Player) {
  starDomain.pool ||= pools()[0]!;
  return ofToday(starDomain, world, { times: 0 });
}

const priceOf = (player: Player) => tables.SearchStarConsume[today(player).times + 1]?.Amount;

function tellFree(player: Player) {
  const isFree = priceOf(player) === 0;
  showRedTip(player, FREE_RED, isFree);
}

function infoOf(player: Player) {
  const { found: item_no, pool: pos_no, times } = today(player);
  return { item_no, pos_no, times };
}

export default handlers({
  enters: tellFree,
  everyMinute: tellFree,

  2160: infoOf,

  2159: (player) => {
    const domain = today(player), { SearchCnt, ConsumeItemNo } = tables.SearchStarCfg;
    if (domain.times >= SearchCnt) refuse(3820);
    spend(player, [{ tagtype: 'item', no: ConsumeItemNo, count: priceOf(player) ?? 0 }]);
    const no = drawReward(tables.SearchStarPool[domain.pool]!.RewardNo)[0]!.no!, all = pools();
    give(player, no, 1);
    domain.times++;
    domain.found = [no, ...domain.found].slice(0, RECENT);
    const next = all[all.indexOf(domain.pool) + 1] ?? domain.pool;
    domain.pool = random.next() < BETTER ? next : all[0]!;
    tellFree(player);
    return { rinfo: [{ no, rare: tables.ItemData[no]!.Rare }], ui_data: infoOf(player) };
  },
});

/*
 * Answers the messages of the sky crack about its map, enemies, challenges, battles and shop.
 * State is fetched through `running`, which first begins a new period or adds the day's challenges
 * where they are due. Battles take their foe from `crackFoe`, whose `ended` writes a win back into
 * that same state; they are either opened for the player or fought out at once. Records and
 * ranking are made from other people and leave the state alone.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward, handOver } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { type Lineup, startOf, powerOfAll } from '../../battle/Lineup';
import { openOne } from '../../battle/modes';
import { fightOut } from '../../battle/skipped';
import { tables } from '../../data';
import { setRedTip } from '../../main/redTips';
import { fightIdOf } from '../../people/fights';
import type { Person } from '../../people/Person';
import { some, strongest } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { bossGuards, crackFoe, crackType, passGuards, wayOf } from './fights';
import { layerOf, mapOf, tellMap } from './map';
import { clearedBy, running } from './period';

const CHALLENGES_RED = 24900;
const LEAST_POWER = 2;
/** The fastest, the one with the least power, and three of the latest. */
const RECORDS = [1, 2, 3, 3, 3];

/**
 * The lineup is set against an empty side, because just the enemy half of the start message is
 * used.
 */
const enemiesOf = (lineup: Lineup) => ({
  hero_info: startOf({ fighters: [] }, lineup).ewarlist!.map(({ enemy_id, no, pos = 1, grade = 1, rare = 1, is_boss = 0, score = 0 }) => {
    return { enemy_id: `${enemy_id}`, no, pos, grade, rare, is_boss, score };
  }),
  score: powerOfAll(lineup),
});

const faceOf = ({ uid, name, photo, grade, headFrame, power }: Person) =>
  ({ uid, name, photo: `${photo}`, grade, headframe: headFrame, score: power });

const shopOf = ({ bought }: Player['state']['skycrack']): sent.sky_crack.S2c_ShopUi => ({
  ginfo: Object.entries(tables.SkyCrackShop).map(([key, { ItemNo: item_no, Cnt: cnt, Price: price, Limit }]) => {
    const item_idx = Number(key);
    // `bought` is emptied with each new period, and so the full limit comes back then.
    return { item_idx, item_no, cnt, price, left: Limit - (bought[item_idx] ?? 0) };
  }),
});

/** Have new challenges come? */
function tellDay(player: Player): boolean {
  // The day must be read before `running` is called, since that call changes it in place; the
  // other way round the two would be equal each time.
  const { day } = player.state.skycrack, isNew = running(player).day !== day;
  if (isNew) setRedTip(player, CHALLENGES_RED, true);
  return isNew;
}

export default handlers({
  enters(player) {
    tellDay(player);
    player.push(2545, { display: 1 });
  },
  everyMinute(player) {
    if (tellDay(player)) tellMap(player);
  },

  1535: (player) => {
    const { until, hard } = running(player);
    return { tier_cnt: layerOf(player), end_time: until, hard_cnt: hard };
  },

  1534: (player, { tier_cnt }) => {
    if (tier_cnt < 1 || tier_cnt > layerOf(player)) refuse(3903);
    // This is also the layer where `crackFoe` looks for the next pass when no place is named.
    running(player).layer = tier_cnt;
    return mapOf(player);
  },

  1531: (player, { tier_cnt, pass_way, pass_no }) => {
    // `passGuards` refuses a pass that is not in the table, so the lookup of its reward below can
    // rely on the row.
    const guards = passGuards(running(player), tier_cnt, pass_way, pass_no);
    return { ...enemiesOf(guards), rinfo: drawReward(tables.SkyCrackPass[tier_cnt]![pass_way]![pass_no]!.RewardNo) };
  },

  1536: (player, { tier_cnt }) => {
    const crack = running(player), guards = bossGuards(crack, tier_cnt), { RewardNo } = tables.SkyCrackLayer[tier_cnt]!;
    return { ...enemiesOf(guards), rinfo: drawReward(RewardNo), star: crack.bosses[tier_cnt] ?? 0, adv_info: crack.advs[tier_cnt] ?? [] };
  },

  1547: (player, { tier_cnt, adv_info = [] }) => {
    const kinds = new Set(adv_info.map(({ adv_type }) => adv_type)), { MaxAdv } = tables.SkyCrackLayer[tier_cnt] ?? refuse(3903);
    // The set is smaller than the list when a type comes twice, so each type can be set once, and
    // no more than `MaxAdv` in all.
    if (kinds.size < adv_info.length || adv_info.length > MaxAdv) refuse(9005);
    const chosen = adv_info.map(({ adv_type, adv_no }) => {
      // The stars are taken from the table and not from the message, because `bossFoe` later adds
      // them to what a win is worth.
      return { adv_type, adv_no, star_cnt: (tables.SkyCrackAdv[adv_type]?.[adv_no] ?? refuse(9005)).Star };
    });
    running(player).advs[tier_cnt] = chosen;
    return { adv_info: chosen, tier_cnt };
  },

  1530: (_, { tier_cnt, pass_way, pass_no }) => ({
    role_info: some(RECORDS.length, 1000 * tier_cnt + 10 * pass_way + pass_no).map((person, i) => {
      return { ...faceOf(person), type: RECORDS[i]!, server_id: person.serverId, fid: fightIdOf(person) };
    }),
  }),

  1532: (_, { case_type }) => {
    // Four ranks share a layer, from the top down and never below 1: with 6 layers, ranks 0 to 3
    // get 6 and rank 9 gets 4.
    const top = Object.keys(tables.SkyCrackLayer).length, layerAt = (rank: number) => Math.max(1, top - Math.floor(rank / 4));
    const cases = strongest(20, 1532).map((person, i) => ({ ...faceOf(person), tier_cnt: layerAt(i), fid: fightIdOf(person) }));
    // The deepest layer still comes first here; power decides within a layer, the least in front.
    if (case_type === LEAST_POWER) cases.sort((a, b) => b.tier_cnt - a.tier_cnt || a.score - b.score);
    return { pass_case: cases };
  },

  1542: (player, place) => openOne(player, crackType(wayOf(place)), crackFoe(player, wayOf(place), place)),

  1543: (player, { owarlist = [], assist_id = 0, ...place }) => {
    const { tier_cnt } = place, way = wayOf(place), type = crackType(way), done = clearedBy(running(player));
    // A boss can be skipped once he has fallen: with 3 layers cleared, those of layers 1 to 3 can,
    // the one of layer 4 can't. Passes need just the general `SkipBattle` count.
    if (done < tables.SkyCrackBase.SkipBattle || (!way && tier_cnt > done)) refuse(3907);
    if (way && !tables.SkyCrackPass[tier_cnt]?.[way]) refuse(3901);
    const shown = openOne(player, type, crackFoe(player, way, place), { owarlist, assist_id });
    const { fid, result, rinfo = [], skyResult } = fightOut(player, shown);
    player.push(1562, { battle_type: type, result, rinfo, is_box: skyResult?.is_box ?? 0, fid });
    return {};
  },

  1585: (player, { is_skip }) => {
    if (clearedBy(running(player)) < tables.SkyCrackBase.SkipBattle) refuse(3907);
    player.state.skycrack.isSkip = is_skip;
    return { is_skip };
  },

  1577: (player) => shopOf(running(player)),

  1576: (player, { item_idx, buy_num }) => {
    const crack = running(player), { ItemNo: no, Cnt, Price, Limit } = tables.SkyCrackShop[item_idx] ?? refuse(3906);
    const bought = (crack.bought[item_idx] ?? 0) + buy_num;
    // With a limit of 5 and 3 bought, 2 more are sold and 3 are refused. Payment comes before the
    // count is raised, so a payment that throws leaves the count as it was.
    if (!Number.isInteger(buy_num) || buy_num < 1 || bought > Limit) refuse(3906);
    spend(player, [{ tagtype: 'skycash', count: Price * buy_num }]);
    crack.bought[item_idx] = bought;
    player.push(1575, shopOf(crack));
    return { rinfo: handOver(player, [{ tagtype: 'item', no, count: Cnt * buy_num }]) };
  },
});

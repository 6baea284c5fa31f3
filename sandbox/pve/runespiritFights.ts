/*
 * Fights the current rune spirit pass with one team, or with two where the pass has a `BattleNo2`.
 * The handlers that start battles go through `open`, which makes one for each team and hands them
 * all the same `winners` set. That set links them: the last team's win moves the player on, and
 * its battle counts once the others have won. The rule of the pass is checked over the heroes of
 * all teams together.
 */
import type { sent } from '../../build/types/messages';
import { WON } from '../../src/battle/sim/fightTypes';
import type { RatedHero } from '../../src/pve/chapters/RatedHeroes';
import { JingJieTBRuleHelper } from '../../src/pve/chapters/JingJieTBRuleHelper';
import { drawReward } from '../bag/rewards';
import { find, startAgain } from '../battle/battles';
import { type Foe, monsters } from '../battle/foes';
import { fighterOf } from '../battle/lent';
import { fights, lastTeams, openOne } from '../battle/modes';
import { areApart, type Chosen, idsOf } from '../battle/own';
import { fightOut } from '../battle/skipped';
import { watchUntilLost } from '../battle/watched';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { spiritsOf } from '../summon/standing';
import { current, goOn, isCurrent, isFirst, passRow, type Place, ruleOf } from './runespirit';

const TEAMS = [149, 150] as const;

/** The fight types that a pass wants a team for. */
const teamsOf = (place: Place) => (passRow(place).BattleNo2 ? TEAMS : TEAMS.slice(0, 1));

/** All heroes of all teams, as the rules see them. */
function rated(player: Player, teams: readonly Chosen[]): Map<string, RatedHero> {
  const ids = teams.flatMap(idsOf);
  return new Map(ids.map((id) => {
    const { HeroNo, Rare, LinkCamp, BingNormalSId } = fighterOf(player, id, TEAMS[0]) ?? refuse(9005);
    const bound = BingNormalSId ? fighterOf(player, BingNormalSId)?.HeroNo : undefined;
    // The camp is `LinkCamp` where there is one, then that of the hero whom `BingNormalSId` points
    // to, then his own. The career stays his own in each case.
    const { Career } = tables.HeroData[HeroNo]!, { Camp } = tables.HeroData[bound ?? HeroNo]!;
    return [`${id}`, { HeroNo, Rare, Career, Camp: LinkCamp || Camp, CurHp: 1, MaxHp: 1 }];
  }));
}

function checkRule(player: Player, place: Place, teams: readonly Chosen[]): void {
  const rules = new JingJieTBRuleHelper(tables.RuneSpiritConditionData), { no } = ruleOf(player, place);
  // One rule goes in, so the first star alone tells whether it is met. The 0 stands where the
  // seconds of a battle would go.
  if (!rules.CalBattleStars([no], rated(player, teams), 0).stars[0]) refuse(4021);
}

/** Who guards a pass against a team. It is won with the last one, when the others have won before: those are in `winners`. */
function guardsOf(player: Player, place: Place, team: number, winners: Set<number>): Foe {
  const { BattleNo, BattleNo2, FirstNo } = passRow(place), { length } = teamsOf(place), isLast = team === length - 1;
  return {
    ...monsters(team && BattleNo2 ? BattleNo2 : BattleNo),
    byServer: true, needsAll: true,
    prize: isLast && isFirst(player, place) ? drawReward(FirstNo) : [],
    checks(teams) {
      if (teams.length !== length) refuse(9005);
      checkRule(player, place, teams);
    },
    // This is worked out at each call, so a pass that the player has left no longer counts. With
    // two teams the last is number 1 and needs one winner in the set; a single team is number 0
    // and needs none.
    counts: () => isCurrent(player, place) && (!isLast || winners.size === team),
    ended(isWon) {
      if (isWon) winners.add(team);
      if (isWon && isLast) goOn(player, place);
    },
  };
}

/** Opens the current pass, a battle for each team. */
function open(player: Player, place: Place, proposed = lastTeams(player, teamsOf(place))): sent.battle.S2c_display[] {
  if (!isCurrent(player, place)) refuse(4022);
  // A new set for each opening keeps the wins of an earlier attempt from counting for the last
  // team.
  const winners = new Set<number>();
  return teamsOf(place).map((type, team) => openOne(player, type, guardsOf(player, place, team, winners), proposed[team]));
}

export const battles = fights({ [TEAMS[0]]: { teams: TEAMS } });

export default handlers({
  2677: (player, place) => ({ dinfo: open(player, place) }),

  /** The same teams go on in the window of the last pass. */
  2668(player, place) {
    const teams = lastTeams(player, teamsOf(place)), dinfo = open(player, place, teams);
    // A refusal here comes before `startAgain`, so teams that break the rule are not started.
    checkRule(player, place, teams);
    for (const one of dinfo) startAgain(player, one);
    watchUntilLost(player, dinfo.map(({ fid }) => find(player, fid)));
  },

  2679(player) {
    const types = teamsOf(current(player) ?? refuse(4022)), teams = lastTeams(player, types);
    const presets = new Set(types.flatMap((type) => tables.HeroArrayName[type]?.PetSetBattleId ?? []));
    return {
      cinfo: types.map((battle_type, i) => ({ battle_type, ...teams[i]!, owarlist: [...teams[i]!.owarlist] })),
      pinfo: [...presets].map((battle_type) => {
        return { battle_type, owarlist: [...player.state.lineup.owarlist], oelflist: spiritsOf(player, battle_type).oelflist };
      }),
    };
  },

  2680(player, { owarlist1 = [], owarlist2 = [], assist_id1 = '', assist_id2 = '', ...place }) {
    if (place.diff_no < tables.RuneSpiritCnf.SkipOpen) refuse(4024);
    const own = [{ owarlist: owarlist1, assist_id: Number(assist_id1) }, { owarlist: owarlist2, assist_id: Number(assist_id2) }];
    // An empty first line-up means that the last teams are taken. Otherwise a second line-up sent
    // for a pass with one team is cut off.
    const types = teamsOf(place), teams = owarlist1.length ? own.slice(0, types.length) : lastTeams(player, types);
    if (!areApart(player, teams)) refuse(9005);
    checkRule(player, place, teams);
    // `every` goes through the teams in order and stops at the first loss: if team 0 loses, team 1
    // is not fought out and the whole counts as lost.
    const rinfo: sent.reward.OneRewardInfo[] = [], isWon = open(player, place, teams).every((one) => {
      const { result, rinfo: prize = [] } = fightOut(player, one);
      rinfo.push(...prize);
      return result === WON;
    });
    player.push(2687, { result: isWon ? WON : 0, rinfo });
  },
});

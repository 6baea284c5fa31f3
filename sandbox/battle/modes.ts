import type { sent } from '../../build/types/messages';
import { abyssFoe } from '../activity/event/abyss';
import { godFoe } from '../activity/godcome';
import type { Reward } from '../bag/rewards';
import { tables } from '../data';
import { strengthOf } from '../hero/heroes';
import { riskFoe, towerDisplay } from '../guild/adventure/fights';
import { bountyFoe } from '../guild/bounty';
import { trialFoe } from '../guild/trial';
import { shipFoe } from '../guild/war/shipFoe';
import { dummyFoe } from '../hero/training';
import type { Player } from '../Player';
import { braveFoe } from '../pve/boss/brave';
import { dreamFoe } from '../pve/boss/dreamland';
import { campaignFoe } from '../pve/campaign';
import { sectionFoe } from '../pve/chapters';
import { duelFoe, isDuel } from '../activity/fateduel';
import { templeFoe } from '../pve/fatetemple/fatetemple';
import { journeyFoe } from '../pve/journey';
import { mazeFoe } from '../pve/maze';
import { plotFoe } from '../activity/plot/plot';
import { realmFoe } from '../pve/realm';
import { bossFoe } from '../pve/relic/boss';
import { crackFoe, crackType, wayOf } from '../pve/skycrack/fights';
import { spiritFoe } from '../pve/spiritTower';
import { stellarFoe } from '../pve/stellar/fights';
import { floorFoe, isOfServer } from '../pve/tower';
import { adventureFoe } from '../pvp/adventure/fights';
import { refuse } from '../Refusal';
import { type Answers, handlers } from '../rules';
import { display, find, sentLast, startAgain, winsOf } from './battles';
import { type Foe, monsters, rival, roleFoe } from './foes';
import { areApart, type Chosen } from './own';
import { watch } from './watched';

/** What the server does in a battle of a type. */
export interface Mode {
  /** The question that opens it; none where the server begins it. */
  readonly asked?: number;
  /** Of several types with the same question, is it this one? */
  readonly is?: ((body: any) => boolean) | undefined;
  /** The types of its teams, where several fight. */
  readonly teams?: readonly number[];
  /** `asked` is the question that opened it, `team` which of several teams it is for. */
  readonly foe: (player: Player, wins: number, asked?: any, team?: number) => Foe;
}

/** The battles that the server fights itself. */
const byServer: readonly number[] = [3, 7, 35, 38, 55, 56, 135, 143, 144, 145, 146, 147, 148, 154];

type Wish = Pick<Mode, 'is' | 'teams'>;
const wild = (asked: number, wish: Wish = {}): Mode => ({ asked, ...wish, foe: (_, wins) => monsters(wins) });
const duel = (asked: number, wish: Wish = {}): Mode => ({ asked, ...wish, foe: (player, wins) => rival(player, wins + 1) });
const match = (teams?: readonly number[]): Mode => ({ ...(teams && { teams }), foe: (player, wins) => rival(player, wins + 1) });
const ofKind = (own: number) => ({ is: ({ kind }: { kind: number }) => kind === own });

/** A station breaks after ten seconds, or by a few blows. */
const STATION = { career: [1, 2, 3, 4], lifeTime: 10, hurt: 20_000, heal: 20_000 };

/** The floors of all kinds: one team fights for them, or two. */
const towers = (types: readonly number[], asked: number) =>
  Object.fromEntries(types.map((type, i): [number, Mode] => {
    const kind = i + 1, foe: Mode['foe'] = (player, _, floor, team) => floorFoe(player, kind, floor?.lv || undefined, team);
    return [type, { asked, ...ofKind(kind), foe, ...(asked === 1316 && { teams: [12 + kind, type] }) }];
  }));

/** The boss of a layer, and the passes of each way. */
const cracks = () =>
  Object.fromEntries([0, 1, 2, 3].map((way): [number, Mode] => {
    return [crackType(way), { asked: 1542, is: (place) => wayOf(place) === way, foe: (player, _, place) => crackFoe(player, way, place) }];
  }));

/** A line a fight type. A mode that gets a handler of its own takes its line out. */
const modes: Readonly<Record<number, Mode>> = {
  1: { asked: 173, foe: campaignFoe },
  2: wild(172),
  5: { asked: 193, foe: mazeFoe },
  6: { asked: 272, foe: trialFoe },
  7: { asked: 293, foe: (player, _, asked) => adventureFoe(player, asked?.t_uid) },
  10: { asked: 364, foe: journeyFoe },
  // For fun: a win brings nothing.
  11: { asked: 382, foe: (player, _, asked) => ({ ...(asked?.uid ? roleFoe(player, asked.uid) : rival(player, 1)), prize: [] }) },
  ...towers([13, 14, 15, 16, 17], 210),
  ...towers([59, 60, 61, 62, 63], 1316),
  19: { asked: 461, foe: realmFoe },
  21: { asked: 587, foe: spiritFoe },
  31: { asked: 866, foe: dreamFoe },
  33: { asked: 925, foe: braveFoe },
  35: { asked: 958, foe: riskFoe },
  36: { asked: 998, foe: bountyFoe },
  37: { asked: 1050, foe: (player, _, section) => sectionFoe(player, section) },
  38: duel(1056),
  39: { asked: 1058, foe: godFoe },
  40: { asked: 1111, foe: templeFoe },
  42: { asked: 1159, foe: abyssFoe },
  43: match(),
  53: match(),
  70: { asked: 1473, is: isDuel(70), foe: duelFoe },
  71: { asked: 1486, foe: plotFoe },
  ...cracks(),
  73: wild(1552),
  81: { asked: 1473, is: isDuel(81), foe: duelFoe },
  103: match([103]),
  109: { asked: 1917, foe: plotFoe },
  112: { asked: 1961, foe: (_, wins) => ({ ...monsters(wins), limit: STATION }) },
  126: { asked: 2079, foe: stellarFoe },
  132: { asked: 2101, foe: dummyFoe },
  133: wild(2172),
  134: { asked: 2189, foe: plotFoe },
  135: wild(2281),
  138: { asked: 2361, foe: bossFoe },
  143: wild(2588),
  146: { asked: 2641, teams: [146, 147, 148], foe: (player, _, place, team) => shipFoe(player, place, team) },
  // Matches, and what follows from them.
  3: match(),
  8: match(),
  9: match(),
  12: match([144, 145]),
  32: match([32, 32, 32]),
  54: match(),
  55: match([55, 56]),
  57: { teams: [57, 58, 94], foe: (_, wins) => monsters(wins) },
  66: match([66]),
  83: match([83, 84]),
  86: match([86, 87, 88]),
  89: match([89, 90, 91]),
  95: match([95, 96]),
  104: match([104, 105]),
  106: match([106, 107, 108]),
  136: match([136, 136, 136]),
  149: match([149, 150]),
  154: match(),
  155: match([155]),
  156: match([156, 157, 158]),
};

/** The types that fight beside it, its own among them. */
export const teamsOf = (type: number): readonly number[] =>
  Object.values(modes).find(({ teams }) => teams?.includes(type))?.teams ?? [type];

const prize = (wins: number): Reward[] => [
  { tagtype: 'cash', count: 100 + 20 * wins },
  { tagtype: 'heroexp', count: 80 + 15 * wins },
  { tagtype: 'exp', count: 20 + 4 * wins },
];

/** The line of a type, or of one of its teams. */
export const modeOf = (type: number): Mode | undefined => modes[type] ?? Object.values(modes).find(({ teams }) => teams?.includes(type));

/** Opens a battle of that type. */
export function openOne(
  player: Player, type: number, { foe }: Pick<Mode, 'foe'>, proposed?: Chosen, asked?: unknown, team?: number,
): sent.battle.S2c_display {
  const wins = winsOf(player, type);
  return display(player, type, { byServer: byServer.includes(type), ...foe(player, wins, asked, team) }, prize(wins), proposed);
}

const PLACES = [1, 2, 3, 4, 5];

/** The strongest heroes, dealt to so many teams. */
export function deal(player: Player, teams: number): Chosen[] {
  const strengths = new Map(player.state.heroes.list.map((hero) => [hero, strengthOf(player, hero).score])), seen = new Set<number>();
  const best = [...strengths.keys()].sort((a, b) => strengths.get(b)! - strengths.get(a)!);
  // Of those who are the same, only one can fight.
  const ids = best.filter(({ HeroNo }) => !seen.has(HeroNo) && seen.add(HeroNo)).map(({ Id }) => Id);
  if (ids.length < teams) refuse(9005);
  return Array.from({ length: teams }, (_, team) => {
    return { owarlist: PLACES.flatMap((pos, i) => (ids[i * teams + team] ? [{ hero_id: ids[i * teams + team]!, pos }] : [])) };
  });
}

/** Answers a question with what opens the line-up screen. */
const answer = (asked: number) => (player: Player, body: any) => {
  const [type, mode] = Object.entries(modes).find(([, one]) => one.asked === asked && (one.is?.(body) ?? true)) ?? refuse(9006);
  if (!mode.teams) return openOne(player, Number(type), mode, undefined, body);
  const proposed = lastTeams(player, mode.teams);
  return { dinfo: mode.teams.map((team, i) => openOne(player, team, mode, proposed[i], body, i)) };
};

/** The next battle of a type begins at once, with those who have fought the last one. */
const next = (type: number) => (player: Player, asked?: unknown) =>
  startAgain(player, openOne(player, type, modes[type]!, sentLast(player, type), asked));

/** The teams as they have fought last, or the server's own choice. */
export function lastTeams(player: Player, types: readonly number[]): Chosen[] {
  const last = types.flatMap((type) => sentLast(player, type) ?? []);
  return last.length === types.length && areApart(player, last) ? last : deal(player, types.length);
}

/** Begins the battles of several teams; all may be fought by the rules of one type. */
export function startTeams(
  player: Player, types: readonly number[], mode: Pick<Mode, 'foe'>, chosen = deal(player, types.length), rules?: number, asked?: unknown,
) {
  return types.map((type, i) => startAgain(player, openOne(player, type, mode, chosen[i], asked, i), rules));
}

/** The same, and the player watches them. */
function watchTeams(player: Player, types: readonly number[], chosen?: Chosen[], asked?: unknown) {
  for (const { fid } of startTeams(player, types, modeOf(types[0]!)!, chosen, undefined, asked)) watch(player, find(player, fid));
}

const questions = [...new Set(Object.values(modes).flatMap(({ asked = [] }) => asked))];

export default handlers({
  ...(Object.fromEntries(questions.map((asked) => [asked, answer(asked)])) as Answers<Player>),
  1415: towerDisplay,
  1067: next(1),
  1290: next(37),
  847: (player, floor) => (tables.TowerData[floor.kind] ? next(12 + floor.kind)(player, floor) : refuse(9006)),

  1317(player, floor) {
    const types = [12 + floor.kind, 58 + floor.kind], chosen = lastTeams(player, types);
    if (!isOfServer(floor)) return { sinfo: startTeams(player, types, modeOf(types[0]!)!, chosen, types[0], floor) };
    watchTeams(player, types, chosen, floor);
    return {};
  },
  2537(player, floor) {
    if (!isOfServer(floor)) refuse(9006);
    const type = 12 + floor.kind, last = sentLast(player, type);
    watchTeams(player, [type], last && [last], floor);
    return {};
  },
});

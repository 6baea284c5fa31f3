/*
 * Runs a battle mode whose camp changes with the game week: a camp is a stack of layers, a layer a
 * number of waves, fought one after the other with a buff chosen before each battle. A run is
 * opened with drawn buffs, goes on by confirming a choice and claiming the result, and a win
 * records the wave, moves the run on and draws again. All of this sits in the player's camp state,
 * from which ranking, red points and answers are worked out afresh. When the week has changed,
 * period() pays out the old camp first; the minute's tick reaches it through tellReds().
 */
import type { camplongfight, sent } from '../../../build/types/messages';
import { WON } from '../../../src/battle/sim/fightTypes';
import { drawReward, payOut, showRewards } from '../../bag/rewards';
import { ended, startAgain } from '../../battle/battles';
import { type Foe, monsters } from '../../battle/foes';
import { openOne } from '../../battle/modes';
import type { Chosen } from '../../battle/own';
import { heal } from '../../battle/wounds';
import { tables } from '../../data';
import { heroById } from '../../hero/heroes';
import { guestOf } from '../../people/guest';
import { personOf, strongest } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { gameDay, gameWeek, nextWeek } from '../days';
import { type Ally, allyOf, guestFor, heroesOnOffer, takeAlly, viewHeroes } from './lent';
import { place, rankedPerson, rankedPlayer, rewardOf } from './ranked';
import { checkOrder, choose, drawBuffs, lightOpen, pageOf, type Run, whoGoesOn } from './steps';

type Taken = camplongfight.TakenReward;

declare module '../../slice' {
  interface State {
    camp: {
      /**
       * The game week that the state belongs to; 0 until period() has run once, so that a new
       * player has no old week to close.
       */
      week: number;
      /** By camp: the best wave of each layer reached. */
      waves: Record<number, number[]>;
      /**
       * By camp, and kept when a week ends: a first win is paid once, even when the same camp
       * comes round again.
       */
      taken: Record<number, Taken[]>;
      isAuto: boolean;
      order: Record<number, number[]>;
      lent?: number;
      /**
       * Only the two ids are kept; guestFor() looks the hero up each time he is needed.
       */
      ally?: Ally;
      /** The day on which a friend's hero has fought last. */
      helped?: number;
      /** What is to be fought next. */
      run?: (Run & { level: number; wave: number }) | undefined;
    };
  }
}

const fresh = { week: 0, waves: {}, taken: {}, isAuto: false, order: {} };
/**
 * A function, so that each camp gets an array of its own: wave 5 in layer 1 and wave 2 in layer 2,
 * which furthest() reads as level 2, wave 2.
 */
const reached = () => [5, 2];

export const camp = slice('camp', () => fresh, {
  rich: () => ({ ...fresh, waves: { 1: reached(), 2: reached(), 3: reached(), 5: reached() } }),
});

const TYPE = 41;
/**
 * The same key goes to heal(), whoGoesOn() and the foe, so that all three speak of the same run's
 * wounds.
 */
const RUN = 'camp';
const NOT_REACHED = 2106;
const TOO_FEW = 2144;
const ALL_WON = 2145;
const HELPED = 2146;
const TOP = 3;
const Red = { FIGHT: 20805, REWARD: 20806, ALLY: 20807, LEND: 20808 } as const;

/**
 * Integer keys come in ascending order, so the camps follow each other in a circle: with camps 1,
 * 2, 3 and 5, week 6 gives index 6 % 4 = 2 and so camp 3. Another row in the table shifts the
 * circle, also for the stored week that period() looks back to.
 */
const CAMPS = Object.keys(tables.CampLongFightLayerCnf).map(Number);
/**
 * Position i in this list is layer i + 1 everywhere below. A camp that the table lacks is refused
 * here.
 */
const layersOf = (camp: number) => Object.values(tables.CampLongFightLayerCnf[camp] ?? refuse(9006));

/** Each week has its camp. */
const campOf = ({ world }: Player) => CAMPS[gameWeek(world) % CAMPS.length]!;

/**
 * Brings the state to the current week before it is used. The old camp is found from the stored
 * week, and the week is written only after endPeriod(), so nothing called in there may ask
 * period() again or it would go round without end.
 */
function period(player: Player) {
  const { state: { camp }, world } = player, week = gameWeek(world);
  if (camp.week && camp.week !== week) endPeriod(player, CAMPS[camp.week % CAMPS.length]!);
  camp.week = week;
  return camp;
}

/** The best layer that a wave was won in. */
function furthest({ state }: Player, camp: number) {
  // Nothing won gives index -1 and so level 0 with wave 0; callers take wave 0 as "has not won
  // here".
  const waves = state.camp.waves[camp] ?? [], level = waves.findLastIndex((wave) => wave > 0) + 1;
  return { level, wave: waves[level - 1] ?? 0 };
}

/** The layers reached: the one behind the last that was won is open. */
function levelsOf({ state }: Player, camp: number) {
  const waves = state.camp.waves[camp] ?? [], layers = layersOf(camp);
  // A layer is open only when the one before it was won to its last wave, so the open ones are an
  // unbroken row from layer 1.
  const isOpen = (i: number) => i === 0 || waves[i - 1] === layers[i - 1]!.Waves;
  return layers.flatMap((_, i) => (isOpen(i) ? [{ level: i + 1, maxWave: waves[i] ?? 0 }] : []));
}

// The ranking

function ranks(player: Player, camp: number): sent.camplongfight.Rank[] {
  // The total number of waves is reckoned from the first layer's count, which holds only while all
  // layers have equally many.
  const layers = layersOf(camp), own = furthest(player, camp), top = layers.length * layers[0]!.Waves;
  const others = strongest(50, TYPE + camp).map((person, i) => {
    // Three persons at a time share a distance, starting two waves below the top, and nobody falls
    // under 1. The distance is then split into layer and wave: with 10 waves a layer, 28 becomes
    // layer 3, wave 8, and 20 becomes layer 2, wave 10, not layer 3, wave 0.
    const far = Math.max(1, top - 2 - Math.floor(i / 3)), waves = layers[0]!.Waves, isTop = i < TOP;
    const heros = isTop ? [guestOf(person)] : [];
    return { ...rankedPerson(person), level: Math.ceil(far / waves), wave: ((far - 1) % waves) + 1, heros };
  });
  const mine = own.wave ? [{ ...rankedPlayer(player), ...own, heros: [] }] : [];
  // A layer outweighs its waves as long as it has fewer than 100 of them; equal distances are
  // ordered by score in place().
  return place([...others, ...mine], ({ level, wave }) => 100 * level + wave);
}

const ownRank = (player: Player, camp: number) =>
  furthest(player, camp).wave ? ranks(player, camp).find(({ uid }) => uid === rankedPlayer(player).uid) : undefined;

/** The first wins whose reward waits. */
function waiting({ state: { camp: { taken, waves } } }: Player, camp: number) {
  // Rewards are known by layer and wave together, as the same wave number occurs in several
  // layers.
  const isTaken = (at: number, no: number) => taken[camp]?.some(({ level, wave }) => level === at && wave === no);
  return layersOf(camp)
    .flatMap(({ Rewards }, i) => Object.keys(Rewards).map(Number).map((wave) => ({ level: i + 1, wave, reward: Rewards[wave]! })))
    .filter(({ level, wave }) => (waves[camp]?.[level - 1] ?? 0) >= wave && !isTaken(level, wave));
}

/** What the player has not taken is paid with his place. */
function endPeriod(player: Player, camp: number) {
  // The open rewards and the place are worked out before anything is changed, since both are read
  // from the waves and the taken list.
  const { taken, waves } = player.state.camp, left = waiting(player, camp);
  const place = rewardOf(tables.CampLongFightRankCnf, ownRank(player, camp)?.rank ?? 0);
  settle(player, camp);
  // Marked as taken before the payment, so the same first wins do not wait again when this camp
  // returns.
  taken[camp] = [...(taken[camp] ?? []), ...left.map(({ level, wave }) => ({ level, wave }))];
  payOut(player, [...left.map(({ reward }) => reward), ...(place ? [place] : [])].flatMap(drawReward));
  // The week has already turned, so campOf() gives the new camp: its waves from an earlier round
  // are emptied, while those of the camp just closed stay to be shown.
  waves[campOf(player)] = [];
}

// What the client knows

function tellReds(player: Player) {
  // period() must come first: it may empty the waves that the red points are reckoned from.
  const { ally, lent } = period(player), camp = campOf(player);
  lightOpen(player, {
    [Red.FIGHT]: !furthest(player, camp).wave, [Red.REWARD]: waiting(player, camp).length > 0, [Red.ALLY]: !ally, [Red.LEND]: !lent,
  });
}

function info(player: Player): sent.camplongfight.S2c_get_info {
  const { taken, isAuto, order, lent, ally } = period(player), camp = campOf(player);
  const helper = allyOf(ally), myRank = ownRank(player, camp);
  return {
    camp, levels: levelsOf(player, camp), takedReward: taken[camp] ?? [], autoStatus: isAuto ? 1 : 0, autoBuffOrder: order[camp] ?? [],
    allFriHero: heroesOnOffer(player), endTime: nextWeek(player.world), allyUsed: hasHelped(player) ? 1 : 0,
    ...(myRank && { myRank }), ...(lent && { aideHero: lent }), ...(helper && { allyHero: helper }),
  };
}

// The battles

const hasHelped = ({ state, world }: Player) => state.camp.helped === gameDay(world);

/** Who helps in this run: somebody fresh, or who has come along from its beginning. */
function guestsOf(player: Player) {
  // After the day's help is used, the friend's hero is still let in if the run has him noted as
  // its guest, so he can fight on to its end.
  const { ally, run } = player.state.camp, guest = ally && guestFor(ally);
  return guest && (run?.guest === guest.Id || !hasHelped(player)) ? [guest] : [];
}

/**
 * Builds the battle for the run's present wave, so camp.run must be set before. Camp, layer and
 * wave are held from here on, and a win is booked on them even if the week turns during the
 * battle.
 */
function foeOf(player: Player, buffs: readonly number[] = []): Foe {
  const { camp } = player.state, no = campOf(player), layers = layersOf(no);
  const { level, wave } = camp.run!, { Waves } = layers[level - 1]!;
  // Monsters are counted through all layers from 0: with 10 waves a layer, layer 2, wave 3 gives
  // 10 * 1 + 3 - 1 = 12.
  return {
    ...monsters(Waves * (level - 1) + wave - 1), run: RUN, buffs, step: { level, wave }, prize: [], guests: guestsOf(player),
    map: tables.CampLongFightCnf.BattleBG[no]!,
    ended(isWon) {
      if (!isWon) return;
      const waves = (camp.waves[no] ??= []), isLast = wave === Waves;
      // An earlier, better result in this layer is never lowered by repeating its first waves.
      waves[level - 1] = Math.max(wave, waves[level - 1] ?? 0);
      // Comes after the win is recorded, because this may turn the week and settle the run; that
      // is why the run is looked at again in the next line.
      tellReds(player);
      // After the very last wave the offer stays empty, so choose() refuses any further battle in
      // this run.
      if (!camp.run || (isLast && level === layers.length)) return;
      Object.assign(camp.run, isLast ? { level: level + 1, wave: 1 } : { wave: wave + 1 });
      camp.run.offer = drawBuffs(tables.CampLongFightBuffCnf);
    },
  };
}

/** So many heroes of its camps must begin a layer. */
function checkRule(player: Player, level: number, { owarlist, assist_id = 0 }: Chosen) {
  const { LimitCamp, LimitCount } = layersOf(campOf(player))[level - 1]!, guests = guestsOf(player);
  // A friend's hero is not among the player's own, so the guests are searched first and heroById()
  // is asked only for the rest.
  const noOf = (id: number) => guests.find(({ Id }) => Id === id)?.HeroNo ?? heroById(player, id).HeroNo;
  const all = [...owarlist.map(({ hero_id }) => hero_id), ...(assist_id ? [assist_id] : [])];
  if (all.filter((id) => LimitCamp.includes(tables.HeroData[noOf(id)]!.Camp)).length < LimitCount) refuse(TOO_FEW);
}

function begin(player: Player, { buff = 0, ...asked }: Partial<camplongfight.C2s_confirm_fight>) {
  const { camp } = player.state, run = choose(camp.run, buff), team = whoGoesOn(player, RUN, run.joined, asked);
  const { level, wave } = camp.run!;
  // whoGoesOn() may have moved the assist into the list at his old place, so the guest is looked
  // for in both.
  const ids = [...team.owarlist.map(({ hero_id }) => hero_id), team.assist_id ?? 0], guest = camp.ally?.hero;
  if (guest && ids.includes(guest) && run.guest !== guest) {
    if (hasHelped(player)) refuse(HELPED);
    // Must be noted before checkRule() and foeOf(): from the next line on the day's help counts as
    // used, and guestsOf() would otherwise leave him out.
    run.guest = guest;
    camp.helped = gameDay(player.world);
  }
  // The rule is asked only at a layer's first wave; later waves go on with whoever is still
  // standing.
  if (wave === 1) checkRule(player, level, team);
  return startAgain(player, openOne(player, TYPE, foeOf(player, [buff]), team));
}

/** The run is over: the player sees how far he has come. */
function settle(player: Player, no: number) {
  const { camp } = player.state, { run } = camp;
  camp.run = undefined;
  // A run that was only opened, without a battle, ends without a message.
  if (run?.hasBegun) player.push(1156, { ...furthest(player, no), rank: ownRank(player, no)?.rank ?? 0 });
}

export default handlers({
  enters: tellReds,

  everyMinute: tellReds,

  1127: info,

  1158(player) {
    period(player);
    return { camps: CAMPS.map((camp) => ({ camp, ...furthest(player, camp), isOpen: camp === campOf(player) ? 1 : 0 })) };
  },

  1124(player) {
    const camp = period(player), no = campOf(player), level = levelsOf(player, no).at(-1)!.level, { Waves } = layersOf(no)[level - 1]!;
    // The last open layer can be fully won only if no layer follows it, so this means the whole
    // camp is done.
    if (camp.waves[no]?.[level - 1] === Waves) refuse(ALL_WON);
    settle(player, no);
    heal(player, RUN);
    // A run begins at wave 1 of the furthest open layer, even if some of its waves were won
    // before. It has to be stored before foeOf() reads it.
    camp.run = { offer: drawBuffs(tables.CampLongFightBuffCnf), prize: [], level, wave: 1 };
    return { ...openOne(player, TYPE, foeOf(player)), buffs: camp.run.offer, level, wave: 1 };
  },

  1134: begin,

  1125(player, { assistReplace, level, wave, ...claim }) {
    // The run is read after ended(), so that level, wave and buffs are those a win has moved on
    // to.
    const { result, rinfo = [] } = ended(player, claim), { run } = player.state.camp;
    if (run) run.joined = assistReplace;
    return { result, level: run?.level ?? level, wave: run?.wave ?? wave, buffs: result === WON && run ? run.offer : [], rinfo };
  },

  1131(player) {
    const no = campOf(player);
    settle(player, no);
    return furthest(player, no);
  },

  1130(player, { camp, level, wave }) {
    const reward = layersOf(camp)[level - 1]?.Rewards[wave], taken = (player.state.camp.taken[camp] ??= []);
    const isTaken = taken.some((one) => one.level === level && one.wave === wave);
    // A wave without a reward, one already taken and one not yet reached all get the same refusal.
    if (!reward || isTaken || (player.state.camp.waves[camp]?.[level - 1] ?? 0) < wave) return refuse(NOT_REACHED);
    taken.push({ level, wave });
    showRewards(player, drawReward(reward));
    tellReds(player);
    return { camp, takedReward: taken };
  },

  1132(player, { cursor, count, camp }) {
    const myRank = ownRank(player, camp);
    return { camp, ranks: pageOf(ranks(player, camp), cursor, count), ...(myRank && { myRank }) };
  },

  1163: (_, { uid }) => viewHeroes(personOf(uid).uid),

  // Heroes of friends

  1133: (player) => ({ heros: heroesOnOffer(player) }),

  1128(player, { heroId }) {
    player.state.camp.lent = heroById(player, heroId).Id;
    tellReds(player);
    return { heroId };
  },

  1129(player, { owner, heroId }) {
    // The day's help is not given back by changing the hero, since helped stays as it is.
    const ally = (player.state.camp.ally = takeAlly(player, owner, heroId));
    tellReds(player);
    return { allyHero: allyOf(ally)! };
  },

  1126: (_, { owner, heroId }) => ({ ...viewHeroes(owner), heroId }),

  // Buffs that are chosen by themselves

  2550({ state: { camp } }, { autoStatus }) {
    camp.isAuto = autoStatus === 1;
    return { autoStatus: camp.isAuto ? 1 : 0 };
  },

  2549({ state }, { camp, autoBuffOrder = [] }) {
    // Called only for its refusal of an unknown camp, before anything is stored under that number.
    layersOf(camp);
    checkOrder(tables.CampLongFightBuffCnf, autoBuffOrder);
    state.camp.order[camp] = [...autoBuffOrder];
    return { camp, autoBuffOrder };
  },
});

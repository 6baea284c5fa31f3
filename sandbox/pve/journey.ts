/*
 * Runs the map adventure, in which a stage is a row of places with battles, chests and helpers.
 * Which places are open follows from the stage and its list of done places, so statesOf works it
 * out afresh for each request. Battles come in through journeyFoe, chests and helpers through the
 * handlers, and success at a place ends in pass, which marks it as done and paid. A reset or a
 * move to another stage goes through enter, which clears the progress but keeps the record of
 * payments.
 */
import type { adventure as asked, sent } from '../../build/types/messages';
import type { EctypData } from '../../build/types/tables';
import { Random } from '../../src/engine/core/random';
import { drawReward, handOver } from '../bag/rewards';
import { drawMonsters } from '../battle/draw';
import { alike, type Foe } from '../battle/foes';
import { fights } from '../battle/modes';
import { ready } from '../battle/ready';
import { heal } from '../battle/wounds';
import { tables } from '../data';
import { guestOf } from '../people/guest';
import { personOf } from '../people/people';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { tellProgress } from './trials';

declare module '../slice' {
  interface State {
    /** The map adventure. */
    journey: {
      stage: number;
      /** The places of the stage that are behind the player. */
      done: number[];
      /** What has paid already, as "stage place": nothing pays twice. */
      paid: string[];
      /**
       * Drawn once and kept until the stage is entered again, so that the list cannot be rerolled
       * by asking twice.
       */
      offered: number[];
      hired: number[];
    };
  }
}

export const journey = slice('journey', () => ({ stage: 1, done: [], paid: [], offered: [], hired: [] }), {
  rich: () => ({ stage: 1, done: [1, 2, 3], paid: ['1 1', '1 2', '1 3'], offered: [], hired: [] }),
});

const RUN = 'adventure';
const TYPE = 1;
const CHAPTER = 1;
const Kind = { BATTLE: 1, CHEST: 2, HELPER: 3, LAST: 4 } as const;
const State = { CLOSED: 0, OPEN: 1, DONE: 2 } as const;
/** The numbers of what the client reads. */
const Attr = { TYPE: 0, STAGE: 1, CHAPTER: 2, FOUND: 21, CHAPTER_2: 28, STAGE_2: 29 } as const;
const OFFERED = 4;

type Place = EctypData['Places'][number];

/**
 * The row is looked up under the one TYPE and CHAPTER that are in use here; an unknown stage ends
 * in refusal 3221, so callers get a row without checking.
 */
const stageOf = (stage: number): EctypData => tables.EctypData[TYPE]![CHAPTER]![stage] ?? refuse(3221);
const isFight = ({ Kind: kind }: Place) => kind === Kind.BATTLE || kind === Kind.LAST;

/** How far the player has come on his way, for the menu. */
export const journeyEnd = ({ state: { journey } }: Player): sent.login.TrainAdvent => ({
  ectype_tpye: TYPE, chapter_no_end: CHAPTER, ectype_no_end: journey.stage,
});

/** The state of each place: what lies before the next battle can be passed by, and be taken until he leaves the stage. */
function statesOf({ state: { journey } }: Player): number[] {
  const { Places } = stageOf(journey.stage);
  // Ids count from 1 and indexes from 0, hence i + 1. With chest, battle, chest, last battle and
  // nothing done, next is 1: the first two places are open and the others closed. Once all battles
  // are won next is -1, and whatever is not done is open.
  const isDone = (i: number) => journey.done.includes(i + 1), next = Places.findIndex((place, i) => isFight(place) && !isDone(i));
  return Places.map((_, i) => (isDone(i) ? State.DONE : next < 0 || i <= next ? State.OPEN : State.CLOSED));
}

function openPlace(player: Player, id: number, ...kinds: number[]): Place {
  // An id of 0 or one past the end finds no place and is refused like a closed, finished or wrong
  // kind of place. The handlers call this before they change anything.
  const place = stageOf(player.state.journey.stage).Places[id - 1];
  return place && kinds.includes(place.Kind) && statesOf(player)[id - 1] === State.OPEN ? place : refuse(3222);
}

/** What a place gives, once. */
function payOf({ state: { journey } }: Player, id: number): number | undefined {
  // Undefined means either that the place has paid already or that it has no reward; journeyFoe
  // looks at paid itself to tell the two apart.
  return journey.paid.includes(`${journey.stage} ${id}`) ? undefined : stageOf(journey.stage).Places[id - 1]!.Reward;
}

function pass({ state: { journey } }: Player, id: number) {
  const key = `${journey.stage} ${id}`;
  // There is no check for duplicates here, because callers have made sure that the place is still
  // open. The key can be present from an earlier run through the stage, so that one is checked.
  journey.done.push(id);
  if (!journey.paid.includes(key)) journey.paid.push(key);
}

function told(player: Player): sent.adventure.S2c_info {
  const { journey } = player.state, { Places } = stageOf(journey.stage), states = statesOf(player);
  // Taken from the payments and not from done, so after a reset the rewards of earlier runs are
  // still listed.
  const found = Places.flatMap(({ Reward }, i) => (Reward && journey.paid.includes(`${journey.stage} ${i + 1}`) ? [Reward] : []));
  const attrs = { [Attr.TYPE]: [TYPE], [Attr.STAGE]: [journey.stage], [Attr.CHAPTER]: [CHAPTER], [Attr.FOUND]: found };
  return {
    attrs: Object.entries(attrs).map(([no, value]) => ({ no: Number(no), value })),
    places: Places.map(({ x, y }, i) => ({ id: i + 1, x, y, state: states[i]! })),
    helpers: journey.hired.map((uid) => guestOf(personOf(uid))),
  };
}

/** Who waits at a place; without one at the next. */
function journeyFoe(player: Player, { map_id = 0, x = 0, y = 0 }: Partial<asked.C2s_battle> = {}): Foe {
  const { stage, hired } = player.state.journey, { Places } = stageOf(stage), states = statesOf(player);
  // At most one battle is open at a time, the first that is not done, so without a map_id the
  // search lands on it. The coordinates are compared only when a map_id is given.
  const i = Places.findIndex((place, at) => isFight(place) && states[at] === State.OPEN && (!map_id || (place.x === x && place.y === y)));
  if (i < 0 || (map_id && map_id !== stage)) refuse(3222);
  // Read before the battle, since a win marks the place as paid. A place that has paid gets an
  // empty prize, an unpaid reward is drawn, and with neither the prize is left out.
  const { Grade = 1, Kind: kind } = Places[i]!, id = i + 1, reward = payOf(player, id), isPaid = player.state.journey.paid.includes(`${stage} ${id}`);
  ready();
  // The seed depends on stage and place alone, 203 for place 3 of stage 2, so asking again starts
  // the same random sequence.
  const lineup = drawMonsters(new Random(100 * stage + id), { grade: Grade, count: kind === Kind.LAST ? 5 : 3, boss: false });
  return {
    lineup, run: RUN, place: `${stage}-${id}`, ...(hired.length && { guests: hired.map((uid) => guestOf(personOf(uid))) }),
    // Without a reward of its own a first win brings what all battles do.
    ...((isPaid || reward) && { prize: reward ? drawReward(reward) : [] }),
    outcome: (isWon) => ({ adventure: { map_id: stage, x: Places[i]!.x, y: Places[i]!.y, result: isWon ? 1 : 0 } }),
    // The stage may have begun anew meanwhile.
    counts: () => player.state.journey.stage === stage && statesOf(player)[i] === State.OPEN,
    // A defeat records nothing, and the place stays open for another try.
    ended: (isWon) => void (isWon && pass(player, id)),
  };
}

/** The stage begins anew, or another one. What was not found can be found then. */
function enter(player: Player, stage: number) {
  // Called for its refusal: an unknown stage must stop here, before the progress is cleared. The
  // assignment below leaves paid out, so a repeated stage does not pay again.
  stageOf(stage);
  Object.assign(player.state.journey, { stage, done: [], offered: [], hired: [] });
  heal(player, RUN);
  tellProgress(player);
  return told(player);
}

function isHere({ state }: Player, { ectype_tpye, ectype_no }: asked.C2s_reset) {
  if (ectype_tpye !== TYPE || ectype_no !== state.journey.stage) refuse(3221);
}

export const battles = fights({ 10: { asked: 364, foe: journeyFoe } });

export default handlers({
  3221: told,

  389(player, stage) {
    isHere(player, stage);
    return enter(player, stage.ectype_no);
  },

  390(player, stage) {
    isHere(player, stage);
    // In a stage without a last battle this gives 0, which is no place id, and the check below
    // refuses.
    const { Places } = stageOf(stage.ectype_no), last = Places.findIndex((place) => place.Kind === Kind.LAST) + 1;
    if (!player.state.journey.done.includes(last)) refuse(3223);
    const next = stage.ectype_no + 1;
    // Behind the last stage of the table the way starts over at stage 1.
    return enter(player, tables.EctypData[TYPE]![CHAPTER]![next] ? next : 1);
  },

  3222(player, { id }) {
    openPlace(player, id, Kind.CHEST);
    // Must be read before pass, which marks the place as paid and would turn the reward into
    // undefined.
    const reward = payOf(player, id);
    pass(player, id);
    return { info: told(player), rinfo: reward ? handOver(player, drawReward(reward)) : [] };
  },

  3223(player) {
    const { journey } = player.state;
    if (!journey.offered.length) journey.offered = alike(player, journey.stage).slice(0, OFFERED).map(({ uid }) => uid);
    return { heros: journey.offered.map((uid) => guestOf(personOf(uid))) };
  },

  3224(player, { heroId }) {
    // Without a helper in the stage this is 0, and openPlace refuses it.
    const { journey } = player.state, place = stageOf(journey.stage).Places.findIndex(({ Kind: kind }) => kind === Kind.HELPER) + 1;
    openPlace(player, place, Kind.HELPER);
    // The client names a hero, while the state keeps the uids of the people who lend them. If
    // nobody was offered yet, nothing matches and the request is refused.
    const uid = journey.offered.find((one) => guestOf(personOf(one)).Id === heroId) ?? refuse(3224);
    journey.hired.push(uid);
    pass(player, place);
    return told(player);
  },
});

/*
 * Records the spirits a player has had by sub kind, and turns activated stars and completed sets
 * into attributes. `noteStars` feeds the record from the bag and sets the red tips; it runs on
 * entering, every minute and around the requests that raise a star or take a fetter. `atlasLift`
 * reads the same cards and fetters to work out what they give.
 */
import type { sent } from '../../build/types/messages';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { liftOf, lifts } from '../hero/lifts';
import { showRedTips } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { gain } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { isSpirit } from './spirits';

type Card = sent.elfatlas.Card;

declare module '../slice' {
  interface State {
    atlas: { cards: Card[]; fetters: number[] };
  }
}

export const atlas = slice('atlas', () => ({ cards: [], fetters: [] }));

const CARD_RED = 25701, FETTER_RED = 25702;

/**
 * A card that is merely known has `actStar` 0 and does not count yet.
 */
const isActive = (player: Player, kind: number) => player.state.atlas.cards.some(({ subKind, actStar }) => subKind === kind && actStar > 0);

/**
 * An id that is not in the table is refused with 1306; one that is already taken just gives false.
 */
function isReady(player: Player, id: number): boolean {
  const { SubKinds } = tables.ElfFetter[id] ?? refuse(1306);
  return !player.state.atlas.fetters.includes(id) && SubKinds.every((kind) => isActive(player, kind));
}

/** The atlas keeps the highest star of each creature that the player has ever had. */
export function noteStars(player: Player): void {
  // Cards are added or raised here but not lowered, so a spirit that leaves the bag keeps its
  // `topStar`.
  const { bag, atlas: { cards } } = player.state;
  for (const { ItemNo } of bag.items) {
    if (!isSpirit({ ItemNo })) continue;
    const { SubKind: subKind, Star = 1 } = tables.ItemData[ItemNo]!;
    // Items of one sub kind share a card: stars 2 and 4 in the bag end as one card with `topStar`
    // 4.
    const card = cards.find((one) => one.subKind === subKind);
    if (!card) cards.push({ subKind, actStar: 0, topStar: Star });
    else if (card.topStar < Star) card.topStar = Star;
  }
  showRedTips(player, {
    [CARD_RED]: cards.some(({ actStar, topStar }) => actStar < topStar),
    [FETTER_RED]: Object.keys(tables.ElfFetter).some((id) => isReady(player, Number(id))),
  });
}

/** All that active cards and fetters give. */
export const atlasLift = lifts(({ state: { atlas: { cards, fetters } } }) => {
  // Stars count from 1 and the list from 0, so `actStar` 3 reads entry 2. Cards at 0 must be
  // filtered out first, as they would read entry -1.
  return liftOf([
    ...cards.filter(({ actStar }) => actStar).map(({ subKind, actStar }) => tables.ElfLotteryAtlas[subKind]!.Star[actStar - 1]!.AttrNo),
    ...fetters.map((id) => tables.ElfFetter[id]!.AttrNo),
  ].map((no) => tables.ElfAtlasAttr[no]!));
});

export default handlers({
  enters: noteStars,
  everyMinute: noteStars,

  1593: (player) => {
    noteStars(player);
    const { cards, fetters } = player.state.atlas;
    return { cards, fidList: fetters };
  },

  1594: ({ state }) => ({ fetters: state.atlas.fetters.map((id) => ({ id })) }),

  /** One star more. */
  1596: (player, { subKind }) => {
    noteStars(player);
    const card = player.state.atlas.cards.find((one) => one.subKind === subKind) ?? refuse(1305);
    // Without the -1 this is the next star: a card at 2 reads entry 2, the third star. Past the
    // last star there is no entry, and the request is refused.
    const star = tables.ElfLotteryAtlas[subKind]?.Star[card.actStar];
    if (!star || card.actStar >= card.topStar) refuse(1305);
    lifting(player, () => card.actStar++);
    gain(player, 'SoulPower', star.SendSoul);
    // The raised star may have caught up with `topStar` or made a fetter ready, so the tips are
    // worked out again.
    noteStars(player);
    return { card };
  },

  1595: (player, { id }) => {
    if (!isReady(player, id)) refuse(1306);
    lifting(player, () => player.state.atlas.fetters.push(id));
    noteStars(player);
    return { fetter: { id } };
  },
});

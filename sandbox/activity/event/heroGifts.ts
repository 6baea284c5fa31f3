/*
 * Opens gifts step by step as the star rank of one hero rises: at each tier a free part to take
 * and a pack to buy. The tab's type gives the family, and the family decides the hero, the packs
 * and the rows they are sold under. Free parts are asked for through `take`, while packs go
 * through `check` and then `deliver` of their sale. Both sides read the rank afresh from the
 * player's heroes and keep their marks in the same `Own`.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward, payOut, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers, type Sale, sells } from '../../rules';
import { Activity } from '../Activity';
import type { Bought } from '../goods';
import type { TabRow } from '../theme';

interface Own {
  /** The star ranks whose free part is taken, and how often each pack was bought. */
  taken: number[];
  /**
   * Keyed by the place of the tier, unlike `taken`, which holds the ranks themselves.
   */
  bought: Bought;
}

/** In each family of events they are for another hero. */
const heroes = [1012, 1002, 1025];
/**
 * The result indexes `heroes` and `BOUGHT`, so these two lists must keep the same order.
 */
const familyOf = ({ act_type }: TabRow) => Math.floor(act_type / 1000);
/** By the star rank that opens them. */
const tiers = [{ rare: 4, limit: 1 }, { rare: 6, limit: 2 }, { rare: 9, limit: 2 }, { rare: 12, limit: 1 }];
/**
 * Free parts depend on the tier alone, 12490 to 12493, whatever the family.
 */
const free = (place: number) => drawReward(12490 + place);
/** Each family has packs of its own, and rows in `PayData` for them. */
const pack = (family: number, place: number) => drawReward(12500 + 10 * family + place);
/**
 * Four rows a family: family 2, place 3 gives 3180 + 8 + 3 = 3191. Another tier would shift the
 * rows of the later families.
 */
const payOf = (family: number, place: number) => 3180 + tiers.length * family + place;

/**
 * Of several copies of the hero the highest counts; the leading 0 is the answer when he has none.
 */
const rareOf = ({ state }: Player, hero: number) =>
  Math.max(0, ...state.heroes.list.filter(({ HeroNo }) => HeroNo === hero).map(({ Rare }) => Rare));
const leftOf = ({ bought }: Own, place: number) => tiers[place]!.limit - (bought[place] ?? 0);

/** Gifts for a hero: his star rank opens them. */
export const heroGifts = new Activity({
  kind: 133, places: { stars: 4, lantern: 5, heart: 4 },
  name: '英雄厚礼', help: 4780, image: 'event_hero', own: (): Own => ({ taken: [], bought: {} }),
  reds: {
    // Only free parts light it; a pack that can still be bought does not.
    35017: (player, { taken }, tab) => tiers.some(({ rare }) => rareOf(player, heroes[familyOf(tab)]!) >= rare && !taken.includes(rare)),
  },
  tell(player, own, tab) {
    const family = familyOf(tab), heroNo = heroes[family]!;
    return {
      heroNo, heroRare: rareOf(player, heroNo),
      list: tiers.map(({ rare }, i): sent.themeactivity.HeroGift => ({
        heroRare: rare, freeTaked: Number(own.taken.includes(rare)), count: leftOf(own, i), chongzhiId: payOf(family, i),
        freeReward: free(i), buyReward: pack(family, i),
      })),
    };
  },
});

function take(player: Player, { heroRare, ...question }: { themeact_no: number; tab_no: number; heroRare: number }): object {
  // The rank must be that of a tier exactly: 6 finds place 1, while 5 finds nothing and is
  // refused.
  const { tab, own: { taken } } = heroGifts.asked(player, question), place = tiers.findIndex(({ rare }) => rare === heroRare);
  if (place < 0 || rareOf(player, heroes[familyOf(tab)]!) < heroRare) refuse(5240);
  // What was taken before is only shown again.
  if (taken.includes(heroRare)) return {};
  // Noted before the light is worked out, which would otherwise still see this part as open.
  taken.push(heroRare);
  showRewards(player, free(place));
  heroGifts.light(player);
  return {};
}

/**
 * The push that reports a purchase differs by family.
 */
const BOUGHT = [1520, 1427, 2182] as const;

function saleOf(family: number, place: number): Sale {
  const id = payOf(family, place), ownOf = (player: Player) => {
    const tab = heroGifts.tabs(player).find((one) => familyOf(one) === family);
    return tab && heroGifts.ownOf(player, tab);
  };
  return {
    check(player) {
      const own = ownOf(player) ?? refuse(8150);
      // The rank is tested here as well, since a pack can be ordered without the list that `tell`
      // sends.
      if (rareOf(player, heroes[family]!) < tiers[place]!.rare) refuse(5240);
      if (leftOf(own, place) <= 0) refuse(5202);
    },
    deliver(player) {
      const own = ownOf(player);
      // The mark needs a running tab, but the pack below is paid out even if the event is gone.
      if (own) own.bought[place] = (own.bought[place] ?? 0) + 1;
      payOut(player, pack(family, place));
      player.push(BOUGHT[family]!, { chongzhiId: id });
    },
  };
}

export const goods = sells(Object.fromEntries(
  heroes.flatMap((_, family) => tiers.map((__, i) => [payOf(family, i), saleOf(family, i)])),
));

export default handlers({
  1521: heroGifts.answer,
  1428: heroGifts.answer,
  1519: take,
  1426: take,
  2183: take,

  // The light depends on the hero's rank, so it is worked out anew here.
  grows: (player) => heroGifts.light(player),
});

import { tables } from '../../sandbox/data';
import { type Hero, strengthOf } from '../../sandbox/hero/heroes';
import { lineupsOf } from '../../sandbox/hero/lineup';
import { ItemKind } from '../../src/records/itemKinds';
import type { Life } from './Life';

/** What he summons with: tickets, and diamonds for the better ones. */
const [BASIC, ADVANCED] = [11, 13];
/**
 * With 2700 diamonds or more, summon asks for ten of the better ones even without tickets.
 */
const [TICKET, BETTER_TICKET, DIAMONDS] = [10001, 10003, 2700];
const CARD = 101;
/** Boxes in which the player finds the fragments of his choice. */
const CHOICE = 10037;
/**
 * 29 fragments of a kind stay in the bag; from 30 on all of them are used in one request.
 */
const MERGED = 30;
const FIGHTERS = 5;
/** Places of gear. */
const DRESS = [301, 302, 303, 304];

/** How a player of some sense makes his heroes stronger with all that he has. */
export class Growth {
  constructor(private readonly life: Life) {}

  /**
   * The order matters: open, choose and summon bring in what raise can eat, lineUp picks from the
   * ranks that raise has reached, and dress and level spend only on the team that lineUp has set.
   */
  all(): void {
    this.open();
    this.choose();
    if (this.life.habits.draws) this.summon();
    // `some` stops at the first success, and the ranking is then made anew, so the strongest hero
    // has the first try each time. It ends when a whole pass lifts nobody.
    while (this.byRank().some((hero) => this.raise(hero)));
    this.lineUp();
    this.dress();
    this.level();
  }

  private get list(): Hero[] {
    return this.life.state.heroes.list;
  }

  /**
   * In the order of the line-up. A place whose hero is not in the list is dropped. The array is a
   * new one, so level can sort it without moving anybody.
   */
  get team(): Hero[] {
    return this.life.state.lineup.owarlist.flatMap(({ hero_id }) => this.list.find(({ Id }) => Id === hero_id) ?? []);
  }

  private amount(no: number): number {
    return this.life.state.bag.items.reduce((sum, { ItemNo, Amount }) => sum + (ItemNo === no ? Amount : 0), 0);
  }

  private byRank(): Hero[] {
    const score = new Map(this.list.map((hero) => [hero, strengthOf(this.life.player, hero, 1).score]));
    // Star rank goes before everything: rank 5 at level 1 stands ahead of rank 4 at level 60. The
    // level decides only between equal scores.
    return [...this.list].sort((a, b) => b.Rare - a.Rare || score.get(b)! - score.get(a)! || b.Grade - a.Grade);
  }

  /** Who stands in a line-up has to stay. */
  private isFree({ Id }: Hero): boolean {
    return !lineupsOf(this.life.player, Id).length;
  }

  private open() {
    // A copy, because opening things changes the bag during the loop.
    for (const { ItemNo, Amount } of [...this.life.state.bag.items]) {
      const { CanUse, Kind, RelaKey } = tables.ItemData[ItemNo]!, isWhole = Kind !== ItemKind.FRAGMENT || Amount >= MERGED;
      if (CanUse === 1 && !RelaKey?.ChoseAward && isWhole) this.life.ask('boxes', 47, { itemno: ItemNo, use_cnt: Amount });
    }
    // Asks for each reward without checking whether it is due: a refusal is rolled back in
    // Life.ask and changes nothing.
    for (const id of Object.keys(tables.CamPassReward)) this.life.ask('heroes of the campaign', 3006, { reward_id: Number(id) });
  }

  /** Fragments of those who fight, the strongest first. */
  private choose() {
    const { RewardNo, ChoseCost = 1 } = tables.ItemData[CHOICE]!.RelaKey!, offered = tables.RewardData[RewardNo!]!.flat();
    // Seven boxes at a cost of two make three choices, and one box is left over.
    const cnt = Math.floor(this.amount(CHOICE) / ChoseCost);
    if (!cnt) return;
    const heroOf = (no = 0) => tables.ItemData[no]!.RelaKey!.MergeHeroNo, own = this.byRank().map(({ HeroNo }) => HeroNo);
    // The strongest hero gives 1. One he does not own gives -1 + 1 = 0 and so Infinity, which puts
    // him last; if he owns none of those offered, the first in the table is taken.
    const rankOf = (no?: number) => own.findIndex((one) => one === heroOf(no)) + 1 || Infinity;
    const [best] = offered.toSorted((a, b) => rankOf(a.ItemNo) - rankOf(b.ItemNo));
    this.life.ask('boxes', 632, { item_no: CHOICE, citem: [{ tagtype: 'item', no: best!.ItemNo, cnt }] });
  }

  private summon() {
    // A refusal gives undefined, which ends the loops below even when the amounts would allow
    // another draw.
    const { life, list } = this, draw = (lotteryId: number, num: number) => life.ask('summoning', 247, { lotteryId, num });
    const common = list.filter((one) => one.Rare === 1 && one.Grade === 1 && this.isFree(one)).map(({ Id }) => Id);
    // Makes room for ten more: 95 heroes with 100 places are too many. Only heroes of rank 1 and
    // level 1 outside all line-ups go.
    if (list.length + 10 > life.number('HeroGridCnt') && common.length) life.ask('dismissals', 119, { hero_ids: common });
    for (const id of [BASIC, ADVANCED]) if ((life.state.tavern.freeAt[id] ?? 0) <= life.world.now) draw(id, 1);
    while (this.amount(TICKET) >= 10 && draw(BASIC, 10));
    while ((this.amount(BETTER_TICKET) >= 10 || life.number('RealYuanBao') >= DIAMONDS) && draw(ADVANCED, 10));
    // Ten at once bring no more than one after the other.
    while (this.amount(BETTER_TICKET) && draw(ADVANCED, 1));
  }

  /** Lifts a hero by a star rank, if there is enough for him to eat. */
  private raise(hero: Hero): boolean {
    const campOf = ({ HeroNo }: Hero) => tables.HeroData[HeroNo]!.Camp, camp = campOf(hero);
    const { NeedHero } = tables.HeroUpRare[hero.Rare]![camp]!;
    if (!NeedHero || hero.Rare >= tables.HeroData[hero.HeroNo]!.MaxRare) return false;
    // `free` and `cards` are working copies. Nothing is spent before the request at the end, so
    // giving up halfway costs nothing.
    const free = this.list.filter((one) => one !== hero && this.isFree(one)), hlist: number[] = [];
    const cards = this.life.state.bag.items.flatMap(({ ItemNo, Amount }) => {
      const { SubKind, RelaKey } = tables.ItemData[ItemNo]!, suits = SubKind === CARD && RelaKey?.Camp?.includes(camp);
      return suits ? [{ itemNo: ItemNo, rare: RelaKey!.Rare!, left: Amount, cost: 0 }] : [];
    });
    // Kind 1 wants the same hero, kind 3 takes anybody, and other kinds want the same camp. The
    // lowest kind comes first, so that a looser need does not eat the copy that a strict one
    // depends on.
    for (const [kind, rare, count] of NeedHero.toSorted(([a], [b]) => a - b)) {
      for (let i = 0; i < count; i++) {
        const isRight = (one: Hero) => (kind === 1 ? one.HeroNo === hero.HeroNo : kind === 3 || campOf(one) === camp);
        const eaten = free.findIndex((one) => one.Rare === rare && isRight(one));
        const card = cards.find((one) => kind !== 1 && one.rare === rare && one.left > one.cost);
        // Heroes are eaten before cards, and splice keeps one from being counted twice. Cards
        // never stand in for the same hero.
        if (eaten >= 0) hlist.push(free.splice(eaten, 1)[0]!.Id);
        else if (card) card.cost++;
        else return false;
      }
    }
    const ilist = cards.filter(({ cost }) => cost).map(({ itemNo, cost }) => ({ itemNo, cost }));
    return !!this.life.ask('star ranks', 52, { list: [{ id: hero.Id, hlist, ilist }] });
  }

  /** The best five, guards in front. Who makes room is reset; when that is not possible any more, nobody changes. */
  private lineUp() {
    const { life, team } = this, seen = new Set<number>();
    // One of each hero: `add` returns the set, which counts as true, so the first and strongest
    // copy stays and later ones drop out.
    const best = this.byRank().filter(({ HeroNo }) => !seen.has(HeroNo) && seen.add(HeroNo)).slice(0, FIGHTERS);
    const out = team.filter((hero) => !best.includes(hero) && hero.Grade > 1);
    // With two to reset and one reset left, the old line-up stays. Heroes at level 1 need no reset
    // and do not count.
    if (best.every((hero) => team.includes(hero)) || (out.length && life.ask('resets', 740).left_cnt < out.length)) return;
    best.sort((a, b) => tables.HeroData[a.HeroNo]!.Career - tables.HeroData[b.HeroNo]!.Career);
    life.state.lineup.owarlist = best.map(({ Id }, i) => ({ hero_id: Id, pos: i + 1 }));
    for (const { Id } of out) life.ask('resets', 117, { hero_id: Id });
  }

  /** The best pieces for those who fight; the others are forged. */
  private dress() {
    for (const place of DRESS) {
      // A function, as each request can change who wears what.
      const pieces = () => this.life.state.bag.items.filter(({ ItemNo }) => tables.ItemData[ItemNo]!.SubKind === place);
      if (!pieces().some(({ WearId }) => !WearId)) continue;
      for (const { Id } of this.team) {
        const worn = pieces().find(({ WearId }) => WearId === `${Id}`)?.ItemNo ?? 0;
        // The higher item number counts as better: with 3 worn and 2 and 5 free he takes 5, with
        // only 2 free he keeps 3.
        const [best] = pieces().filter(({ WearId, ItemNo }) => !WearId && ItemNo > worn).sort((a, b) => b.ItemNo - a.ItemNo);
        if (best) this.life.ask('gear', 50, { id: Id, equip_id: best.Id });
      }
      this.life.ask('gear', 520, { sub_kind: place });
    }
  }

  /** The lowest first, in large steps while they are paid for. */
  private level() {
    for (const upgrade of [20, 5, 1]) {
      // The team is sorted anew for each step, and if the lowest cannot rise, the next one is
      // tried. A step size is done when all are refused, and the smaller one spends what is left.
      const rise = () => this.team.sort((a, b) => a.Grade - b.Grade).some(({ Id }) => this.life.ask('levels', 48, { id: Id, upgrade }));
      while (rise());
    }
  }
}

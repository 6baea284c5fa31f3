import type { sent } from '../../build/types/messages';
import { Random } from '../../src/engine/core/random';
import { find, settle, startAgain } from '../../sandbox/battle/battles';
import { fight, secondsOf } from '../../sandbox/battle/fight';
import { deal, modeOf, openOne } from '../../sandbox/battle/modes';
import { tables } from '../../sandbox/data';
import type { Hero } from '../../sandbox/hero/heroes';
import { openFunctions } from '../../sandbox/main/functions';
import type { Player } from '../../sandbox/Player';
import { levelOf, levels } from '../../sandbox/pve/levels';
import { floorRow } from '../../sandbox/pve/tower';
import { Refusal } from '../../sandbox/Refusal';
import { numberOf } from '../../sandbox/role/role';
import { Rules } from '../../sandbox/rules';
import { priceOf } from '../../sandbox/shop/orders';
import { Store } from '../../sandbox/Store';
import { World } from '../../sandbox/World';
import { choose } from '../../src/welfare/bounty/bountyRules';
import { fightBosses, fightForLegion } from './bosses';
import { visitEvents } from './events';
import { Growth } from './Growth';
import { Guild } from './Guild';

/** How somebody plays. */
export interface Habits {
  /** His luck. */
  seed: number;
  /** Does he summon heroes? */
  draws: boolean;
}

/** By where it comes from, what came and went: moneys by their keys, items by their numbers. */
export type Flows = Map<string, Map<string, number>>;

/** A tab of an event, as questions name it. */
export type Tab = { themeact_no: number; tab_no: number };

/** Types of fights. */
const [CAMPAIGN, TOWER, REALM] = [1, 17, 19];
const MAIN_TOWER = 5;
const TOWER_FUNCTION = 1005;
const BOUNTY_FUNCTION = 1009;
/** A bounty that nobody has taken up. */
const OFFERED = 1;
/** The tasks that fill the order of spirits. */
const ORDER_TASKS = [44, 45];
/** Those of the order of all platforms. */
const LEAGUE_TASKS = 67;
/** Of the day, of the week, achievements, advance tasks, and what the levels of the campaign bring everybody. */
const TASKS = [1, 2, 3, 4, 35];
const WON = 1;
const ALL = 2;
/** Between two battles he looks around so long. */
const MENUS = 20;
/** It is there in each room, and not the hardest. */
const SEAT = 6;
const GOLD_PRICE = 1;
/** He buys what costs a small part of his gold. */
const SPARE = 5;
/** Between two contests for pillars, and how long one takes. */
const PAUSE = 300;
const CONTEST = 1200;
const PILLARS = [55, 56];
const ACCOUNT = 'somebody';
const UID = 100_001;
/** A Monday at nine in China. */
const MORNING = Date.UTC(2027, 0, 4, 1) / 1000;
const HOUR = 3600;
const DAY = 24 * HOUR;
const MONEYS = ['Cash', 'HeroExp', 'RealYuanBao', 'FriendShip', 'RiskPebble', 'TheForce', 'ClubCash', 'FEAST_COIN', 'OreCoin'];

/** A player who lives by rules, without a client: what he does are the questions that a client would ask. */
export class Life {
  /** Seconds that he has played. */
  played = 0;
  private flows: Flows = new Map();
  private readonly growth = new Growth(this);
  private readonly guild = new Guild(this);

  private constructor(readonly habits: Habits, readonly world: World, readonly player: Player) {
    const { role } = player.state;
    role.texts.Name = '某人';
    role.numbers.Uid = UID;
    // Guilds know their members by that.
    world.state.accounts[UID] = ACCOUNT;
    for (const { enters } of world.rules.times) enters?.(player);
    world.commit();
  }

  /** All chance in this process follows from his seed. */
  static async begin(habits: Habits): Promise<Life> {
    const chance = new Random(habits.seed);
    Math.random = () => chance.next();
    const clock = { now: () => 1000 * MORNING, after: () => {}, everyMinute: () => () => {} };
    const world = new World({ clock, store: new Store(null), rules: await Rules.load() });
    return new Life(habits, world, world.player(ACCOUNT));
  }

  get state() {
    return this.player.state;
  }

  /** Has he won all levels of the campaign? */
  get isAtEnd(): boolean {
    return !!levels()[this.state.campaign.won]!.Closing;
  }

  number(key: string): number {
    return numberOf(this.player, key);
  }

  /** Those who fight for him. */
  get team(): Hero[] {
    return this.growth.team;
  }

  /** "4/60 2/58": their star rank and level. */
  get heroes(): string {
    return this.team.map(({ Rare, Grade }) => `${Rare}/${Grade}`).join(' ');
  }

  /** Lets time pass, in which he plays or not. */
  pass(seconds: number, isPlaying = true): void {
    if (isPlaying) this.played += seconds;
    this.world.state.clock.ahead += seconds;
    for (const { everyMinute } of this.world.rules.times) everyMinute?.(this.player);
    // A refusal takes back what was not kept, and with it the time.
    this.world.commit();
  }

  /** He is away until that hour of China's clock. */
  waitFor(hour: number): void {
    const now = this.world.now + 8 * HOUR;
    this.pass(DAY - ((now - hour * HOUR) % DAY), false);
  }

  /** Asks the server; undefined when it refuses. What it brings and takes is written down under that name. */
  ask(source: string, id: number, body: object = {}): any {
    return this.note(source, () => this.world.rules.inside[id]!(this.player, body) ?? {});
  }

  /** What came and went since this was asked last. */
  takeFlows(): Flows {
    const { flows } = this;
    this.flows = new Map();
    return flows;
  }

  private note<T>(source: string, work: () => T): T | undefined {
    const before = this.wealth();
    try {
      const answer = work(), after = this.wealth(), flow = this.flows.get(source) ?? new Map<string, number>();
      this.world.commit();
      for (const key of new Set([...before.keys(), ...after.keys()])) {
        flow.set(key, (flow.get(key) ?? 0) + (after.get(key) ?? 0) - (before.get(key) ?? 0));
      }
      this.flows.set(source, flow);
      return answer;
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      this.world.rollback();
      return undefined;
    }
  }

  private wealth(): Map<string, number> {
    const all = new Map(MONEYS.map((key) => [key, this.number(key)]));
    for (const { ItemNo, Amount } of this.state.bag.items) all.set(`${ItemNo}`, (all.get(`${ItemNo}`) ?? 0) + Amount);
    return all.set('heroes', this.state.heroes.list.length);
  }

  /** All that makes him stronger now. */
  grow(): void {
    this.growth.all();
  }

  /** Empties the hook and the mail, each letter under its title; the free fast hook is for when he can't go on. */
  collect(isStuck: boolean): void {
    for (const { Sid, Title, RewardList: { length } } of this.ask('mail', 4030).mails) if (length) this.ask(`mail ${Title}`, 4032, { Sid });
    this.ask('hook', 3003, { type: 2 });
    if (isStuck && this.ask('hook', 3004).FreeNum) this.ask('fast hook', 3005);
  }

  /** What is there for nothing, and what gold buys that makes heroes stronger. */
  shops(): void {
    for (const shop of [1009, 1001, 1016, 1017]) {
      for (const { idx, item_no, item_tag, price, price_type, leftbuy_cnt = 0 } of this.ask('shop', 133, { shop_no: shop })?.ilist ?? []) {
        const mayBuy = price_type === GOLD_PRICE || !price;
        for (let i = 0; mayBuy && i < leftbuy_cnt && this.number('Cash') > SPARE * price; i++) {
          this.ask('shop', 135, { shop_no: shop, idx, cnt: 1, item_no, item_tag });
        }
      }
    }
  }

  /** What the levels of the orders bring, and the tasks that fill them. */
  order(): void {
    const open = openFunctions(this.player), types = Object.entries(tables.OrderCfg).filter(([, { FuncId }]) => open.includes(FuncId));
    for (const [, { ClassName, Param }] of types) {
      const isChests = ClassName === 'RewardOrderSub', type = Number(Param);
      if (ClassName === 'SpiritOrderView') for (const tasks of ORDER_TASKS) this.ask('order', 2037, { type: tasks });
      if (isChests) this.ask('order', 2034, { type });
      else this.ask('order', 2033, { act_type: type });
    }
  }

  /** Brings heroes home and sends others out, the best tasks first, while they and the points last; then once more for free. */
  bounties(): void {
    if (!openFunctions(this.player).includes(BOUNTY_FUNCTION)) return;
    this.ask('bounties', 526);
    for (let left = tables.RTConf.Refresh; left >= 0; left--) {
      const { tasks, refresh }: sent.rewardtask.S2c_rewardtask_MainUI = this.ask('bounties', 167);
      const offers = (tasks ?? []).filter(({ status }) => status === OFFERED).sort((a, b) => b.id - a.id);
      for (const { id } of offers) {
        const out: number[] = this.ask('bounties', 528).heroes, free = this.state.heroes.list.filter(({ Id }) => !out.includes(Id));
        const travellers = free.map(({ Id, HeroNo, Rare }) => ({ Id, camp: tables.HeroData[HeroNo]!.Camp, rare: Rare }));
        this.ask('bounties', 150, { id, heroes: choose(tables.RTInfo[id]!, travellers).map(({ Id }) => Id) });
      }
      if (refresh < tables.RTConf.Refresh) this.ask('bounties', 152);
    }
  }

  /** What his tasks bring, and their chests. */
  tasks(): void {
    for (const type of TASKS) {
      this.ask('tasks', 2037, { type });
      this.ask('tasks', 2036, { type });
    }
  }

  /** The packs that cost nothing. */
  packs(): void {
    for (const [id, { ChongZhiId }] of Object.entries(tables.GiftPackageShop)) {
      if (!ChongZhiId) this.ask('packs', 376, { id: Number(id) });
      else if (!priceOf(ChongZhiId)) this.ask('packs', 631, { ChongZhiId });
    }
    this.ask('packs', 2699);
  }

  /** Takes what is offered to him for nothing. */
  offers(): void {
    for (const [gift, steps] of Object.entries(tables.LimitSendSubGift)) {
      for (const step of Object.keys(steps)) this.ask('limited gifts', 4341, { giftNo: Number(gift), step: Number(step) });
    }
    this.ask('hero gifts', 4345, { type: 1, heroNo: 1012 });
    for (const rare of Object.keys(tables.CustomHeroGiftRaresCnf[1]![1]!)) this.ask('hero gifts', 4346, { type: 1, rare: Number(rare) });
    for (const takeType of [1, 2, 3, 4]) this.ask('three goals', 4348, { takeType });
  }

  /** What the day brings to whoever comes, and his first days besides. */
  sign(): void {
    this.ask('sign', 1442, { day_no: 0 });
    for (const day of Object.keys(tables.NDaySigninRewardCnf)) this.ask('first days', 404, { day: Number(day) });
  }

  /** What rankings, the guardian, his fortune and yesterday have for him. */
  gifts(): void {
    for (const [board, type] of [[1, 28], [2, 29], [3, 27]] as const) {
      for (const task of Object.keys(tables.LimitRankConfig[type]!)) this.ask('ranking', 4367, { board, task: Number(task) });
    }
    this.ask('guardian', 4370);
    const { free, pinfo = [] } = this.ask('fortune', 4375) ?? {};
    if (free) this.ask('fortune', 4376, { cnt: 1 });
    for (const { at } of pinfo) this.ask('fortune', 4377, { at });
    for (const { id } of this.ask('missed', 4372)?.list ?? []) this.ask('missed', 4373, { id, whole: 0 });
  }

  /** All that the theme events have for nothing, and what their coins buy. */
  themes(): void {
    visitEvents(this);
  }

  /** Bosses, of everybody and of his legion. */
  bosses(): void {
    fightBosses(this);
    fightForLegion(this);
  }

  /** The adventure arena: whoever stands nearest. Its places are paid by mail. */
  adventureArena(): void {
    for (let main = this.ask('adventure arena', 4841); main?.left_battlecnt > 0; main = this.ask('adventure arena', 4841)) {
      const { uid: t_uid = 0 } = main.places.at(-1);
      if (!this.ask('adventure arena', 4842, { t_uid })) return;
    }
  }

  /** The challenges of a day in the league of all platforms, and the tiers that they lead to. */
  league(): void {
    const look = () => this.ask('league', 2767, { match_type: 0 });
    for (let match = look(); match?.l_battle_cnt > 0; match = look()) {
      const { match_pos, uid } = match.match_role.at(-1);
      if (!this.ask('league', 2788, { set_type: 1, match_pos, uid, ...this.state.lineup })) return;
      this.pass(MENUS);
    }
    this.ask('league', 2766);
    this.ask('league order', 2037, { type: LEAGUE_TASKS });
    this.ask('league order', 2759);
  }

  /** What he has reached in the rankings of the hall. */
  milestones(): void {
    for (const [id, { RewardType = 0 }] of Object.entries(tables.TriumphalMonumentData)) {
      const rank_id = Number(id), { Rewards = [] } = tables.IntegralRewardData[RewardType] ?? {};
      if (!Rewards.length) continue;
      const { score, taken = [] } = this.ask('rankings', 315, { rank_id });
      Rewards.forEach(({ Score }, i) => Score <= score && !taken.includes(i + 1) && this.ask('rankings', 316, { rank_id, no: i + 1 }));
    }
  }

  /** The challenges of a day that cost nothing, and the boxes that they open. */
  arena(): void {
    for (let { free_cnt = 0, arena_rank = [] } = this.ask('arena', 182) ?? {}; free_cnt > 0; free_cnt--) {
      const { fid, owarlist } = this.ask('arena', 187, { uid: arena_rank.at(-1).uid });
      this.ask('arena', 103, { fid, owarlist });
      this.ask('arena', 546, { fid });
      this.pass(MENUS);
      ({ arena_rank } = this.ask('arena', 182));
    }
    for (const box of Object.keys(tables.ArenaBattleBoxData)) this.ask('arena', 623, { box_no: Number(box) });
  }

  /** The matches of a day that cost nothing, and what they lead to. */
  choose(): void {
    for (let { left = 0 } = this.ask('matches', 1376) ?? {}; left > 0; left--) {
      this.ask('matches', 1369);
      this.ask('matches', 1372);
      this.pass(MENUS);
    }
    for (const { Times: times } of tables.TXRankingCnf.Boxes) this.ask('matches', 2306, { times });
    for (const grade of Object.keys(tables.TXRankingGrade)) this.ask('matches', 1363, { grade: Number(grade) });
  }

  /** The rooms of the king fight until an officer holds out, then a seat in each of them, up to the highest that he can win. */
  kingFight(): void {
    const fight = (rid: number, seat: number): boolean => {
      const { dinfo } = this.ask('king fight', 1640, { rid, seat }) ?? {};
      if (!dinfo) return false;
      const teams = deal(this.player, dinfo.length);
      const forms = dinfo.map(({ battle_type }: sent.battle.S2c_display, i: number) => ({ battle_type, ...teams[i] }));
      this.ask('king fight', 1621, { forms, rid, seat });
      this.pass(MENUS);
      return this.state.kingFight.records[0]?.result === WON;
    };
    let { rid } = this.ask('king fight', 1622)?.room ?? {};
    while (rid && fight(rid, 0)) this.ask('king fight', 1619, { tid: rid++ });
    for (let room = (this.state.kingFight.own?.rid ?? 0) + 1; room < rid && fight(room, SEAT); room++);
  }

  /** A contest for pillars: up from guard to guard, then he plunders whom he can, and stays until the end. */
  pillars(): void {
    const wait = this.ask('pillars', 1239).start_time - this.world.now, tier = (): number => this.ask('pillars', 1244)?.tier_cnt ?? 0;
    if (wait > 0 && wait < PAUSE) this.pass(wait, false);
    const teams = deal(this.player, PILLARS.length), defend = (isOn: boolean) => this.ask('pillars', 846, {
      more_foramtion: PILLARS.map((battle_type, i) => ({ battle_type, ad_type: 2, owarlist: isOn ? teams[i]!.owarlist : [] })),
    });
    defend(true);
    let own = tier();
    const climbs = (next: number) => this.pillar(1, next) && tier() > own;
    while (own && (climbs(own + 2) || climbs(own + 1))) own = tier();
    for (let next = own + 1; next > 1; next--) this.pillar(2, next);
    this.pass(CONTEST, false);
    this.ask('pillars', 1239);
    // Who defends is no material for others.
    defend(false);
  }

  /** Takes a tier's spot from its guard (1), or plunders a player there (2). Did it come to a battle? */
  private pillar(battle_state: number, tier_cnt: number): boolean {
    const spots: { index: number; role_type: number }[] = this.ask('pillars', 1256, { tier_cnt, area_no: 1 })?.role_info ?? [];
    const spot = spots.find(({ role_type }) => (role_type ? 2 : 1) === battle_state), [one, two] = deal(this.player, PILLARS.length);
    const target = { battle_state, tier_cnt, area_no: 1, ore_index: spot?.index };
    if (!spot || !this.ask('pillars', 1272, target)) return false;
    this.ask('pillars', 1249, { ...target, owarlist_one: one!.owarlist, owarlist_two: two!.owarlist });
    this.pass(2 * MENUS);
    return true;
  }

  /** The star arena, on its days. */
  starArena(): void {
    let main = this.ask('star arena', 4860);
    while (main?.left > 0) {
      main = this.ask('star arena', 4862, { uid: main.rivals.at(-1).role.uid });
      this.pass(MENUS);
    }
  }

  /** All that there is to do in his guild now. */
  club(): void {
    this.guild.all();
  }

  // Battles

  /** Fights one battle; did he win? undefined when it is not there for him. */
  fight(source: string, type: number, asked?: object): boolean | undefined {
    return this.note(source, () => {
      const shown = openOne(this.player, type, modeOf(type)!, undefined, asked);
      startAgain(this.player, { ...shown, owarlist: this.state.lineup.owarlist });
      const one = find(this.player, shown.fid), battle = fight(one.setup!), isWon = battle.result === WON;
      settle(this.player, one, isWon, secondsOf(battle), battle);
      this.pass(MENUS + secondsOf(battle));
      return isWon;
    });
  }

  /** The next level of the campaign. */
  level(): boolean | undefined {
    return this.fight('campaign', CAMPAIGN);
  }

  /** The campaign until he loses twice, or has no more time. */
  campaign(seconds: number): void {
    const until = this.played + seconds;
    for (let lost = 0; lost < 2 && this.played < until;) {
      const isWon = this.level();
      if (isWon === undefined) return;
      if (!isWon) lost++;
      this.grow();
    }
  }

  tower(seconds: number): void {
    if (!openFunctions(this.player).includes(TOWER_FUNCTION)) return;
    const floor = () => floorRow(MAIN_TOWER, (this.state.tower.lv[MAIN_TOWER] ?? 0) + 1);
    const isOpen = () => (floor().PlayLimit ?? 0) <= levelOf(this.player).id;
    for (const until = this.played + seconds; this.played < until && isOpen();) {
      if (!this.fight('tower', TOWER, { kind: MAIN_TOWER })) break;
    }
    this.ask('tower', 517, { kind: MAIN_TOWER, all: 1 });
  }

  /** The daily realms: a harder level of each, and what is left is swept. */
  realms(): void {
    const open = openFunctions(this.player);
    for (const [type, { FuncOpenNo }] of Object.entries(tables.EctypeDailyBaseData)) {
      const ectype_type = Number(type), ectype_lev = (this.state.realm.won[ectype_type] ?? 0) + 1;
      const isThere = open.includes(FuncOpenNo) && tables.EctypeDailyLevData[ectype_type]![ectype_lev];
      if (isThere) this.fight('realms', REALM, { ectype_type, ectype_lev });
    }
    this.ask('realms', 464, { sweep_type: ALL });
  }
}

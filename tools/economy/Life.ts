import type { sent } from '../../build/types/messages';
import { WON } from '../../src/battle/sim/fightTypes';
import { random } from '../../src/engine/core/random';
import { DAY, HOUR } from '../../src/framework/util/seconds';
import { MAIN_TOWER } from '../../src/pve/tower/TowerConst';
import { find, settle, startAgain } from '../../sandbox/battle/battles';
import { fight, secondsOf } from '../../sandbox/battle/fight';
import { openFight } from '../../sandbox/battle/modes';
import { tables } from '../../sandbox/data';
import type { Hero } from '../../sandbox/hero/heroes';
import { openFunctions } from '../../sandbox/main/functions';
import type { Player } from '../../sandbox/Player';
import { levelOf, levels } from '../../sandbox/pve/levels';
import { floorRow } from '../../sandbox/pve/tower';
import { Refusal } from '../../sandbox/Refusal';
import { numberOf } from '../../sandbox/role/role';
import { Rules } from '../../sandbox/rules';
import { Store } from '../../sandbox/Store';
import { World } from '../../sandbox/World';
import { Growth } from './Growth';
import { Hours } from './Hours';
import { type Part, partsIn } from './parts';

/** How somebody plays. */
export interface Habits {
  /** His luck. */
  seed: number;
  /** Does he summon heroes? */
  draws: boolean;
  /** What he pays on his first evening, in yuan. */
  pays?: number;
}

/** By where it comes from, what came and went: moneys by their keys, items by their numbers. */
export type Flows = Map<string, Map<string, number>>;

/** A tab of an event, as questions name it. */
export type Tab = { themeact_no: number; tab_no: number };

/** Types of fights. */
const [CAMPAIGN, TOWER, REALM] = [1, 17, 19];
const TOWER_FUNCTION = 1005;
const ALL = 2;
/** What features do each minute is done less often: that is faster. */
const OFTEN = 240;
/** Between two battles he looks around so long. */
export const MENUS = 20;
const ACCOUNT = 'somebody';
const UID = 100_001;
/** A Monday at nine in China. */
const MORNING = Date.UTC(2027, 0, 4, 1) / 1000;
const MONEYS = ['Cash', 'HeroExp', 'RealYuanBao', 'FriendShip', 'RiskPebble', 'TheForce', 'ClubCash', 'FEAST_COIN', 'OreCoin'];

/**
 * A player who lives by rules, without a client: what he does are the questions that a client would ask. What he does with
 * a feature lies in `visits` or `days`, and is found there.
 */
export class Life {
  /** Seconds that he has played. */
  played = 0;
  private flows: Flows = new Map();
  /** When features have done last what they do by themselves. */
  private lookedAt = 0;
  /** So many runs were tried. */
  private tried = 0;
  private readonly growth = new Growth(this);

  private constructor(
    readonly habits: Habits, private readonly hours: Hours, readonly world: World, readonly player: Player,
    private readonly powers: readonly Part[], private readonly runs: readonly Part[],
  ) {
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
    random.state = habits.seed;
    const hours = new Hours(MORNING), world = new World({ clock: hours, store: new Store(null), rules: await Rules.load() });
    return new Life(habits, hours, world, world.player(ACCOUNT), await partsIn('power'), await partsIn('runs'));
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

  /** Is that function open to him? */
  has(func: number): boolean {
    return openFunctions(this.player).includes(func);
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
    this.hours.pass(seconds);
    if (this.world.now - this.lookedAt >= OFTEN) {
      this.lookedAt = this.world.now;
      for (const { everyMinute } of this.world.rules.times) everyMinute?.(this.player);
    }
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

  /** All that makes his heroes stronger beside levels, ranks and gear. */
  strengthen(): void {
    for (const part of this.powers) part(this);
  }

  /** What he can try beside the campaign: one after the other while he has time, and the rest on the next days. */
  tries(seconds: number): void {
    const until = this.played + seconds;
    for (let i = 0; i < this.runs.length && this.played < until; i++) this.runs[this.tried++ % this.runs.length]!(this);
  }

  /** Empties the hook and the mail, each letter under its title; the free fast hook is for when he can't go on. */
  collect(isStuck: boolean): void {
    for (const { Sid, Title, RewardList: { length } } of this.ask('mail', 4030).mails) if (length) this.ask(`mail ${Title}`, 4032, { Sid });
    this.ask('hook', 3003, { type: 2 });
    if (isStuck && this.ask('hook', 3004).FreeNum) this.ask('fast hook', 3005);
  }

  // Battles

  /** Fights one battle; did he win? undefined when it is not there for him. */
  fight(source: string, type: number, asked?: object): boolean | undefined {
    return this.battle(source, () => openFight(this.player, type, asked));
  }

  /** The same with one that is opened in another way. */
  battle(source: string, open: () => sent.battle.S2c_display): boolean | undefined {
    return this.note(source, () => {
      const shown = open();
      startAgain(this.player, shown);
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
      if (isWon) continue;
      lost++;
      this.grow();
    }
  }

  tower(seconds: number): void {
    if (!this.has(TOWER_FUNCTION)) return;
    const floor = () => floorRow(MAIN_TOWER, (this.state.tower.lv[MAIN_TOWER] ?? 0) + 1);
    const isOpen = () => (floor().PlayLimit ?? 0) <= levelOf(this.player).id;
    for (const until = this.played + seconds; this.played < until && isOpen();) {
      if (!this.fight('tower', TOWER, { kind: MAIN_TOWER })) break;
    }
    this.ask('tower', 517, { kind: MAIN_TOWER, all: 1 });
  }

  /** The daily realms: a harder level of each, and what is left is swept. */
  realms(): void {
    for (const [type, { FuncOpenNo }] of Object.entries(tables.EctypeDailyBaseData)) {
      const ectype_type = Number(type), ectype_lev = (this.state.realm.won[ectype_type] ?? 0) + 1;
      const isThere = this.has(FuncOpenNo) && tables.EctypeDailyLevData[ectype_type]![ectype_lev];
      if (isThere) this.fight('realms', REALM, { ectype_type, ectype_lev });
    }
    this.ask('realms', 464, { sweep_type: ALL });
  }
}

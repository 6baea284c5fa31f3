import type { sent, ServerPushes } from '../../build/types/messages';
import type { Reward } from '../bag/rewards';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { Slice } from '../slice';
import type { Deed } from '../welfare/tasks';
import type { Places } from './plans';
import { begunOf, type Entry, eventOfTab, familyOf, know, redIn, tabNoOf, tabOf, tabsOf } from './theme';

type TabRow = sent.themeactivity.TabRow;

/** What all data of a tab begins with. */
interface Head {
  act_type: number;
  actsub_type: number;
  tab_no: number;
  act_lefttime: number;
}

interface Question {
  themeact_no: number;
  tab_no: number;
}

/** An activity of events: what is kept of each player, and what its tab is told. */
interface Rules<O, B> {
  /** What it is, as the first family counts: 102 is also the 1002 and the 2002 of the others. */
  kind: number;
  /** 1 where there is only one of its kind. */
  sub?: number;
  /** The buttons of events behind which it stands, and as which tab there: `{ feast: 3 }`. */
  places: Places;
  name: string;
  /** Its picture is `ui2/themeBg/NAME.png`. */
  image?: string;
  help?: number;
  /** The window that it shows itself in. */
  popUp?: string;
  param?: number[];
  /** The ways to get something that lead to its tab. */
  ways?: number[];
  /** What begins with each event; by the names of accounts where they find it begun. */
  own?: () => O;
  accounts?: Record<string, () => O>;
  tell(player: Player, own: O, tab: TabRow): B;
  /** By the numbers of its red points: are they on? */
  reds?: Record<number, (player: Player, own: O, tab: TabRow) => boolean>;
  /** What the player has earned and not taken: it comes by mail when the event ends. `done` is what he has done in it. */
  owed?(player: Player, own: O, done: (deed: Deed) => number, tab: TabRow): readonly Reward[];
}

/** An activity of theme events. Making it enters it. */
export class Activity<O, B extends object> implements Entry {
  readonly kind: number;
  readonly sub: number;
  readonly places: Places;
  readonly look: Entry['look'];
  readonly ways: readonly number[];
  private readonly begins: Slice;

  constructor(private readonly rules: Rules<O, B>) {
    const { kind, sub = 1, places, ways = [], reds = {} } = rules;
    const { name: Name, image: ActImg = '', help: HelpId = 0, param: Param = [], popUp } = rules;
    this.kind = kind;
    this.sub = sub;
    this.places = places;
    this.ways = ways;
    this.look = { Name, ActImg, HelpId, Param, RedTipsNo: Object.keys(reds).map(Number), ...(popUp && { ClassName: popUp }) };
    this.begins = new Slice('player', Name, { ...rules.accounts, new: rules.own ?? (() => ({})) });
    know(this);
  }

  /** The tab that a question is about, and what is kept of the player there. */
  asked(player: Player, question: Question): { tab: TabRow; own: O } {
    const tab = this.tabOf(player, question);
    return { tab, own: this.ownOf(player, tab) };
  }

  /** The tab of another activity is none of its own: what is kept there may look the same. */
  private tabOf(player: Player, question: Question): TabRow {
    const tab = tabOf(player, question);
    return tab.tab_no === tabNoOf(this.kind, this.sub) ? tab : refuse(8150);
  }

  ownOf(player: Player, tab: TabRow): O {
    const begun = begunOf(player, tab);
    return (begun.own[tab.tab_no] ??= this.begins.start(begun.isFirst ? player.account : '')) as O;
  }

  /** The data of a tab as it stands now. */
  told(player: Player, tab: TabRow): Head & B {
    const { act_type, actsub_type, tab_no } = tab;
    this.light(player);
    const act_lefttime = Math.max(0, eventOfTab(player, tab).end - player.world.now);
    return { act_type, actsub_type, tab_no, act_lefttime, ...this.rules.tell(player, this.ownOf(player, tab), tab) };
  }

  /** Answers the question for it: `803: goals.answer`. */
  readonly answer = (player: Player, question: Question): Head & B => this.told(player, this.tabOf(player, question));

  /** Sends it unasked, for each event that has it. */
  push<K extends keyof ServerPushes>(player: Player, id: K): void {
    for (const tab of this.tabs(player)) player.push(id, this.told(player, tab) as unknown as ServerPushes[K]);
  }

  light(player: Player): void {
    const tabs = this.tabs(player);
    for (const [no, isOn] of Object.entries(this.rules.reds ?? {})) {
      for (const family of [1, 2, 3]) {
        const tab = tabs.find(({ act_type }) => familyOf(act_type) === family);
        showRedTip(player, redIn(family, this.kind, Number(no)), !!tab && isOn(player, this.ownOf(player, tab), tab));
      }
    }
  }

  owed(player: Player, own: unknown, done: (deed: Deed) => number, tab: TabRow): readonly Reward[] {
    return this.rules.owed?.(player, own as O, done, tab) ?? [];
  }

  /** The open tabs of all events that have it. */
  tabs({ world }: Player): TabRow[] {
    const no = tabNoOf(this.kind, this.sub);
    return [1, 2, 3].flatMap((family) => tabsOf(world, family)).filter(({ tab_no }) => tab_no === no);
  }
}

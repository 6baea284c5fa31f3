/*
 * Runs two reward tracks of sixteen grades that fill with experience, each with a free side and a
 * high side that is bought. Experience from tasks or from bought grades goes through `earn`, which
 * adds it to the tab's `Way`, writes the visible numbers and renews the lights. Grade and reward
 * states are not stored but derived from `exp`, `isHigh` and the lists of taken grades. Both
 * orders share the handlers, and the tab in a question decides which one answers. The first look
 * at the levels light begins a run and renews its tasks.
 */
import { priceOfLevels } from '../../../src/ui/order/orderPrice';
import { drawReward, handOver, type Reward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf, pay, setNumber } from '../../role/role';
import { counts, gives, handlers, sells } from '../../rules';
import { giveDiamonds } from '../../shop/orders';
import { renewTasks, tasksOf, tellTasks, unpaid } from '../../welfare/tasks';
import { Activity } from '../Activity';
import type { Places } from '../plans';
import { doneSince, eventOfTab, kindOfTab } from '../theme';

type Tab = Parameters<typeof doneSince>[1];

interface Way {
  /**
   * The total since the run began, not the rest within a grade.
   */
  exp: number;
  /**
   * Opens the second side, also for grades reached before it was bought.
   */
  isHigh: boolean;
  /** The grades whose rewards are taken. */
  low: number[];
  high: number[];
  /** So many grades were bought on that day. */
  day: number;
  /**
   * Holds for `day` only, so it is read through `ofToday`.
   */
  bought: number;
  /** Its tasks have begun anew with it. */
  isBegun: boolean;
}

/**
 * These go out to the client, and `READY` is also compared with the status of tasks.
 */
const State = { TAKEN: 1, CLOSED: 2, READY: 3 } as const;
const STEP = 100;
const PRICE = 80;
const A_DAY = 5;
const RULES = 491;
/** What each grade brings, free and bought, from 0 on. */
const grades: readonly (readonly [low: number, high: number])[] = [
  [12240, 12250], [12241, 12251], [12242, 12250], [12243, 12251], [12240, 12252], [12245, 12254], [12242, 12250], [12241, 12251],
  [12243, 12250], [12240, 12252], [12246, 12254], [12242, 12250], [12241, 12251], [12243, 12250], [12244, 12252], [12246, 12255],
];
const LAST = grades.length - 1;
const NODES = 5;
/**
 * In the form `priceOfLevels` takes; nothing follows the last grade, so its `MaxExp` is 0.
 */
const steps = Object.fromEntries(grades.map((_, lv) => [lv, { MaxExp: lv < LAST ? STEP : 0, NeedYuanBao: PRICE }]));

/**
 * 250 gives grade 2. From 1500 on it stays at 15, however much is added, so it can index `grades`.
 */
const gradeOf = ({ exp }: Way) => Math.min(LAST, Math.floor(exp / STEP));
const begin = (own: Partial<Way> = {}): Way => ({ exp: 0, isHigh: false, low: [], high: [], day: 0, bought: 0, isBegun: false, ...own });

/** Where a grade stands: its free and its bought side. */
function statesOf(way: Way, grade: number): [low: number, high: number] {
  // The current grade counts as reached, so grade 0 is open from the start with no experience.
  const isReached = grade <= gradeOf(way);
  // Taken is asked first, so that a grade once taken cannot become ready again.
  const of = (taken: number[], isOpen: boolean) => (taken.includes(grade) ? State.TAKEN : isReached && isOpen ? State.READY : State.CLOSED);
  return [of(way.low, true), of(way.high, way.isHigh)];
}

/** What can be taken, of one grade or of all. */
const readyOf = (way: Way, only?: number) => grades.flatMap((rewards, grade) =>
  statesOf(way, grade).flatMap((state, side) =>
    (state === State.READY && (only ?? grade) === grade ? [{ grade, taken: side ? way.high : way.low, reward: rewards[side]! }] : [])));

function take(way: Way, only?: number): Reward[] {
  // Without `only` every ready grade is meant. Grade 0 is a real choice, which is why `readyOf`
  // tests with `??`.
  const ready = readyOf(way, only);
  if (!ready.length) refuse(5200);
  return ready.flatMap(({ grade, taken, reward }) => {
    // `taken` is the list in `way` itself, so this marks the grade. The ready ones were gathered
    // before, and marking does not disturb the walk.
    taken.push(grade);
    return drawReward(reward);
  });
}

interface Order {
  kind: number;
  places: Places;
  name: string;
  image: string;
  /** What it counts, as the role's numbers are called. */
  exp: string;
  /**
   * The role's number that shows the grade, next to the one for experience.
   */
  grade: string;
  tasks: number;
  goods: number;
  way: number;
  /**
   * First the light for rewards to take, then the one for finished tasks.
   */
  reds: readonly [levels: number, tasks: number];
}

/** An order of a theme event. */
class HeroOrder {
  readonly activity;

  constructor(readonly order: Order) {
    const { kind, places, name, image, tasks, goods, way, reds: [levels, fulfilled] } = order;
    this.activity = new Activity({
      kind, places,
      name, image, help: RULES, ways: [way], own: () => begin(), accounts: { rich: () => begin({ exp: 3 * STEP + 40, low: [0] }) },
      reds: {
        // More than a test: `begun` is called nowhere else, so working out this light is what
        // starts the run.
        [levels]: (player, way) => readyOf(this.begun(player, way)).length > 0,
        [fulfilled]: (player) => !!tasksOf(player, tasks).tasks?.some(({ status }) => status === State.READY),
      },
      tell: (player, way, tab) => {
        const { bought: buy_cnt } = ofToday(way, player.world, { bought: 0 }), { end: act_endtime } = eventOfTab(player, tab);
        return {
          act_endtime, is_buy: Number(way.isHigh), chongzhi_id: goods, limit_cnt: A_DAY, buy_cnt, grade_yb: PRICE,
          reward_info: grades.map(([low, high], no) => {
            // Grades 5, 10 and 15 are nodes; 0 also divides evenly and has to be left out.
            const [c_reward_state, h_reward_state] = statesOf(way, no), is_node = Number(no > 0 && no % NODES === 0);
            const rewards = { c_rinfo: drawReward(low), h_rinfo: drawReward(high) };
            return { no, c_reward_state, h_reward_state, ...rewards, is_node, MaxExp: steps[no]!.MaxExp };
          }),
          s_rinfo: [12255, 12254, 12246].flatMap(drawReward).filter(({ tagtype }) => tagtype === 'item'),
        };
      },
      // Tasks that are done and not taken count. Who has done nothing for it gets no letter.
      owed: (player, way, done) => {
        // Before the run has begun its tasks have not been renewed, and they are not counted
        // towards it.
        const more = way.isBegun ? unpaid(player, tasks, ({ Deed: deed }) => (deed ? done(deed) : 0)) : [];
        // 180 with an unpaid task worth 20 makes 200, so grade 2 is owed as well.
        const exp = more.reduce((sum, { count }) => sum + count, way.exp);
        // `way` stays as it is, since the new total goes into a copy. With 0 nothing is owed,
        // though grade 0 would be ready.
        return exp ? readyOf({ ...way, exp }).flatMap(({ reward }) => drawReward(reward)) : [];
      },
    });
  }

  /** The tab where it runs. */
  tabOf(player: Player): Tab | undefined {
    return this.activity.tabs(player)[0];
  }

  earn(player: Player, exp: number): void {
    const tab = this.tabOf(player);
    // Experience that comes while no tab runs is lost.
    if (!tab) return;
    const way = this.activity.ownOf(player, tab);
    way.exp += exp;
    this.show(player, way);
    this.activity.light(player);
  }

  buyGrades(player: Player, way: Way, count: number): void {
    const grade = gradeOf(way), today = ofToday(way, player.world, { bought: 0 });
    // Bought grades may reach the last one but not pass it: at grade 13 two are allowed and three
    // refused.
    if (!Number.isInteger(count) || count < 1 || grade + count > LAST) refuse(5201);
    if (today.bought + count > A_DAY) refuse(5202);
    // The experience already gathered within the grade is passed on along with the number of
    // grades wanted.
    const { diamonds, points } = priceOfLevels(steps, grade, way.exp % STEP, count);
    // Payment stands before both changes, so a refusal here would leave the count and the
    // experience alone.
    pay(player, 'RealYuanBao', diamonds);
    today.bought += count;
    // Bought grades become plain experience and take the same way as earned ones, with the numbers
    // and lights renewed.
    this.earn(player, points);
  }

  /** The high side, as `sells` has it. */
  get sale() {
    // Looked up at each call, since the tab may be gone between check and delivery.
    const wayOf = (player: Player) => {
      const tab = this.tabOf(player);
      return tab && this.activity.ownOf(player, tab);
    };
    return {
      // Two refusals: 8150 without a running tab, 202 when the high side is already open.
      check: (player: Player) => void ((wayOf(player) ?? refuse(8150)).isHigh && refuse(202)),
      deliver: (player: Player) => {
        const way = wayOf(player);
        // By now he has paid, so instead of a refusal he gets diamonds when the side can no longer
        // be opened.
        if (!way || way.isHigh) return giveDiamonds(player, this.order.goods);
        way.isHigh = true;
        this.activity.light(player);
      },
    };
  }

  /** With a new event its tasks and the player's numbers begin anew. */
  private begun(player: Player, way: Way): Way {
    if (way.isBegun) return way;
    // Set before the steps below, so that a light worked out during them cannot begin the run
    // twice.
    way.isBegun = true;
    renewTasks(player, this.order.tasks);
    tellTasks(player, this.order.tasks);
    this.show(player, way);
    return way;
  }

  private show(player: Player, way: Way) {
    // The client sees the rest within the grade: 250 becomes 50 at grade 2, and at the last grade
    // 0 is shown.
    const { exp, grade } = this.order, now = gradeOf(way);
    for (const [key, value] of [[exp, now < LAST ? way.exp % STEP : 0], [grade, now]] as const) {
      // Numbers that already stand right are not written again.
      if (numberOf(player, key) !== value) setNumber(player, key, value);
    }
  }
}

/** They run side by side: that of the usual events, and that of the events with guests. */
const orders = [
  new HeroOrder({
    kind: 138, places: { stars: 3, capsule: 12 },
    name: '渡星战令', image: 'event_order', exp: 'NewHeroExp', grade: 'NewHeroGrade', tasks: 40, goods: 3160, way: 282,
    reds: [21113, 21114],
  }),
  new HeroOrder({
    kind: 152, places: { heart: 3 },
    name: '来客战令', image: 'event_order_guests', exp: 'YuDragonExp', grade: 'YuDragonGrade', tasks: 58, goods: 3161,
    way: 283, reds: [21115, 21116],
  }),
];

type Question = { themeact_no: number; tab_no: number };

function asked(player: Player, question: Question) {
  // Both orders are asked through the same functions, so the kind of the tab picks one; a tab of
  // another kind is refused.
  const order = orders.find(({ order: { kind } }) => kind === kindOfTab(question.tab_no)) ?? refuse(8150);
  return { order, way: order.activity.asked(player, question).own };
}

function takeOne(player: Player, { soul_grade, ...question }: Question & { soul_grade: number }) {
  const { order, way } = asked(player, question);
  showRewards(player, take(way, soul_grade));
  order.activity.light(player);
  // The answer is the question without the grade.
  return question;
}

/** The client shows what it brings. */
function takeAll(player: Player, question: Question) {
  // `take` marks the grades before the light is renewed, which therefore sees them as taken.
  const { order, way } = asked(player, question), rinfo = handOver(player, take(way));
  order.activity.light(player);
  return { ...question, rinfo };
}

function buyGrades(player: Player, { add_grade, ...question }: Question & { add_grade: number }) {
  const { order, way } = asked(player, question);
  order.buyGrades(player, way, add_grade);
  return {};
}

/**
 * Progress is 0 for a task without a deed or while the order has no tab.
 */
export const tasks = counts(Object.fromEntries(orders.map((one) => [one.order.tasks, (player, { Deed: deed }) => {
  const tab = one.tabOf(player);
  return tab && deed ? doneSince(player, tab, deed) : 0;
}])));

/**
 * Registered in small letters, `newheroexp`, while `setNumber` gets the name as it is written in
 * the order.
 */
export const experience = gives(Object.fromEntries(orders.map((one) =>
  [one.order.exp.toLowerCase(), (player: Player, _: number, count: number) => one.earn(player, count)])));

export const goods = sells(Object.fromEntries(orders.map((one) => [one.order.goods, one.sale])));

export default handlers({
  // One number serves both orders here; the other questions have a number for each order but lead
  // to the same function.
  1483: (player, question) => asked(player, question).order.activity.answer(player, question),
  1481: takeOne, 2199: takeOne,
  2035: takeAll, 2197: takeAll,
  1484: buyGrades, 2198: buyGrades,
});

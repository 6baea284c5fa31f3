/*
 * Tests how goods are ordered, paid for and claimed, through the payment pages and message 631. A
 * new sandbox is built before each test, with a made-up rule for one pack: `deliver` notes it in
 * `had`, and `check` refuses as soon as it is there. The tests order first, then report the
 * payment with the `cpOrderId` they got, and compare `had` with the codes answered.
 */
import { beforeEach, expect, test } from 'vitest';
import { http } from '../../src/engine';
import type { MainSocket } from '../../src/framework/net/MainSocket';
import { give } from '../bag/bag';
import { enter, pass } from '../enter';
import { refuse } from '../Refusal';
import { type Sandbox, sandbox } from '../sandbox';

const PACK = 201;
const FREE = 9901;

let world: Sandbox, line: MainSocket;
let had: string[];

beforeEach(async () => {
  world = await sandbox({ state: {} });
  had = [];
  const once = { check: (_: unknown, tag: string) => void (had.includes(tag || 'pack') && refuse(202)) };
  const { goods } = world.world.rules;
  goods[PACK] = { ...once, deliver: (_, tag) => void had.push(tag || 'pack') };
  line = enter(world);
});

const get = async (url: string) => JSON.parse(await http.text(`http://web/payment/${url}`));
/**
 * `payIndex` has to equal the `RechargeId` in the pack's `PayData` row, or the page answers code 1
 * and no order is made.
 */
const order = () => get(`createorder?account=tester&payIndex=2&extra=chongZhiId:${PACK}`);
const paid = (id: string) => get(`paid?account=tester&cpOrderId=${id}`);

test('a limit refuses the next order with words; what was ordered before is delivered all the same, once', async () => {
  // Both orders are made before either is paid, while `had` is still empty, so the limit lets both
  // through.
  const { data: first } = await order(), { data: second } = await order();
  await paid(first.cpOrderId);
  const third = await order();
  world.restart();
  line = enter(world);
  // The same payment is told twice: the order then has its `paidOn` and the second answer is 1.
  // The sum of 60 below would be higher if it had counted again.
  expect([await paid(second.cpOrderId), await paid(second.cpOrderId)]).toEqual([{ code: 0 }, { code: 1 }]);
  expect([third, had]).toEqual([{ code: 202, message: '购买次数已用完' }, ['pack', 'pack']]);
  expect([world.state.role.numbers['TotalRechargeAmount'], world.state.role.numbers['Vip']]).toEqual([60, 2]);
});

test('goods that could not be handed over come when the host tells of the payment again', async () => {
  const { deliver } = world.world.rules.goods[PACK]!, { data } = await order();
  world.world.rules.goods[PACK]!.deliver = () => {
    throw new Error('something went wrong');
  };
  // `deliver` in the orders marks the order as paid before the goods go out. The 0 expected below
  // therefore also shows that the mark did not outlast the failure.
  await expect(paid(data.cpOrderId)).rejects.toThrow();
  world.world.rules.goods[PACK]!.deliver = deliver;
  expect([await paid(data.cpOrderId), had]).toEqual([{ code: 0 }, ['pack']]);
});

test('what was paid for comes even into a full bag', async () => {
  world.world.rules.goods[PACK]!.deliver = (player) => give(player, 10001, 501 * 9999);
  expect(await paid((await order()).data.cpOrderId)).toEqual({ code: 0 });
});

test('nothing that costs money is given away, and nothing without a limit', () => {
  const answers: unknown[] = [];
  const claim = (ChongZhiId: number) =>
    line.sendMsg(631, { ChongZhiId, extraData: 'x' }, () => answers.push('given'), (code) => answers.push(code));
  // `PACK` has a `check`, so it is its price that gets it refused here.
  for (const id of [PACK, 1, FREE]) claim(id);
  pass(100);
  expect([answers, had]).toEqual([[203, 203, 203], []]);
});

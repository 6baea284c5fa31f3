import { tables } from '../../../sandbox/data';
import type { Life } from '../Life';

/** The tasks that fill the order of spirits. */
const ORDER_TASKS = [44, 45];

/** What the levels of the orders bring, and the tasks that fill them. */
export default function orders(life: Life): void {
  const types = Object.entries(tables.OrderCfg).filter(([, { FuncId }]) => life.has(FuncId));
  for (const [, { ClassName, Param }] of types) {
    const isChests = ClassName === 'RewardOrderSub', type = Number(Param);
    if (ClassName === 'SpiritOrderView') for (const tasks of ORDER_TASKS) life.ask('order', 2037, { type: tasks });
    if (isChests) life.ask('order', 2034, { type });
    else life.ask('order', 2033, { act_type: type });
  }
}

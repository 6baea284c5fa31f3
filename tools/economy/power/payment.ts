import { tables } from '../../../sandbox/data';
import { charge, priceOf } from '../../../sandbox/shop/orders';
import type { Life } from '../Life';

/** Who pays buys diamonds on his first evening, all at once; then he takes what his cards, his first payment and his rank bring. */
export default function payment(life: Life): void {
  const { pays } = life.habits, id = Object.keys(tables.PayData).map(Number).find((one) => priceOf(one) === pays);
  if (!pays || !id) return;
  if (!life.state.orders.length) life.world.change(() => charge(life.player, id));
  for (const card of Object.keys(tables.MonthlyCardData)) life.ask('cards', 507, { id: Number(card) });
  for (const pay_id of Object.keys(tables.FirstPayData).map(Number)) {
    tables.FirstPayData[pay_id]!.Days.forEach((_, day) => life.ask('first payment', 4311, { id: day + 1, pay_id }));
  }
  life.ask('first payment', 4316);
  for (const lv of Object.keys(tables.VipCampaignData)) life.ask('rank gifts', 380, { lv: Number(lv) });
}

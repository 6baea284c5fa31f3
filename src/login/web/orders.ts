/*
 * Cuts a loose record down to the fields that a channel's shell takes; channels outside the map
 * get the full list.
 */
import type { Order } from '../host/NativeJSBridge';

type Field = keyof Order;

const short: Field[] = ['amount', 'cpOrderId', 'productId', 'extraData'];
const full: Field[] = [...short, 'developerUrl', 'productName', 'ratio', 'count'];
const byChannel = new Map<string, Field[]>([
  ['velm_rc', short],
  ['velm_rb', short],
  ['ruto_rg', [...short, 'productName', 'sdkParam']],
]);

/** The order as the shell of that channel wants it. */
export function orderOf(channel = '', data: Record<string, any>): Order {
  const fields = byChannel.get(channel) ?? full;
  // Only ratio and count become integers, so '10' turns into 10; other values pass unchanged.
  return Object.fromEntries(
    fields.map((field) => [field, field === 'ratio' || field === 'count' ? parseInt(data[field], 10) : data[field]]),
  );
}

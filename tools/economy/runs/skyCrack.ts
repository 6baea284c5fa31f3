/*
 * Plays the sky crack layer by layer until a boss fight is lost or the layer count stops rising,
 * then spends coins in its shop. Within a layer the order is fixed: the ways with their treasures,
 * then question 1550 until it yields nothing, then the boss.
 */
import { tables } from '../../../sandbox/data';
import { passesOf } from '../../../sandbox/pve/skycrack/period';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const BOSS = 72;
const PASS = 73;
const WAYS = [1, 2, 3];

/** One way through each layer and its boss, with the treasures that they bring; coins buy what the shop has. */
export default function skyCrack(life: Life): void {
  if (!life.has(Func.SKY_CRACK)) return;
  const ask = (id: number, body = {}): any => life.ask('sky crack', id, body);
  for (let layer = ask(1535)?.tier_cnt; layer; ) {
    const take = () => {
      for (let box = ask(1545); box?.offer?.length; box = ask(1545)) {
        // With 7 entries in box.on the position is 1 + 7 % 5 = 3; positions run from 1 to 5 and
        // then start over.
        if (!ask(1546, { putInBuff: true, box_info: { box_no: box.offer[0].box_no, pos: 1 + (box.on.length % 5) } })) break;
      }
    };
    const ways = WAYS.filter((way) => passesOf(layer).some((one) => one.way === way));
    for (const way of ways) while (life.fight('sky crack', PASS + way)) take();
    while (ask(1550));
    const isWon = life.fight('sky crack', BOSS), next = ask(1535).tier_cnt;
    // An unchanged layer after a victory also ends the loop, which would otherwise replay the same
    // layer.
    if (!isWon || next === layer) break;
    layer = next;
  }
  for (const idx of Object.keys(tables.SkyCrackShop).reverse()) while (ask(1576, { item_idx: Number(idx), buy_num: 1 }));
}

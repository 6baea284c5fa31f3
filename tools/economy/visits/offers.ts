/*
 * Asks for limited gifts, hero gifts and the rewards of the three goals in turn, with gift
 * numbers, steps and rares read from the tables, and does not look at the answers.
 */
import { tables } from '../../../sandbox/data';
import type { Life } from '../Life';

/** Takes what is offered to him for nothing. */
export default function offers(life: Life): void {
  for (const [gift, steps] of Object.entries(tables.LimitSendSubGift)) {
    for (const step of Object.keys(steps)) life.ask('limited gifts', 4341, { giftNo: Number(gift), step: Number(step) });
  }
  life.ask('hero gifts', 4345, { type: 1, heroNo: 1012 });
  for (const rare of Object.keys(tables.CustomHeroGiftRaresCnf[1]![1]!)) life.ask('hero gifts', 4346, { type: 1, rare: Number(rare) });
  for (const takeType of [1, 2, 3, 4]) life.ask('three goals', 4348, { takeType });
}

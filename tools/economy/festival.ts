import type { sent } from '../../build/types/messages';
import { amountOf } from '../../sandbox/bag/bag';
import { tables } from '../../sandbox/data';
import type { Life, Tab } from './Life';

type Kitchen = sent.themeactivity.S2c_cardfood_mainui;

const WORLD = 2;

/** He asks for a recipe that he lacks, and cooks what he has foods for, the best first. */
export function cook(life: Life, tab: Tab): void {
  const source = 'cooking', { minfo = [], ask_left = 0 }: Partial<Kitchen> = life.ask(source, 1555, tab) ?? {};
  const lacking = minfo.find(({ unlock }) => !unlock);
  if (lacking && ask_left) life.ask(source, 1561, { ...tab, menu_no: lacking.no, share_type: WORLD });
  for (const { unlock, material: foods } of minfo.toReversed()) if (unlock) while (life.ask(source, 1554, { ...tab, foods }));
  for (const { progress } of (life.ask(source, 1555, tab) as Partial<Kitchen>)?.pinfo ?? []) life.ask(source, 1553, { ...tab, progress });
}

/** He brings his guild all foods that he has for its festival, and takes what that pays. */
export function feast(life: Life, tab: Tab): void {
  const source = 'festival', foods = tables.ThemFeastFood[0]!;
  if (!life.ask(source, 2611, tab)) return;
  foods.forEach(({ ItemNo }, i) => {
    const count = amountOf(life.player, ItemNo);
    if (count) life.ask(source, 2612, { ...tab, foods: [{ foodNo: i + 1, count }] });
  });
  for (const id of [2613, 2605]) life.ask(source, id, { ...tab, no: 0 });
}

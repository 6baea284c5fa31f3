import { deal } from '../../../sandbox/battle/modes';
import { type Life, MENUS } from '../Life';

/** Between two contests for pillars, and how long one takes. */
const PAUSE = 300;
const CONTEST = 1200;
const PILLARS = [55, 56];

/** Takes a tier's spot from its guard (1), or plunders a player there (2). Did it come to a battle? */
function pillar(life: Life, battle_state: number, tier_cnt: number): boolean {
  const spots: { index: number; role_type: number }[] = life.ask('pillars', 1256, { tier_cnt, area_no: 1 })?.role_info ?? [];
  const spot = spots.find(({ role_type }) => (role_type ? 2 : 1) === battle_state), [one, two] = deal(life.player, PILLARS.length);
  const target = { battle_state, tier_cnt, area_no: 1, ore_index: spot?.index };
  if (!spot || !life.ask('pillars', 1272, target)) return false;
  life.ask('pillars', 1249, { ...target, owarlist_one: one!.owarlist, owarlist_two: two!.owarlist });
  life.pass(2 * MENUS);
  return true;
}

/** A contest for pillars: up from guard to guard, then he plunders whom he can, and stays until the end. */
export default function pillars(life: Life): void {
  const wait = life.ask('pillars', 1239).start_time - life.world.now, tier = (): number => life.ask('pillars', 1244)?.tier_cnt ?? 0;
  if (wait > 0 && wait < PAUSE) life.pass(wait, false);
  const teams = deal(life.player, PILLARS.length), defend = (isOn: boolean) => life.ask('pillars', 846, {
    more_foramtion: PILLARS.map((battle_type, i) => ({ battle_type, ad_type: 2, owarlist: isOn ? teams[i]!.owarlist : [] })),
  });
  defend(true);
  let own = tier();
  const climbs = (next: number) => pillar(life, 1, next) && tier() > own;
  while (own && (climbs(own + 2) || climbs(own + 1))) own = tier();
  for (let next = own + 1; next > 1; next--) pillar(life, 2, next);
  life.pass(CONTEST, false);
  life.ask('pillars', 1239);
  // Who defends is no material for others.
  defend(false);
}

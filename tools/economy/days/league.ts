import { type Life, MENUS } from '../Life';

/** The tasks of the order of all platforms. */
const LEAGUE_TASKS = 67;

/** The challenges of a day in the league of all platforms, and the tiers that they lead to. */
export default function league(life: Life): void {
  const look = () => life.ask('league', 2767, { match_type: 0 });
  for (let match = look(); match?.l_battle_cnt > 0; match = look()) {
    const { match_pos, uid } = match.match_role.at(-1);
    if (!life.ask('league', 2788, { set_type: 1, match_pos, uid, ...life.state.lineup })) return;
    life.pass(MENUS);
  }
  life.ask('league', 2766);
  life.ask('league order', 2037, { type: LEAGUE_TASKS });
  life.ask('league order', 2759);
}

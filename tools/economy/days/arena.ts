import { tables } from '../../../sandbox/data';
import { type Life, MENUS } from '../Life';

/** The challenges of a day that cost nothing, and the boxes that they open. */
export default function arena(life: Life): void {
  for (let { free_cnt = 0, arena_rank = [] } = life.ask('arena', 182) ?? {}; free_cnt > 0; free_cnt--) {
    const { fid, owarlist } = life.ask('arena', 187, { uid: arena_rank.at(-1).uid });
    life.ask('arena', 103, { fid, owarlist });
    life.ask('arena', 546, { fid });
    life.pass(MENUS);
    ({ arena_rank } = life.ask('arena', 182));
  }
  for (const box of Object.keys(tables.ArenaBattleBoxData)) life.ask('arena', 623, { box_no: Number(box) });
}

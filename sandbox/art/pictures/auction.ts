import { words } from '../signs';
import { type Rule, sketch, type Wish } from '../sketch';
import type { Colour } from '../colours';

/** A pennant with words. */
const pennant = (wish: Wish, text: string, colour: Colour) =>
  sketch(wish, 118, 38, (pen) =>
    pen.solid('M4 3H114L106 19L114 35H4Z', colour, { line: 2.4, edge: 2 }) +
      pen.words(text, 54, 27, 21, { colour: '#fff9ec', line: 3, anchor: 'middle' }));

/** What belongs to the auctions. */
export default [
  [/img_biaoti_pbjl_/, (wish) => words(wish, '拍卖记录', 44)],
  [/img_pmh_wzgj_/, (wish) => pennant(wish, '我最高价', '#2f8a4a')],
  [/img_pmh_jinpaizhong_/, (wish) => pennant(wish, '竞拍中', '#c8503c')],
] satisfies readonly Rule[];

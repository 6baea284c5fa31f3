import { GOLD } from '../colours';
import { oval } from '../Pen';
import { drawHead, personOf } from '../people';
import { embed } from '../raster';
import { rowsOf } from '../rows';
import { plaque, words } from '../signs';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';

const heroOf = ({ caught: [no = ''] }: Wish) => rowsOf('HeroData')[no];

/** The way to a trial: one of its heroes looks out of the ring that all icons have. */
const entry = (wish: Wish): Sketch =>
  sketch(wish, 88, 88, (pen) => {
    const ground = pen.solid(oval(44, 44, 38), '#3a4284', { line: 2.4, ink: '#171a3c', edge: 0, paint: pen.bloom(0.4, 0.3, 0.85, '#b88ae8', '#6a3f9c', '#2c1850') });
    const head = embed(drawHead(personOf(wish.caught[0] ?? ''), 160, 160, 1.18), [7, 7, 74, 74], 2);
    return ground + pen.clip(oval(44, 44, 37), head) + pen.stroke(oval(44, 44, 37), GOLD, 4) + pen.stroke(oval(43.4, 43.2, 37.6), '#fff0c0', 1.2, 0.8);
  });

/** What announces the heroes of a trial. */
export default [
  [/uiPanel_btn_herotrial(\d+)$/, entry],
  [/htrial_bname(\d+)$/, (wish) => plaque(wish, String(heroOf(wish)?.Name ?? ''))],
  [/img_heroTryTitle_(\d+)$/, (wish) => words(wish, String(heroOf(wish)?.Name ?? ''), 52)],
  [/img_heroTryBanner_(\d+)$/, (wish) => words(wish, String(heroOf(wish)?.GachaFunction ?? ''), 40)],
] satisfies readonly Rule[];

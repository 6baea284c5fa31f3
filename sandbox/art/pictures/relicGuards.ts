/*
 * Draws the keepers of a relic tower, the halls they stand in, their rank words and their title
 * plaques. The rules at the end pair a pattern on a picture's name with a function, and what the
 * pattern captures arrives in wish.caught and picks an entry from the tables or from the game's
 * rows. The first three patterns admit just the keys those tables have, so a new key must enter
 * both. The plaque accepts any number and falls back to a fixed word.
 */
import { dim, GOLD, INK, lit } from '../colours';
import { GUARDS } from '../figures/relic';
import { box, range } from '../Pen';
import { creature, drawFigure } from '../people';
import { portrayed } from '../portraits';
import { rowsOf } from '../rows';
import { plaque, words } from '../signs';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';

const KEEPERS = ['relic_guard1', 'relic_guard2', 'relic_lord1'];
const RANKS: Readonly<Record<string, string>> = { putong: '神使', ermeng: '噩梦神使', shouling: '终极神使' };
const HALLS: Readonly<Record<string, string>> = { lan: '#3c62b4', zi: '#6a3fae', hong: '#a83a3a' };

/** One of those who keep the cells of the relic tower. */
function keeper(wish: Wish): Sketch {
  // Names count from 1 and the list from 0, so relic_guard2 is found by the digit 2.
  const name = KEEPERS[Number(wish.caught[0]) - 1]!;
  return portrayed(wish, creature(`relic ${name}`, GUARDS[name]!), drawFigure, 240, 240);
}

/** His hall: pillars in the light of his rank. */
function hall(wish: Wish): Sketch {
  const colour = HALLS[wish.caught[0]!]!, [w, h] = [600, 270];
  return sketch(wish, w, h, (pen) => {
    // Drawn upwards from an origin on its foot, at y 236, so a smaller size shortens the pillar
    // without lifting it off the floor.
    const pillar = (x: number, size: number) => pen.at(
      x, h - 34, pen.flat(box(-17, -190, 34, 190, 4), dim(colour, 0.45)) + pen.flat(box(-11, -190, 7, 190, 3), lit(colour, 0.1), 0.6) + pen.flat(box(-25, -204, 50, 16, 4), dim(colour, 0.3)) +
        pen.flat(box(-25, -12, 50, 14, 4), dim(colour, 0.3)), 0, size,
    );
    const floor = pen.flat(`M0 ${h - 40}H${w}V${h}H0Z`, pen.blend(90, dim(colour, 0.5), dim(colour, 0.72)));
    const rays = range(5).map((i) => pen.flat(`M${w / 2 - 14} -20L${120 * i - 30} ${h - 40}H${120 * i + 80}L${w / 2 + 14} -20Z`, lit(colour, 0.5), 0.13)).join('');
    const ground = pen.flat(box(0, 0, w, h), pen.blend(90, dim(colour, 0.55), colour)) + pen.halo(w / 2, h - 90, 230, lit(colour, 0.45), 0.7) + rays;
    // The inner pillars are smaller and seem to stand further back. Both borders come after the
    // clip, which would otherwise cut them at the rounded corners.
    return pen.clip(box(0, 0, w, h, 14), ground + floor + [[46, 1], [126, 0.84], [474, 0.84], [554, 1]].map(([x, size]) => pillar(x!, size!)).join('')) +
      pen.stroke(box(2, 2, w - 4, h - 4, 13), GOLD, 3) + pen.stroke(box(0.5, 0.5, w - 1, h - 1, 14), INK, 1.5);
  });
}

/** Pictures of those who guard the relics, by name. */
export default [
  [/sxzd_guaiwu([123])$/, keeper],
  [/sxzd_guaiwu_(putong|ermeng|shouling)_ysz$/, (w) => words(w, RANKS[w.caught[0]!]!, 36)],
  [/sxzd_bossdi_(hong|zi|lan)$/, hall],
  [/icon_chenghao_(\d+)_ysz$/, (w) => plaque(w, String(rowsOf('JetGuardRank')[w.caught[0]!]?.Name ?? '守护'))],
] satisfies readonly Rule[];

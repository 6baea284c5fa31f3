/*
 * Provides the moving backgrounds of the daily sign, all in one frame of 640 by 460 around the
 * origin. Each effect lays out its pieces from a short list or a running number, which fixes their
 * places and start times without chance. Times are shares of the whole run, so the start plus the
 * life of a piece has to stay within 1. One of the effects serves two names.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD, lit } from '../../colours';
import { formOf } from '../../items/forms';
import { box, type Pen, range } from '../../Pen';
import { type Effect, type Piece, spray } from '../ways';

const WIDTH = 640;
const HEIGHT = 460;
const SPARKS = ['#ff7a6a', '#ffd45c', '#7fd0ff', '#ff9ad8'] as const;

/**
 * The string ends at 0 and the lantern is hung just above that point. The shift of -50 times the
 * size keeps it centred under the string at any size.
 */
const lantern = (pen: Pen, size: number) =>
  pen.stroke('M0 -60V0', '#5a2a18', 2.4) + pen.halo(0, 44 * size, 80 * size, '#ffb04a', 0.7) +
  pen.at(-50 * size, -6, formOf('lantern')(pen, { tone: '#e0402c', accent: GOLD, metal: GOLD, rank: 2 }), 0, size);

/** Lanterns hang from above and sway. */
const lanterns: Effect = {
  frames: 240, colour: '#ff9a4a', size: [WIDTH, HEIGHT],
  // Lanterns with odd numbers swing against the even ones, so neighbours in the list never lean
  // the same way.
  draw: (pen) => [[-270, -168, 1], [-178, -196, 0.72], [180, -196, 0.72], [272, -168, 1]].map(([x = 0, y = 0, size = 1], i): Piece => ({
    art: lantern(pen, size),
    way: [[0, { alpha: 1, x, y, turn: i % 2 ? 5 : -5 }, SMOOTH], [0.5, { turn: i % 2 ? -5 : 5 }, SMOOTH], [1, { turn: i % 2 ? 5 : -5 }]],
  })),
};

/** A light passes over the scene. */
const sweep: Effect = {
  frames: 60, colour: '#ffffff', size: [WIDTH, HEIGHT],
  // The band is twice as high as the picture, so its ends stay out of sight when it leans by 20
  // degrees. It passes from -448 to 448.
  draw: (pen) => [{
    art: pen.flat(box(-70, -HEIGHT, 140, HEIGHT * 2, 0), pen.blend(0, '#ffffff/0', '#fff4c8/0.5', '#ffffff/0')), glow: true,
    way: [[0, { alpha: 0, x: -WIDTH * 0.7, turn: 20 }, LINE], [0.15, { alpha: 1 }, LINE], [0.85, { alpha: 1 }, LINE], [1, { alpha: 0, x: WIDTH * 0.7, turn: 20 }]],
  }],
};

/** Rockets burst over the roofs, one after the other. */
const fireworks: Effect = {
  frames: 200, colour: '#ffd45c', size: [WIDTH, HEIGHT],
  draw: (pen) => [[-190, -30, 0], [170, -60, 0.24], [-40, -10, 0.48], [230, 20, 0.68]].flatMap(([x = 0, y = 0, begin = 0], k) => {
    // The colour is taken by position, so a further rocket needs a further entry in SPARKS. The
    // rocket climbs for 0.08 and the sparks live 0.22 more: the last one, begun at 0.68, is done
    // at 0.98.
    const colour = SPARKS[k]!, burst = begin + 0.08;
    const rise: Piece = {
      art: pen.spark(0, 0, 10, lit(colour, 0.5)),
      way: [[begin, { alpha: 0, x, y: 200 }, LINE], [begin + 0.02, { alpha: 1 }, EASE_OUT], [burst, { alpha: 0, x, y }]],
    };
    const parts = spray(14, (i) => pen.spark(0, 0, 13, i % 3 ? colour : '#fff6d8'), 92, burst, burst + 0.22, 26);
    return [rise, ...parts.map((part) => ({
      ...part, way: part.way.map(([at, state, how]) => [at, { ...state, x: (state.x ?? 0) + x, y: (state.y ?? 0) + y }, how] as const),
    }))];
  }),
};

/** Golden leaves fall. */
const autumn: Effect = {
  frames: 300, colour: '#f0a030', size: [WIDTH, HEIGHT],
  draw: (pen) => range(14).map((i): Piece => {
    // Steps of 47 within 100 spread the leaves: the first hangs at x -320, the second at about
    // -19. The starts stay below 0.5 and a fall takes 0.48, so the last leaf lands at about 0.94.
    const colour = ['#f6b43a', '#e8702e', '#d8483c'][i % 3]!, x = (((i * 47) % 100) / 100 - 0.5) * WIDTH, begin = (i / 14) * 0.5;
    const leaf = pen.solid('M0 -16Q15 -8 12 6Q8 14 0 16Q-8 14 -12 6Q-15 -8 0 -16Z', colour, { line: 1.6, edge: 2 }) + pen.stroke('M0 -10V22', '#8a3a18', 2);
    return {
      art: leaf,
      way: [
        [begin, { alpha: 0, x, y: -HEIGHT / 2, turn: 0, size: 0.7 + (i % 4) * 0.15 }, SMOOTH], [begin + 0.06, { alpha: 1 }, SMOOTH],
        [begin + 0.2, { x: x + 46, turn: 80 }, SMOOTH], [begin + 0.34, { x: x - 20, turn: 150, alpha: 1 }, SMOOTH],
        [begin + 0.48, { alpha: 0, x: x + 30, y: HEIGHT / 2, turn: 260 }],
      ],
    };
  }),
};

const effects: Readonly<Record<string, Effect>> = {
  yuanxiaoqiandao_beijing: lanterns, yuanxiaoqiandao_saoguang: sweep, yuanxiaoqiandao_lihua: fireworks, chunjiezhanling_yanhua: fireworks, jinqiu: autumn,
};

/** What moves behind the daily sign. */
export default effects;

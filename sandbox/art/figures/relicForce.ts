/*
 * Makes the moving pieces of the relic force: chests in several colours, a flame that leaps up
 * once and a fire spirit over a bowl. forceBody finds the maker by name, so the name must first
 * pass isOfForce. Each maker lays bones, hangs art on them and then adds one set of beats for
 * every action in times, stretched to that action's duration.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { dim, GOLD, lit } from '../colours';
import { chest } from '../kitChest';
import { oval, type Pen, range, star } from '../Pen';
import { BOXES } from '../pictures/relicForce';
import { type Beat, Figure, type Times } from './Figure';

/** A box that shines and will not wait. */
function box(name: string, times: Times): Figure {
  // What is left of the name after the prefix is the key into BOXES. The keys of makers are built
  // from the same table, so each box listed there finds its colour.
  const figure = new Figure(name, [170, 170]), { pen } = figure, colour = BOXES[name.replace('baoxiang_', '')]!;
  const ray = pen.flat('M0 0L-9 -82H9Z', '#fff0b0', 0.55);
  figure.bone('rays', 'root', 0, -50);
  // Eight rays, 45 degrees apart. They turn by just 45 in an action, so each ends where its
  // neighbour began and the repeat doesn't show.
  figure.slot('rays', 'rays', pen.halo(0, 0, 70, '#ffe08a', 0.9) + range(8).map((i) => pen.at(0, 0, ray, 45 * i)).join(''), { at: [0, -50] });
  figure.bone('chest', 'root', 0, 0);
  figure.slot('chest', 'chest', pen.at(-53, -102, chest(false, colour).draw(pen), 0, 1.1));
  // The duration is taken out for the beats and put back for act, along with whatever else the
  // time holds, such as events.
  for (const [action, { duration: end, ...time }] of Object.entries(times)) {
    const at = (part: number, turn: number, chestTurn: number, y = 0): Beat => [part * end, { rays: { turn }, chest: { turn: chestTurn, y } }, SMOOTH];
    // The rays turn evenly, 9 degrees for each fifth of the action, while the chest hops and
    // rocks: -4, 4, -2, then level. From 0.6 on it only settles.
    figure.act(action, { duration: end, ...time }, [at(0, 0, 0), at(0.2, 9, -4, -6), at(0.4, 18, 4), at(0.6, 27, -2, -3), at(1, 45, 0)]);
  }
  return figure;
}

const TONGUE = 'M0 0Q-46 -6 -42 -52Q-40 -78 -18 -98Q-20 -74 -6 -70Q-14 -112 16 -146Q14 -108 36 -84Q52 -50 36 -20Q24 0 0 0Z';
/**
 * The flame's foot is at the origin, so tongues of different sizes share one foot and the small
 * ones sit inside the large.
 */
const tongue = (pen: Pen, colour: string, size: number) => pen.at(0, 0, pen.flat(TONGUE, colour), 0, size);

/** A flame leaps up where something comes in. */
function leap(name: string, times: Times): Figure {
  const figure = new Figure(name, [160, 200]), { pen } = figure;
  figure.bone('flame', 'root', 0, 46);
  // Three tongues from red to pale, about 146, 105 and 61 high. The slot starts with alpha 0, so
  // nothing shows before an action plays.
  figure.slot('flame', 'flame', pen.at(0, 46, tongue(pen, '#ff6a2a', 1) + tongue(pen, '#ffb84a', 0.72) + tongue(pen, '#fff0b8', 0.42)), { alpha: 0 });
  for (const [action, time] of Object.entries(times)) {
    const at = (part: number, alpha: number, scaleX: number, scaleY: number): Beat => [part * time.duration, { flame: { alpha, scaleX, scaleY } }, EASE_OUT];
    // The flame shoots up from a tenth of its height, then keeps stretching to 1.4 while it
    // narrows and fades, so it seems to tear off upwards.
    figure.act(action, time, [at(0, 0, 0.4, 0.1), at(0.3, 1, 1.15, 1), at(0.6, 0.8, 0.9, 1.2), at(1, 0, 0.5, 1.4)]);
  }
  return figure;
}

/** The spirit of the magic wares: a child of fire that hovers over its brazier. */
function spirit(name: string, times: Times): Figure {
  const figure = new Figure(name, [360, 480], 1.5), { pen } = figure;
  const flames = [['#e8402a', 2.5, 0], ['#ff7a2a', 2.1, 1], ['#ffb03a', 1.65, 2]] as const;
  const bowl = pen.solid('M-92 -54H92Q84 2 34 10V26H-34V10Q-84 2 -92 -54Z', '#6a5a9a', { line: 4, edge: 4, paint: pen.blend(90, '#8a78c0', '#3a2f66') }) +
    pen.solid(oval(0, -54, 96, 17), '#3a2230', { line: 4, edge: 2 }) + pen.stroke('M-80 -26Q0 -4 80 -26', GOLD, 6) + pen.gem(0, -16, 13, '#ff8a4a', { sides: 8, line: 2 });
  figure.slot('halo', 'root', pen.halo(0, -230, 190, '#ff9a4a', 0.6));
  for (const [colour, size, i] of flames) {
    figure.bone(`fire${i}`, 'root', 0, -52);
    figure.slot(`fire${i}`, `fire${i}`, pen.at(0, -52, tongue(pen, colour, size)), { at: [0, -52] });
  }
  const eye = (x: number) => pen.flat(oval(x, -158, 11, 17), '#5a1a10') + pen.flat(oval(x + 3, -164, 4, 6), '#ffffff');
  // way is 1 or -1 and mirrors the hand about its own x, so one path serves both sides.
  const hand = (x: number, way: number) => pen.solid(`M${x} -112q${22 * way} -18 ${46 * way} -8q${8 * way} 16 ${-10 * way} 22q${-20 * way} 4 ${-36 * way} -2Z`, '#ffd070', { line: 3, ink: '#a83a1a', edge: 2 });
  figure.bone('face', 'root', 0, -140);
  figure.slot('face', 'face', pen.flat(oval(0, -146, 56, 58), '#ffe7a0') + eye(-22) + eye(22) + pen.stroke('M-11 -126Q0 -114 11 -126', '#8a2a14', 5) +
    pen.flat(oval(-40, -136, 9, 6) + oval(40, -136, 9, 6), '#ff9a6a', 0.8) + pen.solid(star(0, -198, 17, 0.5, 5), lit(GOLD, 0.2), { line: 2.4, ink: dim(GOLD, 0.5), edge: 2 }) + hand(-46, -1) + hand(46, 1));
  // The bowl comes after the flames and the face, to cover what reaches down into it, and hangs on
  // the root so that it stays still.
  figure.slot('bowl', 'root', bowl);
  for (const [action, time] of Object.entries(times)) {
    const beats = range(9).map((k): Beat => {
      // The angle makes one full circle in eight steps, so beat 8 repeats beat 0. Height and width
      // run at twice that speed, and the shift by i keeps the three flames from moving as one. At
      // beat 2, fire0 is turned by 4 degrees at its plain height, and the face is 7 up.
      const turn = (2 * Math.PI * k) / 8, sway = (i: number) => ({ turn: 4 * Math.sin(turn + i * 1.7), scaleY: 1 + 0.05 * Math.sin(turn * 2 + i * 2), scaleX: 1 - 0.03 * Math.sin(turn * 2 + i) });
      return [(k * time.duration) / 8, { fire0: sway(0), fire1: sway(1), fire2: sway(2), face: { y: -7 * Math.sin(turn) } }, LINE];
    });
    figure.act(action, time, beats);
  }
  return figure;
}

const makers: Readonly<Record<string, (name: string, times: Times) => Figure>> = {
  ...Object.fromEntries(Object.keys(BOXES).map((colour) => [`baoxiang_${colour}`, box])), ruchang_huo: leap, qiling_huo: spirit,
};

export const isOfForce = (name: string): boolean => Object.hasOwn(makers, name);

/** What moves about the relic force, and the boxes of the boss. */
export const forceBody = (name: string, times: Times = {}): Figure => makers[name]!(name, times);

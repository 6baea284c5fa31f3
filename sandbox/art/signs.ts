/*
 * Turns a wish into a sketch for things that are mostly words or one sign: tags, plaques, shop and
 * skill icons. Most go through `sketch`, `icon` or `square`, which make the pen from the wish's
 * name and apply the size hints; `words` does both itself, because its size is known only after
 * the text is drawn. Two helpers look up table rows and give back plain text for others to draw
 * from.
 */
import { dim, GOLD, lit, mix, PAPER, RANKS } from './colours';
import { Dice } from './Dice';
import { drawFunction } from './functions';
import { drawWords, textWidth } from './marks';
import { box, oval, Pen } from './Pen';
import { rowsOf } from './rows';
import { icon, type Sketch, sketch, square, type Wish } from './sketch';
import { drawSkill } from './skills/skill';

/**
 * The hints change only the outer size. The drawing keeps the field that `drawWords` measured,
 * which is handed on as the last argument of `svg`.
 */
export function words(wish: Wish, text: string, size = 40, colours?: Parameters<typeof drawWords>[3]): Sketch {
  const pen = new Pen(new Dice(wish.name));
  const { width, height, drawing } = drawWords(pen, text, size, colours);
  const [w, h] = [wish.hints.width ?? width, wish.hints.height ?? height];
  return { svg: pen.svg(w, h, drawing, [0, 0, width, height]), width: w, height: h, scale: 2, written: true };
}

/** What has no better picture: a tag of paper with the words that belong on it. `npm run build` names each. */
export function tag(wish: Wish): Sketch {
  // Spreading splits by code points, so the cut cannot break a surrogate pair. Up to 22 letters
  // stay whole; 23 become 21 and an ellipsis.
  const letters = [...(wish.hints.text ?? '待画')];
  const text = letters.length > 22 ? `${letters.slice(0, 21).join('')}…` : letters.join('');
  const width = Math.max(96, Math.round(textWidth(text, 20) + 84));
  return sketch(wish, width, 56, (pen) => {
    // Choosing through `guess` rather than the dice marks the pen, and `sketch` passes that mark
    // on as `guessed`.
    const colour = pen.guess(RANKS);
    return pen.solid(
      `M24 3H${width - 10}Q${width - 3} 3 ${width - 3} 10V46Q${width - 3} 53 ${width - 10} 53H24L4 28Z`, PAPER,
      { line: 2.4, ink: '#8a5a2b', edge: 3, inside: pen.flat(box(0, 0, 36, 56), mix(colour, PAPER, 0.2)) },
    ) +
      pen.flat(oval(24, 28, 5), '#8a5a2b') +
      pen.words(text, 46, 35, 20, { colour: '#5a4534', line: 0, anchor: 'start', heavy: false });
  });
}

/** A feature of the game by the words of its name. */
export const feature = (wish: Wish, size: number, text: string) => icon(wish, size, (pen) => drawFunction(pen, text));

/**
 * The first table with a row for the number wins, in the order listed. The number stays in front,
 * so an unknown one still gives a text: itself.
 */
export function functionText(id: string) {
  const row = [
    'FuncOpenData', 'FunctionData', 'ActivateData', 'MainIconData',
  ].map((table) => rowsOf(table)[id]).find(Boolean);
  return `${id} ${String(row?.Name ?? '')} ${String(row?.ViewName ?? '')} ${String(row?.Info ?? '')}`.trim();
}

/**
 * Takes the size first, so that the result can stand as the draw function of a rule. The number is
 * what the rule's first bracket caught.
 */
export const skill = (size: number) => (wish: Wish) => {
  const id = wish.caught[0] ?? '';
  return square(wish, size, (pen) => drawSkill(pen, id));
};

const TITLES = ['初入江湖', '云海行者', '剑胆琴心', '一骑当千', '摘星客', '逍遥散人', '群岛名侠', '不败战神', '天下无双', '凌云壮志'];
export const pickTitle = (name: string) => new Dice(name).pick(TITLES);

/** A title that a player wears over the head. */
export function plaque(wish: Wish, text: string): Sketch {
  const width = Math.round(textWidth(text, 28) + 100);
  return sketch(wish, width, 64, (pen) => {
    const colour = pen.dice.pick(['#c8433a', '#3f6fb8', '#7a4ab0', '#3a8a62', '#c8843a']);
    // One end piece is drawn around its own origin and used twice: a flip of -1 mirrors it for the
    // right side.
    const end = (x: number, flip: number) =>
      pen.at(
        x, 32,
        pen.solid('M-20 0Q-34 -22 -10 -24Q2 -22 8 -14V14Q2 22 -10 24Q-34 22 -20 0Z', GOLD, { line: 2.4, edge: 2 }) +
          pen.gem(-8, 0, 7, lit(colour, 0.2), { sides: 6, line: 1.8 }),
        0, [flip, 1],
      );
    return pen.solid(
      box(24, 12, width - 48, 40, 8), colour,
      {
        edge: 3,
        inside: pen.flat(box(24, 15, width - 48, 2), '#ffe29a') + pen.flat(box(24, 47, width - 48, 2), '#ffe29a'),
      },
    ) +
      end(34, 1) + end(width - 34, -1) +
      pen.words(text, width / 2, 42, 28, { colour: '#fff2c0', ink: dim(colour, 0.75), line: 2 });
  });
}

/** What the tab of a shop shows: the shop's subject, where its name has one. */
export function shopSign(id: string): string {
  const name = String(rowsOf('ShopData')[id]?.ShopName ?? '').replace('商店', '');
  // 日常商店 is cut to 日常 and becomes "shop"; a name that is not among the four is passed on as it
  // stands.
  return { 日常: 'shop', 等级: 'stars', 圣柱: 'ore', 至尊: 'champion' }[name] ?? name;
}

/** On what is brought twice. */
export const doubleSign = (wish: Wish): Sketch =>
  sketch(wish, 52, 28, (pen) =>
    pen.solid(box(2, 2, 48, 24, 8), '#e0402c', { line: 2.4, ink: '#6e150c', edge: 2 }) +
    pen.words('双倍', 26, 20.5, 18, { colour: '#fff3cf', line: 0, anchor: 'middle', heavy: true }));

import { dim, GOLD } from './colours';
import { drawItem, type Thing } from './items/item';
import { box, oval, type Pen } from './Pen';
import { drawCard, drawFigure, drawHead, type Person, personOf, petOf } from './people';
import { embed } from './raster';
import { rowsOf } from './rows';
import { finished, icon, number, type Sketch, sketch, type Wish } from './sketch';

/** Head or figure of somebody, as large as is asked for. */
export function portrayed(
  { hints }: Wish, person: Person, draw: typeof drawHead, width: number, height: number, scale = 2,
): Sketch {
  const [w, h] = [hints.width ?? width, hints.height ?? height];
  return finished(draw(person, w, h), w, h, scale);
}

const fashionOf = (text = '') => number(/_s(\d+)$/.exec(text)?.[1]);
const heroOf = (text = '') => personOf(text.replace(/_s\d+$/, ''), fashionOf(text));

/** Head and shoulders behind a window with corners so round. */
export const head = (size: number, height: number, corner: number) => (wish: Wish): Sketch => {
  const [w, h] = [wish.hints.width ?? size, wish.hints.height ?? height];
  const isRound = corner * 2 >= size;
  const portrait = drawHead(heroOf(wish.caught[0]), w, h, isRound ? 1.18 : 1);
  return sketch(wish, w, h, (pen) => pen.clip(box(0, 0, w, h, corner * (w / size)), embed(portrait, [0, 0, w, h], 2)));
};

/** Somebody alone, as a whole. */
export const figure = (width: number, height: number, scale: number) => (wish: Wish): Sketch =>
  portrayed(wish, heroOf(wish.caught[0]), drawFigure, width, height, scale);

/** Somebody on a card, perhaps with its ground. */
export const card = (width: number, height: number, ground = false) => (wish: Wish): Sketch =>
  portrayed(wish, heroOf(wish.caught[0]), (person, w, h) => drawCard(person, w, h, ground), width, height);

/** The shape of a hero where none is yet, in the colour of a rank. */
export function nobody(wish: Wish): Sketch {
  const [small, step = ''] = wish.caught;
  const colour = dim(['#c9b48a', '#6fb36b', '#5a9be0', '#b06be0', '#f0a030', '#e8483c', '#ff8ad8'][number(step)] ?? '#c9b48a', 0.5);
  const [width, height, size] = small ? [96, 96, 96] : [160, 224, 170];
  return sketch(wish, width, height, (pen) =>
    pen.at(
      (width - size) / 2, (height - size) * 0.7,
      pen.flat('M12 100Q12 66 38 62Q26 52 26 34Q26 10 50 10Q74 10 74 34Q74 52 62 62Q88 66 88 100Z', colour, 0.62), 0, size / 100,
    ));
}

/** The row of the thing behind an icon number. */
function thingOf(icon: string): Thing & { row?: Record<string, any>; key?: string } {
  for (const table of ['ItemVirtualData', 'ItemData']) {
    const rows = rowsOf(table);
    const key = Object.hasOwn(rows, icon) && String(rows[icon]?.IconNo ?? icon) === icon
      ? icon
      : Object.keys(rows).find((one) => String(rows[one]?.IconNo) === icon);
    const row = key === undefined ? undefined : rows[key];
    if (row) return {
      name: String(row.ItemName ?? row.Name ?? ''), kind: Number(row.Kind ?? 0), subKind: Number(row.SubKind ?? 0),
      rare: Number(row.Rare ?? 1), row, key: key!,
    };
  }
  // Without a row, the words of the name say what it is.
  return /[a-z]{3}|[\u4e00-\u9fff]/.test(icon) ? { name: icon, rare: 4 } : {};
}

export function item(wish: Wish, size: number): Sketch {
  const thing = thingOf(wish.caught[0] ?? '');
  const seeded = { ...wish, name: `item ${wish.caught[0]}` };
  const hero = thing.row?.RelaKey?.MergeHeroNo ?? heroNamed(thing);
  if (hero !== undefined) return shard(seeded, size, String(hero), thing);
  if (thing.kind === 11) return portrayed(seeded, petOf(thing.key ?? ''), drawFigure, size, size);
  return icon(seeded, size, (pen) => (thing.kind === 2 ? broken(pen, drawItem(pen, thing)) : drawItem(pen, thing)));
}

/** Fragments and fashions carry the name of their hero. */
function heroNamed({ name = '', kind, subKind }: Thing) {
  if (kind !== 10 && !(kind === 2 && subKind !== 203)) return undefined;
  return Object.entries(rowsOf('HeroData')).find(([, row]) => name.startsWith(String(row.Name)))?.[0];
}

const JIGSAW = 'M6 14Q6 6 14 6H38Q30 -10 50 -10Q70 -10 62 6H86Q94 6 94 14V38Q110 30 110 50Q110 70 94 62V86Q94 94 86 94H14Q6 94 6 86V62Q-10 70 -10 50Q-10 30 6 38Z';

/** A hero on a piece of a puzzle, or whole for a fashion. */
function shard(wish: Wish, size: number, hero: string, { kind, row }: ReturnType<typeof thingOf>): Sketch {
  const fashion: number = row?.RelaKey?.FashionNo ?? 0;
  const person = personOf(hero, fashion);
  const portrait = embed(drawHead(person, 130, 130), [-14, -14, 128, 128], (size * 2) / 130);
  return sketch({ ...wish, name: `${wish.name} of ${hero}` }, size, size, (pen) => {
    const body = kind === 10
      ? pen.solid(oval(50, 50, 54), GOLD, { edge: 3 }) + pen.clip(oval(50, 50, 49), portrait) +
        pen.solid('M78 74L98 70L110 84L100 90L98 110H74L72 90L62 84Z', '#e2648a', { line: 2.6, edge: 2.4 })
      : pen.solid(JIGSAW, person.colour, { edge: 0, inside: portrait }) + pen.stroke(JIGSAW, '#fff2cc', 3, 0.9);
    return pen.at(size / 2, size / 2, pen.at(-50, -50, body), 0, (size / 100) * 0.78);
  });
}

/** A thing in pieces: a crack runs through it. */
const broken = (pen: Pen, art: string) => {
  const crack = 'L44 30L58 42L42 58L56 72L48 ';
  return pen.at(-6, -2, pen.clip(`M-40 -40H52${crack}140H-40Z`, art), -4) +
    pen.at(7, 3, pen.clip(`M140 -40H52${crack}140H140Z`, art), 4);
};

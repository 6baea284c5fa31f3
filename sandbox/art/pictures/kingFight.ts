/*
 * Paints the hall of the king fight and the things set in it: seats, a throne, a sign of crossed
 * combat, the marks of the rooms and a shop tab. The hall is one picture made of a wall and a
 * floor that meet at a shared height, and the wall must come first because the floor covers the
 * lowest edge of its pillars. One list of metals colours both the banners and the shields of the
 * rooms, and its length decides which room is the last.
 */
import { type Colour, dim, GOLD, lit } from '../colours';
import { fit } from '../fit';
import { drawFunction } from '../functions';
import { chest } from '../kitChest';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { drawSwords } from '../scenes/levelMarks';
import { icon, type Rule, sketch } from '../sketch';

const HALL = { width: 1080, height: 1440 } as const;
/**
 * Shared by the seats and the steps of the throne, so both keep the same stone.
 */
const STONE = '#8d7fb0';

/** The rooms by their metals, the lowest first. */
const METALS: readonly Colour[] = ['#6d7486', '#b9773f', '#c3cede', '#f2b63c', '#a85ae0', '#e8483c', '#f2b63c'];

/** A sword before a shield; the last room keeps chests. */
function room(pen: Pen, rid: number): string {
  // Rooms count from 1; a number outside the list falls back to gold.
  const metal = METALS[rid - 1] ?? GOLD;
  // The last room returns early, so its metal is never painted and its entry serves to set the
  // count. Adding a metal at the end moves the chest to the new last room.
  if (rid === METALS.length) return pen.at(2, 2, chest(false).draw(pen));
  const shield = 'M50 8L86 20V50Q84 78 50 94Q16 78 14 50V20Z';
  // The sword is added after the shield, and its parts are measured from 50, 54, so it can be
  // moved as one.
  return pen.solid(shield, metal, { line: 3.4, edge: 5, inside: pen.stroke('M50 18L77 27V50Q75 71 50 83Q25 71 23 50V27Z', lit(metal, 0.5), 3, 0.8) }) +
    pen.at(50, 54, pen.solid('M-7 16L-7 -30L0 -42L7 -30L7 16Z', '#eef4fc', { line: 2.4, edge: 2.4 }) +
      pen.solid('M-18 14H18V22H-18Z', GOLD, { line: 2.2, edge: 1.6 }) + pen.tube('M0 24V34', '#8f4a2a', 7, 2));
}

/** A round stone that somebody stands on. */
const seat = (pen: Pen) => pen.solid('M4 22V38Q78 66 152 38V22Z', dim(STONE, 0.25), { edge: 3 }) +
  pen.solid(oval(78, 22, 74, 19), STONE, { edge: 3, paint: pen.blend(70, lit(STONE, 0.6), STONE, dim(STONE, 0.2)) }) +
  pen.stroke(oval(78, 21, 58, 13), GOLD, 2.6, 0.9);

/** A high back with rays, and the steps before it. */
const throne = (pen: Pen) => pen.halo(125, 110, 124, '#ffe39a', 0.75) +
  range(9).map((i) => pen.at(125, 132, pen.solid('M-7 0L-4 -112L0 -126L4 -112L7 0Z', i % 2 ? '#dfe8f4' : GOLD, { line: 2, edge: 2 }), (i - 4) * 20)).join('') +
  pen.solid('M70 214V96Q72 46 125 38Q178 46 180 96V214Z', '#8a2f4c', { line: 4, edge: 5, inside: range(3).map((i) => pen.stroke(`M${98 + i * 27} 60V214`, '#b8486a', 3, 0.6)).join('') }) +
  pen.stroke('M74 214V98Q76 50 125 43Q174 50 176 98V214', GOLD, 7) + pen.solid(star(125, 40, 17, 0.5, 5), GOLD, { line: 2.4, edge: 2 }) +
  [0, 1].map((i) => pen.solid(polygon([[46 - i * 26, 206 + i * 20], [204 + i * 26, 206 + i * 20], [214 + i * 26, 228 + i * 20], [36 - i * 26, 228 + i * 20]]), lit(STONE, 0.2 - i * 0.2), { edge: 3 })).join('');

/** So high the wall ends. */
const FOOT = 500;

/** The wall with a banner for each room, and pillars between them. */
const wall = (pen: Pen) => pen.flat(box(0, 0, HALL.width, FOOT), pen.blend(90, '#2c1d4c', '#51356e', '#7a5486')) +
  range(6).map((i) => pen.solid(box(i * 216 - 26, 0, 52, FOOT), '#8a5aa0', { line: 4, edge: 6 }) +
    pen.solid(box(i * 216 - 38, FOOT - 44, 76, 50, 6), GOLD, { line: 4, edge: 4 })).join('') +
  range(5).map((i) => {
    // Pillars stand at multiples of 216 and banners halfway between, at 108, 324, 540, 756 and
    // 972. Six pillars and five banners fill the width of 1080; another width needs other counts.
    const x = 108 + i * 216;
    return pen.halo(x, 190, 120, '#ffd98a', 0.35) + pen.solid(`M${x - 46} 60H${x + 46}V290L${x} 332L${x - 46} 290Z`, METALS[i]!, { line: 4, edge: 5 }) +
      pen.tube(`M${x - 62} 60H${x + 62}`, GOLD, 10, 3) + pen.at(x - 36, 150, drawSwords(pen));
  }).join('');

/** A floor of stone that runs towards the throne, with a long carpet. */
const ground = (pen: Pen) => {
  // The floor is built around this middle line, at 540, so the joints, the carpet and its gold
  // edges all run towards one centre.
  const { width, height } = HALL, middle = width / 2;
  // The joints fan out from 66 apart at the wall to 230 at the front. The cross lines start at
  // 534, 568 and 618, each gap 16 wider than the last, which makes the near floor look closer. The
  // carpet comes after them to cover the joints beneath it.
  return pen.flat(box(0, FOOT, width, height - FOOT), pen.blend(90, '#6a4c86', '#8a6aa0', '#5a4078')) +
    range(19).map((i) => pen.stroke(`M${middle + (i - 9) * 66} ${FOOT}L${middle + (i - 9) * 230} ${height}`, '#3c2858', 3, 0.45)).join('') +
    range(9).map((i) => pen.stroke(`M0 ${FOOT + 34 + i * i * 8 + i * 26}H${width}`, '#3c2858', 2.6, 0.4)).join('') +
    pen.solid(polygon([[middle - 92, FOOT], [middle + 92, FOOT], [middle + 290, height], [middle - 290, height]]), '#9a2f4a', {
      line: 4, edge: 5, paint: pen.blend(90, '#7a2440', '#b8405c', '#8a2c48'),
    }) + pen.stroke(`M${middle - 78} ${FOOT}L${middle - 250} ${height}M${middle + 78} ${FOOT}L${middle + 250} ${height}`, GOLD, 8, 0.9);
};

/** What the king fight is painted with. */
export default [
  [/^kf_hall(?:\.jpg|_jpg)?$/, (w) => sketch({ ...w, hints: {} }, HALL.width, HALL.height, (pen) => wall(pen) + ground(pen), 1)],
  [/^icon_yeqian_sjsd2?(?:_ysz)?$/, (w) => sketch(w, 103, 132, (pen) => pen.at(13, 8, fit(pen, drawFunction(pen, 'shop')), 0, 0.77) +
    pen.words('商店', 51, 116, 24, { colour: /2/.test(w.name) ? '#ffe492' : '#e8dcc8', line: 0 }))],
  [/^kf_seat$/, (w) => sketch(w, 156, 60, seat)],
  [/^kf_throne$/, (w) => sketch(w, 250, 250, throne)],
  [/^kf_fight$/, (w) => sketch(w, 72, 72, drawSwords)],
  [/^kf_room_(\d)$/, (w) => icon(w, 76, (pen) => room(pen, Number(w.caught[0])))],
] satisfies readonly Rule[];

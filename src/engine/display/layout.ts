/*
 * Works out how large a group wants to be and where its children go, in two separate steps.
 * `laidOut` adds up the sizes that the children want and writes the measured size of the group;
 * `arranged` takes the size that the group has, gives sizes to the children and sets their x and
 * y. Both choose between free children, a line and a grid by `group.arrange`, and children outside
 * the layout are passed over. `boxOf` leaves its answer in the one shared `box`, so that must be
 * used before the next call overwrites it.
 */
import type { Arrange } from './Arrange';
import type { Align } from './geometry';
import type { Group } from './Group';
import type { Visual } from './Visual';

/**
 * The part of the spare room that goes before the content: of 80 spare, 0, 40 or 80.
 */
const shares: Record<Align, number> = { start: 0, middle: 0.5, end: 1 };

/** The room that a child takes, and where the middle of it lies from the child's own x and y. */
const box = { width: 0, height: 0, x: 0, y: 0 };

/** Scale and anchor count, and so does lying on its side; a turn in between does not, so that nothing trembles. */
function boxOf(child: Visual, width: number, height: number) {
  // The way from the anchor to the middle of the box, which a mirrored child has on its other
  // side. A mirrored child of 40 by 20 with its anchor at 0 gets x = -20, so to stand at left 10
  // with its middle at 30 it needs an x of 50.
  const x = (width / 2 - child.$anchorX) * (child.$mirrored ? -child.$scaleX : child.$scaleX);
  const y = (height / 2 - child.$anchorY) * child.$scaleY;
  const turn = child.$rotation;
  const angle = (turn * Math.PI) / 180;
  box.x = turn ? x * Math.cos(angle) - y * Math.sin(angle) : x;
  box.y = turn ? x * Math.sin(angle) + y * Math.cos(angle) : y;
  // True for 90, 270 and -90 alike, and the two sides then change places. At any other angle the
  // room is that of the unturned box, though its middle does follow the turn.
  const lies = Math.abs(turn % 180) === 90;
  box.width = lies ? height * Math.abs(child.$scaleY) : width * Math.abs(child.$scaleX);
  box.height = lies ? width * Math.abs(child.$scaleX) : height * Math.abs(child.$scaleY);
}

/** Measures how large a group wants to be for what it holds. */
export function laidOut(group: Group): void {
  const { arrange } = group;
  // Whatever is not a grid is treated as a line, and there a kind other than 'row' runs downwards.
  if (!arrange) measureFree(group);
  else if (arrange.kind === 'grid') measureGrid(group, arrange);
  else measureLine(group, arrange);
}

/** Gives the children of a group their sizes and places. */
export function arranged(group: Group): void {
  // Places follow from the size that the group has now, so a size it gets later calls for another
  // round.
  const { arrange } = group;
  if (!arrange) placeFree(group);
  else if (arrange.kind === 'grid') placeGrid(group, arrange);
  else placeLine(group, arrange);
}

/** How far what a group holds reaches to the right and down, as it lies now. */
export function reachOf(group: Group): { width: number; height: number } {
  let width = 0;
  let height = 0;
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    boxOf(child, child.width, child.height);
    // Takes the real size, not the wanted one. As the reach starts from 0, what lies left of or
    // above the origin adds nothing.
    width = Math.max(width, child.$atX + box.x + box.width / 2);
    height = Math.max(height, child.$atY + box.y + box.height / 2);
  }
  const pad = group.arrange?.pad;
  // The places already include the left and top padding, so only the other two sides are added:
  // 131 + 3 = 134.
  return pad ? { width: width + pad.right, height: height + pad.bottom } : { width, height };
}

/** The room that a child needs which is placed by its parent's edges or middle; NaN where it is not. */
function need(size: number, start: number, end: number, middle: number, percent: number): number {
  // The middle goes before the edges, and an edge that is NaN counts as 0. A share alone adds no
  // distance, so the child counts with the size it wants.
  if (middle === middle) return size + 2 * Math.abs(middle);
  if (start === start || end === end) return size + (start || 0) + (end || 0);
  return percent === percent ? size : NaN;
}

function measureFree(group: Group) {
  let width = 0;
  let height = 0;
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    // The given size must not count here: a child stretched to the old width would keep the group
    // from ever shrinking.
    boxOf(child, child.$wantedWidth, child.$wantedHeight);
    const p = child.$place;
    const across = p ? need(box.width, p.left, p.right, p.midX, p.percentWidth) : NaN;
    const down = p ? need(box.height, p.top, p.bottom, p.midY, p.percentHeight) : NaN;
    // Each direction is decided apart, so a child with only `left` set still counts down by its
    // own y.
    width = Math.max(width, across === across ? across : child.$atX + box.x + box.width / 2);
    height = Math.max(height, down === down ? down : child.$atY + box.y + box.height / 2);
  }
  group.$measuredWidth = width;
  group.$measuredHeight = height;
}

function placeFree(group: Group) {
  const { width, height } = group;
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    const p = child.$place;
    if (!p) {
      // Takes back a size that a layout gave before; x and y stay as they were set.
      child.$give(NaN, NaN);
      continue;
    }
    // The size has to be given before the child is asked for its own, because `width` and `height`
    // answer with the given one first, and a wrapped text finds its height from its width.
    child.$give(sizeFor(width, p.left, p.right, p.percentWidth), sizeFor(height, p.top, p.bottom, p.percentHeight));
    boxOf(child, child.width, child.height);
    const x = middleFor(width, box.width, p.left, p.right, p.midX);
    const y = middleFor(height, box.height, p.top, p.bottom, p.midY);
    // NaN means that nothing places the child in this direction. Taking off `box.x` leads from the
    // middle of the box to the anchor, which is what x stands for.
    if (x === x) child.x = x - box.x;
    if (y === y) child.y = y - box.y;
  }
}

/** NaN where the child keeps its own size. */
function sizeFor(room: number, start: number, end: number, percent: number): number {
  // NaN unless both edges are set, so two edges go before a share: 200 - 10 - 30 = 160. Edges that
  // overlap give 0, not a negative size.
  const between = room - start - end;
  return between === between ? Math.max(0, between) : (room * percent) / 100;
}

/** Where the middle of the child belongs. A stretched one grows and shrinks about the middle of its room. */
function middleFor(room: number, size: number, start: number, end: number, middle: number): number {
  // Between edges of 10 and 30 in 200 the middle is (200 + 10 - 30) / 2 = 90. With nothing set the
  // last line yields NaN, and the caller leaves the place alone.
  if (middle === middle) return room / 2 + middle;
  if (start === start && end === end) return (room + start - end) / 2;
  return start === start ? start + size / 2 : room - end - size / 2;
}

function measureLine(group: Group, { kind, gap, pad }: Arrange) {
  // Starting one gap below 0 makes up for the gap added before the first child: -5 + 3 * 45 = 130.
  // With no children that -5 would remain, so it is raised to 0 below.
  let along = -gap;
  let across = 0;
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    boxOf(child, child.$wantedWidth, child.$wantedHeight);
    along += gap + (kind === 'row' ? box.width : box.height);
    across = Math.max(across, kind === 'row' ? box.height : box.width);
  }
  along = Math.max(0, along);
  group.$measuredWidth = pad.left + pad.right + (kind === 'row' ? along : across);
  group.$measuredHeight = pad.top + pad.bottom + (kind === 'row' ? across : along);
}

function placeLine(group: Group, { kind, gap, pad, alignX, alignY }: Arrange) {
  const width = group.width - pad.left - pad.right;
  const height = group.height - pad.top - pad.bottom;
  let along = -gap;
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    // All sizes must be given and added up before anything is placed, as the spare room depends on
    // the total; hence the two loops.
    givePercent(child, width, height);
    boxOf(child, child.width, child.height);
    along += gap + (kind === 'row' ? box.width : box.height);
  }
  // What is too long begins at the start, so that it can be scrolled.
  const spare = Math.max(0, (kind === 'row' ? width : height) - along);
  let at = kind === 'row' ? pad.left + spare * shares[alignX] : pad.top + spare * shares[alignY];
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    // Needed again, since `box` still holds the last child of the first loop.
    boxOf(child, child.width, child.height);
    if (kind === 'row') {
      child.x = at + box.width / 2 - box.x;
      child.y = pad.top + (height - box.height) * shares[alignY] + box.height / 2 - box.y;
      at += box.width + gap;
    } else {
      child.x = pad.left + (width - box.width) * shares[alignX] + box.width / 2 - box.x;
      child.y = at + box.height / 2 - box.y;
      at += box.height + gap;
    }
  }
}

function givePercent(child: Visual, width: number, height: number) {
  const p = child.$place;
  // A share is taken of the room inside the padding, or of one cell in a grid. Edges and middle
  // are not looked at here, and an unset share gives NaN, so the child keeps its own size.
  child.$give(p ? (width * p.percentWidth) / 100 : NaN, p ? (height * p.percentHeight) / 100 : NaN);
}

/** How a grid divides its room. */
interface Cells {
  columns: number;
  rows: number;
  width: number;
  height: number;
}

function cellsOf(group: Group, arrange: Arrange): Cells {
  let { cellWidth: width, cellHeight: height } = arrange;
  let count = 0;
  let widest = 0;
  let highest = 0;
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    count++;
    boxOf(child, child.$wantedWidth, child.$wantedHeight);
    widest = Math.max(widest, box.width);
    highest = Math.max(highest, box.height);
  }
  // NaN asks for cells as large as the largest child wants to be.
  if (width !== width) width = widest;
  if (height !== height) height = highest;
  let { columns, rows } = arrange;
  // Columns go before rows where both are set. Three children in 2 columns make 2 rows.
  if (columns > 0) rows = Math.ceil(count / columns);
  else if (rows > 0) columns = Math.ceil(count / rows);
  else {
    const { gap, pad } = arrange;
    // `group.width` could answer with the measured size, which is only being worked out here;
    // `$boxWidth` is NaN where no width was given or set.
    const room = group.$boxWidth - pad.left - pad.right;
    // The last column needs no gap after it, so one gap is added to the room: (200 + 40) / 80 = 3
    // columns, but 241 / 81 gives 2.
    const fits = Math.floor((room + gap) / (width + gap));
    // At least one column even where none fits, and no more than there are children. Without a
    // known width all stand in one row.
    columns = room === room && width + gap > 0 ? Math.min(count, Math.max(1, fits)) : count;
    // An empty grid has 0 columns, and 0 / 0 would make the rows NaN.
    rows = columns && Math.ceil(count / columns);
  }
  return { columns, rows, width, height };
}

/**
 * One gap less than cells; without cells 0 instead of a negative gap.
 */
const span = (count: number, size: number, gap: number) => (count ? count * (size + gap) - gap : 0);

function measureGrid(group: Group, arrange: Arrange) {
  const { columns, rows, width, height } = cellsOf(group, arrange);
  const { gap, gapY, pad } = arrange;
  // Columns that were set count in full, even where there are fewer children to fill them.
  group.$measuredWidth = pad.left + pad.right + span(columns, width, gap);
  group.$measuredHeight = pad.top + pad.bottom + span(rows, height, gapY);
}

function placeGrid(group: Group, arrange: Arrange) {
  const { gap, gapY, pad, alignX, alignY } = arrange;
  // Counted afresh, as the group may have got another width since it was measured.
  const { columns, rows, width, height } = cellsOf(group, arrange);
  const spareX = group.width - pad.left - pad.right - span(columns, width, gap);
  const spareY = group.height - pad.top - pad.bottom - span(rows, height, gapY);
  // The alignment is used twice: here for the whole block in the group, below for each child in
  // its cell. Two columns of 40 in 200 leave 120, so 'middle' starts them at 60.
  const left = pad.left + Math.max(0, spareX) * shares[alignX];
  const top = pad.top + Math.max(0, spareY) * shares[alignY];
  const sideways = !arrange.columns && arrange.rows > 0;
  let i = 0;
  for (const child of group.$children) {
    if (!child.$inLayout) continue;
    // With 2 rows filled downwards, the third child has i = 2 and gets column 1, row 0. Counting
    // only children in the layout leaves no empty cells.
    const column = sideways ? Math.floor(i / rows) : i % columns;
    const row = sideways ? i % rows : Math.floor(i / columns);
    i++;
    givePercent(child, width, height);
    boxOf(child, child.width, child.height);
    const x = left + column * (width + gap) + (width - box.width) * shares[alignX];
    const y = top + row * (height + gapY) + (height - box.height) * shares[alignY];
    // `x` is the left edge of the box, so half its width leads to the middle and `box.x` from
    // there to the anchor.
    child.x = x + box.width / 2 - box.x;
    child.y = y + box.height / 2 - box.y;
  }
}

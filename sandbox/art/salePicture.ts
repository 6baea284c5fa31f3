import { piece } from './frames';
import { box } from './Pen';
import { rowsOf } from './rows';
import { type Sketch, sketch, type Wish } from './sketch';
import { scene } from './views';

const WIDTH = 640;
const HEIGHT = 900;

/** What belongs to the sale of a skin: the scene of its announcement and what clips that, and grounds for words. */
export function salePicture(wish: Wish): Sketch | null {
  const [what, hero = '', skin = ''] = wish.caught;
  if (what === 'pushbg') return scene({ ...wish, name: String(rowsOf('FashionData')[hero]?.[skin]?.BgUrl), hints: { width: WIDTH, height: HEIGHT } });
  if (what === 'pushmask') return sketch(wish, WIDTH, HEIGHT, (pen) => pen.flat(box(0, 0, WIDTH, HEIGHT, 30), '#ffffff'), 1);
  return piece(wish, 'name-plate', what === 'pushtitlebg' ? 460 : 360, 60);
}

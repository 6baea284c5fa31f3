import { assets, frames, ImageTexture } from '../../engine';
import { resHooks } from './resHooks';

/** What became of a picture, each with the frame and the time; `name` is what it was cleaned away as. */
interface Fate {
  save?: string;
  remove?: string;
  gc?: string;
  error?: string;
  name?: string;
}

/** Pictures that went missing on screens before. What becomes of them is told on the console. */
const fates: ReadonlyMap<string, Fate> = new Map(
  [
    'sheet2/com_rare_avatar.png',
    'sheet2/com_rarityk2.png',
    'sheet2/com_rarityk.png',
    'sheet/com_rarityk.png',
    'ui_1/commonBg/airship_bg.jpg',
  ].map((url) => [url, {}]),
);

const tick = () => `${frames.frames}-${Math.round(frames.now)}`;

/** Refuses pictures whose memory was given back before they came in, and reports them. */
export function watchPictures(): void {
  assets.onKeep = ({ url }, value) => {
    if (!(value instanceof ImageTexture)) return true;
    const fate = fates.get(url);
    if (fate) fate[value.alive ? 'save' : 'error'] = tick();
    if (!value.alive) resHooks.reportError(`${url} is disposed!\n${fate ? historyOf(fate) : ''}`);
    return value.alive;
  };
  assets.onDrop = ({ url, name }) => {
    const fate = fates.get(url);
    if (!fate) return;
    fate.remove = tick();
    if (!fate.name || fate.name === name) console.debug(`remove ${name}: ${JSON.stringify(fate)}`);
  };
}

/** A picture is cleaned away, by its own name or with its sheet. */
export function noteClean(url: string, name: string, sheet: string | null): void {
  const fate = fates.get(url);
  if (!fate) return;
  fate.gc = tick();
  fate.name = sheet ?? name;
  if (!sheet) console.warn(`gc ${name} directly!`);
}

const historyOf = ({ save, remove, gc }: Fate) =>
  `saveTick: ${save}\nremoveTick: ${remove}\ngcTick: ${gc}\ncurTick: ${tick()}`;

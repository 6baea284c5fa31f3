// Stands on the page while one writes a window: `?open=GardenView` shows it by itself, in the game as in the gallery.
// What it opens with stands behind `args=`, as JSON: `args=[0,"tea"]`.
import { stage } from '../src/engine';
import { line } from '../src/framework/net/line';
import { layers } from '../src/framework/view/layers';
import { Vmgr } from '../src/framework/view/ViewMgr';
import { WinPushMgr } from '../src/framework/view/WinPushMgr';

const query = new URLSearchParams(location.search);
const name = query.get('open')!;
const inGallery = location.pathname.endsWith('/gallery.html');

// Nothing pops up over what one looks at.
WinPushMgr.next = () => {};

let isLeaving = false;
/** The gallery has no server: a window that asks one is shown in the game. */
function toGame() {
  isLeaving = true;
  location.replace(`./?host=kit&account=rich&${query}`);
}
if (inGallery) line.to = { isAsking: false, send: toGame, listen: toGame, unlisten() {} };

/** A window of the game stands before the city; until the player has come there, it waits. */
const isReady = () => (inGallery ? layers.UI_MAIN : Vmgr.getView('AirShipView'))?.stage === stage;

/** Clouds lie over the city at first. */
const isClouded = () => name === 'AirShipView' && !!Vmgr.getView(name)?.ui.cloud.count;

const soon = () => new Promise((done) => setTimeout(done, 20));

async function open() {
  try {
    const args = [JSON.parse(query.get('args') ?? '[]')].flat();
    while (!isReady()) await soon();
    // One looks at it before its function is open, too.
    const view = await Vmgr.disableNextOpenCheck().openNamed(name, args);
    while (view && !view.stage && Vmgr.getView(view)) await soon();
    while (isClouded()) await soon();
  } finally {
    // `npm run shot` waits for it.
    if (!isLeaving) document.documentElement.dataset.opened = name;
  }
}
void open();

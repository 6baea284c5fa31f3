// Stands on the gallery's page while one writes a window: `?open=GardenView` shows it by itself.
import { stage } from '../src/engine';
import { layers } from '../src/framework/view/layers';
import { Vmgr } from '../src/framework/view/ViewMgr';

const name = new URLSearchParams(location.search).get('open')!;

function open() {
  if (layers.UI_MAIN.stage !== stage) setTimeout(open, 20);
  else void Vmgr.openNamed(name);
}
open();

import * as engine from '../../../src/engine';
import { startScreen } from '../../../src/engine/browser';
import { texts } from '../../../src/engine/draw/painters';

/** An empty stage, with the engine at hand for the tests. */
async function start() {
  const screen = await startScreen({ background: 0x204060, fonts: '/font/' });
  await screen.fonts;
  Object.assign(window, { engine, texts });
  document.title = 'ready';
}

export type Engine = typeof engine;

void start();

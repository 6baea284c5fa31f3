import { host } from './engine';
import { startScreen } from './engine/browser';
import { Main } from './login/start/Main';

/** The page tells the player. */
const stop = (isOld: boolean) => (error: unknown) => {
  console.error(error);
  host.pageFunction('onNoStart')?.(isOld);
};

// The first files are on their way while the screen gets ready.
Main.start().catch(stop(false));
startScreen({ background: 0x1b2047, fonts: null }).catch(stop(true));

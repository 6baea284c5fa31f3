import { startScreen } from './engine/browser';
import { Main } from './login/start/Main';

// The first files are on their way while the screen gets ready.
void Main.start();
void startScreen({ background: 0x1b2047, fonts: null });

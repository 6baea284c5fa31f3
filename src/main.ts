/*
 * Opens the stage and starts the login without waiting for either.
 */
import { startScreen } from './engine/browser';
import { Main } from './login/start/Main';

void startScreen({ background: 0x1b2047 });
void Main.start();

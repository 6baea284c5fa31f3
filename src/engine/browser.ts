export { startScreen, type Screen, type ScreenOptions } from './draw/screen';

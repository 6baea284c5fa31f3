import { JingJieTBChapterNewOpen } from './JingJieTBChapterNewOpen';

/** The same for the tower of the mini-games. */
export class MGTowerGameChapterNewOpen extends JingJieTBChapterNewOpen {}

import { JingJieTBChapterNewOpen } from '../chapters/JingJieTBChapterNewOpen';

/** A new chapter of the rune spirits has opened. */
export class RuneSpiritNewOpen extends JingJieTBChapterNewOpen {}

/*
 * Remembers the chapter it was opened with and dispatches it on closing, which is when AbyssView
 * moves on to that chapter.
 */
import { JingJieTBChapterNewOpen } from '../../pve/chapters/JingJieTBChapterNewOpen';
import { AbyssModel } from './AbyssModel';

/** A new chapter of the abyss has opened. */
export class AbyssNewChapterOpen extends JingJieTBChapterNewOpen {
  private chapter = 0;

  override open(chapter: number): void {
    super.open(chapter);
    this.chapter = chapter;
  }

  override close(): void {
    super.close();
    AbyssModel.ins().dispatch('LAST_STAGE_REF', this.chapter);
  }
}

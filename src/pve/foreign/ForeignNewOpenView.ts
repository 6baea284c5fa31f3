import { JingJieTBChapterNewOpen } from '../chapters/JingJieTBChapterNewOpen';

/** A new chapter has opened; a new scene wants another team. */
export class ForeignNewOpenView extends JingJieTBChapterNewOpen {
  override open(chapter: number, scene?: number): void {
    super.open(chapter);
    this.ui.labOpen.text = scene ? '新的篇章已经开启，需要三支队伍出战' : '新的篇章已经开启';
  }
}

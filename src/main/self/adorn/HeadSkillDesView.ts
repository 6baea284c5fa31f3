/*
 * Shows one skill in a small window over the view beneath: its name as the title and its effect as
 * the text, both cut from the single string given to `open`.
 */
import type { Parts } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 560, height: 230, parts: {
      labWords: { is: 'Label', ...onPaper.body, ...across, top: 100, lineGap: 8 },
    },
  },
} satisfies Parts;

/** Says what the skill of a frame does. */
export class HeadSkillDesView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /** "name#what it does" */
  override open(skill: string): void {
    super.open();
    // "Guard#Blocks a hit" gives the title "Guard" and the text "Blocks a hit". Without a "#" the
    // whole string is the title and the text stays empty; anything after a second "#" is dropped.
    const [name = '', words = ''] = skill.split('#');
    this.setTitle(name);
    this.ui.labWords.runs = TextFlow(words);
  }
}

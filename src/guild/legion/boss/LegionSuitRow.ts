/*
 * Draws one suit with the number of stones worn and a line for each step of its bonus. The steps
 * that are reached have the good colour and the rest the weak one, all built as one marked-up text
 * for TextFlow.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { colours, full, onPaper } from '../../../ui/kit/look';
import type { SuitSummary } from './LegionBossCtrl';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labName: { is: 'Label', ...onPaper.heading, left: 20, top: 16 },
  labCount: { is: 'Label', ...onPaper.note, left: 20, bottom: 18 },
  labSteps: { is: 'Label', ...onPaper.note, size: 20, left: 170, midY: 0, lineGap: 6 },
} satisfies Parts;

/** A suit of star stones: how many are worn, and what each count brings. */
export class LegionSuitRow extends BaseItemRender<SuitSummary, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labName, labCount, labSteps } = this.ui, { name, had, need, desc } = this.data;
    labName.text = name;
    labCount.text = `${had}/${need}`;
    // Keys that are whole numbers come out in rising order, however desc was filled. With had = 3
    // and steps 2 and 4, the line for 2 is good and the line for 4 weak.
    labSteps.runs = TextFlow(Object.entries(desc).map(([count, words]) => {
      return `|C=${had >= Number(count) ? colours.paper.good : colours.paper.weak}&T=${count}件：${words}|`;
    }).join('\n'));
  }
}

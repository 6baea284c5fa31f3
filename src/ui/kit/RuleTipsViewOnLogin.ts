/*
 * Shows a heading and a rule text on a sheet of paper, placed at the point that the caller passes
 * in. `open` looks the rule up in the config, turns its marked text into styled runs and lays the
 * sheet out. Only then does it place the sheet within the edges and bring it in.
 */
import { clamp, type Parts, type Point, type Run } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { arriveNow } from './arriveNow';
import { colours, onPaper } from './look';

const WIDTH = 520;
const EDGE = 16;

const skin = {
  backRect: { is: 'Veil' },
  grpTip: {
    is: 'Paper', width: WIDTH, parts: {
      grpText: {
        is: 'Group', left: 28, right: 28, top: 24, bottom: 26, column: { gap: 14 }, parts: {
          labHead: { is: 'Label', ...onPaper.heading },
          labText: { is: 'Label', ...onPaper.body, maxWidth: WIDTH - 56, lineGap: 8 },
        },
      },
    },
  },
} satisfies Parts;

/** Headings and texts take turns; a text alone has none. */
function withHeads(rule: string): Run[] {
  const pieces = rule.split('#T#'), head = { bold: true, colour: colours.paper.gold };
  // "A#T#b#T#C#T#d" gives four pieces: A and C become bold gold headings, b and d stay plain.
  // Every piece but the first begins a new line.
  return pieces.flatMap((text, i) => {
    const runs = TextFlow(i ? `\n${text}` : text);
    return i % 2 || pieces.length === 1 ? runs : runs.map((run) => ({ ...run, ...head }));
  });
}

/** A rule beside what was tapped. A tap anywhere closes it. */
export class RuleTipsViewOnLogin extends BaseWin<typeof skin> {
  static override readonly keepUnderVisible = true;
  static override skin: object = skin;

  override open({ x, y }: Point, _type: number, rule: number): void {
    super.open();
    const { Desc = '', RuleDesc = '' } = Conf.RuleData[rule] ?? {};
    this.ui.labHead.text = Desc;
    this.ui.labText.runs = withHeads(RuleDesc);
    const { grpTip } = this.ui;
    this.settle();
    // On a width of 720 a tap at x 600 puts the sheet at 720 - 520 - 16 = 184.
    grpTip.x = clamp(x, EDGE, this.width - WIDTH - EDGE);
    // The height depends on the texts just set, hence `settle` before this.
    grpTip.y = clamp(y, EDGE, this.height - grpTip.height - EDGE);
    arriveNow(grpTip);
  }
}

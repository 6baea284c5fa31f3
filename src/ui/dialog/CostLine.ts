import { type Parts, type Run, Widget } from '../../engine';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { colours, onInk, onPaper } from '../kit/look';
import { Cost, type CostInfo } from '../cost/Cost';

const skin = {
  self: { is: 'Self', column: { gap: 20, alignX: 'middle' } },
  labText: { is: 'Label', ...onPaper.body, width: 500, alignX: 'middle', lineGap: 10 },
  icon: { is: 'BasePropItem' },
  grpHeld: {
    is: 'Group', row: { gap: 12, alignY: 'middle' }, parts: {
      labHeld: { is: 'Label', ...onPaper.note, text: '拥有' }, slot: { is: 'MoneySlot', width: 200 },
    },
  },
} satisfies Parts;

const number = (count = 0) => `|C=0x${colours.paper.good.toString(16)}&T=${count}|`;

/** Puts the pictures where "#0#" and "#1#" stand. */
const withIcons = (runs: readonly Run[], icons: readonly string[]) =>
  runs.flatMap((run) => run.text.split(/#(\d)#/).map((text, i) => (i % 2 ? { ...run, text: '', icon: icons[+text] } : { ...run, text })));

/** Says what something costs, and shows how much of that the player has. */
export class CostLine extends Widget<typeof skin> {
  static override skin: object = skin;

  /** The text has the picture of the cost for {0} and its amount for {1}; {2} and {3} are what an activity counts. */
  show(text: string, info: CostInfo, more = false, isLarge = false): void {
    const cost = new Cost(info);
    const other = new Cost({ needNum: 0, isVitem: info.isVitem, hadNum: info.hadNum });
    const { labText, icon, slot } = this.ui;
    const words = StringUtils.format(text, '#0#', number(info.needNum), '#1#', number(info.hadNum));
    labText.runs = withIcons(TextFlow(words), [cost.icon, other.icon]);
    labText.inLayout = !!text;
    icon.visible = icon.inLayout = isLarge;
    if (isLarge) icon.data = cost.record;
    slot.icon = cost.icon;
    slot.amount = cost.held;
    slot.more = more;
    slot.ui.labMoney.colour = cost.isEnough ? onInk.good.colour : onInk.bad.colour;
  }
}

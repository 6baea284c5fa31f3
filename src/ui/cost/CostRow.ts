import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onInk, onPaper } from '../kit/look';
import { Cost, type CostInfo } from './Cost';

const skin = {
  self: { is: 'Self', height: 44, row: { gap: 6, alignY: 'middle' }, touchable: true, childrenTouchable: false },
  imgIcon: { is: 'Picture', width: 44, height: 44 },
  labName: { is: 'Label', ...onPaper.body, inLayout: false, visible: false },
  labCost: { is: 'Label', ...onPaper.strong },
} satisfies Parts;

/** What something costs: "held/need", green or red. A tap tells what it is. */
export class CostRow extends BaseItemRender<CostInfo, typeof skin> {
  static override skin: object = skin;
  /** Does its name stand there too? */
  named = false;
  /** Does it stand on a dark ground? */
  isDark = false;

  /** Counts anew what the player has. */
  refresh(): void {
    const { imgIcon, labName, labCost } = this.ui;
    const cost = new Cost(this.data);
    const words = this.isDark ? onInk : onPaper;
    const { good, bad } = this.isDark ? colours.ink : colours.paper;
    const [held, need] = [cost.held, this.data.needNum].map((count) => CommonUtils.transNum(count));
    imgIcon.source = cost.icon;
    labName.text = cost.name;
    labName.visible = labName.inLayout = this.named;
    labName.colour = words.body.colour;
    labCost.colour = words.strong.colour;
    labCost.runs = TextFlow(StringUtils.format(Lang.COMMON_MONEY_TIP_1, cost.isEnough ? good : bad, held, need));
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      const { key, info } = new Cost(this.data);
      if (typeof key === 'number') utilHooks.showItemTipsByNo(key);
      else if (info.type !== undefined) utilHooks.showVirtualTips(info.type);
    });
  }

  protected override dataChanged(): void {
    this.refresh();
  }
}

import type { Parts } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onPaper } from '../../../ui/kit/look';
import type { Answer } from './ChatLine';

const HeroAcousticMsgItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 72 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labMsg: { is: 'Label', ...onPaper.strong, left: 24, right: 24, midY: 0, alignX: 'middle' },
} satisfies Parts;

/** What the player can answer. */
export class HeroAcousticMsgItem extends BaseItemRender<Answer, typeof HeroAcousticMsgItemSkin> {
  static override skin: object = HeroAcousticMsgItemSkin;

  protected override dataChanged(): void {
    this.ui.labMsg.runs = TextFlow(this.data.msg);
  }
}

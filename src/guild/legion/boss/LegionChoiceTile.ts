/*
 * Shows one reward of a choice, looked up by its number. The icons cover the whole reward, while
 * the name, suits and attributes are those of its first item alone. The tick depends on the state
 * "selected" and needs no code here.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropType } from '../../../records/PropType';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper, rowBack, ticked } from '../../../ui/kit/look';
import { attrsOf, suitsOf } from './starStones';

const NAME = 170;

const skin = {
  self: { is: 'Self', width: 196, height: 262 },
  imgBack: rowBack,
  list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 22, scale: 0.86, row: { gap: 8 } },
  labName: { is: 'Label', ...onPaper.strong, midX: 0, top: 134 },
  labSuit: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 168 },
  labAttr: { is: 'Label', ...onPaper.good, size: 20, bold: false, midX: 0, top: 198, alignX: 'middle', lineGap: 2 },
  imgTick: { ...ticked, top: 0, visible: false, in: { selected: { visible: true } } },
} satisfies Parts<'selected'>;

/** One of the rewards to choose from, by its number: a star stone, and what comes with it. */
export class LegionChoiceTile extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { list, labName, labSuit, labAttr } = this.ui, rewards = PropType.getFirstRewardList(this.data);
    // An empty reward makes this NaN, for which the config has no item, and the name stays empty.
    const no = Number(rewards[0]?.ItemNo), suits = suitsOf(no);
    list.rows.replaceAll(rewards);
    labName.text = Conf.ItemData[no]?.ItemName ?? '';
    fitWords(labName, onPaper.strong.size, NAME);
    // A stone of several suits shows all their names with dots between them; one without a suit is
    // labelled as a core.
    labSuit.text = suits.map((suit) => Conf.ArmyItemName[suit]!.Name).join(' · ') || '核心';
    // Each attribute gets a line of its own.
    labAttr.text = attrsOf(no).join('\n');
  }
}

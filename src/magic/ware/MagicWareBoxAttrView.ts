/*
 * Shows what the box adds in total, as blocks of attribute rows above a closing description.
 * `refresh` takes the sums from the model, `rowsOf` turns them into rows, and `addBlock` puts each
 * set of rows into the column with a line below. The column is rebuilt whenever the places, the
 * placed wares or the battle value change.
 */
import { EleDesc } from '../../bag/tips/EleDesc';
import { EleLine } from '../../bag/tips/EleLine';
import type { TipAttr } from '../../bag/tips/attr/TipAttr';
import { TipEleAttrComponent } from '../../bag/tips/attr/TipEleAttrComponent';
import { TipsMagicBoxAttrItem } from '../../bag/tips/attr/TipsMagicBoxAttrItem';
import { grid, type Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import type { Attrs } from '../../records/HeroItemInfo';
import { colours } from '../../ui/kit/look';
import { MagicLinesTAttrName, MagicSkillAttrName } from '../attrNames';
import { MagicModel } from '../MagicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, parts: {
      grpRows: { is: 'Group', midX: 0, top: 92, column: { gap: 14, alignX: 'middle' } },
    },
  },
} satisfies Parts;

/**
 * Goes by the list of names, not by what the set contains, so the rows keep their number and
 * order. A name the set lacks appears with 0, and with prefix `Magic` a name `X` gets the key
 * `MagicX`.
 */
const rowsOf = (names: readonly string[], attrs: Attrs, prefix = ''): TipAttr[] =>
  names.map((name) => ({ key: `${prefix}${name}`, value: attrs[name] ?? 0 }));

/** All that the wares add: to their own skills, and to the heroes. */
export class MagicWareBoxAttrView extends BaseEuiView<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { backRect, groupBg, grpRows } = this.ui, model = MagicModel.ins();
    groupBg.title = Lang.MAGIC_BOX_ATTR_TIPS_NAME;
    groupBg.endBelow(grpRows, 40);
    // Both the veil behind the frame and the frame's own button close the window.
    for (const way of [backRect, groupBg.ui.btnClose]) this.addTouchEvent(way, () => this.closeSelf());
    this.refreshOn(this.refresh, ...model.on('boxInfo', 'displayerInfo', 'magicBattleAck'));
  }

  private refresh() {
    const { grpRows } = this.ui, { magicBattleAck, boxAttr, heroAttr } = MagicModel.ins();
    // Empties the column before filling it, or each change would add another full set of blocks
    // below the old one.
    grpRows.clear();
    // The battle value stands alone in the first block, which has no title.
    this.addBlock([{ key: 'Ack', value: magicBattleAck, isfb: true }]);
    this.addBlock(rowsOf(MagicSkillAttrName, boxAttr, 'Magic'), Lang.MAGIC_SKILL_ATTR);
    this.addBlock(rowsOf(MagicLinesTAttrName, heroAttr), Lang.MAGIC_HERO_ATTR);
    grpRows.add(new EleDesc(Lang.MAGIC_BOX_ATTR_TIPS_DESC, 'paper'));
  }

  private addBlock(attr: readonly TipAttr[], title?: string) {
    const { grpRows } = this.ui;
    // Without a title the key is left out of the options altogether, not passed as undefined.
    const block = new TipEleAttrComponent({ attr, itemRenderer: TipsMagicBoxAttrItem, ...(title && { title }) });
    block.ui.labTitle.colour = colours.paper.gold;
    block.ui.list.arrange = grid({ columns: 2, gap: 12, gapY: 10 });
    grpRows.add(block);
    grpRows.add(new EleLine());
  }
}

/*
 * Draws one row for a pair of wares: both wares at the star they need, the attributes the pair
 * gives, and how far the player is. `dataChanged` derives all of it from the `Resonance` handed
 * in, and the button sends the pair's id. The row does not mark itself as active after a tap; it
 * shows whatever data it is given next.
 */
import type { MagicResonance } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { MagicWareInfo } from '../MagicWareInfo';
import { colours, onPaper, rowBack, small } from '../../ui/kit/look';
import { MagicCtrl } from '../MagicCtrl';
import { MagicStepMin } from '../MagicModel';

/** A pair of wares that can resonate. */
export interface Resonance {
  readonly id: number;
  readonly cnf: MagicResonance;
  readonly isAct: boolean;
  /** Have both the star for it? */
  readonly canAct: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 232 },
  imgBack: rowBack,
  item1: { is: 'MagicResonanceItem', left: 24, top: 62 },
  imgPair: { is: 'Picture', left: 132, top: 98, width: 32, height: 32, source: 'kit/plus' },
  item2: { is: 'MagicResonanceItem', left: 168, top: 62 },
  labDesc: { is: 'Label', ...onPaper.heading, size: 24, left: 24, top: 18 },
  labAttr: { is: 'Label', ...onPaper.body, size: 22, left: 296, top: 58, lineGap: 8 },
  btnAct: { is: 'GoldButton', ...small, width: 130, right: 18, midY: 0, label: '激 活', red: true },
  imgAct: { is: 'Picture', right: 20, midY: 0, height: 44, source: 'img_public_yijihuo_ysz_png' },
  labNotReach: { is: 'Label', ...onPaper.bad, right: 24, midY: 0, text: '未达成' },
} satisfies Parts<'selected'>;

export class MagicWareGMingRender extends BaseItemRender<Resonance, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnAct, () => {
      const { id, isAct, canAct } = this.data;
      // Checks the data at the time of the tap, so a pair that is already active or cannot
      // resonate yet sends nothing.
      if (!isAct && canAct) MagicCtrl.ins().sendResonance(id);
    });
  }

  protected override dataChanged(): void {
    const { item1, item2, labDesc, labAttr, btnAct, imgAct, labNotReach } = this.ui, { cnf, isAct, canAct } = this.data;
    const { MagicNo1, MagicNo2, NeedStarlv: Star, MagicBoxAttrNo, HeroAttrNo } = cnf;
    // Three looks share one spot on the right: neither flag set shows the text for not reached,
    // `canAct` alone shows the button, and both flags show the mark for active.
    labNotReach.visible = !canAct;
    imgAct.visible = isAct;
    btnAct.visible = canAct && !isAct;
    for (const [item, MagicNo] of [[item1, MagicNo1], [item2, MagicNo2]] as const) {
      // Builds a ware for display with the star the pair needs and the lowest small step. The
      // player's own ware may have another star, so it is not used here.
      const ware = new MagicWareInfo(MagicNo);
      ware.setInfo({ MagicNo, Star, SmallStarLv: MagicStepMin });
      item.data = ware;
      // The lock lies on both wares or on neither, even if just one of them is short of its star.
      item.setActiveStatus(!canAct);
    }
    labDesc.text = StringUtils.format(Lang.MAGIC_STAR_RESONANCE_DESC, Lang.NUMBERTOCHINESE[Star]);
    // The box attributes come first, then those for the heroes with their words in front, one line
    // each.
    labAttr.runs = TextFlow([...linesOf(MagicBoxAttrNo, 'Magic'), ...linesOf(HeroAttrNo, '', Lang.MAGIC_HERO_ADD)].join('\n'));
  }
}

/**
 * Takes the number of an attribute set and looks it up in the table; a number without a set gives
 * no lines. With prefix `Magic`, the key `X` is parsed as `MagicX`, and a value parsed as 5 is
 * written as a coloured `+5`.
 */
function linesOf(set: number, prefix: string, before = ''): string[] {
  return Object.entries(Conf.MagicBaseAttr[set] ?? {}).map(([key, value]) => {
    const { attrName, attrValue } = AttrUtil.parseAttrData(`${prefix}${key}`, value);
    return `${before}${attrName}|C=${colours.paper.good}&T=+${attrValue}|`;
  });
}

/*
 * Shows the level of the increase, the attributes it gives and the price of the next level, and
 * sends the request to rise. Its state comes from the model's mainInfo and its numbers from the
 * tables behind JadeThroneHelp. A post of the model leads to updateView, which reads everything
 * afresh and has rowsOf build the attribute rows. Those rows go to the list as finished texts,
 * bonus included. A tap on the button changes nothing here by itself: the view follows when the
 * model posts the new level.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PROP_NAME } from '../../framework/util/constants';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onInk } from '../../ui/kit/look';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneHelp } from './JadeThroneHelp';
import type { IncreaseAttr } from './JadeThroneIncreaseAttrRenderView';
import { JadeThroneModel } from './JadeThroneModel';

const RED = 20404;
/**
 * Used by the skin and again by updateView, which has to put it back whenever the button does not
 * carry the text for the highest level.
 */
const LABEL = '提 升';

const skin = {
  self: { is: 'Self', ...full },
  grpLv: {
    is: 'Group', midX: 0, top: 20, row: { gap: 18, alignY: 'middle' }, parts: {
      labWord: { is: 'Label', ...onInk.heading, text: '增幅等级' },
      labLv0: { is: 'Label', ...onInk.title, size: 36 },
      imgArrow: { is: 'Picture', source: 'kit/becomes' },
      grpNextLv: { is: 'Group', parts: { labLv1: { is: 'Label', ...onInk.good, size: 36 } } },
    },
  },
  labDesc: { is: 'Label', ...onInk.note, midX: 0, top: 84 },
  scroller: {
    is: 'ListBox', left: 26, right: 26, top: 122, bottom: 176, empty: '提升等级后，全体英雄获得属性', parts: {
      attList: { is: 'List', rowClass: 'JadeThroneIncreaseAttrRenderView', reuse: false, column: { gap: 4 } },
    },
  },
  grpCosts: {
    is: 'Group', midX: 0, bottom: 108, height: 48, row: { gap: 26, alignY: 'middle' }, parts: {
      moneyItem1: { is: 'CommonMoneyBarItem' }, moneyItem2: { is: 'CommonMoneyBarItem' },
    },
  },
  btnUpGrade: { is: 'GoldButton', midX: 0, bottom: 18, label: LABEL },
} satisfies Parts;

/** The increase: what all heroes have of it now and at its next level, and what that costs. */
export class JadeThroneIncreaseRenderView extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnUpGrade } = this.ui, { postServerInfo, postThroneInfo, posteUpEnhance } = JadeThroneModel.ins(), red = RedPointModel.ins();
    this.addTouchEvent(btnUpGrade, () => JadeThroneCtrl.ins().requeseUpEnhance());
    // updateView ignores what is posted and rereads mainInfo, so one method serves all three
    // posts.
    this.refreshOn(this.updateView, postServerInfo, postThroneInfo, posteUpEnhance);
    this.refreshOn(() => (btnUpGrade.red = red.getServerRP(RED)), red.postServerRPUpdate);
  }

  updateView(): void {
    const { enhanceGrade: grade, enhanceRare, enhanceRate } = JadeThroneModel.ins().mainInfo;
    // The row of the level to be reached holds its price: at level 4 row 5 is read. No such row
    // means that the highest level is reached, and the rest of the method hangs on that.
    const next = JadeThroneHelp.getEnhanceCnf(grade + 1);
    const { labLv0, labLv1, grpNextLv, imgArrow, grpCosts, moneyItem1, moneyItem2, btnUpGrade, labDesc, attList } = this.ui;
    labLv0.text = `${grade}`;
    labLv1.text = `${grade + 1}`;
    for (const part of [grpNextLv, imgArrow]) DisplayUtils.setVisibleAndLayout(part, !!next);
    // Costs and button go by the same flag, so at the highest level no price is shown and the
    // button is disabled.
    grpCosts.visible = btnUpGrade.enabled = !!next;
    btnUpGrade.label = next ? LABEL : Lang.JADE_THRONE_GRADE_LIMIT;
    // At the highest level the two money items keep their former data, which does not show because
    // grpCosts is hidden by then.
    if (next) {
      moneyItem1.data = { id: next.ItemNo, showGetWay: true, compareParams: { num: next.ItemAmount, showCompareType: 2, colorType: 2 } };
      moneyItem2.data = { moneyType: MoneyType.Cash, compareParams: { num: next.Cash, showCompareType: 2, colorType: 2 } };
    }
    // In this method the name stands for a text and hides the layout of the same name imported
    // from look.
    const full = next ? '' : Lang.JADE_THRONE_INCREASE_FULL;
    labDesc.runs = TextFlow(StringUtils.format(Lang.JADE_THRONE_INCREASE_DESC, enhanceRare, full, enhanceRate));
    attList.rows.replaceAll(rowsOf(grade, enhanceRate));
  }
}

/** With the bonus, and how much of it that is. */
function written(key: string, value: number, rate: number): string {
  // The bonus is rounded up before it is added: 250 at a rate of 15 gives 37.5, so 38, and the
  // text says 288 with (+38). Both numbers go through parseAttrData, so they are written in the
  // same way.
  const bonus = Math.ceil((value * rate) / 100), inWords = (number: number) => AttrUtil.parseAttrData(key, number).attrValue;
  // The bars and the C= and T= marks are markup for TextFlow, which the row applies; they set the
  // bonus in green behind the total.
  return `${inWords(value + bonus)}|C=${ColorUtil.DARK_COMMON_GREEN}&T=(+${inWords(bonus)})|`;
}

function rowsOf(grade: number, rate: number): IncreaseAttr[] {
  // The cast lets the table row be read by attribute name. A level without a row gives undefined,
  // which the next line turns into no attributes for the present level.
  const attrsAt = (at: number) => JadeThroneHelp.getEnhanceAttrCnf(at) as Attrs | undefined;
  const now = attrsAt(grade) ?? {}, next = attrsAt(grade + 1);
  // Keeps columns that name a known attribute and are not zero. The present level decides which
  // rows there are, so a level without a table row gives an empty list even if the next one has
  // attributes.
  const known = Object.keys(now).filter((key) => now[key] && (PROP_NAME as readonly string[]).includes(key));
  // The next value is reckoned with today's rate, and an attribute the next level lacks counts as
  // 0. Without a next level attrNext is left out altogether, which puts the row into its 'still'
  // layout.
  return known.map((key) => ({
    attrimg: `attrImg_${key.toUpperCase()}_png`,
    attrName: AttrUtil.getAttrName(key, true),
    attr: written(key, now[key]!, rate),
    ...(next && { attrNext: written(key, next[key] ?? 0, rate) }),
  }));
}

/*
 * Shows the title the role holds, the attributes of this grade beside those of the next, and the
 * list of titles, and lets the player ask for a rise. The grade is not stored here but read from
 * the role model whenever it is needed. Opening subscribes `show` to chapter news and attribute
 * changes, and that one method redraws the whole window. A tap on the button only sends a request;
 * the window follows when the role's attributes change.
 */
import type { OreBattleGrade } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { across, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { FH } from '../../foreign/FH';
import { ForeignCtrl } from '../../foreign/ForeignCtrl';
import { ForeignModel } from '../../foreign/ForeignModel';
import { OreCtrl } from '../OreCtrl';
import { OreHelper } from '../OreHelper';
import { attrsOf } from './titleOf';

const RISE = 23104;

const gone = { visible: false } as const;

/**
 * The state 'max' swaps the button and the line of needs for the words of the highest title; the
 * empty state brings them back.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 688, height: 1080, title: '圣墟称号', parts: {
      grpTitle: { is: 'Group', midX: 0, top: 70, row: { gap: 18, alignY: 'middle' }, parts: {
        imgTitle: { is: 'Picture' }, labTitleName: { is: 'Label', ...onPaper.heading }, labGrade: { is: 'Label', ...onPaper.note },
      } },
      headAttrs: { is: 'Heading', top: 146 },
      grpAttrs: { is: 'Inset', ...across, top: 190, height: 190, parts: { attrs: { is: 'AttrSteps', left: 20, right: 20, midY: 0 } } },
      labMax: { is: 'Label', ...onPaper.good, midX: 0, top: 416, text: '已达最高称号', visible: false, in: { max: { visible: true } } },
      btnUp: { is: 'GoldButton', midX: 0, top: 394, in: { max: gone } },
      labNeed: { is: 'Label', ...onPaper.bad, size: 20, midX: 0, top: 480, in: { max: gone } },
      headTitles: { is: 'Heading', top: 512 },
      scroll: { is: 'ListBox', ...across, top: 562, bottom: 34, parts: { list: { is: 'List', rowClass: 'OreTitleItem', column: { gap: 10 } } } },
    },
  },
} satisfies Parts<'max'>;

/** What a grade needs in the foreign land: a chapter, and a pass of it. */
const needOf = ({ NeedExp }: OreBattleGrade) => NeedExp.split('_').map(Number) as [chapter: number, gate: number];

/** The player's title in the contest: what it gives, what the next grade needs, and which titles there are. */
export class OreTitleView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** The player's own title is still to be brought into sight. */
  private isFirst = true;

  override initUI(): void {
    super.initUI();
    const { btnUp, headAttrs, headTitles } = this.ui;
    btnUp.label = Lang.MENU_UPGRADE;
    headAttrs.text = Lang.ORE_TITLE_tips1;
    headTitles.text = Lang.ORE_TITLE_tips2;
    this.addTouchEvent(btnUp, () => this.rise());
    this.observeServerRedPoint(btnUp, RISE);
  }

  override open(): void {
    super.open();
    // Set again at every opening, so a reopened window scrolls to the player's title once more.
    this.isFirst = true;
    // Without a current chapter the needs cannot be judged, so it is asked for; the answer redraws
    // through postChapSuc.
    if (!ForeignModel.ins().curChap) ForeignCtrl.ins().sendChapUI();
    this.refreshOn(this.show, ForeignModel.ins().postChapSuc, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
  }

  private get grade(): number {
    return RoleModel.ins().getAttrValue(RoleAttr.OreGrade);
  }

  private show() {
    const { imgTitle, labTitleName, labGrade, attrs, btnUp, labNeed } = this.ui, { grade } = this;
    // Either row may be missing. Without `now` the title's picture and name are cleared, and
    // without `next` the player is at the last grade.
    const now = Conf.OreBattleGrade[grade], next = Conf.OreBattleGrade[grade + 1];
    this.showTitles(now);
    imgTitle.source = now?.NameIcon ?? null;
    labTitleName.text = now?.GradeName ?? '';
    labGrade.text = StringUtils.format(Lang.LV3, grade);
    attrs.show(attrsOf(now), next && attrsOf(next));
    this.state = next ? '' : 'max';
    // What follows reads the needs of the next grade, and there are none at the end of the table.
    if (!next) return;
    // A NeedExp of "2_6" becomes chapter 2, gate 6; until that is won the button is disabled and
    // the line below names both numbers.
    const [chapter, gate] = needOf(next), isWon = FH.checkChapIsPass(chapter, gate);
    btnUp.enabled = isWon;
    labNeed.text = isWon ? '' : StringUtils.format(Lang.ORE_TITLE_UP_COND, chapter, gate);
  }

  private showTitles(now: OreBattleGrade | undefined) {
    const { scroll, list } = this.ui, titles = OreHelper.getTitles();
    list.rows.replaceAll(titles);
    // Later refreshes replace the rows but leave the scroll position to the player.
    if (!this.isFirst) return;
    this.isFirst = false;
    // Stands between filling the rows and scrolling to one of them; keep that order.
    this.settle();
    // The list holds first grades, while the player may be at a later grade of the same title, so
    // the two are matched by their shared picture.
    EuiUtils.scrollToIndex(scroll, list, titles.findIndex((first) => Conf.OreBattleGrade[first]!.NameIcon === now?.NameIcon));
  }

  private rise() {
    const next = Conf.OreBattleGrade[this.grade + 1], { curChap = 0, curPass } = ForeignModel.ins();
    // The grade is read afresh at the tap, so a missing next row ends here with a tip and nothing
    // is sent.
    if (!next) return Toast.popTip(Lang.TIMETREA_LIMIT_TIP2);
    const [chapter, gate] = needOf(next);
    if (curChap <= chapter && curPass < gate) Toast.popTip(Lang.COND_NOT_ENOUGH);
    else OreCtrl.ins().sendUpTitleGrade();
  }
}

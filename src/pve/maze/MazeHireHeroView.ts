/*
 * Presents heroes for hire one at a time, with painting, level, score and attributes. `open` takes
 * the list and a starting place, the arrows move `index` round the list, and `showHero` redraws
 * everything from the current helper. Hiring sends the request and closes the window, while going
 * back closes it and reopens the window it was opened from, if one was named.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { Pose } from '../../records/Pose';
import { AttrUtil } from '../../records/AttrUtil';
import { onPaper } from '../../ui/kit/look';
import { MazeCtrl } from './MazeCtrl';
import type { Helper } from './MazeMercenaryItemBtn';

/**
 * Keys looked up in the hero's `attr`, in the order in which they are handed on for display.
 */
const ATTRS = ['MaxHp', 'Ack', 'Def', 'Haste'];

const skin = {
  imgBg: { is: 'Scenery', bottom: -80, source: 'ui2/bg/tavern.jpg' },
  effect: { is: 'HeroPainting', midX: 0, bottom: 430, scale: 1.2, touchable: false, childrenTouchable: false },
  comTopView: { is: 'TopStrip', title: '雇佣英雄' },
  grpInfo: {
    is: 'Paper', left: 14, right: 14, bottom: 124, height: 268, parts: {
      labName: { is: 'Label', ...onPaper.heading, left: 28, top: 22 },
      labGrade: { is: 'Label', ...onPaper.note, left: 28, top: 62 },
      labPower: { is: 'Label', ...onPaper.heading, right: 28, top: 34 },
      listAttr: { is: 'List', midX: 0, top: 104, rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 14, gapY: 12 } },
    },
  },
  btnHire: { is: 'GoldButton', midX: 0, bottom: 26, label: '雇 佣' },
  btnLeft: { is: 'Picture', left: 16, midY: -120, width: 64, height: 64, source: 'kit/arrow-left', touchable: true },
  btnRight: { is: 'Picture', right: 16, midY: -120, width: 64, height: 64, source: 'kit/arrow-right', touchable: true },
  goBackBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

/** Heroes whom the party can hire, one after the other at full size. */
export class MazeHireHeroView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  /** The window that the player came from. */
  openViewKey: WindowName | undefined;
  private helpers: readonly Helper[] = [];
  private index = 0;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.goBackBtn, () => this.onGoBackBtnhandler());
    this.addTouchEvent(this.ui.btnHire, () => this.hire());
    this.addTouchEvent(this.ui.btnLeft, () => this.turn(-1));
    this.addTouchEvent(this.ui.btnRight, () => this.turn(1));
  }

  /**
   * The list must hold at least one helper and `index` must lie within it, since `showHero` takes
   * the current helper apart without a check.
   */
  override open(helpers: readonly Helper[], index = 0, openViewKey?: WindowName): void {
    super.open();
    // The keys must match the field names exactly, for the compiler does not tie them together:
    // renaming a field alone would leave it unset. A call without `openViewKey` also clears the
    // one from an earlier opening.
    Object.assign(this, { helpers, index, openViewKey });
    this.ui.btnLeft.visible = this.ui.btnRight.visible = helpers.length > 1;
    this.showHero();
  }

  protected get helper(): Helper {
    return this.helpers[this.index]!;
  }

  private turn(step: number) {
    const { length } = this.helpers;
    // Adding `length` keeps the sum from going negative, as `%` in JavaScript keeps the sign. With
    // three heroes, a step back from 0 gives (0 - 1 + 3) % 3 = 2, the last one; a step on from 2
    // gives 4... % 3 as (2 + 1 + 3) % 3 = 0.
    this.index = (this.index + step + length) % length;
    this.showHero();
  }

  private showHero() {
    const { effect, labName, labGrade, labPower, listAttr, btnHire } = this.ui, { hero, showBtn } = this.helper;
    effect.show(hero.HeroNo, 0, Pose.CARD);
    labName.text = hero.config?.Name ?? '';
    labGrade.text = `${hero.Grade}${Lang.LEVEL}`;
    labPower.text = Lang.SCORE + CommonUtils.transFightNum(hero.Score);
    // An attribute that the hero lacks is passed on as 0, so no key of `ATTRS` is left out.
    listAttr.rows.replaceAll(AttrUtil.getAttrArr(Object.fromEntries(ATTRS.map((name) => [name, hero.attr[name] ?? 0])), true));
    btnHire.visible = showBtn;
  }

  /** Back to where he was found. */
  protected onGoBackBtnhandler(): void {
    // Taken out before the window closes, so that closing cannot affect what is passed on.
    const { openViewKey, helper: { passId, showBtn } } = this;
    this.closeSelf();
    if (openViewKey) void Vmgr.openNamed(openViewKey, [passId, showBtn]);
  }

  protected hire(): void {
    // A helper without a pass number is hired with 0.
    const { hero, passId = 0 } = this.helper;
    MazeCtrl.ins().hire(passId, hero.Id, hero.HeroNo);
    this.closeSelf();
  }
}

/*
 * Serves two stages of the hall in one window, told apart by `isUnlockedGrade`. Each event from
 * the model or from the heroes runs `refresh`, which sets the skin state and then fills the window
 * through `showBreak` or `showUpgrade`. The button calls `rise`, which checks the conditions again
 * and sends the break or the upgrade. The reply comes back through `postThroneInfo`, so a finished
 * break turns the open window into the upgrade.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { price } from '../../ui/cost/price';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneHelp } from './JadeThroneHelp';
import { JadeThroneModel } from './JadeThroneModel';

/** There behind the break alone. */
const later = { visible: false, inLayout: false, in: { broken: { visible: true, inLayout: true } } } as const;

/**
 * The state `broken` makes the frame higher and lifts the end of the list from 132 to 200 above
 * the bottom. That leaves room for the cost rows, which stand at 126 and are empty before the
 * break.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 640, in: { broken: { height: 900 } }, parts: {
      grpLevel: {
        is: 'Group', midX: 0, top: 84, row: { gap: 20, alignY: 'middle' }, parts: {
          labWord: { is: 'Label', ...onPaper.heading, text: '大厅等级' },
          labNow: { is: 'Label', ...onPaper.title, size: 38 },
          imgTo: { is: 'Picture', source: 'kit/becomes', ...later },
          labNext: { is: 'Label', ...onPaper.good, size: 38, ...later },
        },
      },
      labLimit: { is: 'Label', ...onPaper.body, left: 44, top: 150 },
      labRule: { is: 'Label', ...onPaper.body, left: 44, top: 190, maxWidth: 590, lineGap: 8 },
      labWho: { is: 'Heading', midX: 0, top: 290, text: '供奉英雄', in: { broken: { text: '提供等级上限的英雄' } } },
      scroll: {
        is: 'ListBox', ...across, top: 340, bottom: 132, in: { broken: { bottom: 200 } }, empty: '还没有这样的英雄', parts: {
          list: { is: 'List', rowClass: 'JadeThroneGradeHero', grid: { columns: 5, gap: 16, gapY: 10, alignX: 'middle', pad: { top: 8, bottom: 8 } } },
        },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 126 },
      btnRise: { is: 'GoldButton', midX: 0, bottom: 34, label: '突 破', in: { broken: { label: '升 级' } } },
    },
  },
} satisfies Parts<'broken'>;

/** Breaks the hall through; from then on it raises the hall's own level. */
export class JadeThroneGradeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { postServerInfo, postThroneInfo } = JadeThroneModel.ins();
    this.addTouchEvent(this.ui.btnRise, () => this.rise());
    // `on` gives a list of events, hence the spread.
    this.refreshOn(this.refresh, postServerInfo, postThroneInfo, ...HeroModel.ins().on('HERO_PROP_CHANGE'));
    // Asked for after the listeners are in place, so that the reply finds `refresh` waiting.
    JadeThroneCtrl.ins().requeseGetInfo();
  }

  private refresh() {
    const { isUnlockedGrade } = JadeThroneModel.ins().mainInfo;
    // The empty state is the skin as written, without the parts under `in`.
    this.state = isUnlockedGrade ? 'broken' : '';
    this.setTitle(isUnlockedGrade ? '大厅升级' : '大厅突破');
    this.ui.labNow.text = `${JadeThroneModel.ins().mainInfo.grade}`;
    this.ui.labRule.runs = TextFlow(capRule());
    if (isUnlockedGrade) this.showUpgrade();
    else this.showBreak();
  }

  private showBreak() {
    const { labLimit, list, costs, btnRise } = this.ui, { mainInfo } = JadeThroneModel.ins();
    // A slot whose `heroId` finds no hero adds an empty array, which `flatMap` drops: five slots
    // with one of them empty give four rows.
    const heroes = mainInfo.upSlots.flatMap(({ heroId }) => HeroModel.ins().heroInfo[heroId] ?? []);
    labLimit.text = `♦ ${needText()}`;
    list.rows.replaceAll(heroes.map((hero) => ({ hero, isBroken: false })));
    // The break has no price here. The empty list also clears whatever the rows held.
    costs.show([]);
    // The grey look is a hint; `rise` tests the same `mayBreak` and tells the player what is
    // lacking.
    btnRise.greyed = !this.mayBreak;
  }

  /**
   * Goes by the hall's grade alone and does not count the heroes in the list.
   */
  private get mayBreak() {
    return JadeThroneModel.ins().mainInfo.grade >= JadeThroneHelp.baseCnf.BreakHeroGrade;
  }

  private showUpgrade() {
    const { labLimit, labNext, list, costs, btnRise } = this.ui, { throneGrade, throneGradeMax } = JadeThroneModel.ins().mainInfo;
    // Undefined when the table has no row for the next level. The label then names the limit, and
    // the prices below all become 0.
    const next = JadeThroneHelp.getUpGradeCnf(throneGrade + 1);
    // Heroes whose rarity adds nothing to the cap are left out, the rest stand with the highest
    // rarity first. `filter` makes a new array, so sorting it leaves the model's own order alone.
    const heroes = HeroModel.ins().heroes.filter(({ Rare }) => JadeThroneHelp.getUpFactor(Rare)).sort((a, b) => b.Rare - a.Rare);
    labLimit.runs = TextFlow(StringUtils.format(Lang.JADE_THRONE_GRADE_LIMIT_DESC, ColorUtil.NEW_COMMON_GREEN, throneGradeMax));
    labNext.text = next ? `${throneGrade + 1}` : Lang.JADE_THRONE_GRADE_LIMIT;
    list.rows.replaceAll(heroes.map((hero) => ({ hero, isBroken: true })));
    const { Cash = 0, HeroExp = 0, ItemNo = 0, ItemAmount = 0 } = next ?? {};
    costs.show([price('cash', Cash), price('heroexp', HeroExp), price(ItemNo, ItemAmount)]);
    // The cap itself is the last level: at 40 of 40 the button is grey, at 39 it is not.
    btnRise.greyed = throneGrade >= throneGradeMax;
  }

  /**
   * The order of the checks matters: the first two branches deal with a hall that is not broken
   * through, so the later ones can rely on the break. At the cap the player gets a text before any
   * cost is looked at, and the upgrade is sent only if `firstShort` finds nothing lacking.
   */
  private rise() {
    const { isUnlockedGrade, throneGrade, throneGradeMax } = JadeThroneModel.ins().mainInfo, ctrl = JadeThroneCtrl.ins();
    if (!isUnlockedGrade && !this.mayBreak) Toast.popTip(needText());
    else if (!isUnlockedGrade) ctrl.requeseThroneBreak();
    else if (throneGrade >= throneGradeMax) Toast.popTip(Lang.JADE_THRONE_UPGRADE_LIMIT_TIPS);
    else if (!this.ui.costs.firstShort()) ctrl.requeseThroneUpGrade();
  }
}

/**
 * Used for the line in the window and for the toast, so both name the same condition.
 */
function needText(): string {
  const { BreakHeroCount, BreakHeroGrade } = JadeThroneHelp.baseCnf;
  return StringUtils.format(Lang.JADE_THRONE_TUPO_INVALIDATE_TIPS, BreakHeroCount, BreakHeroGrade);
}

/** Which heroes raise the cap, and by how much. */
function capRule(): string {
  // The cast promises exactly two rows, and both are read without a check, so the helper has to
  // supply a first and a last one.
  const [head, tail] = JadeThroneHelp.geHeadTail4UpFactorCnfs as [{ Rare: number; Factor: number }, { Rare: number; Factor: number }];
  const [low, high] = [head, tail].map(({ Rare }) => HeroConfigsHelper.getRareName(Rare));
  // Names and factors keep the same order, head before tail: factors of 5 and 10 become `5/10`,
  // with the head's rarity named first.
  return StringUtils.format(Lang.JADE_THRONE_GRADE_HERO_DESC, low, high, ColorUtil.NEW_COMMON_GREEN, `${head.Factor}/${tail.Factor}`);
}

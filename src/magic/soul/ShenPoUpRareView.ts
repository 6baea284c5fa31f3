/*
 * Sets the core's present rarity beside the next one and asks the server for the rise. Drawing and
 * rising both look up the hero and the table row afresh through the stored id, so they follow the
 * current data. NextRare in that row decides whether there is a next step at all; without it the
 * window takes its shorter form. A rise has to pass the hero's rarity, the element grade and the
 * price, in this order, before a request is sent.
 */
import type { CoreRare } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroModel } from '../../hero/HeroModel';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { across, onInk, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { type SoulStep, written } from './ShenPoAttributeItem';
import { soulCosts } from './soulCosts';
import { UniverseCtrl } from './UniverseCtrl';
import { UniverseModel } from './UniverseModel';

const core = { is: 'Group', column: { gap: 8, alignX: 'middle' } } as const;
/**
 * Spread into both sides, so the two cores carry the same caption.
 */
const name = { is: 'Label', ...onPaper.strong, text: Lang.SHENPO_HEXIN } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 912, title: '核心升品', in: { max: { height: 672 } }, parts: {
      grpCores: {
        is: 'Group', midX: 0, top: 92, row: { gap: 44, alignY: 'middle' }, parts: {
          grpNow: { ...core, parts: { coreNow: { is: 'ShenPoIconItem' }, labNow: name } },
          imgTo: { is: 'Picture', source: 'kit/becomes', scale: 1.3 },
          grpNext: { ...core, parts: { coreNext: { is: 'ShenPoIconItem' }, labNext: name } },
        },
      },
      inset: {
        is: 'Inset', ...across, top: 268, bottom: 280, in: { max: { bottom: 40 } }, parts: {
          scroll: {
            is: 'ListBox', left: 8, right: 8, top: 10, bottom: 10, parts: { list: { is: 'List', rowClass: 'ShenPoAttributeItem', reuse: false, column: {} } },
          },
        },
      },
      grpNeeds: {
        is: 'Ink', midX: 0, bottom: 188, width: 460, height: 82, parts: {
          labRare: { is: 'Label', ...onInk.body, midX: 0, top: 10 },
          labGrade: { is: 'Label', ...onInk.body, midX: 0, bottom: 10 },
        },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 136 },
      btnSure: { is: 'GoldButton', midX: 0, bottom: 36, label: '升 品' },
    },
  },
} satisfies Parts<'max'>;

/** The core of a soul disk reaches the next rarity. */
export class ShenPoUpRareView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private heroId = 0;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnSure, this.rise);
  }

  override open(heroId: number): void {
    super.open();
    // Has to precede the refresh, which finds no hero under another id and closes the window.
    this.heroId = heroId;
    this.refreshOn(this.refresh, UniverseModel.ins().coreUpRare);
  }

  private get hero() {
    return HeroModel.ins().heroInfo[this.heroId];
  }

  /**
   * The row is keyed by hero number, then by rarity. It is undefined if either is not in the
   * table.
   */
  private get row(): CoreRare | undefined {
    return Conf.CoreRare[this.hero?.HeroNo ?? 0]?.[this.hero?.core_godsoul_info?.rare ?? 0];
  }

  private refresh() {
    const { coreNow, coreNext, grpNext, imgTo, list, costs, grpNeeds, labRare, labGrade, btnSure } = this.ui, { row, hero } = this;
    if (!hero || !row) return this.closeSelf();
    // The assertion relies on CoreRare having no row for rarity 0: a hero without a core is looked
    // up under 0 and has then left above.
    const { rare, pinfo } = hero.core_godsoul_info!, { NextRare, Condition } = row;
    coreNow.data = { rare, pinfo };
    // At the top rarity the second core keeps its old data, which does no harm as it is hidden
    // next.
    if (NextRare) coreNext.data = { rare: NextRare, pinfo };
    // Taken out of the layout as well, so that the hidden parts leave no gap and the remaining
    // core stands in the middle.
    for (const part of [grpNext, imgTo]) part.visible = part.inLayout = !!NextRare;
    btnSure.visible = !!NextRare;
    // The max state lowers the window from 912 to 672 and lets the list reach further down, over
    // the room of the button and the costs.
    this.state = NextRare ? '' : 'max';
    // The next row is asserted to exist: a NextRare must have its own entry for the same hero.
    list.rows.replaceAll(stepsOf(row, NextRare ? Conf.CoreRare[hero.HeroNo]![NextRare] : undefined));
    costs.show(soulCosts(row));
    // A rarity without conditions hides the whole box, and both texts are emptied too.
    grpNeeds.visible = !!Condition;
    labRare.runs = TextFlow(Condition ? StringUtils.format(Lang.SHENPO_HERORARE, HeroConfigsHelper.getRareName(Condition.HeroRare)) : '');
    labGrade.text = Condition ? StringUtils.format(Lang.SHENPO_YSGRADE, Condition.SoulGrade) : '';
  }

  private rise() {
    // Without conditions both limits are 0, so the hero's rarity cannot fall short.
    const { hero, row } = this, { HeroRare = 0, SoulGrade = 0 } = row?.Condition ?? {};
    if (!hero) return;
    if (hero.Rare < HeroRare) return Toast.popTip(StringUtils.format(Lang.SHENPO_UPRARRE, HeroConfigsHelper.getRareName(HeroRare)));
    // One element that has come far enough will do: grades 3, 7 and 5 meet a limit of 7.
    const isGrown = hero.godsoul_grade_info?.some(({ grade }) => grade >= SoulGrade);
    if (!isGrown) return Toast.popTip(StringUtils.format(Lang.SHENPO_YSGRADE, SoulGrade));
    // Checked last, so a player who misses a condition is told of that before the price matters.
    if (this.ui.costs.firstShort()) return;
    UniverseCtrl.ins().coreUpRareReq(this.heroId);
  }
}

/**
 * Lists the level, the four resonances and then one line for each attribute of the OneColor set.
 * Without a next row each line is marked as max and has no next value to show.
 */
function stepsOf(now: CoreRare, next: CoreRare | undefined): SoulStep[] {
  const isMax = !next, attrs = Conf.GodSoulAttrs;
  const level = (row: CoreRare | undefined) => (row ? StringUtils.format(Lang.SHENPO_LV, row.SoulGrade) : '');
  // The value slot of the title is filled with an empty text, because the attributes have columns
  // of their own here.
  const lines = (['Resonance1', 'Resonance2', 'Resonance3', 'Resonance4'] as const).map((key, i) => ({
    title: StringUtils.format(Lang.SHENPO_GONGMING, i + 1, ''), currAtt: written(attrs[now[key]]).join(' '),
    nextAtt: next && written(attrs[next[key]]).join(' '), isMax,
  }));
  const after = written(next && attrs[next.OneColor]);
  // Present and next values are paired by index, so both sets must list their attributes in the
  // same order. From the second line on isshow blanks the title: two attributes give two lines
  // under one title.
  const pure = written(attrs[now.OneColor]).map((currAtt, i) => (
    { title: Lang.SHENPO_CHUNSE, currAtt, nextAtt: after[i], isMax, isshow: i > 0 }
  ));
  return [{ title: Lang.SHENPO_LEVEL, currAtt: level(now), nextAtt: level(next), isMax }, ...lines, ...pure];
}

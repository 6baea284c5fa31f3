/*
 * Joins what AbyssModel holds with the table AbyssChapter and draws one chapter and one of its
 * passes from both. New information leads to refresh, which settles the chapter and then draws
 * bosses, chapter and pass in turn. Taps on a chapter or a pass change only the two numbers kept
 * here and refresh again, while chests and battles go out through the controllers. Chapters and
 * passes count from 1 and the lists behind them from 0, hence the many steps of one.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { AbyssChapter } from '../../../build/types/tables';
import { ThemeActBase } from '../theme/ThemeActBase';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import type { JingJieTBSectionItem } from '../../pve/chapters/JingJieTBSectionItem';
import { AbyssCtrl } from './AbyssCtrl';
import { AbyssModel } from './AbyssModel';
import { AbyssSkin } from './AbyssSkin';

/**
 * The same number as the fightType of AbyssFightView; the two have to agree.
 */
const FIGHT = 42;
/**
 * Only the total in the text; how many are left comes with the information in the model.
 */
const TRIES = 3;
const STARS = 3;

interface Shown {
  readonly row: AbyssChapter;
  readonly own: themeactivity.AbyssChapter;
}

const sum = (stars: readonly number[] = []) => stars.reduce((all, one) => all + one, 0);

/** The abyss: a chapter with its passes and the boss behind them, its chests, and what the chosen pass brings. */
export class AbyssView extends ThemeActBase<typeof AbyssSkin> {
  static override skin: object = AbyssSkin;
  /** What the player looks at; 0 for where he goes on. */
  private chapter = 0;
  private chosen = 0;

  override onAdded(): void {
    super.onAdded();
    const { labTime, btnFight } = this.ui, scene = GameSceneModel.ins();
    labTime.text = Lang.ActiveRemainTime;
    btnFight.label = Lang.CHALLENGE;
    this.refreshOn(this.refresh, AbyssModel.ins().postMainUI);
    // Each battle may change everything here.
    this.refreshOn(this.sentViewUiMsg, ...FightModel.ins().on('EVENT_FIGHT_RESULT'), ...scene.on('EVENT_RECONNECT_SUCESS'));
  }

  protected override addEventListens(): void {
    const { bossBar, boss, btnFight } = this.ui;
    this.addTouchList(bossBar.ui.list, ({ index }) => this.chooseChapter(index + 1));
    this.passes.forEach((item, i) => this.addTouchEvent(item, () => this.choosePass(i + 1)));
    // The boss counts as the pass after the four others, number 5. Elsewhere he is the last entry
    // of Passes, so a chapter needs five entries for both to agree.
    this.addTouchEvent(boss, () => this.choosePass(this.passes.length + 1));
    this.addTouchEvent(btnFight, this.fight);
    // Sent when the window of a new chapter closes, so the page moves on only then.
    AbyssModel.ins().onEv('LAST_STAGE_REF', (chapter: number) => this.chooseChapter(chapter), this);
  }

  private get passes(): JingJieTBSectionItem[] {
    const { pass1, pass2, pass3, pass4 } = this.ui;
    return [pass1, pass2, pass3, pass4];
  }

  private get chapters() {
    return AbyssModel.ins().mainUISuc?.chapters ?? [];
  }

  /**
   * Undefined until both the table and the model know the chapter. The list is read by position:
   * chapter 2 has to be its second entry.
   */
  private get shown(): Shown | undefined {
    const row = Conf.AbyssChapter[this.chapter], own = this.chapters[this.chapter - 1];
    return row && own && { row, own };
  }

  /** The pass that comes next in a chapter; the boss where all are won. */
  private nextIn({ row, own }: Shown): number {
    // With 5 passes and 1 won this is 2; with all 5 won it stays at 5, the boss, instead of 6.
    return Math.min(row.Passes.length, (own.stars?.length ?? 0) + 1);
  }

  private get pass(): number {
    return this.chosen || (this.shown ? this.nextIn(this.shown) : 0);
  }

  // What it shows

  private refresh() {
    const open = this.chapters.filter(({ is_open }) => is_open), { grpWay, grpChests, grpPass } = this.ui;
    for (const part of [grpWay, grpChests, grpPass]) part.visible = open.length > 0;
    this.updateTime();
    // Must come before the search below, which relies on at least one open chapter.
    if (!open.length) return;
    // The first open chapter with a pass still to win, or else the last open one. With 5 of 5 won
    // in chapter 1 and none in an open chapter 2, it is 2.
    const goesOn = open.find(({ chapter_no, stars = [] }) => stars.length < Conf.AbyssChapter[chapter_no]!.Passes.length) ?? open.at(-1)!;
    // Fills in only a 0, so a later refresh does not take the player away from the chapter he
    // looks at.
    this.chapter ||= goesOn.chapter_no;
    this.showBosses();
    this.showChapter();
    this.showPass();
  }

  private showBosses() {
    this.ui.bossBar.setData(this.chapters.map(({ chapter_no, is_open, stars = [] }) => {
      const { Boss: no, Passes } = Conf.AbyssChapter[chapter_no]!, isBeaten = stars.length === Passes.length;
      // Red as long as a chest is within reach and not taken: with 12 stars, an untaken one at 5
      // is enough.
      const red = this.chestsOf(chapter_no).some(({ at, isTaken }) => !isTaken && at <= sum(stars));
      return { no, isBeaten, isLocked: !is_open, isChosen: chapter_no === this.chapter, red };
    }));
  }

  private chestsOf(chapter: number) {
    const { taken = [] } = this.chapters[chapter - 1] ?? {};
    // Taken chests are known by the stars they ask for, not by their place in the row.
    return Conf.AbyssChapter[chapter]!.Chests.map(({ Stars: at, RewardNo: rewId }) => ({ at, rewId, isTaken: taken.includes(at) }));
  }

  private showChapter() {
    const { shown, chapter, themeId, tab_no, ui: { imgBg, labChapter, boss, labStars, chests } } = this;
    if (!shown) return;
    const { row, own } = shown, { stars = [], boss_life: life } = own, next = this.nextIn(shown), last = row.Passes.length;
    imgBg.source = `ui2/bg/${row.Bg}.jpg`;
    labChapter.text = StringUtils.format(Lang.ABYSS_CHAPTER, chapter, row.Name);
    this.passes.forEach((item, i) => {
      const section = i + 1;
      // All won passes and the next one are open: with 1 won, passes 1 and 2.
      item.data = { section, stars: stars[i] ?? 0, isOpen: section <= next, isChosen: section === this.pass };
    });
    boss.data = { no: row.Boss, life, stars: stars[last - 1] ?? 0, isChosen: this.pass === last };
    labStars.text = StringUtils.format(Lang.ABYSS_STARS, sum(stars), STARS * last);
    chests.show(sum(stars), this.chestsOf(chapter), ({ at }) => AbyssCtrl.ins().sendChest(themeId, tab_no, chapter, at));
  }

  private showPass() {
    const { shown, pass, ui: { labPass, labRules, stars, listReward, labTries } } = this;
    if (!shown) return;
    const { row, own } = shown, won = own.stars?.[pass - 1] ?? 0, isBoss = pass === row.Passes.length;
    const left = AbyssModel.ins().mainUISuc?.left_battlecnt ?? 0, colour = left ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    labPass.text = `${this.chapter}-${pass}　${row.Passes[pass - 1]}`;
    labRules.text = Lang.ABYSS_RULES.map((rule) => `★${rule}`).join('　');
    stars.value = won;
    const rewards = PropType.getFirstRewardList(isBoss ? row.BossRewardNo : row.PassRewardNo);
    // The list shows the reward for the first win, so any star marks it as received.
    listReward.rows.replaceAll(rewards.map((data) => ({ data, Got: won > 0 })));
    // Only the boss costs a challenge; for the other passes the text says that they are free.
    labTries.runs = TextFlow(isBoss ? StringUtils.format(Lang.ABYSS_TRIES, colour, left, TRIES) : Lang.ABYSS_FREE);
  }

  // What the player does

  private chooseChapter(chapter: number) {
    const { is_open } = this.chapters[chapter - 1] ?? {}, { Day = 0 } = Conf.AbyssChapter[chapter] ?? {};
    const day = AbyssModel.ins().mainUISuc?.day_no ?? 0;
    // The day is named first: on day 1 a chapter of day 2 asks for patience, and from day 2 on for
    // the boss before it.
    if (!is_open) return Toast.popTip(day < Day ? StringUtils.format(Lang.ABYSS_DAY, Day) : Lang.ABYSS_BOSS_FIRST);
    this.chapter = chapter;
    this.chosen = 0;
    this.refresh();
  }

  private choosePass(pass: number) {
    const { shown } = this;
    if (!shown) return;
    const next = this.nextIn(shown);
    if (pass > next) return Toast.popTip(Lang.ABYSS_PASS_FIRST);
    // Choosing the next pass stores 0, so the page follows by itself once that pass is won. An
    // earlier pass is stored as it is and stays chosen after the battle.
    this.chosen = pass === next ? 0 : pass;
    this.refresh();
  }

  private fight() {
    // AbyssFightResult reads these four back by position to offer the next pass, so their order
    // matters.
    FightCtrl.ins().openFight(FIGHT, this.themeId, this.tab_no, this.chapter, this.pass);
  }
}

import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { SHOWN_ASSIST } from '../../records/places';
import type { FightMagicData } from '../sim/data/FightTeamData';
import type { StatRow } from '../sim/FightStat';
import { BlobCompress } from '../sim/record/BlobCompress';
import type { BattleRecord } from '../sim/record/FightRecord';
import { byPlace, filterListSetMaxValue, type Highest, highestOf, mergeTwin, setMaxValue, type ShownRow } from './statRows';
import { StatisticsSkin } from './StatisticsSkin';

/** The power of the other side is a secret there. */
const HIDDEN_POWER = 132;
/** A tab, and all of them. */
const TAB = 166;
const WIDEST = 630;
const MAIN = 1;

const banner = (won: boolean) => `img_js_jiesuan_${won ? 'hondi' : 'landi'}_png`;
const word = (won: boolean) => `img_js_jiesuan_${won ? 'sheng' : 'bai'}_ysz_png`;

/** Who did how much in a battle that is over, side by side. It shows a record, and leaves it as it is. */
export abstract class StatisticsView extends BaseWin<typeof StatisticsSkin> {
  static override skin: object = StatisticsSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_jiesuan_sj_ysz_png';

  /** Where the battle is seen again. */
  protected readonly replay: WindowName = 'FightRecordView';
  protected record: BattleRecord | null = null;
  /** Is there a countdown before it is seen again? */
  protected countDown = false;

  override addUIEvents(): void {
    super.addUIEvents();
    const { rcBg, btnVideo } = this.ui;
    this.addTouchEvent(rcBg, () => this.onClose());
    this.addTouchEvent(btnVideo, () => this.onPlayVideo());
    this.showTabs(1);
  }

  onClose(): void {
    this.closeSelf();
  }

  /** The battle again, in place of this window. */
  onPlayVideo(): void {
    const { record, countDown } = this;
    if (!record) return;
    if (countDown) Vopen('CountDownView');
    void Vmgr.openNamed(this.replay, [record, [undefined, undefined, countDown, true]]);
    this.closeSelf();
  }

  /** Shows a record, unpacked before where it is still packed. */
  protected async show(record: BattleRecord | Uint8Array, compressed = false): Promise<void> {
    const shown = compressed ? await BlobCompress.Decompress(record as Uint8Array) : (record as BattleRecord);
    if (!shown || !this.stage) return;
    this.record = shown;
    this.updTitle(shown.isWinA);
    this.refreshCom();
    this.refreshList();
  }

  /** A tab for each battle; a single one needs none. */
  protected showTabs(count: number): void {
    const titles = Array.from({ length: count }, (_, i) => StringUtils.format(Lang.LEGION_WAR_TIP28, i + 1));
    const { comTab, grpTabs } = this.ui;
    this.state = count > 1 ? '' : 'one';
    grpTabs.width = Math.min(WIDEST, count * TAB);
    comTab.rows.replaceAll(titles);
    comTab.selectedIndex = 0;
  }

  protected updTitle(isWinA: boolean): void {
    const { imgLeft, imgRight, imgWordLeft, imgWordRight } = this.ui;
    imgLeft.source = banner(isWinA);
    imgRight.source = banner(!isWinA);
    imgWordLeft.source = word(isWinA);
    imgWordRight.source = word(!isWinA);
  }

  protected refreshCom(): void {
    const { lblNameLeft, lblNameRight, lblFpA, lblFpB, grpFpA, grpFpB } = this.ui;
    const { nameA, nameB, fpA, fpB, fightType } = this.record!;
    lblNameLeft.text = nameA ?? '';
    lblNameRight.text = nameB || Lang.OPPONENT;
    grpFpA.visible = typeof fpA === 'number';
    grpFpB.visible = typeof fpB === 'number' && fightType !== HIDDEN_POWER;
    lblFpA.text = CommonUtils.transNum(fpA);
    lblFpB.text = CommonUtils.transNum(fpB);
  }

  protected refreshList(): void {
    const { ui, record } = this, { stat, ownMagics, enemyMagics } = record!;
    const [teamA, teamB] = [mergeTwin(stat.teamA), mergeTwin(stat.teamB)];
    const highest = highestOf([...teamA, ...teamB]);
    ui.listLeft.rows.replaceAll(sideOf(teamA, stat.assistA, highest));
    ui.listRight.rows.replaceAll(sideOf(teamB, stat.assistB, highest));
    ui.listLeftElf.rows.replaceAll(filterListSetMaxValue(stat.ownElfs, highest));
    ui.listRightElf.rows.replaceAll(filterListSetMaxValue(stat.enemyElfs, highest));
    const [own, enemy] = [waresOf(stat.ownMagics, ownMagics), waresOf(stat.enemyMagics, enemyMagics)];
    const main = (rows: StatRow[]) => filterListSetMaxValue(rows.filter(({ PosId }) => PosId === MAIN), highest);
    ui.listLeftMagic.rows.replaceAll(own);
    ui.listRightMagic.rows.replaceAll(enemy);
    ui.listLeftMagic2.rows.replaceAll(main(own));
    ui.listRightMagic2.rows.replaceAll(main(enemy));
  }
}

/** The fighters by their places, and behind them those who came to help. */
const sideOf = (team: readonly StatRow[], assists: readonly StatRow[] | undefined, highest: Highest): ShownRow[] => [
  ...byPlace(setMaxValue(team, highest)),
  ...setMaxValue(mergeTwin(assists), highest).map((row) => ({ ...row, assistType: SHOWN_ASSIST })),
];

/** The magic wares by their places, each with the stars that it had. */
const waresOf = (rows: readonly StatRow[] = [], wares: readonly FightMagicData[] = []): StatRow[] =>
  byPlace(rows).map((row, i) => ({ ...row, Grade: wares[i]?.starLv ?? 0 }));

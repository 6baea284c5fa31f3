/*
 * Shows a fallen stronghold with its defenders, the steps of its boon, the reward and the
 * challenges left, and starts an attack on it. Opening fills the window from the point that the
 * model already holds, so that point must have been fetched before. The taps read the point again
 * from the model when they happen. An attack passes a check and a question to the player before it
 * is sent. News of the map changes no more than whether attacking is offered.
 */
import type { List, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { across, colours, onPaper } from '../../ui/kit/look';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import type { TeamHero } from '../relic/records';
import { challenge, isFoe, mayChallenge } from '../relic/challenge';

/**
 * The index that ConfirmWin hands to its callback when the player agrees. Another index ends the
 * matter without a challenge.
 */
const CONFIRM = 1;
const ZOOM = 3;
/** Words of other languages are longer than Chinese ones. */
const NARROW = 14;
const FIRST_PAGE = 1;

const team = { is: 'List', rowClass: 'GuildHeroItem', midX: 0, height: 96, row: { gap: 8 } } as const;
/**
 * The second team takes 286 - 176 = 110 of height, so what lies below moves down by as much, for
 * instance the card from 292 to 402. The window grows by the same 932 - 822 = 110. Change these
 * numbers together.
 */
const two = (top: number) => ({ twoTeam: { top } });

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 822, in: { twoTeam: { height: 932 } }, parts: {
      lblFightNum: { is: 'Label', ...onPaper.heading, left: 40, top: 88 },
      lblDefense: { is: 'Label', ...onPaper.note, left: 40, top: 128 },
      campGroup: {
        is: 'Group', right: 40, top: 76, width: 92, height: 90, touchable: true, childrenTouchable: false, parts: {
          imgCamp: { is: 'Picture', midX: 0, top: 0, width: 62, height: 62, source: 'icon/funcicons/lineup.png' },
          labCamp: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 0, text: '阵营光环' },
        },
      },
      listHero: { ...team, top: 176 },
      listHeroTwo: { ...team, top: 286, visible: false, in: { twoTeam: { visible: true } } },
      grpBoon: {
        is: 'Card', ...across, top: 292, height: 202, in: two(402), parts: {
          labBoon: { is: 'Label', ...onPaper.strong, left: 24, top: 20, text: '废墟加持' },
          barDanExp: { is: 'Bar', right: 24, top: 20, width: 330, colour: 'gold' },
          attrs: { is: 'AttrSteps', left: 14, right: 14, top: 66 },
        },
      },
      labReward: { is: 'Heading', top: 508, in: two(618), text: '攻破可得' },
      listReward: { is: 'List', rowClass: 'BasePropItemBig', midX: 0, top: 554, in: two(664), height: 84, scale: 0.7, row: { gap: 20 } },
      pCount: { is: 'Label', ...onPaper.note, left: 40, bottom: 126 },
      mCount: { is: 'Label', ...onPaper.note, right: 40, bottom: 126 },
      labLook: { is: 'Label', ...onPaper.strong, left: 50, bottom: 54, colour: colours.paper.gold },
      battleBtn: { is: 'GoldButton', midX: 0, bottom: 32, label: '挑 战' },
    },
  },
} satisfies Parts<'twoTeam'>;

/** A stronghold that has fallen. It can still be attacked, for very little. */
export class GuildRelicPursuitView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = ZOOM;
  override titNameSource = 'img_biaoti_feixu_ysz_png';

  override initUI(): void {
    super.initUI();
    const { campGroup, battleBtn, labLook, pCount, mCount, listHero, listHeroTwo } = this.ui;
    if (!CommonUtils.getIsCn()) pCount.size = mCount.size = NARROW;
    // The text is spliced into the markup of TextFlow. Replacing with a plain string changes the
    // first & alone, so a text like "U&more" becomes "|U&T=more|".
    labLook.runs = TextFlow(`|${Lang.DETAILS_UNDERLINE.replace('&', '&T=')}|`);
    this.addTouchEvent(labLook, () => this.pointInfo && Vopen('GuildFightRecordView', this.pointInfo.club_id, this.pointInfo.uid));
    this.addTouchEvent(campGroup, () => Vopen('ArraySystemListPanel', FIRST_PAGE, null, false));
    this.addTouchEvent(battleBtn, () => this.onBattle());
    for (const list of [listHero, listHeroTwo]) this.addTouchList(list, ({ item }: { item: TeamHero }) => this.look(item));
    // The map can change while the window is open, so whether the point may be attacked is worked
    // out again with its answer.
    GuildRelicModel.ins().onEv('RELIC_MAPVIEW_BACK', this.showFight, this);
  }

  /**
   * Read from the model on each use and not kept, so a tap acts on the point that is current then.
   * It can be missing, which is why the callers check it.
   */
  private get pointInfo() {
    return GuildRelicModel.ins().getRelicPointInfo();
  }

  override open(): void {
    super.open();
    const { pointInfo, ui } = this, model = GuildRelicModel.ins();
    // Without a point there is nothing to fill in, and the reads below would fail.
    if (!pointInfo) return;
    const { role_score, def_suc, gain_grade, point_all_cnt, point_battle_cnt, all_cnt, battle_cnt } = pointInfo;
    const [one, other] = [model.getGuildHeroInfo(), model.getGuildHeroTwoInfo()], rows = Conf.CClubRuinsBuffData;
    // The taller layout needs heroes in both teams. Otherwise the second list stays hidden.
    this.state = one.length && other.length ? 'twoTeam' : '';
    this.showTeam(ui.listHero, one);
    this.showTeam(ui.listHeroTwo, other);
    ui.lblFightNum.text = Lang.SCORE + role_score;
    ui.lblDefense.text = StringUtils.format(Lang.RISE_HELD, def_suc);
    ui.listReward.rows.replaceAll(PropType.getRewardList(Conf.CClubLeagueBaseData.RuinsWinReward));
    // Shows what is left and not what is used: 1 used of 2 reads 1/2, and 0 used reads 2/2.
    const left = (words: string, used: number, all: number) => TextFlow(`${words}|C=${ColorUtil.NEW_COMMON_GREEN}&T=${all - used}/${all}|`);
    ui.pCount.runs = left(Lang.RELIC_PURSUIT_TIP1, point_battle_cnt, point_all_cnt);
    ui.mCount.runs = left(Lang.RELIC_PURSUIT_TIP2, battle_cnt, all_cnt);
    // The number of grades in the table is the full length, so the bar is full at the last grade.
    ui.barDanExp.max = Object.keys(rows).length;
    ui.barDanExp.value = gain_grade;
    // Grade 0 borrows the attributes of row 1 with their values set to 0, so the step runs from
    // nothing to row 1. Grade 3 runs from row 3 to row 4. Past the last row the next step is
    // undefined.
    const now = rows[gain_grade || 1]!.attr, none = Object.fromEntries(Object.keys(now).map((key) => [key, 0]));
    ui.attrs.show(gain_grade ? now : none, rows[gain_grade + 1]?.attr);
    // Needed here too, since the listener runs only when a map answer comes in.
    this.showFight();
  }

  /** The own ruins are only looked at, and all of them once the war is over. */
  private showFight() {
    const { battleBtn, mCount } = this.ui;
    battleBtn.visible = mCount.visible = isFoe(this.pointInfo?.club_id);
  }

  /** By their places, the assist last. */
  private showTeam(list: List<unknown>, heroes: readonly TeamHero[]) {
    // toSorted returns a new array, so the order in the model is left alone. A hero without Pos
    // counts as place 0, and equal places keep their order.
    list.rows.replaceAll(heroes.toSorted((a, b) => (a.Pos ?? 0) - (b.Pos ?? 0)));
  }

  private look({ Uid = 0, Id }: TeamHero) {
    const { pointInfo } = this;
    if (pointInfo) GuildRelicCtrl.ins().lookAt(Uid, pointInfo.club_id, pointInfo.server_id ?? 0, Id);
  }

  private onBattle() {
    const { pointInfo } = this;
    // Checked before the question is put, so a player who may not attack is not asked to confirm.
    if (!pointInfo || !mayChallenge(pointInfo)) return;
    // The callback keeps the point that was asked about, even if the model has moved on to another
    // one by the time of the answer.
    ConfirmWin.show({ content: Lang.PURSUIT_SHOW_TIPS, cbFun: (button) => button === CONFIRM && challenge(pointInfo) });
  }
}

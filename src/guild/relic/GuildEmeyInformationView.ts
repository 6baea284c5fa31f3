/*
 * Shows one stronghold's holder, his two teams, his items and stars, with a button to challenge
 * him when he belongs to the other guild. Nothing is handed to open; the stronghold comes from
 * GuildRelicModel through the point getter, so an answer to GuildRelicCtrl.requestPoint has to be
 * in the model beforehand. Opening fills the whole window once, and a later RELIC_MAPVIEW_BACK
 * only decides anew whether the parts for the fight are visible. Touches lead on to the
 * stronghold's battles, to a single hero, or through mayChallenge to the challenge itself.
 */
import type { List, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { showPlayer } from '../../ui/head/showPlayer';
import { across, colours, onPaper } from '../../ui/kit/look';
import { GuildRelicCtrl } from './GuildRelicCtrl';
import { challenge, isFoe, mayChallenge } from './challenge';
import { GuildRelicModel } from './GuildRelicModel';
import type { TeamHero } from './records';

const team = { is: 'List', rowClass: 'RelicHeroItem', midX: 0, height: 96, row: { gap: 8 } } as const;
const things = { is: 'List', rowClass: 'BasePropItem', row: { gap: 6 }, scale: 0.62 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 930, title: '据点守将', parts: {
      groupWho: {
        is: 'Card', ...across, top: 76, height: 148, parts: {
          comHead: { is: 'BaseHeadView', left: 20, midY: 0, scale: 1.15 },
          labName: { is: 'Label', ...onPaper.heading, left: 142, top: 20 },
          labPower: { is: 'Label', ...onPaper.strong, left: 142, top: 62 },
          labHeld: { is: 'Label', ...onPaper.note, left: 142, top: 100 },
          stars: { is: 'Stars', right: 20, top: 20, size: 40, max: 3 },
          labLook: { is: 'Label', ...onPaper.strong, right: 22, top: 96, colour: colours.paper.gold },
        },
      },
      labTeam: { is: 'Heading', top: 238 },
      listOne: { ...team, top: 286 },
      labTeam2: { is: 'Heading', top: 396 },
      listTwo: { ...team, top: 444 },
      imgLine: { is: 'Divider', ...across, top: 558 },
      labMagic: { is: 'Label', ...onPaper.note, left: 40, top: 574, text: '法宝' },
      listMagic: { ...things, left: 40, top: 606 },
      labSpirit: { is: 'Label', ...onPaper.note, left: 300, top: 574, text: '灵宠' },
      listSpirit: { ...things, left: 300, top: 606 },
      imgLine2: { is: 'Divider', ...across, top: 690 },
      labWin: { is: 'Label', ...onPaper.strong, midX: 0, top: 706 },
      labPoint: { is: 'Label', ...onPaper.note, midX: 0, top: 742 },
      labOwn: { is: 'Label', ...onPaper.note, midX: 0, top: 772 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 32, label: '挑 战' },
    },
  },
} satisfies Parts;

/** Who holds a stronghold, with his teams. That of the other guild can be challenged. */
export class GuildEmeyInformationView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnFight, labLook, listOne, listTwo } = this.ui;
    // With a string as its pattern, replace changes only the first "&" of the text.
    labLook.runs = TextFlow(`|${Lang.DETAILS_UNDERLINE.replace('&', '&T=')}|`);
    this.addTouchEvent(btnFight, () => this.challenge());
    // The point is read at the touch, not when the handler is added, so the battles shown belong
    // to the stronghold that the model holds then.
    this.addTouchEvent(labLook, () => this.point && Vopen('GuildFightRecordView', this.point.club_id, this.point.uid));
    for (const list of [listOne, listTwo]) this.addTouchList(list, ({ item }: { item: TeamHero }) => this.look(item));
    GuildRelicModel.ins().onEv('RELIC_MAPVIEW_BACK', this.showFight, this);
  }

  override open(): void {
    super.open();
    const { point, ui } = this, model = GuildRelicModel.ins();
    // Without a point the window keeps whatever it showed before, so nothing below has to cope
    // with a missing one.
    if (!point) return;
    const { role, role_score, def_suc, star_cnt, star_win } = point;
    // role_score overrides any score within role, because it is spread first. A missing role is
    // passed on as it is.
    showPlayer(ui, role && { ...role, score: role_score });
    ui.comHead.rmvTouch();
    ui.labHeld.text = StringUtils.format(Lang.RELIC_WAR_HELD, def_suc);
    ui.stars.value = star_cnt;
    this.showTeam(ui.listOne, model.getGuildHeroInfo());
    this.showTeam(ui.listTwo, model.getGuildHeroTwoInfo());
    [ui.labTeam, ui.labTeam2].forEach((label, i) => (label.text = Lang.RELIC_WAR_TEAM[i]!));
    for (const [list, places] of [[ui.listMagic, model.magicInfo], [ui.listSpirit, model.spiritInfo]] as const) {
      // flatMap leaves out a place for which no item is made: the ?? [] adds no row, where a plain
      // map would leave a gap in the list. A place without ItemNo is looked up as 0.
      list.rows.replaceAll(places.flatMap(({ ItemNo }) => PropItemInfo.createCfgItem(ItemNo ?? 0, 1) ?? []));
    }
    ui.labWin.text = StringUtils.format(Lang.RELIC_WAR_STAR_WIN, star_win);
    // Shows what is left of the total: with point_all_cnt 5 and point_battle_cnt 2 the text ends
    // in 3/5. The line below does the same with all_cnt and battle_cnt.
    ui.labPoint.text = `${Lang.RELIC_PURSUIT_TIP1}${point.point_all_cnt - point.point_battle_cnt}/${point.point_all_cnt}`;
    ui.labOwn.text = `${Lang.RELIC_PURSUIT_TIP2}${point.all_cnt - point.battle_cnt}/${point.all_cnt}`;
    this.showFight();
  }

  /** The war may end meanwhile. */
  private showFight() {
    const { btnFight, labOwn, labWin } = this.ui;
    // The three parts go together, so the count of challenges left and the words on winning never
    // stand there without the button. Without a point isFoe is asked about undefined.
    for (const part of [btnFight, labOwn, labWin]) part.visible = isFoe(this.point?.club_id);
  }

  /**
   * Read from the model at each use and never kept here, so handlers added once in initUI still
   * work on the current stronghold.
   */
  private get point() {
    return GuildRelicModel.ins().getRelicPointInfo();
  }

  private showTeam(list: List<unknown>, heroes: readonly TeamHero[]) {
    // toSorted makes a new array, which leaves the order of the model's own list alone. A hero
    // without Pos counts as 0: places 3, none, 1 come out as none, 1, 3.
    list.rows.replaceAll(heroes.toSorted((a, b) => (a.Pos ?? 0) - (b.Pos ?? 0)));
  }

  /**
   * Id goes in as the last argument of lookAt, which marks a hero as clicked only if that argument
   * is defined.
   */
  private look({ Uid = 0, Id }: TeamHero) {
    const { point } = this;
    if (point) GuildRelicCtrl.ins().lookAt(Uid, point.club_id, point.server_id ?? 0, Id);
  }

  private challenge() {
    const { point } = this;
    // The bare name is the imported function; the method of the same name is reached only through
    // this. mayChallenge has its say first, and if it declines, nothing further happens here.
    if (point && mayChallenge(point)) challenge(point);
  }
}

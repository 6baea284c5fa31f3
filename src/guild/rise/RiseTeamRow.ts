/*
 * Shows a team with its place in the order of battle, and buttons to move it, hide it, or send it
 * in and out. The state 'fights' follows is_battle and brings up the buttons that only matter for
 * a team in the order; mayOrder then decides whether any button shows at all. Taps go to
 * GuildRelicModel, which keeps the teams, after the limits from Conf have been checked here.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { showPlayer } from '../../ui/head/showPlayer';
import { onPaper, rowBack } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import type { TeamEntry } from '../relic/records';

export interface TeamRow {
  readonly team: TeamEntry;
  readonly mayOrder: boolean;
}

const button = { is: 'PaperButton', midY: 0, width: 72, height: 64 } as const;
/**
 * These stay hidden until the state is 'fights', since a team at home has neither a place to move
 * from nor anything to hide.
 */
const forFighters = { ...button, visible: false, in: { fights: { visible: true } } } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: { ...rowBack, in: { fights: { source: 'kit/row-own' } } },
  grpNo: { is: 'Group', left: 4, midY: 0, width: 44, height: 40, parts: { labNo: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 } } },
  comHead: { is: 'BaseHeadView', left: 52, midY: 0, scale: 0.88 },
  labName: { is: 'Label', ...onPaper.strong, size: 22, left: 148, top: 24, maxWidth: 190 },
  labPower: { is: 'Label', ...onPaper.note, size: 20, left: 148, bottom: 22 },
  btnTop: { ...forFighters, right: 242, label: '置顶' },
  btnUp: { ...forFighters, right: 166, label: '上移' },
  btnHide: { ...forFighters, right: 90, label: '隐藏' },
  btnFight: { ...button, right: 14, label: '上阵', in: { fights: { label: '下阵' } } },
} satisfies Parts<'fights'>;

/** A member with his team: in which place it fights, or that it stays at home. */
export class RiseTeamRow extends BaseItemRender<TeamRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnTop, btnUp, btnHide, btnFight } = this.ui, model = GuildRelicModel.ins();
    this.addTouchEvent(btnTop, () => model.stickFightTeam(this.data.team));
    this.addTouchEvent(btnUp, () => this.rise());
    this.addTouchEvent(btnHide, () => this.hide());
    this.addTouchEvent(btnFight, () => this.turn());
  }

  protected override dataChanged(): void {
    const { labNo, btnTop, btnUp, btnHide, btnFight } = this.ui, { team, mayOrder } = this.data, isIn = !!team.is_battle;
    this.state = isIn ? 'fights' : '';
    labNo.text = isIn ? `${team.sort_num}` : '';
    // The score of the team replaces whatever score its role carries, and counts as 0 when
    // missing.
    showPlayer(this.ui, team.role && { ...team.role, score: team.score ?? 0 });
    btnHide.label = team.is_hide ? Lang.RISE_SHOWN : Lang.RISE_HIDE;
    // Place 1 has nobody before it, and a missing sort_num counts as 0, so both buttons are off in
    // either case; from place 2 on they work.
    btnTop.enabled = btnUp.enabled = (team.sort_num ?? 0) > 1;
    // The state has to be set before this, as its visible values would otherwise come after the
    // ones set here. btnFight has no visible in the skin, so it must be shown again by hand after
    // a row without the right to order.
    if (!mayOrder) for (const part of [btnTop, btnUp, btnHide, btnFight]) part.visible = false;
    else btnFight.visible = true;
  }

  /** It changes places with the team before it. */
  private rise() {
    const { team } = this.data, model = GuildRelicModel.ins(), place = (team.sort_num ?? 0) - 1;
    // A team in place 3 looks for the one in place 2 and swaps with it. If no team has that place,
    // nothing changes.
    const before = model.currSetFightTeamList.find(({ sort_num }) => sort_num === place);
    if (before) model.changeFightTeam(team, before);
  }

  private hide() {
    const { team } = this.data, model = GuildRelicModel.ins(), { MostHidden } = Conf.CClubLeagueBaseData;
    // The limit holds only for hiding: with MostHidden at 2 and two teams hidden, a third is
    // refused, but a hidden one can still be shown again.
    if (!team.is_hide && model.getFightHideNum >= MostHidden) return Toast.popTip(StringUtils.format(Lang.RISE_HIDE_MOST, MostHidden));
    model.setFightIsHide(team, team.is_hide ? 0 : 1);
    // The words on btnHide are set only in dataChanged, so the row redraws itself after the
    // change.
    this.dataChanged();
  }

  private turn() {
    const { team } = this.data, model = GuildRelicModel.ins(), { length } = model.currSetFightTeamList;
    const { MostFighters } = Conf.CClubLeagueBaseData;
    if (team.is_battle) {
      // The last team can't be taken out, so this button never empties the order.
      if (length === 1) return Toast.popTip(Lang.RISE_TEAM_LAST);
      model.setFightIsHide(team);
      return model.deleteFightTeam(team);
    }
    if (length >= MostFighters) return Toast.popTip(StringUtils.format(Lang.RISE_TEAM_MOST, MostFighters));
    const all = model.settingTeamList;
    // The mark must be on the team before the list goes back into the model, which is handed its
    // own settingTeamList again in the form of an answer.
    team.is_battle = 1;
    model.getSettingListBack({ role_info: all });
  }
}

/*
 * Shows one seat of the player's team, either taken or free. The data decides the state of the
 * skin: with a member the row fills in head, name, power and heroes, without one it invites the
 * player to fill the seat. A tap on a free seat opens the invite window, while the leader's button
 * sends a whole new order of seats to WorldTeamCtrl. The row does not reorder itself.
 */
import type { teambattlearena } from '../../../build/types/messages';
import { FightType } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { ASSIST } from '../../records/places';
import { RoleHelper } from '../../role/RoleHelper';
import { full, onPaper } from '../../ui/kit/look';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

/** A seat of the team; nobody may sit there. */
export interface WorldTeamRow {
  readonly member?: teambattlearena.Member;
  /** Nobody fights today. */
  readonly offSeason?: boolean;
}

const there = { visible: true };
const gone = { visible: false };

/**
 * The state 'free' swaps the two groups: grpThere goes and grpAdd appears. With the state '' it is
 * the other way round.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 152 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  grpThere: {
    is: 'Group', ...full, in: { free: gone }, parts: {
      comHead: { is: 'BaseHeadView', left: 12, midY: 0 },
      imgLeader: { is: 'Badge', left: 6, top: 4, text: '队长', colour: 'gold' },
      labName: { is: 'Label', ...onPaper.strong, left: 112, top: 14, maxWidth: 300 },
      labPower: { is: 'Label', ...onPaper.note, left: 112, top: 60 },
      imgOff: { is: 'Badge', left: 112, bottom: 10, text: '休赛', colour: 'blue' },
      listHero: { is: 'List', rowClass: 'AvatarItemView', right: 14, bottom: 12, scale: 0.62, row: { gap: 8 }, touchable: false },
      btnUp: { is: 'PaperButton', right: 14, top: 8, width: 96, height: 44, label: '上移' },
    },
  },
  grpAdd: {
    is: 'Group', midX: 0, midY: 0, visible: false, in: { free: there }, touchable: false, row: { gap: 16, alignY: 'middle' }, parts: {
      imgAdd: { is: 'Picture', width: 52, height: 52, source: 'kit/plus' },
      labAdd: { is: 'Label', ...onPaper.note, size: 24, text: '邀请队友' },
    },
  },
} satisfies Parts<'free'>;

/** Somebody of the player's team; its leader can move him to the seat before. */
export class WorldTeamItem extends BaseItemRender<WorldTeamRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The listener sits on the whole row and looks at the data when tapped, so one row can serve a
    // free seat now and a taken one later.
    this.addTouchEvent(this, () => !this.data?.member && Vopen('WorldTeamInviteView'));
    this.addTouchEvent(this.ui.btnUp, () => this.moveUp());
  }

  protected override dataChanged(): void {
    const { comHead, imgLeader, labName, labPower, imgOff, listHero, btnUp } = this.ui, { member, offSeason = false } = this.data;
    this.state = member ? '' : 'free';
    // What a former member left in the labels may stay, because grpThere is hidden while the seat
    // is free.
    if (!member) return;
    // A member who comes without a formation gets an empty hero list through these defaults.
    const { uid, name, srvname, score, photo, grade, frame, leader, formation: { heros = [], assist } = {} } = member;
    comHead.setPlayerInfo(photo, grade, frame);
    comHead.setTouchHead(uid, FightType.WORLD_TEAM);
    imgLeader.visible = !!leader;
    labName.text = RoleHelper.serAndName(srvname, name);
    labPower.text = Lang.SCORE + CommonUtils.transNum(score);
    imgOff.visible = offSeason;
    // The first seat has none before it, so the button is hidden there; moveUp relies on that and
    // does not check the index itself.
    btnUp.visible = this.itemIndex > 0 && WorldTeamModel.ins().judgeLeader;
    // toSorted makes a copy, so the model's own array keeps its order. The assisting hero is given
    // the place ASSIST and comes last, after all who are sorted by pos.
    listHero.rows.replaceAll([...heros.toSorted((a, b) => a.pos - b.pos), ...(assist ? [{ ...assist, pos: ASSIST }] : [])].map((hero) => {
      const info = Object.assign(new HeroItemInfo(hero.heroNo), { Rare: hero.rare, Grade: hero.grade, FashionNo: hero.fashionNo ?? 0 });
      info.setPos(hero.pos);
      return info;
    }));
  }

  private moveUp() {
    const seats = (WorldTeamModel.ins().team.players ?? []).map(({ uid }) => uid), at = this.itemIndex;
    // The inner splice runs first and takes the uid out, then the outer one puts it back one place
    // earlier. With [A, B, C] and at = 2 the list becomes [A, B], then [A, C, B].
    seats.splice(at - 1, 0, ...seats.splice(at, 1));
    WorldTeamCtrl.ins().takeSeats(seats);
  }
}

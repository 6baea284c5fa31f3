/*
 * Draws one place of the player's team, either a member with head, figures and heroes or an
 * invitation to fill a free place. The state in TeamRow decides which group of the skin is visible
 * and whether a touch on the row opens the window for teaming up. A free place needs nothing but
 * its state, which is why the other fields are optional.
 */
import { FightType } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { colours, full, onPaper } from '../../ui/kit/look';

/** A place in the player's team; one that is free asks for somebody. */
export interface TeamRow {
  /** What it shows. */
  readonly state: 'hadSate' | 'addState';
  readonly uid?: number;
  readonly name?: string;
  /**
   * Counts from 1; 0 or nothing means not listed.
   */
  readonly rank?: number;
  readonly point?: number;
  readonly score?: number;
  /**
   * A number used as a flag: anything but 0 marks the leader.
   */
  readonly isLeader?: number;
  /** Does the player himself lead the team? */
  readonly selfIsLeader?: boolean;
  /** Matches that are left. */
  readonly leTime?: number;
  /**
   * Without it the row stops after setting its state, so a member has to bring it for his name and
   * figures to appear.
   */
  readonly headInfo?: { readonly photo: string; readonly grade: number; readonly headframe: number };
  readonly heros?: readonly HeroItemInfo[];
  readonly fightState?: number;
  readonly isOwn?: boolean;
  /**
   * Suppresses the leader's badge even if isLeader is set.
   */
  readonly isOnly?: boolean;
}

const FIGHT = FightType.TEAM_ARENA;
const there = { visible: true };
const gone = { visible: false };

/**
 * The look without a state is that of a member; addState alone is declared and swaps the two
 * groups. The free place is not touchable in its parts, since the row itself takes the touch.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 130 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  grpThere: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, in: { addState: gone }, parts: {
      comHead: { is: 'BaseHeadView', left: 12, midY: 0 },
      imgLeader: { is: 'Badge', left: 6, top: 4, text: '队长', colour: 'gold' },
      labName: { is: 'Label', ...onPaper.strong, left: 112, top: 14, maxWidth: 190 },
      labPower: { is: 'Label', ...onPaper.note, size: 20, left: 112, top: 50 },
      labLeft: { is: 'Label', ...onPaper.note, size: 20, left: 112, top: 82 },
      labPoint: { is: 'Label', ...onPaper.strong, colour: colours.paper.gold, right: 18, top: 14 },
      listHero: { is: 'List', rowClass: 'AvatarItemView', right: 14, bottom: 12, scale: 0.62, row: { gap: 8 }, touchable: false },
    },
  },
  grpAdd: {
    is: 'Group', midX: 0, midY: 0, visible: false, in: { addState: there }, touchable: false, row: { gap: 16, alignY: 'middle' }, parts: {
      imgAdd: { is: 'Picture', width: 52, height: 52, source: 'kit/plus' },
      labAdd: { is: 'Label', ...onPaper.note, size: 24, text: '邀请队友' },
    },
  },
} satisfies Parts<'addState'>;

/** One of the player's team with his heroes, or a free place. */
export class TeamAreRenderer extends BaseItemRender<TeamRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Listens on the whole row, also for members, so the state is checked at the touch. The data
    // may still be absent then.
    this.addTouchEvent(this, () => this.data?.state === 'addState' && Vopen('TeamAreTeUpView', 1));
  }

  protected override dataChanged(): void {
    const { comHead, imgLeader, labName, labPower, labLeft, labPoint, listHero } = this.ui, { state, headInfo } = this.data;
    // The defaults spare the lines below a check each; a member without these fields shows zeros
    // and no heroes.
    const { uid = 0, name = '', rank = 0, point = 0, score = 0, leTime = 0, isLeader, isOnly, heros = [] } = this.data;
    // Translates hadSate to the empty state, as the skin does not know that name.
    this.state = state === 'addState' ? state : '';
    // The end for a free place. It stands after the state is set, otherwise a reused row would go
    // on showing its former member.
    if (!headInfo) return;
    comHead.setPlayerInfo(headInfo.photo, headInfo.grade, headInfo.headframe);
    comHead.setTouchHead(uid, FIGHT);
    imgLeader.visible = !!isLeader && !isOnly;
    labName.text = name;
    labPower.text = Lang.SCORE + CommonUtils.transNum(score);
    labLeft.text = StringUtils.format(Lang.TE_AR_MATCHES, leTime);
    // Points and rank share one label: rank 3 goes through the format for ranks, rank 0 gives the
    // text for not listed.
    labPoint.text = `${Lang.MAZE_INTEGRAL} ${point}　${rank > 0 ? StringUtils.format(Lang.TE_AR_RANK, rank) : Lang.NOT_LISTED}`;
    // Replaces the whole list, so no hero of an earlier member stays behind.
    listHero.rows.replaceAll(heros);
  }
}

/*
 * Draws one tile of the hall: the leader of a ranking, or a notice when nobody leads it.
 * dataChanged turns the RankId into a state and takes the pictures from the table, then fills in
 * name, score and head. The state decides which icon stands by the score and which kind of
 * portrait is seen. The red dot is refreshed with new data and also when the red points change, so
 * showRed has to cope with a tile that has no data yet.
 */
import type { role } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { CampaignHelper } from '../../pve/campaign/CampaignHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../../ui/kit/fitWords';
import { onPicture } from '../../ui/kit/look';
import { MonumentConst, MonumentRank } from './MonumentConst';
import { MonumentHelper } from './MonumentHelper';

/**
 * The full size of the leader's name, and the width it has to fit.
 */
const NAME = { size: 24, width: 300 };

type State = 'level' | 'tower' | 'fight' | 'arena' | 'guild' | 'jingjie' | 'armyClub' | 'camp';

/**
 * Rankings can share a look: 301 and 701 both give "fight", 501 and 801 both "guild". Ids not
 * listed here become "camp" in dataChanged.
 */
const states: Readonly<Record<number, State>> = {
  101: 'level', 201: 'tower', 301: 'fight', 401: 'arena', 501: 'guild', 601: 'jingjie', 701: 'fight', 801: 'guild', 901: 'armyClub',
};

/**
 * Keys of Lang for the notice on a tile without a leader; the other states use
 * NOT_PLAYER_TOP_RANK.
 */
const nobody: Partial<Record<State, 'NOT_GUILD_TOP_RANK' | 'NOT_ARMY_TOP_RANK'>> = {
  guild: 'NOT_GUILD_TOP_RANK', armyClub: 'NOT_ARMY_TOP_RANK',
};

/**
 * Both flags change together, so that a hidden icon leaves no gap beside the score.
 */
const on = { visible: true, inLayout: true } as const;
const off = { visible: false, inLayout: false } as const;

/**
 * The two score icons are off unless a state turns them on; "level", "tower", "arena" and
 * "armyClub" show the bare text. groupHead holds three portraits in one place, and showHead picks
 * between them.
 */
const skin = {
  self: { is: 'Self', width: 340, height: 292 },
  imgBg: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0 },
  imgTitle: { is: 'Picture', midX: 0, top: 8, height: 44 },
  imgHead: { is: 'Picture', midX: 0, top: 56, width: 184, height: 148 },
  imgEmpty: { is: 'Picture', midX: 0, top: 76, width: 92, height: 92, source: 'monument_vacant_png' },
  groupHead: {
    is: 'Group', midX: 0, top: 72, width: 98, height: 98, touchable: false, parts: {
      comHead: { is: 'BaseHeadView' }, imgGuild: { is: 'Picture', width: 98, height: 98 },
      flag: { is: 'LegionFlagItem', midX: 0, midY: 0, scale: 0.7 },
    },
  },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, top: 210 },
  groupScore: {
    is: 'Group', midX: 0, top: 246, row: { gap: 6, alignY: 'middle' }, parts: {
      imgPower: { is: 'Picture', width: 28, height: 28, source: 'icon/funcicons/power.png', ...off, in: { fight: on, camp: on, guild: on } },
      imgStar: { is: 'Picture', width: 26, height: 26, source: 'kit/star-on', ...off, in: { jingjie: on } },
      labScore: { is: 'Label', ...onPicture.strong, colour: 0xffe492 },
    },
  },
  imgRed: { is: 'RedDot', right: 4, top: 4 },
} satisfies Parts<State>;

/** A ranking in the hall: whoever leads it. A tap shows the whole ranking. */
export class MonumentItem extends BaseItemRender<role.MonumentRank, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.tapSound = SoundId.TAP;
    // RankId is read when the tap comes, so the handler stays right after the tile gets other
    // data.
    this.addTouchEvent(this, () => Vopen('MonumentRankView', this.data.RankId));
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  private showRed() {
    // A ranking without a red point gives undefined here, which hides the dot: 401 has none, 101
    // has one.
    const red = this.data && MonumentConst.getRedNo(this.data.RankId);
    this.ui.imgRed.visible = !!red && RedPointModel.ins().getServerRP(red);
  }

  protected override dataChanged(): void {
    const { imgBg, imgHead, imgTitle, imgEmpty, groupHead, groupScore, labName, labScore } = this.ui, { RankId, Uid } = this.data;
    // RankId must have a row in the table, since the pictures come from there without a fallback.
    const { Bg, Head, Title } = MonumentHelper.getMonumentCnfById(RankId)!, state = states[RankId] ?? 'camp';
    this.state = state as typeof this.state;
    this.showRed();
    imgBg.source = `${Bg}_png`;
    imgHead.source = `${Head}_png`;
    imgTitle.source = `${Title}_ysz_png`;
    groupHead.visible = groupScore.visible = !!Uid;
    // A guild tile without a leader shows the notice alone, without the vacant picture.
    imgEmpty.visible = !Uid && state !== 'guild';
    labName.text = Uid ? this.leader : Lang[nobody[state] ?? 'NOT_PLAYER_TOP_RANK'];
    fitWords(labName, NAME.size, NAME.width);
    // Score and head are hidden by now, so their old contents can stay as they are.
    if (!Uid) return;
    labScore.text = this.score;
    this.showHead(state);
  }

  /**
   * The server is named only in the two rankings listed here; ServerId steps in when ServerName is
   * missing.
   */
  private get leader(): string {
    const { RankId, Name, ServerName, ServerId } = this.data;
    const isOfAll = RankId === MonumentRank.CROSS_POWER || RankId === MonumentRank.CROSS_GUILD;
    return isOfAll ? RoleHelper.serAndName(ServerName || ServerId, Name) : (Name ?? '');
  }

  /**
   * In the campaign Score is the id of a level, from which the names of chapter and level are
   * looked up. The stars show Chapter and Section and leave Score out. Rankings without a case get
   * the plain number, so 5200 reads "5200".
   */
  private get score(): string {
    const { RankId, Score = 0, Chapter, Section } = this.data;
    if (RankId === MonumentRank.CAMPAIGN) {
      return `${CampaignHelper.getChapterCnfByLevelId(Score)?.ChapterName ?? ''} ${CampaignHelper.getLevelCnf(Score)?.PassName ?? ''}`;
    }
    if (RankId === MonumentRank.TOWER) return StringUtils.format(Lang.TOWER_NUM, Score);
    return RankId === MonumentRank.STARS ? StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE, Chapter, Section) : `${Score}`;
  }

  private showHead(state: State) {
    const { comHead, imgGuild, flag } = this.ui, { Photo = '', Grade, HeadFrame = 0 } = this.data;
    const isGuild = state === 'guild', isLegion = state === 'armyClub';
    flag.visible = isLegion;
    // For a legion Photo is read as a number that goes to the flag, not as a player's picture.
    if (isLegion) flag.setFlagHead(HeadFrame, Number(Photo));
    // Cleared for the others, so that a guild's picture from earlier data does not stay beside a
    // player's head.
    imgGuild.source = isGuild ? PathUtil.getGuildHeadPath(Photo) : null;
    comHead.visible = !isGuild && !isLegion;
    if (comHead.visible) comHead.setPlayerInfo(Photo, Grade, HeadFrame);
  }
}

/*
 * Draws one place of the fame hall: a figure on its step, with title, name, score and a like
 * button. The panel sets the data, and dataChanged derives picture, heights and texts from the
 * rank; a place without uid is drawn as vacant. The like button has a refresh of its own, since
 * the red point can change while the data stays the same. Whether a like is allowed is decided by
 * LuxuryGiftModel, and the tap is sent through LuxuryGiftCtrl.
 */
import type { cpfleaguechampion } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { fitWords } from '../../ui/kit/fitWords';
import { onPicture } from '../../ui/kit/look';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftModel } from './LuxuryGiftModel';

/** Somebody of the fame hall, or nobody, on his place in a season. */
export interface FamePlace extends Partial<cpfleaguechampion.MatchPlayer> {
  readonly rank: number;
  readonly seaonId: number;
}

const WIDTH = 216;
const NAME = 22;
const FOOT = 116;
/**
 * The number under which the server's red point for likes is looked up.
 */
const LIKES = 41201;
/** How high the steps are, by place; the last is that of all others. Their feet stand a little below the edge. */
const STEPS = [184, 150, 126, 92] as const;
const EDGE = 30;
const TITLE = 244;
/** The middle of the laurel on the steps of the first three, above their lower edge. */
const LAUREL = [42, 28, 18] as const;

const skin = {
  self: { is: 'Self', width: WIDTH },
  imgPos: { is: 'Picture', midX: 0, bottom: FOOT },
  lblPlace: { is: 'Label', ...onPicture.title, size: 38, letterGap: 0, midX: 0 },
  gpPlayer: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: FOOT, touchable: true, childrenTouchable: false, parts: {
      figure: { is: 'HeroFigure', x: WIDTH / 2 }, comTitle: { is: 'BaseHeadCom', midX: 0, width: 178, height: 52 },
    },
  },
  lblName: { is: 'Label', ...onPicture.strong, size: NAME, midX: 0, bottom: 84 },
  lblPower: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 58 },
  btnLike: { is: 'LikeButton', midX: 0, bottom: 0, visible: false },
} satisfies Parts;

/** One of the best of a season. A tap shows his teams, and one on the thumb likes him. */
export class FameHallNoramlIten extends BaseItemRender<FamePlace, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { gpPlayer, btnLike } = this.ui;
    // A vacant place has no uid, so a tap there opens nothing.
    this.addTouchEvent(gpPlayer, () => this.data?.uid && Vopen('FameHallFormationView', this.data as cpfleaguechampion.MatchPlayer));
    // Asked again at the tap, as the period may have ended since the button was drawn.
    this.addTouchEvent(btnLike, () => this.mayLike && LuxuryGiftCtrl.ins().sendLike(this.data.rank));
    this.refreshOn(this.showLikes, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    const { imgPos, lblPlace, figure, comTitle, lblName, lblPower } = this.ui;
    // A vacant place carries only rank and season, so the defaults stand in for the rest.
    const { rank, uid, srvname = '', name = '', score = 0, model = '' } = this.data;
    // Rank 1 takes 184; rank 5 is past the end of STEPS and takes the last, 92.
    const step = STEPS[rank - 1] ?? STEPS.at(-1)!, title = Conf.LeagueChampionCnf.TopThreeTitle[rank - 1];
    // img_yjwzs_pos_{4..6}_png
    imgPos.source = rank <= 3 ? `kit/podium-${rank}` : `img_yjwzs_pos_${rank}_png`;
    lblPlace.text = rank <= 3 ? `${rank}` : '';
    lblPlace.bottom = FOOT + (LAUREL[rank - 1] ?? 0);
    // Measured from the top, so it depends on the height the panel gives. Rank 1 at height 552
    // gives 552 - 116 - 184 + 30 = 282; rank 5 at height 400 gives 222.
    figure.y = this.height - FOOT - step + EDGE;
    figure.show(uid ? model : '');
    comTitle.visible = !!uid && !!title;
    // Follows figure.y, which must be set first: 282 puts the title at 38.
    comTitle.top = figure.y - TITLE;
    if (title) comTitle.refreshNameTitle(title);
    const server = StringUtils.format(Lang.STRING_FORMAT2, ColorUtil.DARK_COMMON_GREEN, `[${asText(srvname)}]`);
    lblName.runs = TextFlow(uid ? server + asText(name) : Lang.RANK_VACANT);
    // Comes after the runs are set, as the words to be fitted into WIDTH must be there.
    fitWords(lblName, NAME, WIDTH);
    lblPower.text = uid ? Lang.SCORE + CommonUtils.transNum(score) : '';
    this.showLikes();
  }

  protected override leftStage(): void {
    super.leftStage();
    // Clears the figure when the row leaves the stage; the next dataChanged shows one again.
    this.ui.figure.show('');
  }

  private get mayLike() {
    return LuxuryGiftModel.ins().checkIsCanLike(this.data.rank, this.data.seaonId);
  }

  private showLikes() {
    // This can also run from the red point's refresh, so missing data is allowed for and ends at
    // the check of uid.
    const { btnLike } = this.ui, { uid, rank, seaonId, likes: count } = this.data ?? {}, { likeList, curSeaon } = LuxuryGiftModel.ins();
    btnLike.visible = !!uid;
    if (!uid) return;
    // likeList holds places of the latest season only. Without the comparison of seasons, a like
    // for place 2 would also mark place 2 of older seasons.
    const isLiked = seaonId === curSeaon && likeList.includes(rank!);
    btnLike.show({ count, isLiked, mayLike: this.mayLike, isRed: RedPointModel.ins().getServerRP(LIKES) });
  }
}

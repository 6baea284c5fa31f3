/*
 * Draws one place of the ladder: plate, rank, name, score, the holder's figure and a button to
 * challenge him. New data fills the plain parts at once and puts the row into a queue that all
 * rows share; from there the figures are shown one a frame. The ranks and the state in the two
 * models decide whether the button is seen, and that in turn decides what a tap on the figure
 * does. A tap ends in a battle preview, a question before it, or a look at the other player.
 */
import { frames, type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { InformationCtrl } from '../../social/information/InformationCtrl';
import { ConfirmCheckWin } from '../../ui/dialog/ConfirmCheckWin';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { AbattoirModel } from '../platform/AbattoirModel';
import { CloudTopCtrl } from './CloudTopCtrl';
import { CLOUD_FIGHT, type Climber, CloudTopModel, LAST_PLACE } from './CloudTopModel';

/**
 * Ranks 1 to 3 show a picture instead of a number, and they are closed to players who stand too
 * low.
 */
const MEDALS = 3;
const NAME = 20;
/** On which servers somebody is looked up. */
const ZONE = 19;
/** "Not again today", and the hour at which a day ends for it. */
const LOWER = 18;
const MIDNIGHT = 0;

const centred = { ...onInk.strong, midX: 0, midY: 0 } as const;

const skin = {
  self: { is: 'Self', width: 170, height: 316 },
  grpFigure: {
    is: 'Group', left: 0, right: 0, top: 0, height: 196, touchable: true, childrenTouchable: false,
    parts: { figure: { is: 'HeroFigure', x: 85, y: 172, scale: 0.9 } },
  },
  imgSelf: { is: 'Badge', midX: 0, top: 0, colour: 'green', text: '我' },
  grpPlate: {
    is: 'Group', midX: 0, top: 188, width: 230, height: 62, touchable: false, parts: {
      imgPlate: { is: 'Picture', left: 0, top: 0, width: 230, height: 62 },
      imgRank: { is: 'Picture', left: -8, midY: -2, width: 60, height: 60 },
      grpRank: { is: 'Group', left: 8, midY: 0, width: 46, height: 40, parts: { labRank: { is: 'Label', ...centred, size: 22 } } },
      grpName: {
        is: 'Group', left: 56, width: 160, top: 7, height: 26, parts: { labName: { is: 'Label', ...centred, colour: colours.ink.word } },
      },
      labScore: { is: 'Label', ...onInk.note, size: 18, left: 56, width: 160, alignX: 'middle', bottom: 6 },
    },
  },
  btnChallenge: { is: 'GoldButton', midX: 0, top: 250, width: 136, height: 58 },
} satisfies Parts;

/** Figures that are still to come: one a frame. */
const waiting = new Set<CloudTopPlayerItem>();

/**
 * Takes the row that has waited longest, as a Set keeps the order of adding. It asks for a further
 * frame only while rows are left, so the chain ends by itself and `dataChanged` has to start it
 * anew. An empty queue, after rows have left the stage, is passed over.
 */
function showNext() {
  const [next] = waiting;
  if (!next) return;
  waiting.delete(next);
  next.showFigure();
  if (waiting.size) frames.nextFrame(showNext);
}

/** Somebody on the ladder, whom the player may challenge. */
export class CloudTopPlayerItem extends BaseItemRender<Climber, typeof skin> {
  static override skin: object = skin;
  /** Whose figure stands there. */
  private shown = '';

  protected override addEvents(): void {
    const { btnChallenge, grpFigure } = this.ui;
    btnChallenge.label = Lang.CHALLENGE;
    this.addTouchEvent(btnChallenge, () => this.challenge());
    // The button's visibility doubles as state here: what `showButton` hides can only be looked
    // at, not challenged.
    this.addTouchEvent(grpFigure, () => (btnChallenge.visible ? this.challenge() : this.look()));
    this.refreshOn(this.showButton, AbattoirModel.ins().onMainInfo);
  }

  protected override leftStage(): void {
    super.leftStage();
    // A row that is gone would otherwise still use up a frame and load a figure nobody sees.
    waiting.delete(this);
  }

  protected override dataChanged(): void {
    const { imgSelf, imgPlate, imgRank, labRank, labName, labScore } = this.ui;
    const { cloud_rank: rank, servername, name, score, uid, model } = this.data, isTop = rank <= MEDALS;
    imgSelf.visible = RoleModel.checkSelfUid(uid);
    imgPlate.source = isTop ? 'img_zhongshenzhidian_renwudi2_png' : 'img_zhongshenzhidian_renwudi1_png';
    imgRank.source = isTop ? PathUtil.top3Rank(rank) : null;
    // With a medal the text is emptied, since a row that is used again may still hold a number. A
    // rank beyond LAST_PLACE is not shown as a number either.
    labRank.text = isTop ? '' : rank > LAST_PLACE ? Lang.NOTHING : `${rank}`;
    labName.text = RoleHelper.serAndName(servername, name);
    fitWords(labName, NAME, 160, 26);
    labScore.text = CommonUtils.transNum(score);
    this.showButton();
    // Another model clears the old figure now, so the former holder does not stand under the new
    // name while the row waits. The same model stays and does not flicker.
    if (this.shown !== model) this.ui.figure.show('');
    // Has to come before the row is added: afterwards the set is never empty and no frame would be
    // asked for. When ten rows are filled in one go, only the first asks, and the ten figures take
    // ten frames.
    if (!waiting.size) frames.nextFrame(showNext);
    waiting.add(this);
  }

  showFigure(): void {
    this.shown = this.data.model;
    this.ui.figure.show(this.shown);
  }

  private showButton() {
    const { mainUi, mayClimb } = CloudTopModel.ins(), { cloud_rank: rank, uid } = this.data, own = mainUi?.self_rank ?? 0;
    // Own rank 0 means no place. If MatchRank were 50, a player on 51 or without a place would get
    // no button at ranks 1 to 3, while one on 50 would.
    const isTooHigh = rank <= MEDALS && (!own || own > Conf.CloudTopArenaCnfData.MatchRank);
    this.ui.btnChallenge.visible = mayClimb && !RoleModel.checkSelfUid(uid) && AbattoirModel.ins().open() && !isTooHigh;
  }

  /** Who stands lower is asked first: there is nothing to win. */
  private challenge() {
    // Without a place he counts as one below the last, so any rank up to LAST_PLACE is above him
    // and no question comes. On 40 he goes straight for 12; on 12 he is asked before he goes for
    // 40.
    const { cloud_rank: rank } = this.data, own = CloudTopModel.ins().mainUi?.self_rank || LAST_PLACE + 1;
    const go = () => CloudTopCtrl.ins().sendCloudTopBattlePreview(rank);
    if (own > rank) return go();
    const options = { title: Lang.HINT_TITLE, btnLabels: [Lang.CANCEL, Lang.CONFIRM], hour: MIDNIGHT };
    ConfirmCheckWin.showDaily(LOWER, Lang.CLOUD_TOP_TIP8, go, options);
  }

  private look() {
    const { uid, server_id } = this.data;
    if (RoleModel.checkSelfUid(uid)) return;
    // A place without a uid has no player to look up, so a tip answers the tap.
    if (!uid) return Toast.popTip(Lang.CLOUD_TOP_TIP2);
    InformationCtrl.ins().checkIsHasPlay(uid, { currentState: 'normal', isHideBtnGrp: true }, CLOUD_FIGHT, server_id, ZONE);
  }
}

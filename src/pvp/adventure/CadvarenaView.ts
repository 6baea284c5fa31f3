/*
 * Runs the main window of the adventure arena. It asks for the state of the arena when it is set
 * up, on a new day and after a reconnect; the controller puts the answer into CadvarenaModel,
 * whose CADVMAIN event makes the window redraw from the model. Bought challenges and a countdown
 * that has run out come back by the same path, so the view holds no copy of the state.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { DEFENCE, FightType } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { colours } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ArenaCtrl } from '../arena/ArenaCtrl';
import { CadvarenaCtrl } from './CadvarenaCtrl';
import { CadvarenaModel } from './CadvarenaModel';
import { CadvarenaSkin } from './CadvarenaSkin';

/**
 * The number of the message that saveSkip sends; both must stay the same, or the setback handler
 * waits for the wrong one.
 */
const SKIP = 4844;

/** The adventure arena of all servers: the places that the player can fight for. */
export class CadvarenaView extends BaseWin<typeof CadvarenaSkin> {
  static override skin: object = CadvarenaSkin;
  static override readonly funcId = Func.ADVENTURE_ARENA;
  override bgSoundId = 8;

  override initUI(): void {
    super.initUI();
    const { btnRank, btnReward, btnDefence, btnAdd, btnSkip } = this.ui, ctrl = CadvarenaCtrl.ins(), scene = GameSceneModel.ins();
    btnSkip.label = Lang.SKIP_FIGHT;
    this.addTouchEvent(btnRank, () => Vopen('CadvRankPanel'));
    this.addTouchEvent(btnReward, () => Vopen('CadvArenaAwardView'));
    this.addTouchEvent(btnDefence, () => FightCtrl.ins().requestArenaDefauce(DEFENCE, FightType.ADVENTURE_ARENA));
    this.addTouchEvent(btnAdd, () => this.buy());
    this.addEUIEvent(btnSkip, 'change', () => ctrl.saveSkip(btnSkip.selected));
    // Hooked up before ask sends its request, so that the answer finds something to draw it.
    this.refreshOn(this.showPlaces, ...ctrl.getModel().on('CADVMAIN'));
    // _isSkip changes only with an answer of the server, while the box changes at the tap. After a
    // setback the model still has the old choice, and the box returns to it.
    onSetback(() => (btnSkip.selected = ctrl.getModel()._isSkip), this, SKIP);
    this.refreshOn(this.ask, ...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS'));
  }

  override open(): void {
    super.open();
    FightCtrl.ins().returnFightView(FightType.ADVENTURE_ARENA);
  }

  /** The arena of the server says who may challenge. */
  private ask() {
    CadvarenaCtrl.ins().cadvarenaMain();
    ArenaCtrl.ins().sendEnter();
  }

  private buy() {
    if (CadvarenaModel.ins().left_buycnt > 0) Vopen('CadvArenaBuyPanel');
    else Toast.popTip(Lang.GUILD_CHALLENGE_NOT);
  }

  private showPlaces() {
    const { labRank, labDefence, labTime, labLeft, btnSkip, list } = this.ui, model = CadvarenaModel.ins();
    const { rank, is_act, defScore, places, left_battlecnt, _isSkip, _data: { left_time } } = model;
    labRank.text = rank ? `${rank}` : Lang.NORANK;
    labDefence.text = StringUtils.format(Lang.CADVARENA_DEFENCE, CommonUtils.transNum(defScore));
    labLeft.text = StringUtils.format(Lang.CADVARENA_LEFT, left_battlecnt);
    btnSkip.selected = _isSkip;
    list.rows.replaceAll(places);
    // Before the first answer _data is empty and there is no time to count to; the parts above are
    // then drawn with zeros and an empty list.
    if (left_time === undefined) return;
    const words = `${is_act ? Lang.ARENA_SEASON_COUNTDOWN : Lang.CADVARENA_BEGINS}|C=${colours.ink.good}&T={0}|`;
    // left_time is a span and not a moment: with 3600 left at server time 10000, the count runs to
    // 13600. Once it has run out the state is asked for again, so that is_act and the words can
    // change over.
    showTimeLeft(labTime, utilHooks.serverTime() + left_time, { words, style: Span.TWO_UNITS, done: () => this.ask() });
  }
}

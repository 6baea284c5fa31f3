/*
 * Draws one place of the grid and turns a tap on it into a battle for that place. A place that
 * nobody holds shows a hero picked by the model and the time at which the arena opens. A tap first
 * passes the checks that the client can make from its models, then takes either the skipped or the
 * watched way into battle. CadvarenaModel keeps the tapped uid, and for a watched battle also the
 * place fought for.
 */
import type { cadvarena } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { frames } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../../ui/kit/fitWords';
import { Toast } from '../../ui/toast/Toast';
import { ArenaModel } from '../arena/ArenaModel';
import { CadvarenaCtrl } from './CadvarenaCtrl';
import { CadvarenaModel } from './CadvarenaModel';
import { CadvarenaViewItemRendererSkin } from './CadvarenaViewItemRendererSkin';

/** The last place of the arena that counts; who has none stands behind it. */
const LAST = 5000;
const NAME = { size: 20, width: 204 };
/** How long the curtain stays before the result of a skipped battle, in seconds. */
const CURTAIN = { least: 1, most: 8 } as const;
/** A battle opens no sooner after the last one. */
const PAUSE = 1000;

/** A place of the adventure arena, and who holds it. A tap challenges him. */
export class CadvarenaViewItemRenderer extends BaseItemRender<cadvarena.Place, typeof CadvarenaViewItemRendererSkin> {
  static override skin: object = CadvarenaViewItemRendererSkin;
  override tapSound = SoundId.TAP;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.challenge());
  }

  protected override dataChanged(): void {
    const { labName, labRank, noRank, grpPower, labPower, imgName, figure } = this.ui, model = CadvarenaModel.ins();
    const { rank, score, server_name, name, pos, adventureHeroNo, adventureFishonNo: fashion = 0 } = this.data, isOut = rank > LAST;
    // The score decides whether a place counts as held. Without one there is no power, the name
    // gives way to the opening time and the figure turns grey.
    grpPower.visible = !!score;
    imgName.height = score ? 72 : 84;
    labPower.text = CommonUtils.transNum(score ?? 0);
    labRank.text = isOut ? '' : StringUtils.format(Lang.CADVARENA_PLACE, rank);
    noRank.text = isOut ? Lang.NORANK : '';
    if (score) labName.text = RoleHelper.serAndName(server_name, name);
    else labName.runs = TextFlow(`${Lang.GUILD_NOT_RANKING}\n${StringUtils.format(Lang.CADVARENAOPENLABEL, ...model.opens)}`);
    labName.bottom = score ? 40 : 6;
    // Runs after the text is set, since the size depends on the length of the name; the notice of
    // an empty place is left as it is.
    if (score) fitWords(labName, NAME.size, NAME.width);
    figure.greyed = !score;
    // Hero 12 with fashion 3 shows as 12_s3, and without a fashion as 12. The substitute depends
    // on pos alone, so an empty place keeps its figure from one refresh to the next.
    figure.show(`${adventureHeroNo || model.getRamModel(pos)}${fashion ? `_s${fashion}` : ''}`);
  }

  /**
   * The first check that fails shows its tip and ends the tap. With no challenge left, the buying
   * window opens as long as some can still be bought.
   */
  private challenge() {
    const model = CadvarenaModel.ins(), { uid, rank } = this.data, { ArenaRank } = Conf.CrossAdvArenaBaseData;
    if (!uid) return Toast.popTip(model.tip);
    model._currentUid = uid;
    if (!model.is_act) return Toast.popTip(Lang.CADVARENANOOPEN);
    // No rank in the server's arena counts as 5001, so a limit of 3000 refuses the player. The ||
    // treats a rank of 0 as none, which ?? would let through as the best.
    const inArena = ArenaModel.ins().arenaInfo.EnterInfo?.rank || LAST + 1;
    if (inArena > ArenaRank) return Toast.popTip(StringUtils.format(Lang.CADVARENA_CHALLENGE_ARENARANK, ArenaRank));
    if (model.left_battlecnt > 0) this.fight(uid, rank);
    else if (model.left_buycnt > 0) Vopen('CadvArenaBuyPanel');
    else Toast.popTip(Lang.GUILD_CHALLENGE_NOT);
  }

  private fight(uid: number, rank: number) {
    const model = CadvarenaModel.ins();
    // Locks this place and its children until PAUSE is over, so a quick second tap does not send
    // the challenge again.
    this.touchable = this.childrenTouchable = false;
    frames.after(PAUSE, () => (this.touchable = this.childrenTouchable = true));
    if (model._isSkip) {
      // The curtain is up before the request leaves; if the server answers with an error,
      // sendSkipFight takes it down.
      InBattleWin2.show1(CURTAIN.least, CURTAIN.most);
      CadvarenaCtrl.ins().sendSkipFight(uid);
    } else {
      // Stored before the battle opens, because openFight is given the opponent's uid but not his
      // place.
      model.fightRank = rank;
      FightCtrl.ins().openFight(FightType.ADVENTURE_ARENA, { fid: uid, endConfirm: 1, hidePause: true });
    }
  }
}

/*
 * Fills the page of the music game from musicMainData in the shared model and opens a round from
 * its start button. The page redraws when the model reports new data, and the closing of a window
 * triggers a refresh as well. Chests send their request through the controller and do not change
 * the page themselves.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ThemeActBase } from '../theme/ThemeActBase';
import { MusicGameTabSkin } from './MusicGameSkin';

/** The page of the music game: the best score, what all points bring, and the way into a round. */
export class MusicGameTabView extends ThemeActBase<typeof MusicGameTabSkin> {
  static override skin: object = MusicGameTabSkin;

  override onAdded(): void {
    super.onAdded();
    this.addTouchEvent(this.ui.btnStart, () => Vopen('MusicGamePlayView'));
    // A new day may have come during a round.
    this.addEUIEvent(Vmgr, 'close', this.onRefreshToViewClose);
    this.refreshOn(this.refresh, this._model.postMusicGame);
    this.sentViewUiMsg();
  }

  private refresh() {
    const { musicMainData: data } = this._model, { grpTime, labBest, labPoints, chests, labLeft, btnStart } = this.ui;
    // Set before the check for data, so the button is off both when no rounds are left and while
    // nothing has arrived yet.
    btnStart.enabled = btnStart.red = !!data?.left;
    if (!data) return;
    this.updateTime();
    grpTime.visible = this.getEndTimeCdMs() > 0;
    labBest.text = `${data.best}`;
    labPoints.text = StringUtils.format(Lang.MUSIC_GAME_POINTS, data.points);
    // Each chest hands back the number of points it stands at, which is what the request names.
    chests.show(data.points, data.goals ?? [], ({ at }) => this._ctrl.sendMusicGameTake(at));
    // A round missing from the config shows 0 seconds instead of failing.
    const { GameTime = 0 } = Conf.LinkActBubbleTapPlay[data.playConf] ?? {};
    labLeft.runs = TextFlow(`${StringUtils.format(Lang.DREAMLAND_TXT_FIGHT_CHANCE, data.left)}　${StringUtils.format(Lang.MUSIC_GAME_SECONDS, GameTime)}`);
  }
}

/*
 * Shows the teams of the dream as rows, with the painting of the first hero of team 0 above them.
 * Both come from DawnUnrealModel: a change of its hero data runs the refresh, which draws the page
 * again from what the model holds at that moment. Nothing is kept in the view itself, so a refresh
 * may run at any time, even before the model has its info.
 */
import { type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { Pose } from '../../records/Pose';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onPicture } from '../../ui/kit/look';
import { ThemeActBase } from '../theme/ThemeActBase';
import { DawnUnrealModel } from './DawnUnrealModel';

/**
 * Height of the strip for the teams. The list starts 12 above the bottom and is 560 - 12 = 548
 * high, so it ends at 560; the painting stands at 590, 30 clear of it.
 */
const TEAMS = 560;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Picture', left: 0, right: 0, top: -84, bottom: -112, source: 'ui2/bg/dawn_garden.jpg' },
  effect: { is: 'HeroPainting', midX: 0, bottom: TEAMS + 30, scale: 0.8 },
  imgTime: { is: 'Picture', left: 0, top: 20, width: 400, height: 44, source: 'kit/name-plate' },
  grpTime: {
    is: 'Group', left: 28, top: 20, height: 44, row: { alignY: 'middle' }, parts: {
      labTime: { is: 'Label', ...onPicture.note }, labCountDown: { is: 'Label', ...onPicture.good, size: 22 },
    },
  },
  list: { is: 'List', rowClass: 'DawnTeamItem', midX: 0, bottom: 12, height: TEAMS - 12, reuse: false, column: { gap: 12 } },
} satisfies Parts;

/** The dream of dawn: the two teams that it lends, and the first hero of them. */
export class DawnUnrealView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    this.ui.labTime.text = Lang.ActiveRemainTime;
    this.refreshOn(this.refresh, DawnUnrealModel.ins().updateHeroData);
    // A reconnect runs sentViewUiMsg and not the refresh, which only redraws what the model
    // already holds.
    this.refreshOn(this.sentViewUiMsg, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  override onRemoved(): void {
    super.onRemoved();
    Tween.stop(this.ui.effect);
  }

  private refresh() {
    const { effect, list } = this.ui, model = DawnUnrealModel.ins(), teams = model.info?.teams ?? [], [first] = model.heroesOf(0);
    this.updateTime();
    // A row carries just the index of its team, so two teams give [0, 1]; without info the list is
    // emptied.
    list.rows.replaceAll(teams.map((_, i) => i));
    // With no hero in team 0 the painting is left as it was.
    if (first) effect.show(first.HeroNo, first.FashionNo, Pose.AT_HOME);
  }
}

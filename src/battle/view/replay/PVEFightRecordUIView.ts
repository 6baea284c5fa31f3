import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { StringUtils } from '../../../framework/util/StringUtils';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Vclose } from '../../../framework/view/ViewMgr';
import { Toast } from '../../../ui/toast/Toast';
import { Func } from '../../../gate/Func';
import { FightCtrl } from '../../flow/FightCtrl';
import { modeOf } from '../../flow/modes';
import { FightType } from '../../sim/fightTypes';
import { FightRecordUIView } from './FightRecordUIView';
import type { FightRecordView } from './FightRecordView';
import type { ReplayParams } from './PVEFightRecordView';

/** Around a battle that the server has fought for a mode, which says what is to be seen. */
export class PVEFightRecordUIView extends FightRecordUIView {
  constructor(view: FightRecordView, protected readonly params: ReplayParams) {
    super(view);
  }

  override init(): void {
    super.init();
    const { leftComponent, rightComponent, btnAgain } = this.ui, { hideGoddess, isRePlay } = this.params;
    if (hideGoddess) leftComponent.visible = rightComponent.visible = false;
    // Matches of contests are not the player's to ask for.
    btnAgain.visible = btnAgain.inLayout = !isRePlay && !!modeOf(this.view.getFightType()).ask;
  }

  override onRunFight(): void {
    super.onRunFight();
    this.ui.btnPause.visible = !this.params.hidePause;
  }

  protected override onBtnAgain(): void {
    Vclose(this.view);
    FightCtrl.ins().restartFight(this.view.getFightType());
  }

  protected override isCanSkipStyleBtn(): boolean {
    return !!this.params.isRePlay || ActivateUtils.checkIsOpen(Func.SKIP_BATTLE);
  }

  protected override checkCanSkipFight(): boolean {
    const { isRePlay, reportType } = this.params;
    return !!isRePlay || (ActivateUtils.checkIdAndTip(Func.SKIP_BATTLE) && (reportType !== FightType.ARENA || this.hasFoughtEnough()));
  }

  /** In the arena a week begins with battles that are watched. */
  private hasFoughtEnough(): boolean {
    const { season = 0, arenaInfo } = feature('ArenaModel') ?? {}, least = call('ArenaModel.seasonLimitCnt', season) ?? 0;
    if (least <= (arenaInfo?.BattleTime ?? 0)) return true;
    Toast.popTip(StringUtils.format(Lang.ARENA_CHALLAGE_TIME_NO_ENOUGH, least));
    return false;
  }
}

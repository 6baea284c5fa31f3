import { Conf } from '../../framework/config/Conf';
import { RedPointModel } from '../../role/RedPointModel';
import { DishTabWin } from './DishTabWin';
import { GuildDishTaskDayView } from './GuildDishTaskDayView';
import { GuildDishTaskPhaseView } from './GuildDishTaskPhaseView';
import type { Base } from './feasts';
import type { DishPane } from './panes';

/** 258 are the rules of the hall of rankings. */
const RULES = 259;

/** The tasks that bring foods: those of the day, and those of the whole feast. */
export class GuildDishTaskWin extends DishTabWin {
  override titNameSource = 'img_biaoti_syrw_ysz_png';

  constructor(layer?: null, ...param: unknown[]) {
    super(layer, param);
  }

  get baseCfg(): Base {
    return Conf.GluttonFeastBase;
  }

  getPanels(): readonly DishPane[] {
    return [GuildDishTaskDayView, GuildDishTaskPhaseView];
  }

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
  }

  /** Begins where something can be taken. */
  override initView(): void {
    const points = RedPointModel.ins(), { TaskRedNo, DailyTaskRedNo } = this.baseCfg;
    this.tabIndex = points.getServerRP(TaskRedNo) && !points.getServerRP(DailyTaskRedNo) ? 1 : 0;
    super.initView();
  }
}

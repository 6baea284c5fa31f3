/*
 * Shows the trial of the statues: the shared fight window with one fixed animation in the hall.
 * The trigger supplies the fight type and the enemies.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { RelicEventChallengeView } from './RelicEventChallengeView';
import { FIGHT_HEIGHT, fightBelow, fightView } from './RelicEventSkin';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: FIGHT_HEIGHT, title: '遗迹试炼', parts: {
      imgHall: { is: 'Picture', ...fightView, source: 'img_sxzd_bossdi_zi_png' },
      grpTrial: { is: 'Group', midX: 0, y: 320, width: 0, height: 0, touchable: false, childrenTouchable: false },
      ...fightBelow,
    },
  },
} satisfies Parts;

const STATUE = 1.4;

/** Statues wake up and try the hero. */
export class RelicEventIMGView extends RelicEventChallengeView<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    // Created once with the window and not in open, because the figure is the same for each trial
    // and a second open would add another on top.
    createDB({ dbName: 'relic_trial' }, 0, 0, this.ui.grpTrial, STATUE, STATUE);
  }

  override open(trigger: jet_throne.S2c_Trigger): void {
    super.open(trigger);
    // Comes after super.open, which stores the trigger and fills the rewards. Without com_guard
    // the type is 0 and the list of heroes is empty.
    this.fightType = trigger.com_guard?.battle_type ?? 0;
    this.setHeroList(trigger.com_guard?.hero_info);
  }
}

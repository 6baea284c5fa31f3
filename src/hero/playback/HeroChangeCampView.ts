/*
 * Lists the linked camps for one hero and counts down the time until he may change again. Open
 * keeps the id and hands show to refreshOn together with the model's events; show then rebuilds
 * the rows and the countdown from the models, so no choice is stored here.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseWin } from '../../framework/view/BaseWin';
import { onInk } from '../../ui/kit/look';
import { HeroModel } from '../HeroModel';
import { HeroTrialModel } from '../HeroTrialModel';
import type { CampChoice } from './HeroChangeCampItem';
import { linkedCamps } from './linkedCamps';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 950, title: '切换系别', parts: {
      list: { is: 'List', rowClass: 'HeroChangeCampItem', midX: 0, top: 84, reuse: false, column: { gap: 12 } },
      grpTime: { is: 'Ink', midX: 0, bottom: 24, width: 440, height: 56, parts: { labTime: { is: 'Label', ...onInk.body, midX: 0, midY: 0 } } },
    },
  },
} satisfies Parts;

/** The player chooses the camp that a linked hero fights for. */
export class HeroChangeCampView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private id = 0;
  private counter: TimeDownController | null = null;

  override open(id: number): void {
    super.open();
    // Set before refreshOn, because show finds the hero by it.
    this.id = id;
    this.refreshOn(this.show, HeroModel.ins().heroLinkHeroChangeCamp, ...HeroModel.ins().on('HERO_PROP_CHANGE'));
  }

  private show() {
    const { list, grpTime, labTime } = this.ui, { id: hid } = this;
    // Trial heroes come first; the player's own record is used when none of them has this Id.
    const hero = HeroTrialModel.ins().getHeroItemInfos().find(({ Id }) => Id === hid) ?? HeroModel.ins().heroInfo[hid];
    // Without a hero or a LinkCamp the current camp counts as 0, and a row is ticked just where
    // its camp equals that.
    const { LinkCamp = 0, LinkChangeTime: campTime } = hero ?? {};
    list.rows.replaceAll(linkedCamps.map(({ camp }): CampChoice => {
      return { camp, hid, isselect: camp === LinkCamp, camp_old: LinkCamp, campTime };
    }));
    const left = HeroModel.ins().computeTime(campTime);
    // One controller serves every refresh, so a countdown that is running can be stopped or
    // started afresh.
    this.counter ??= new TimeDownController(labTime);
    grpTime.visible = left > 0;
    if (left <= 0) return this.counter.stop();
    // The remainder is in seconds and the controller counts in milliseconds: 90 starts it at
    // 90000, and tell divides by 1000 before formatting.
    const tell = (_: unknown, ms: number) => {
      labTime.runs = TextFlow(StringUtils.format(Lang.LIANDONG_TIME, DateUtils.getFormatBySecond1(ms / 1000)));
    };
    this.counter.start(left * 1000, tell, () => (grpTime.visible = false));
  }
}

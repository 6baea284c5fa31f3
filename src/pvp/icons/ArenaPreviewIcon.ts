/*
 * Shows one event between players with a countdown to its start or end, and leads to it on a tap.
 * The id in the icon's data gives the type, and the type gives the current info from the preview
 * model; both are looked up on each use, so nothing has to be kept in step. New data or an update
 * of the model starts the countdown again.
 */
import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import type { BaseModel } from '../../framework/event/BaseModel';
import { call, feature } from '../../framework/event/features';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { ArenaPreviewHelper } from '../preview/ArenaPreviewHelper';
import { ArenaPreviewModel } from '../preview/ArenaPreviewModel';
import { eArenaPreviewType } from '../preview/eArenaPreviewType';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** An event between players that runs or begins soon, and how long that takes. */
export class ArenaPreviewIcon extends CommonIconBtn {
  override tapSound = 0;

  /** It says enough by being there. */
  override get isShowRP(): boolean {
    return false;
  }

  override onIconClick(): void {
    const { type, info } = this;
    // An id without a type makes a tap do nothing.
    if (type === eArenaPreviewType.GuildRelicPeak) this.askForRelics();
    else if (type) ArenaPreviewHelper.jump(type, !!info?.isOpen);
  }

  override timeFormat(label: Label, msLeft: number): void {
    // Rounds to whole seconds first, so 59,600 ms count as 60 seconds.
    const time = DateUtils.getFormatBySecond(Math.round(msLeft / 1000), Span.TWO_UNITS);
    // From one day upwards the word for hours is exchanged for its other form.
    const short = msLeft >= DateUtils.MS_PER_DAY ? time.replace(Lang.HOUR, Lang.HOUR2) : time;
    label.text = StringUtils.format(this.info?.isOpen ? Lang.FUNC_END : Lang.FUNC_OPEN, short);
  }

  override dataChanged(): void {
    super.dataChanged();
    this.showLeftTime();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.showLeftTime, ArenaPreviewModel.ins().postUpdArenaPrevIcon);
  }

  private get type() {
    return ArenaPreviewHelper.iconId2TypeMap[this.data?.id ?? 0];
  }

  private get info() {
    return ArenaPreviewModel.ins().getPrevInfo(this.type ?? 0);
  }

  private showLeftTime() {
    const { info } = this, isOpen = !!info?.isOpen;
    // One that is over goes with its last second.
    this.addCountDown(info?.leftTime ?? 0, true, true, isOpen);
    if (this.labTime) Object.assign(this.labTime, isOpen ? this.getTextGreenColor() : this.getTextRedColor());
  }

  /** The window wants to know the guild and its relics first. */
  private askForRelics() {
    // Reads info when it runs, after the answers have come, so isOpen is the state of that moment.
    const jump = () => ArenaPreviewHelper.jump(eArenaPreviewType.GuildRelicPeak, !!this.info?.isOpen);
    const ask = () => {
      // Listening begins before the request goes out, so its answer can't be missed.
      this.once('GuildRelicModel', 'GET_MAIN_INFO_BACK', jump);
      call('GuildRelicCtrl.requestRelicMain');
    };
    const hasGuild = !!feature<{ myGuildInfo?: unknown }>('GuildModel')?.myGuildInfo;
    if (hasGuild && feature<{ relicMainInfo?: unknown }>('GuildRelicModel')?.relicMainInfo) return jump();
    if (hasGuild) return ask();
    // The guild must be known before its relics are requested, so the two requests follow one
    // another.
    this.once('GuildModel', 'GET_GUILD_INFO_BACK', ask);
    call('GuildCtrl.sendGuildInfo');
  }

  private once(name: string, event: string, then: () => void) {
    const model = feature<BaseModel>(name), heard = () => {
      // Stops listening before it goes on, so the same event raised by then doesn't run it twice.
      // Without the model nothing is registered and then is never called.
      model!.offEv(event, heard, this);
      then();
    };
    model?.onEv(event, heard, this);
  }
}

import type { contests } from '../../../build/types/messages';
import { frames } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SECOND } from '../../framework/util/milliseconds';
import { MINUTE } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { eArenaPreviewType } from './eArenaPreviewType';

const REST = 5000;

/** How it stands with an event. */
export class PreviewInfo {
  readonly type: number;
  readonly isOpen: boolean;
  readonly isPopup: boolean;
  private readonly end: number;

  constructor({ jingji_type, is_open, left_time, is_can }: contests.Preview) {
    this.type = jingji_type;
    this.isOpen = is_open === 1;
    this.isPopup = is_can === 1;
    this.end = utilHooks.serverTime() + left_time;
  }

  /** Seconds to its end while it runs, or to its start. */
  get leftTime(): number {
    return Math.max(0, Math.round(this.end - utilHooks.serverTime()));
  }

  /** Seconds until the city announces it; none where it does not before the start. */
  get untilShown(): number | undefined {
    const row = Conf.ArenaPreviewData[this.type];
    return row && this.leftTime - row.ShowTime * MINUTE;
  }
}

/** The events between players that run or come soon. */
export class ArenaPreviewModel extends BaseModel {
  /** When they were last asked for, on the engine's clock. */
  lastReqTime = 0;
  private readonly infos = new Map<number, PreviewInfo>();

  get isCanReq(): boolean {
    return !this.lastReqTime || frames.now - this.lastReqTime >= REST;
  }

  getPreviewInfos(): ReadonlyMap<number, PreviewInfo> {
    return this.infos;
  }

  getPrevInfo(type: number): PreviewInfo | undefined {
    return this.infos.get(type);
  }

  onUpdArenaPreview({ preview = [] }: Partial<contests.S2c_preview_list>): void {
    // The others stay as they were.
    this.infos.delete(eArenaPreviewType.GuildRelicPeak);
    for (const one of preview) this.infos.set(one.jingji_type, new PreviewInfo(one));
    TimerMgr.ins().removeAll(this);
    this.checkDelayUpdIcons();
    this.checkInvitePopup();
    this.postUpdArenaPrevIcon();
  }

  @post
  postUpdArenaPrevIcon() {}

  /** The icon of the last one to come has its moment; the others come when the city opens again. */
  checkDelayUpdIcons(): void {
    const waits = this.inOrder().flatMap(({ isOpen, untilShown = 0 }) => (!isOpen && untilShown > 0 ? [untilShown] : []));
    const wait = waits.at(-1);
    // The game's clock moves once a second.
    if (wait) TimerMgr.ins().delayTimer((wait + 1) * SECOND, this.postUpdArenaPrevIcon, this);
  }

  checkInvitePopup(): void {
    const invited = this.inOrder().filter(({ type, isPopup }) => isPopup && Conf.ArenaPreviewData[type]);
    if (invited.length) WinPushMgr.addWin({ view: 'ArenaInviteWin', param: [invited], doViews: ['AirShipView', 'BattleView'], isNews: true });
  }

  private inOrder() {
    return [...this.infos.values()].sort((a, b) => a.type - b.type);
  }
}

/*
 * Lists battles in one window with two modes, chosen by the uid given to open: with one it shows
 * those of a single stronghold, with 0 those of the whole day. Each mode has its own request and
 * its own event, and each handler checks uid so that an answer for the other mode is ignored. Only
 * the day's list comes in pages, which askMore fetches as the player scrolls.
 */
import type { cclubleague } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { GuildRelicCtrl } from './GuildRelicCtrl';
import { GuildRelicModel } from './GuildRelicModel';

const skin = listWindow('战报', 980, 'RelicFightRow');
/** So close to the end the next page is asked for. */
const NEAR = 300;

/** The battles of a stronghold, or all of the day. */
export class GuildFightRecordView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** Whose stronghold it is; 0 for all. */
  private uid = 0;
  /** The page that was asked for last. */
  private page = 0;

  override initUI(): void {
    super.initUI();
    const { scroll } = this.ui, model = GuildRelicModel.ins();
    scroll.empty = Lang.RELIC_WAR_NO_FIGHT;
    this.addEUIEvent(scroll, 'scroll', () => this.askMore());
    model.onEv('RELIC_RECORDBATTLE_BACK', this.showPoint, this);
    model.onEv('RELIC_WARD_RECODE_BACK', this.showAll, this);
  }

  override open(club_id = 0, uid = 0): void {
    super.open();
    this.uid = uid;
    this.page = 0;
    this.setTitle(uid ? Lang.RELIC_WAR_OF_POINT : Lang.RELIC_WAR_OF_DAY);
    this.ui.list.rows.replaceAll([]);
    if (uid) GuildRelicCtrl.ins().requestPointRecord(club_id, uid);
    else GuildRelicCtrl.ins().requestWarRecord();
  }

  private showPoint() {
    const model = GuildRelicModel.ins(), { role: holder, club_id: held = 0 } = model.getRelicPointInfo() ?? {};
    // The holder is needed for every row, as def_role, so nothing is shown until the model has the
    // point.
    if (!this.uid || !holder) return;
    // The attackers' guild is the second entry of sidesFrom, called with the holder's guild; 0
    // stands in if there is none.
    const club_id = model.sidesFrom(held)[1]?.club_id ?? 0;
    // The entries are reshaped into the same rows that the day's list uses, so one row class
    // serves both modes.
    this.fill((model.getDefendRecordInfo()?.def_role ?? []).map(({ role, time, star_cnt, fids }) =>
      ({ club_id, role, def_role: holder, time, star_cnt, fids })));
  }

  private showAll() {
    if (!this.uid) this.fill(GuildRelicModel.ins().getOtherWardRecordList());
  }

  /** What is there already stays as it is. */
  private fill(rows: readonly cclubleague.Attack[]) {
    const { rows: shown } = this.ui.list;
    // Fewer rows than are shown means that the list began anew, so it is emptied first. Otherwise
    // only the tail is added: with 20 shown and 30 given, slice(20) inserts the last 10.
    if (shown.length > rows.length) shown.replaceAll([]);
    for (const row of rows.slice(shown.length)) shown.insert(row);
  }

  private askMore() {
    const { scroll, list } = this.ui, next = GuildRelicModel.ins().getWarNextIndex();
    // With contentHeight 2000 and a scroll height of 900, scrollY 700 leaves 400 and asks nothing;
    // at 800 it leaves 300, which is enough to ask.
    if (this.uid || next <= this.page || list.contentHeight - scroll.height - list.scrollY > NEAR) return;
    // Set before the request, so that further scroll events find next no greater than page and do
    // not ask for the same page twice.
    this.page = next;
    GuildRelicCtrl.ins().requestWarRecord(next);
  }
}

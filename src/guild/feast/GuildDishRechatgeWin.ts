/*
 * Shows the invitation to a feast, built from the explaining layout plus a button that leads to
 * the feast's main window. Opening it marks the feast as known, and the title, end time and target
 * window come from the bound model.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { type Bound, toGuild } from './bind';
import { GuildDishRechatgeSkin } from './GuildDishRechatgeSkin';
import type { Base } from './feasts';

const { groupBg, backRect } = GuildDishRechatgeSkin;

/**
 * Copies the shared frame and makes it 96 higher, from 634 to 730, for the button. The shared skin
 * itself is not changed.
 */
const skin = {
  backRect, groupBg: {
    ...groupBg, height: 730, parts: { ...groupBg.parts, btnGo: { is: 'GoldButton', midX: 0, bottom: 34, label: '前往赴宴' } },
  },
} satisfies Parts;

/** Invites to a feast, once. */
export class GuildDishRechatgeWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  protected readonly model = this.initDataCC().model;

  protected initDataCC(): Bound {
    return toGuild();
  }

  get baseCfg(): Base {
    return this.model.baseCfg;
  }
  get actId(): number {
    return this.model.feast.actId;
  }
  get saveCheckName(): string {
    return this.model.feast.saveCheckName;
  }

  override initUI(): void {
    super.initUI();
    const { model, ui: { banner, btnGo } } = this;
    banner.title = model.feast.title;
    // Falls back to 0 when the model has no time for this player.
    banner.until(model.time?.end_time ?? 0);
    // Set as the window is built, so the feast counts as known even if the player closes it
    // without pressing the button.
    model.isInvited = true;
    this.addTouchEvent(btnGo, this.onGoTouchTap);
  }

  onGoTouchTap(): void {
    // The opening is not waited for; this window closes straight after asking for it.
    void Vopen(this.model.feast.windows.main);
    this.closeSelf();
  }
}

/*
 * Lists the fighters of both sides in two columns and keeps their buffs up to date while the
 * window is open. A frame callback adds up the time and calls refresh, which gathers the fighters,
 * builds new rows if somebody has joined, and then lets each row read its own fighter. Rows live
 * on between refreshes, so most passes only change what is inside them.
 */
import { frames, type Parts } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import { full, onInk } from '../../../ui/kit/look';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import type { FightView } from '../FightView';
import { FightBuffRow } from './FightBuffRow';

/**
 * Gathering and sorting both sides each frame would be wasteful, so it waits for 200 ms to add up.
 */
const REFRESH_MS = 200;
const ROWS_TOP = 96;

const side = { is: 'Group', top: ROWS_TOP, width: 316, column: { gap: 8 } } as const;

const skin = {
  self: { is: 'Self', ...full },
  backRect: { is: 'Veil' },
  groupBg: { is: 'Ink', midX: 0, midY: -20, width: 690, height: 880, parts: {
    labTitle: { is: 'Label', ...onInk.title, midX: 0, top: 22, text: '战斗状态' },
    labOwn: { is: 'Label', ...onInk.good, left: 28, top: 60, text: '我方' },
    labEnemy: { is: 'Label', ...onInk.bad, right: 28, top: 60, text: '敌方' },
    gpOwn: { ...side, left: 20 },
    gpEnemy: { ...side, right: 20 },
    btnClose: { is: 'CloseButton', right: -6, top: -14 },
  } },
} satisfies Parts;

/** All fighters with what is on them. The battle goes on behind it. */
export class FightBuffListView extends BaseView<typeof skin> {
  static override skin: object = skin;
  private fighters: readonly BaseEntity[] = [];
  private rows: readonly FightBuffRow[] = [];
  private wait = 0;

  constructor(private readonly view: FightView) {
    super();
  }

  /**
   * The first refresh comes at once, or the window would stay empty for 200 ms.
   */
  protected override addEvents(): void {
    const { backRect, btnClose } = this.ui;
    this.refresh();
    this.addTouchEvent(backRect, () => this.removeSelf());
    this.addTouchEvent(btnClose, () => this.removeSelf());
    frames.every(this.pass, this);
  }

  /** Who fights now, or has fallen. Assists come later, and another battle may follow in this window. */
  private sideOf(isB: boolean): BaseEntity[] {
    // The set keeps a fighter who is in both lists from getting two rows.
    const { entityMgr } = this.view.battle, all = new Set([...entityMgr.getOneSide(isB), ...entityMgr.getDieOneSide(isB)]);
    // An assist gets a row only once he has joined.
    const isShown = ({ info }: BaseEntity) => info._twinSign !== 2 && (!info._isAssist || info._isJoinAssist);
    return [...all].filter(isShown).sort((a, b) => a.info._posId - b.info._posId);
  }

  private showRows() {
    const { groupBg, gpOwn, gpEnemy } = this.ui;
    // The old rows go first, because the height below counts what lies in the groups.
    for (const row of this.rows) row.removeSelf();
    this.rows = this.fighters.map((one) => (one.info._isMonster ? gpEnemy : gpOwn).add(new FightBuffRow(one)));
    // 126 is a row of 118 and its gap of 8. With five rows on the longer side the height is 96 +
    // 630 + 12 = 738.
    groupBg.height = ROWS_TOP + 126 * Math.max(gpOwn.count, gpEnemy.count) + 12;
  }

  private pass(ms: number) {
    this.wait += ms;
    if (this.wait >= REFRESH_MS) this.refresh();
  }

  private refresh() {
    const fighters = [...this.sideOf(false), ...this.sideOf(true)], isSame = fighters.every((one) => this.fighters.includes(one));
    this.wait = 0;
    if (!isSame) {
      this.fighters = fighters;
      this.showRows();
    }
    for (const row of this.rows) row.refresh();
  }

  protected override leftStage(): void {
    // Takes the same method and owner as frames.every above, so the callback ends with the window.
    frames.drop(this.pass, this);
    super.leftStage();
  }
}

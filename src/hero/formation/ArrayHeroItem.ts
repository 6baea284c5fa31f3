/*
 * Draws one row of the hero list from the marks that the line-up screen has written on its hero,
 * and opens that hero's window on a long touch. Each change of data sets shade, tick, lock, badges
 * and bars anew, so nothing lingers from the hero shown before. The touch runs beside this:
 * pressing starts a timer, and lifting, losing the touch or leaving the stage stops it.
 */
import type { Group, Parts, ProgressBar, Touch, Visual } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroCtrl } from '../HeroCtrl';
import { HeroTrialHelp } from '../HeroTrialHelp';
import { AvatarItemView, type HeadParts } from '../../ui/head/AvatarItemView';
import { AvatarItemViewSkin, MOST_RAGE } from '../../ui/head/headSkins';
import type { Badge } from '../../ui/kit/Badge';
import { ticked } from '../../ui/kit/look';
import { BORROWED, LENT, type OfferedHero } from './OfferedHero';

const LONG = 500;
/** One sees who stands on the field already. */
const [DARK, DIM] = [0.55, 0.25];
const bar = { is: 'Bar', left: 8, right: 8, height: 9, showText: false, glideMs: 0, touchable: false } as const;

export const ArrayHeroItemSkin = {
  ...AvatarItemViewSkin,
  barHp: { ...bar, bottom: 12 },
  barRage: { ...bar, bottom: 3, colour: 'gold' },
  imgShade: { is: 'Plate', left: 3, right: 3, top: 3, height: 90, corner: 10, colour: 0x120c1e, touchable: false },
  grpState: { is: 'Group', width: 96, height: 96, childrenTouchable: false, parts: {
    imgChosen: { ...ticked, bottom: 2 },
    imgLock: { is: 'Picture', right: 6, bottom: 4, width: 28, height: 34, source: 'kit/lock' },
    badgeTeam: { is: 'Badge', bottom: 16, height: 28, colour: 'green' },
    badgeGuest: { is: 'Badge', right: -4, bottom: 16, height: 28, colour: 'purple' },
  } },
} satisfies Parts;

interface RowParts extends HeadParts {
  imgShade: Visual;
  grpState: Group;
  barHp: ProgressBar;
  barRage: ProgressBar;
  imgChosen: Visual;
  imgLock: Visual;
  badgeTeam: Badge;
  badgeGuest: Badge;
}

/** The team of an assist stands beside his mark. */
const TEAM_LEFT = -4;
const BESIDE_MARK = 22;

const guests: Readonly<Record<number, string>> = { [BORROWED]: '佣兵', [LENT]: '支援' };

/** A hero under the field: whether he stands on it, may not, or comes with wounds. A long touch opens his window. */
export class ArrayHeroItem extends AvatarItemView {
  static override skin: object = ArrayHeroItemSkin;
  private pressed: Touch | null = null;

  override get ui(): RowParts {
    return super.ui as RowParts;
  }

  get hero(): OfferedHero | undefined {
    return this.data as OfferedHero | undefined;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { hero, ui } = this;
    if (!hero) return;
    const { isChoose = false, isLock = false, isDead = false, teamNo, isMercenary, rage = 0, assistType } = hero, hp = this.hpOf(hero);
    ui.imgShade.visible = isChoose || isLock || isDead;
    // Locked or fallen outweighs chosen: a chosen hero who is also locked gets 0.55, one merely
    // chosen 0.25.
    ui.imgShade.alpha = isLock || isDead ? DARK : DIM;
    ui.imgChosen.visible = isChoose;
    ui.imgLock.visible = isLock && !isChoose;
    this.setGrayHeroIcon(isDead);
    ui.badgeTeam.visible = isChoose && !!teamNo;
    ui.badgeTeam.left = assistType ? BESIDE_MARK : TEAM_LEFT;
    ui.badgeTeam.text = StringUtils.format('{0}队', teamNo ?? '');
    ui.badgeGuest.visible = isMercenary in guests;
    ui.badgeGuest.text = guests[isMercenary] ?? '';
    this.showBar(ui.barHp, hp, hero.attr['MaxHp']);
    // Rage defaults to 0 and so can't tell whether it is known; unknown hit points therefore hide
    // both bars. A subclass that overrides hpOf to fall back on the maximum thereby brings out
    // both.
    this.showBar(ui.barRage, hp === undefined ? undefined : rage, MOST_RAGE);
    HeroTrialHelp.setArrayIcon(this, !!hero.isTrial);
  }

  /** His hit points, where they are worth a bar. */
  protected hpOf({ hp }: OfferedHero): number | undefined {
    return hp;
  }

  private showBar(bar: ProgressBar, value: number | undefined, most = 0) {
    // A value of 0 still shows an empty bar, as for 0 of 800; only undefined hides it. A missing
    // maximum counts as 0 and hides it too.
    bar.visible = value !== undefined && most > 0;
    if (bar.visible) Object.assign(bar, { max: most, value });
  }

  // The long touch

  protected override addEvents(): void {
    super.addEvents();
    this.addEUIEvent(this, 'down', this.touched);
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(this, end, this.lifted);
  }

  private touched(touch: Touch) {
    // Kept because the timer calls back without the touch, which showHero has to claim.
    this.pressed = touch;
    TimerMgr.ins().delayTimer(LONG, this.showHero, this);
  }

  private lifted() {
    this.pressed = null;
    // The timer is found by the same method and target that started it, so both must match the
    // call in touched.
    TimerMgr.ins().remove(this.showHero, this);
  }

  private showHero() {
    const { hero, pressed } = this;
    // The tap that would follow is none.
    if (hero && pressed?.claim(this)) HeroCtrl.ins().showFrameViewMaybeTrial(0, hero, [hero]);
  }

  protected override leftStage(): void {
    super.leftStage();
    // Without this, a row removed under a resting finger could still open the window when its time
    // runs out.
    this.lifted();
  }
}

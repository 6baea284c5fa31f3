import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { arenaRowSkin } from './arenaRowSkin';

/** A player of an arena, before the battle and after it. */
export interface ArenaRow {
  readonly photo: number | string;
  readonly name: string;
  readonly now_integral: number;
  readonly last_integral?: number;
  /** Nothing where the battle does not count. */
  readonly isWin?: boolean;
  readonly score: number;
  readonly iconSrc?: string;
  readonly uid?: number | string;
}

const BESIDE_ICON = 132;

/** Shows a player of an arena, and how his points have changed. */
export class ArenaFightAwatarRenderer<T = ArenaRow> extends BaseItemRender<T, typeof arenaRowSkin> {
  static override skin: object = arenaRowSkin;

  protected override dataChanged(): void {
    const { photo, name, now_integral, last_integral = now_integral, isWin, score, iconSrc } = this.data as ArenaRow;
    const { lblIntegral, imgIcon } = this.ui, change = isWin === undefined ? 0 : now_integral - last_integral;
    this.showPerson(photo, name, CommonUtils.transNum(score));
    lblIntegral.text = `${now_integral}`;
    lblIntegral.colour = change > 0 ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.NEW_COMMON_WHITE;
    this.showChange(change, `${change}`);
    imgIcon.source = iconSrc ?? null;
    lblIntegral.left = iconSrc ? BESIDE_ICON : imgIcon.left;
  }

  protected showPerson(photo: number | string, name: string, power: string): void {
    const { comHead, lblName, lblScore } = this.ui;
    comHead.setPlayerInfo(photo, 0, 0, false);
    lblName.text = name;
    lblScore.text = Lang.SCORE + power;
  }

  /** Green for the better, red for the worse. */
  protected showChange(change: number, loss: string): void {
    const { gpGreen, gpRed, lblGreen, lblRed } = this.ui;
    gpGreen.visible = change > 0;
    gpRed.visible = change < 0;
    lblGreen.text = `+${change}`;
    lblRed.text = loss;
  }
}

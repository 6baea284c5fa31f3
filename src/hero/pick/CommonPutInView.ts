import type { Row, RowTap } from '../../engine';
import { CallFunc } from '../../framework/event/CallFunc';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { JadeThroneVibratePutInRenderer } from './JadeThroneVibratePutInRenderer';
import { CommonPutInSkin } from './putInSkin';

/** Shows whether its hero is the chosen one. */
interface Selectable extends Row<HeroItemInfo> {
  setSelected?(on: boolean): void;
}

/** A list of heroes of whom the player marks one; the button puts him somewhere. Others say whom it shows, and where to. */
export class CommonPutInView extends BaseWin<typeof CommonPutInSkin> {
  static override skin: object = CommonPutInSkin;
  override background = true;
  override titNameSource = 'img_biaoti_fangruyingxiong_ysz_png';
  heroInfos: HeroItemInfo[] = [];
  /** It stays when the filter hides him. */
  selectedHeroId: number | null = null;
  /** The row that showed a hero last. */
  readonly slotsMap = new Map<number, Selectable>();

  override initUI(): void {
    super.initUI();
    this.overrideRender();
  }

  override addEvents(): void {
    super.addEvents();
    this.addTouchEvent(this.ui.btnPutIn, () => this.onPutInClick());
  }

  override open(...args: any[]): void {
    super.open();
    this.parseParam(...args);
    const { campCarRarTab } = this.ui;
    campCarRarTab.setHeros(this.heroInfos);
    campCarRarTab.setClickCallBackFun(new CallFunc(this.onCampTabChange, this));
    campCarRarTab.callBackAgain();
  }

  override close(...args: any[]): void {
    super.close(...args);
    this.slotsMap.clear();
  }

  onCampTabChange(heroes: HeroItemInfo[]): void {
    this.refreshView(this.sortHeroList(heroes));
  }

  onRenderClick(tapped: Selectable): void {
    this.selectedHeroId = tapped.data?.Id ?? null;
    for (const row of this.slotsMap.values()) this.mark(row);
    this.mark(tapped);
  }

  /** Which rows the list has, and what a tap on one does. */
  protected overrideRender(): void {
    const { slotsList } = this.ui;
    slotsList.rowClass = JadeThroneVibratePutInRenderer;
    slotsList.onRowFilled = (_, row: Selectable) => {
      this.mark(row);
      if (row.data) this.slotsMap.set(row.data.Id, row);
    };
    this.addTouchList(slotsList, ({ row }: RowTap<HeroItemInfo>) => this.onRenderClick(row));
  }

  /** Takes over what it is opened with. */
  protected parseParam(..._args: any[]): void {}

  protected sortHeroList(heroes: HeroItemInfo[]): HeroItemInfo[] {
    return heroes;
  }

  protected refreshView(heroes: HeroItemInfo[] = this.heroInfos): void {
    this.selectedHeroId ??= heroes[0]?.Id ?? null;
    EuiUtils.listReplaceAll(this.ui.slotsList, heroes);
    EuiUtils.stopTo0(this.ui.scroller);
  }

  protected onPutInClick(): void {}

  private mark(row: Selectable) {
    row.setSelected?.(!!row.data && row.data.Id === this.selectedHeroId);
  }
}

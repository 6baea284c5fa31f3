/*
 * Turns two numbers, the theme's family and the button, into everything the icon shows and opens.
 * The family finds the model, and the button picks the scene, tabs, red points and picture within
 * it. A subclass needs to override only one of these numbers. The model is looked up at each use,
 * and its absence is tolerated.
 */
import { call, feature } from '../../framework/event/features';
import { RES_UIPANEL } from '../../framework/util/resDirs';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Leads to the theme that runs: to the activities behind one of its buttons. */
export class ThemeActivityIconBtn extends CommonIconBtn {
  /** The family of themes. */
  readonly actType: number = 1;
  protected readonly button: number = 0;

  private get model() {
    return feature('ThemeActHelper')?.getCtrl(this.actType)?.getModel();
  }

  get sceneType(): number | undefined {
    return this.model?.getSceneType(this.button);
  }

  override get isShowRP(): boolean {
    return super.isShowRP || !!this.model?.redsOf(this.button).some((no) => RedPointModel.ins().getServerRP(no));
  }

  /** Opens the first activity where something waits. */
  override viewOpen(): void {
    const { model, button } = this, behind = model?.enterActList[button], red = RedPointModel.ins();
    const first = model?.getThemetInfo().find(({ act_type, actsub_type, tab_no }) => {
      // A tab must both lie behind this button and have a red point; one that waits behind another
      // button is passed over.
      return behind?.includes(tab_no) && red.checkArrRP(model.getThemeActivityViewByType(act_type, actsub_type)?.RedTipsNo);
    });
    // When nothing waits, both types are sent as 0, still with the list of tabs behind the button.
    void Vmgr.openNamed(this.data.ViewName!, [first?.act_type ?? 0, first?.actsub_type ?? 0, false, behind]);
  }

  override dataChanged(): void {
    super.dataChanged();
    const name: string = call('ThemeActHelper.pictureName', this.model?.getThemeIcon(this.button));
    // Without a name the picture set by the base class stays.
    if (name) this.ui.btn.icon = `${RES_UIPANEL}${name}.png`;
  }

  protected override addEvents(): void {
    super.addEvents();
    const { model } = this;
    if (model) this.refreshOn(this.dataChanged, ...model.on('THEMEACTIVITY_MAIN_UPDATE', 'THEME_VIEW_CFG'));
  }
}

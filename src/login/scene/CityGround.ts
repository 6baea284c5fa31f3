import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { CityGroundSkin } from './CityGroundSkin';

/** The place of the city, until it is built. */
export class CityGround extends BaseEuiView<typeof CityGroundSkin> {
  static override skin: object = CityGroundSkin;
  static override readonly openLevel = 1;
  override bgSoundId = 2;

  constructor() {
    super(layers.UI_MAIN);
  }

  override addModelEvents(): void {
    RoleModel.ins().onEv('ATTRS_CHANGED', this.refresh, this);
    this.refresh();
  }

  private refresh() {
    const role = RoleModel.ins();
    this.ui.lblName.text = `${role.getAttrValue<string>(RoleAttr.Name)} · ${role.lv}`;
  }
}

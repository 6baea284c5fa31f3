/*
 * Lets the player pick a province and one of its cities and sends both as numbers. `open` selects
 * what the role's attributes hold; a tap on a province refills the cities through `showCities`,
 * and a tap on a city enables the confirm button. Rows count from 0 but the stored and sent
 * numbers from 1, so the order of provinces and cities in the table gives the numbers their
 * meaning.
 */
import type { Parts } from '../../engine';
import type { ProvinciaInfo } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

const places = { is: 'ListBox', top: 130, bottom: 130 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, parts: {
      labTips: { is: 'Label', ...onPaper.note, midX: 0, top: 88 },
      scrProvinces: { ...places, left: 30, width: 240, parts: { listProvinces: { is: 'List', rowClass: 'PlaceRow', column: { gap: 8 } } } },
      scrCities: { ...places, left: 290, right: 30, parts: { listCities: { is: 'List', rowClass: 'PlaceRow', column: { gap: 8 } } } },
      btnConfirm: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** The player says where he lives: first the province, then the city. */
export class ProSettingView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private readonly provinces: ProvinciaInfo[] = Object.values(Conf.ProvinciaInfo);

  override initUI(): void {
    super.initUI();
    const { labTips, listProvinces, listCities, btnConfirm } = this.ui;
    this.setTitle(Lang.PRO_TITLE);
    labTips.text = Lang.PRO_TIPS;
    btnConfirm.label = Lang.CONFIRM;
    listProvinces.rows.replaceAll(this.provinces.map(({ ProvincialName }) => ProvincialName));
    this.addEUIEvent(listProvinces, 'rowTap', ({ data }) => this.showCities(data.index));
    this.addEUIEvent(listCities, 'rowTap', () => (btnConfirm.enabled = true));
    this.addTouchEvent(btnConfirm, this.confirm);
  }

  override open(): void {
    super.open();
    const { listProvinces, listCities, btnConfirm } = this.ui;
    const role = RoleModel.ins();
    // Number 3 is row 2. An unset 0 would be -1, so the first province is taken instead.
    listProvinces.selectedIndex = Math.max(0, role.getAttrValue(RoleAttr.ProvincialNo) - 1);
    // Must come before the city is chosen, since `showCities` clears the selection and disables
    // the button.
    this.showCities(listProvinces.selectedIndex);
    // Here -1 is welcome: an unset city selects nothing, and the button stays disabled.
    listCities.selectedIndex = role.getAttrValue(RoleAttr.CityNo) - 1;
    btnConfirm.enabled = listCities.selectedIndex >= 0;
  }

  private showCities(province: number) {
    const { scrCities, listCities, btnConfirm } = this.ui;
    // The old list may still be gliding; stopped and put back to the top, the new one starts at
    // its first city.
    scrCities.halt();
    scrCities.scrollY = 0;
    listCities.rows.replaceAll(this.provinces[province]!.CityNo.map(({ CityName }) => CityName));
    listCities.selectedIndex = -1;
    btnConfirm.enabled = false;
  }

  private confirm() {
    const { listProvinces, listCities } = this.ui;
    // Rows 2 and 1 go out as 3 and 2.
    call('ChatCtrl.sendSetPro', listProvinces.selectedIndex + 1, listCities.selectedIndex + 1);
    this.closeSelf();
  }
}

/*
 * Shows the outcome of a star gained. The server's message gives the id of the piece and its new
 * star; from these come the icon and attributes of the star before and of the new one, which the
 * inherited window sets against each other. Below them goes a list of the skills that the star
 * brings, made at the first opening and refilled at later ones.
 */
import type { destiny } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { List, row } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PropItemInfo } from '../../records/PropItemInfo';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { DestinyHelper, type DestinySkillEntry } from './DestinyHelper';
import { attrRowOf } from '../../records/destinyRules';
import { DestinySkill } from './DestinySkill';

/** Destiny has gained a star: what it gives more, and what it can do now. */
export class DestinyUpStarSucView extends RiseView {
  private skills: List<DestinySkillEntry> | null = null;

  override open({ equip_id, DestinyStar: star }: destiny.S2c_destiny_UpStar): void {
    super.open();
    const { ItemNo = 0 } = BagModel.ins().getBagInfoById(equip_id) ?? {};
    const iconAt = (Star: number) => Object.assign(new PropItemInfo(), PropItemInfo.createCfgItem(ItemNo, 0), { Star });
    const attrsAt = (at: number) => Conf.DestinyAttr[attrRowOf(ItemNo, at) ?? 0] ?? {};
    this.show({
      title: 'img_js_shengxingchenggong_ysz_png', before: iconAt(star - 1), after: iconAt(star),
      steps: AttrSteps.of(attrsAt(star - 1), attrsAt(star)),
    });
    // The table counts its stars from 0, so star 1 is read from entry 0. A star without skills
    // gives an empty list, and the row of skills then takes no room.
    this.showSkills(Conf.DestinyStar[ItemNo]?.Star[star - 1]?.SkillNo ?? []);
  }

  /** Those that this star has brought. */
  private showSkills(skills: readonly number[]) {
    if (!this.skills) {
      this.skills = this.ui.grpAll.add(new List<DestinySkillEntry>());
      Object.assign(this.skills, { rowClass: DestinySkill, reuse: false, arrange: row({ gap: 24 }) });
    }
    this.skills.visible = this.skills.inLayout = skills.length > 0;
    // A number for which the helper has no entry adds nothing, instead of an empty row.
    this.skills.rows.replaceAll(skills.flatMap((no) => DestinyHelper.skillEntry(no, true, 'downName') ?? []));
  }
}

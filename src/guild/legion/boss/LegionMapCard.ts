/*
 * Shows one map of the event as a card and leads into it. The name, picture and requirement come
 * from the config, the player's progress from the model's dictionary of maps, and the controller
 * says whether the map is open. All of this is read again when the data changes; a tap asks the
 * controller once more and opens the map or tells what is still missing.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { full, onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 214 },
  grpScene: {
    is: 'Group', left: 5, right: 5, top: 5, bottom: 5, clip: 'box', touchable: false, childrenTouchable: false, parts: {
      imgScene: { is: 'Picture', midX: 0, y: -420 },
    },
  },
  imgFrame: { is: 'Picture', ...full, source: 'kit/card-frame', touchable: false },
  labName: { is: 'Label', ...onPicture.title, left: 28, top: 24 },
  stars: { is: 'Stars', left: 26, top: 74, max: 3, size: 34 },
  labPass: { is: 'Label', ...onPicture.body, left: 28, bottom: 54 },
  labLegion: { is: 'Label', ...onPicture.note, left: 28, bottom: 22 },
  imgDone: { is: 'Badge', right: 28, top: 26, text: '已通关', colour: 'green', visible: false },
  labLock: { is: 'Locked', right: 26, bottom: 26, visible: false },
  imgGo: { is: 'Picture', right: 26, bottom: 24, source: 'kit/arrow-right' },
} satisfies Parts;

/** A map of the event, by its number: how far the player is, and how many of his legion have cleared it. */
export class LegionMapCard extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.enter());
  }

  protected override dataChanged(): void {
    const { grpScene, imgScene, labName, stars, labPass, labLegion, imgDone, labLock, imgGo } = this.ui, map = this.data;
    const { Name, Scene, PassRoleCnt } = Conf.ArmyGroupBossMap[map]!;
    // A map without news has no entry, and the card then shows no stars, no cleared stages and
    // nobody of the legion.
    const { get_star = 0, pass_no = [], pass_cnt = 0 } = LegionBossModel.ins().mapUiDict[map] ?? {};
    const isOpen = LegionBossCtrl.ins().mapIsActive(map);
    imgScene.source = `img_legionmap_${Scene}_jpg`;
    grpScene.greyed = !isOpen;
    labName.text = Name;
    stars.value = get_star;
    // The total is the number of stages that the config has for this map, so 3 cleared out of 8
    // reads 3/8.
    labPass.text = `关卡 ${pass_no.length}/${Object.keys(Conf.ArmyGroupBossPass[map]!).length}`;
    // With a PassRoleCnt of 20, a count of 12 adds that 20 are needed for the blessing; from 20 on
    // the line says that it is in effect.
    labLegion.text = `军团通关 ${pass_cnt}人${pass_cnt < PassRoleCnt ? `，满${PassRoleCnt}人获得祝福` : '，祝福已生效'}`;
    // The badge depends on the stars and not on the number of cleared stages.
    imgDone.visible = get_star > 0;
    labLock.visible = !isOpen;
    // Written for open maps too, where the label is hidden.
    labLock.text = this.needs;
    imgGo.visible = isOpen;
  }

  /** What must be cleared before. */
  private get needs() {
    // A map with no PassMapNo, or with 0, depends on no other one and gives an empty text.
    const { PassMapNo = 0 } = Conf.ArmyGroupBossMap[this.data]!;
    return PassMapNo ? StringUtils.format(Lang.LEGION_BOSS_MAP_LOCK, Conf.ArmyGroupBossMap[PassMapNo]!.Name) : '';
  }

  private enter() {
    // A closed event ends the tap before the map itself is looked at.
    if (LegionBossCtrl.ins().isClosed(true)) return;
    // Asked again at the tap, because the lock on the card only shows how things stood when it was
    // last drawn.
    if (LegionBossCtrl.ins().mapIsActive(this.data)) Vopen('LegionBossMapDetailView', this.data);
    else Toast.popTip(this.needs);
  }
}

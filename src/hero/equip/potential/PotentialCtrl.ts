import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseController } from '../../../framework/event/BaseController';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';
import { Toast } from '../../../ui/toast/Toast';
import { HeroModel } from '../../HeroModel';
import type { RareChange } from '../../rare/HeroRareModel';
import { PotentialModel } from './PotentialModel';

/** The page of the hero window. */
const PAGE = 2;

/** Asks the server about what heroes learn. The pieces themselves come into the bag before each answer. */
export class PotentialCtrl extends BaseController<PotentialModel> {
  constructor() {
    super(PotentialModel.ins());
    this.listen(985, () => (this.model.showPanel = true));
    this.model.observe('HeroRareModel.postHeroRareChange', ({ data: { heroList = [] } }: RareChange) => {
      for (const { id } of heroList) this.openTip(HeroModel.ins().heroInfo[id]!);
    });
  }

  /** Whoever wears it. */
  potWear(heroId: number, equip_id: number, pos: number): void {
    this.send(979, { heroId, equip_id, pos }, () => this.model.onPotWear());
  }

  potTackOff(equip_id: number): void {
    this.send(978, { equip_id }, () => this.model.onPotTackOff());
  }

  /** Raises a piece by so many ranks; `param` comes back with the news of it. */
  potUp(equip_id: number, cnt: number, param?: unknown): void {
    this.send(976, { equip_id, cnt }, (reply) => this.model.onPotUp(reply, param));
  }

  sendResolve(pieces: readonly { EquipId: number; Cnt: number }[]): void {
    const equip = pieces.map(({ EquipId: equip_id, Cnt: cnt }) => ({ equip_id, cnt }));
    this.send(1049, { equip }, ({ cnt }) => this.model.postResolveBack(cnt));
  }

  /** The player has heard that his heroes can learn. */
  potentialRecv(): void {
    this.send(982, { place_holder: 1 });
  }

  /** Tells the player that a hero has come far enough to learn; the first time it leads there. */
  openTip({ Rare, config }: HeroItemInfo): void {
    const { model } = this;
    const [first] = Conf.PotentialConf.Condition;
    if (Rare !== first) return;
    if (model.showPanel) this.askToLook(Rare);
    else Toast.popTip(StringUtils.format(Lang.POTENTIALOPEN, config?.Name ?? ''));
    model.showPanel = false;
  }

  private askToLook(rare: number) {
    ConfirmWin.show({
      content: StringUtils.format(Lang.POTENTIALOIPEN, HeroConfigsHelper.getRareColor(rare)[0], HeroConfigsHelper.getRareName(rare)),
      cbFun: (button) => {
        this.potentialRecv();
        const hero = HeroModel.ins().heroes.find(({ Rare }) => Rare >= rare);
        if (button === 1 && hero) Vopen('HeroFrameView', PAGE, undefined, undefined, hero);
      },
    });
  }
}

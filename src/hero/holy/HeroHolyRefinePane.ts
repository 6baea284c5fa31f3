/*
 * Supplies the temple's shared pane with the step of refining: its costs, the stars and player
 * grade it waits for, the request and the way back. A request locks the page through `ask`. After
 * success the page waits for the bag to hold the higher refinement before it plays the effect and
 * opens the result, while steps taken back go straight to the returned things.
 */
import type { pyx } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { whenChanged } from '../../framework/event/whenChanged';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { Toast } from '../../ui/toast/Toast';
import { HeroHolyComPane } from './HeroHolyComPane';
import { HolyTempleCtrl } from './HolyTempleCtrl';
import type { Changed } from './HolyTempleModel';
import { HolyWork } from './HoTemCnf';
import { nextRefine } from './steps';

/** Refines a holy weapon that has enough stars. */
export class HeroHolyRefinePane extends HeroHolyComPane {
  readonly type = HolyWork.REFINE;
  protected readonly effect = 'shenbingjinglian';

  override onAdded(): void {
    const { btnStreng, btnBack, lab_title } = this.ui;
    lab_title.text = '精炼属性';
    btnStreng.label = '精 炼';
    btnBack.label = '回 退';
    super.onAdded();
    this.observe(this.hoMo.onRefineHoly, this.refined);
    this.observe(this.hoMo.DelRefine, (reply: pyx.S2c_DelRefine) => this.showReturned(reply.reward, Lang.HOLY_DEL_REFINE_TIP));
  }

  protected override onStreng(): void {
    // The last step, the player's grade and the cost are tested in this order, each with its own
    // tip. Stars are not tested here, because `waitsFor` already keeps the button disabled while
    // they are too few.
    const next = nextRefine(this.hoMo._Info);
    if (!next) return Toast.popTip(Lang.HOLY_REFINE_MAX);
    if (this.isTooYoung(next.RoleGrade)) return Toast.popTip(StringUtils.format(Lang.HOLY_REFINE_GRADE, next.RoleGrade));
    if (this.ui.listMeterial.firstShort()) return Toast.popTip(Lang.ITEM_NOT_ENOUGHT);
    this.ask((id, before) => HolyTempleCtrl.ins().refineHoly(id, before));
  }

  /** The diamonds are counted when the question comes. */
  protected override onBack(): void {
    const { Id, RefineGrade = 0 } = this.hoMo._Info;
    if (!Id) return Toast.popTip(Lang.HO_TE_NOOPEN);
    if (RefineGrade <= 0) return Toast.popTip(Lang.HO_TE_NO_REFINE);
    // Every refinement is paid for: with a refinement of 3 and a price of 50 each, the question
    // names 150.
    const diamonds = RefineGrade * Conf.PyxBaseData.DelRefineNeedYuanbo;
    const isEnough = RoleModel.ins().getMoneyValue(MoneyType.RealYuanBao) >= diamonds;
    this.askBack(Lang.HEOR_HOLY_DEL_REFINE, diamonds, () => {
      if (isEnough) this.ask(() => HolyTempleCtrl.ins().delRefineHoly(Id));
      else Toast.popTip(Lang.HO_TE_DELREFINE_LACK);
    });
  }

  protected override refreshMeterial(): CostInfo[] | undefined {
    // After the last refinement there is no next row, so this gives `undefined` and the page shows
    // the weapon as finished.
    return nextRefine(this.hoMo._Info)?.NeedItems.map(({ ItemNo, ItemCnt }) => this.createExpend(ItemNo, ItemCnt));
  }

  protected override waitsFor(): string {
    const { RefineStar } = Conf.PyxBaseData;
    const { _Info: arm } = this.hoMo;
    // Missing stars are named before a missing grade, so the player sees one reason at a time.
    if ((arm.Streng ?? 0) < RefineStar) return StringUtils.format(Lang.HOLY_REFINE_STAR, RefineStar);
    // Without a next step the needed grade is 0, which leaves nothing to wait for.
    const { RoleGrade = 0 } = nextRefine(arm) ?? {};
    return this.isTooYoung(RoleGrade) ? StringUtils.format(Lang.HOLY_REFINE_GRADE, RoleGrade) : '';
  }

  private isTooYoung(grade: number) {
    // A grade equal to the needed one is enough.
    return RoleModel.ins().getAttrValue(RoleAttr.Grade) < grade;
  }

  private refined({ item_id, $arg: before }: Changed) {
    // A function, so that each call looks the weapon up anew and sees what the bag holds by then.
    const bag = BagModel.ins(), arm = () => bag.getBagInfoById(item_id);
    const isHigher = () => (arm()?.RefineGrade ?? 0) > (before.RefineGrade ?? 0);
    this.refreshView();
    // The answer may come before the bag has the new refinement. The page is free while it waits,
    // so it would not stay locked if that change never came; the lock returns just before the
    // effect.
    this.canClick = true;
    whenChanged(this, isHigher, bag.on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'), () => {
      this.canClick = false;
      this.playEffect(() => Vopen('HolyRefineSucView', before, arm()!));
    });
  }
}

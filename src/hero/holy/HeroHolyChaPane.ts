/*
 * Supplies what the temple's shared pane needs to raise a weapon's rarity: the cost, a preview of
 * the skill, the request and the way back. Both buttons end in `ask`, which locks the page until
 * an answer comes. A remoulding comes back through `onChangeHo`, which refreshes the page and
 * plays the effect; a reset comes back through `reHoly`, which shows the returned things. All of
 * it works on `hoMo._Info`, the weapon chosen at the moment.
 */
import type { pyx } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { Toast } from '../../ui/toast/Toast';
import { HeroHolyComPane } from './HeroHolyComPane';
import { HolyTempleCtrl } from './HolyTempleCtrl';
import type { Changed } from './HolyTempleModel';
import { HoTemCnf, HolyWork } from './HoTemCnf';
import { nextRare } from './steps';

/** Where the attributes begin below the skill. */
const BELOW_SKILL = 210;

/** Remoulds a holy weapon: a higher rarity, and with it a better skill. */
export class HeroHolyChaPane extends HeroHolyComPane {
  readonly type = HolyWork.REMOULD;
  protected readonly effect = 'shenbinggaizao';

  override onAdded(): void {
    const { btnStreng, btnBack, grpSkill, scroll } = this.ui;
    btnStreng.label = '改 造';
    btnBack.label = '重 生';
    grpSkill.visible = true;
    // `fitPaper` adds `scroll.top` to the height of the paper, so it has to be set before the
    // first refresh.
    scroll.top = BELOW_SKILL;
    super.onAdded();
    this.observe(this.hoMo.onChangeHo, this.remoulded);
    this.observe(this.hoMo.reHoly, (reply: pyx.S2c_Reset) => this.showReturned(reply.reward, Lang.HOLY_DEL_GAIZAO_TIP));
  }

  protected override onStreng(): void {
    // With no higher rarity, or with a cost that is short, no request goes out and the page stays
    // unlocked.
    if (nextRare(this.hoMo._Info) === undefined || this.ui.listMeterial.firstShort()) return;
    this.ask((id, before) => HolyTempleCtrl.ins().changeHo(id, before));
  }

  protected override onBack(): void {
    const { Id, Rare = 0 } = this.hoMo._Info;
    // A missing rarity counts as 0. A rarity without a row has nothing to reset, which the player
    // is told below.
    const row = Conf.PyxResetData[Rare];
    if (!Id) return Toast.popTip(Lang.HO_TE_NOOPEN);
    if (!row) return Toast.popTip(Lang.HO_TE_NOCHA);
    this.askBack(Lang.HEOR_HOLY_RESET, row.Diamond, () => {
      // The balance is read when he confirms, so diamonds spent while the question stood open are
      // counted.
      if (RoleModel.ins().getMoneyValue(MoneyType.RealYuanBao) < row.Diamond) return Toast.popTip(Lang.REAL_YUAN_BAO_NOT_ENOUGH);
      this.ask(() => HolyTempleCtrl.ins().reHoly(Id));
    });
  }

  protected override refreshMeterial(): CostInfo[] | undefined {
    const { _Info: arm } = this.hoMo;
    const rare = nextRare(arm);
    // `undefined` says that no step is left and hides the button; an empty list is a step that
    // costs nothing and keeps it.
    if (rare === undefined) return undefined;
    const { NeedItem } = HoTemCnf.remoulCnf(arm.ItemNo)[rare]!;
    return NeedItem ? [this.createExpend(NeedItem.ItemNo, NeedItem.Cnt)] : [];
  }

  /** The skill that the next rarity brings, or the best one. */
  protected override refSkill(arm: BagItemInfo): void {
    const { lab_title, labSkill, img_skill } = this.ui;
    const next = nextRare(arm);
    // Only the rarity is replaced, and in a new object, so the weapon itself stays as it is. If
    // `nextRare` gives 3, the skill for rarity 3 is shown; without a next one, the present skill.
    const { name, icon, words } = HoTemCnf.skillOf({ ...arm, ...(next !== undefined && { Rare: next }) });
    const when = next === undefined ? Lang.HOLY_SKILL_MAX : StringUtils.format(Lang.HOLY_CHA_RARE, HeroConfigsHelper.getRareName(next));
    lab_title.runs = TextFlow(`${name}${when}`);
    labSkill.text = words;
    img_skill.data = { icon };
  }

  private remoulded({ item_id, $arg: before }: Changed) {
    this.refreshView();
    // The weapon is looked up only when the effect has ended, while `before` still holds the state
    // from the event.
    this.playEffect(() => Vopen('HeroHolyChaSucView', before, BagModel.ins().getBagInfoById(item_id)!));
  }
}

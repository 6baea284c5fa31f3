/*
 * Shows one career's wheel at a time and asks for its next node to be lit. `career` says which
 * wheel is on show: tabs change it through show(), while events of the model redraw it through
 * refresh(). A tap on the light button changes nothing on the screen by itself; the wheel is drawn
 * again when the model reports new skill info, and isLighting carries the wish for an effect
 * across that wait. Changes of power are shown on their own path, from the role's attribute event.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { price } from '../../ui/cost/price';
import { FightNumChangeCom } from '../../ui/power/FightNumChangeCom';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { Toast } from '../../ui/toast/Toast';
import { GuildSkillCtrl } from './GuildSkillCtrl';
import { GuildSkillHelper } from './GuildSkillHelper';
import { type GuildSkillInfo, GuildSkillModel } from './GuildSkillModel';
import { GuildSkillSkin } from './GuildSkillSkin';
import { heroesOf } from './heroesOf';
import { attrsAt } from './wheel';

export interface CareerTab extends TabEntry {
  /** The career. */
  index: number;
}

const RULES = 54;
/** Below the top of the screen. */
const POWER_Y = 173;

// img_zmxf_{tanke,zhanshi,fashi,fuzhu}{1,2}_ysz_png
const tab = (index: number, redNo: number, picture: string): CareerTab =>
  ({ index, redNo, darkImg: `img_zmxf_${picture}2`, lightImg: `img_zmxf_${picture}1_ysz` });
/**
 * Career 1 must stay in the first row, since open() selects row 0 and shows career 1 together.
 */
const tabs = [tab(1, 10608, 'tanke'), tab(2, 10609, 'zhanshi'), tab(3, 10610, 'fashi'), tab(4, 10611, 'fuzhu')];

const powerNow = () => RoleModel.ins().getAttrValue(RoleAttr.CamAttackScore);
/**
 * The cast only satisfies the type check; the key is put together from the career's number at run
 * time.
 */
const nameOf = (career: number) => Lang[`HERO_CAREER${career}` as 'HERO_CAREER1'];

/** The guild's skills: a wheel for each career, whose nodes are lit one by one. */
export class GuildSkillView extends BaseWin<typeof GuildSkillSkin> {
  static override skin: object = GuildSkillSkin;
  private career = 1;
  private power = 0;
  /** The next change is the player's own light. */
  private isLighting = false;

  override initUI(): void {
    super.initUI();
    const { tabCarcerr, btnLight, btnReset, comTopView } = this.ui, model = GuildSkillModel.ins();
    comTopView.moneys = [MoneyType.Cash, MoneyType.TheForce];
    this.setBtnHelp(RULES);
    tabCarcerr.tapSound = SoundId.TAP;
    tabCarcerr.rows.replaceAll(tabs);
    this.addTouchList(tabCarcerr, ({ index }) => this.turnTo(tabs[index]!.index));
    this.addTouchEvent(btnLight, this.light);
    this.addTouchEvent(btnReset, () => Vopen('GuildSkillResetView', this.career));
    model.onEv('REFRESH_ALL_SKILL_INFO', this.refresh, this);
    // News of another career needs no redraw here: turning to it reads the model afresh.
    model.onEv('UPDATE_SKILL_INFO', ({ Career }: GuildSkillInfo) => Career === this.career && this.refresh(), this);
    HeroModel.ins().onEv('HERO_ADD_CHANGE', this.listHeroes, this);
    // Taken while the window is set up, so that showPower compares with the real power and not
    // with 0.
    this.power = powerNow();
    this.refreshOn(this.showPower, ...RoleModel.ins().on('ATTRS_CHANGED'));
  }

  /**
   * Calls show(1) itself, because turnTo would skip career 1 whenever that is already the current
   * one.
   */
  override open(): void {
    super.open();
    this.ui.tabCarcerr.selectedIndex = 0;
    this.show(1);
    GuildSkillCtrl.ins().requestAllCareerSkill();
  }

  private turnTo(career: number) {
    if (career !== this.career) this.show(career);
  }

  /**
   * Drops a pending effect, so that a late answer for the wheel just left cannot play it on the
   * one turned to.
   */
  private show(career: number) {
    this.career = career;
    this.isLighting = false;
    this.refresh();
    this.listHeroes();
  }

  private refresh() {
    const info = GuildSkillModel.ins().getCareerSkillInfo(this.career);
    if (!info) return;
    const { career, ui } = this, { Level, AttrLightPos } = info, most = GuildSkillHelper.getMaxLevel(career);
    // icon_zmxf_zhiye_{1..4}_png
    ui.imgCareer.source = `icon_zmxf_zhiye_${career}_png`;
    // Level 1 with position 1 is an untouched wheel with nothing to give back; level 1 at position
    // 2, or level 2 at position 1, shows the button.
    ui.btnReset.visible = ui.btnReset.inLayout = Level > 1 || AttrLightPos !== 1;
    this.showNodes(info);
    // A full wheel stands one level past the highest: with 20 levels it is at 21, and the texts
    // below cap it to (20/20).
    const isFull = Level > most, cost = GuildSkillHelper.getSpendCnfByLevel(Level, AttrLightPos);
    ui.lblMaxTip.visible = isFull;
    ui.grpMonery.visible = !isFull;
    // Force comes before cash, and light() asks for the first that is short in this row.
    if (cost) ui.costs.show([price('theforce', cost.ClubCash), price('cash', cost.Coin)]);
    const shown = Math.min(Level, most);
    ui.lblCareerSkill.text = StringUtils.format(Lang.GUILD_SKILL_CAREER, nameOf(career)) + StringUtils.format(Lang.LVCONDITION, shown);
    ui.lblLevel.text = `(${shown}/${most})`;
    ui.btnLight.enabled = !isFull;
  }

  /**
   * Takes the flag and clears it at once, so that a single redraw plays the effect and later ones
   * do not.
   */
  private showNodes({ Career, Level, AttrLightPos }: GuildSkillInfo) {
    const { ui } = this, showEffect = this.isLighting;
    this.isLighting = false;
    // With AttrLightPos 3, nodes 1 and 2 are lit, node 3 is the next to light and the rest are
    // neither. The skin needs a comSkillItem for every row of the table.
    GuildSkillHelper.getDataCnfsByCareer(Career).forEach((_, i) => {
      const AttrSeq = i + 1, node = ui[`comSkillItem${AttrSeq}` as 'comSkillItem1'];
      node.data = { Career, AttrSeq, Level, IsActivate: AttrSeq < AttrLightPos, IsReadAct: AttrSeq === AttrLightPos, showEffect };
    });
    // At level 3 and position 2, node 1 counts 3 times and node 2 only twice.
    const attrs = attrsAt(GuildSkillHelper.getDataCnfsByCareer(Career), Level, AttrLightPos);
    ui.listAttr.rows.replaceAll(Object.entries(attrs).map(([key, value]) => ({ key, value })));
  }

  private listHeroes() {
    const { listHero, scrHero } = this.ui;
    listHero.rows.replaceAll(heroesOf(this.career));
    scrHero.scrollX = 0;
  }

  /**
   * Sends nothing unless there is a price for the node, the player can pay it and the career is
   * not too far ahead of the lowest.
   */
  private light() {
    const { career } = this, model = GuildSkillModel.ins(), info = model.getCareerSkillInfo(career);
    if (!info || !GuildSkillHelper.getSpendCnfByLevel(info.Level, info.AttrLightPos)) return;
    if (this.ui.costs.firstShort()) return;
    const { LevelSpanLimit } = Conf.ClubSkillCnf;
    // With a limit of 3, level 10 over a lowest of 7 is refused, and the tip asks for 10 - 3 + 1 =
    // 8, the first level at which the gap is small enough.
    if (info.Level - model.getMinSkillLevel() >= LevelSpanLimit) {
      Toast.popTip(StringUtils.format(Lang.GUILD_SKILL_UPGRADE_TIPS, info.Level - LevelSpanLimit + 1));
      return;
    }
    this.isLighting = true;
    GuildSkillCtrl.ins().requestLightSkill(career);
  }

  private showPower() {
    const power = powerNow();
    if (this.power !== power) FightNumChangeCom.isShowNumChange(this.power, power, POWER_Y);
    this.power = power;
  }
}

/*
 * Shows the guild hall as a scrolling map and leads from its buildings into their windows. open()
 * notes which building is wanted and asks for the guild's info; the answer reaches onGuild, which
 * opens that building through its button just as a tap would. The relic war takes one step more:
 * its window opens in onRelic, once the war's model has answered. The wish to open something is
 * used up by the first answer.
 */
import { type Group, Picture } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { feature } from '../../framework/event/features';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GuildCtrl } from '../core/GuildCtrl';
import { GuildModel } from '../core/GuildModel';
import { GUILD_MC } from './buildings';
import { GuildCommonBtnView } from './GuildCommonBtnView';
import { GuildSkin } from './GuildSkin';
import { onEntranceClick } from './onEntranceClick';
import { relicWindow } from './relicWindow';

/** The middle of the map is seen first. */
const BEGIN_X = 525;
/**
 * Opens the relic building like type 3, but also sets isGuessing, which changes the window that
 * follows.
 */
const GUESS = 5;

const { SKILL, BOSS, DONATE, INFOMATION, SHOP, BOUNTY_BOSS, RELIC, ARMY } = GUILD_MC;
/** The building that opens by itself, by the type that the hall is opened with. */
const opening: Readonly<Record<number, string>> = { 1: BOSS.key, 2: DONATE.key, 3: RELIC.key, 4: BOUNTY_BOSS.key, [GUESS]: RELIC.key };

/** The hall of the player's guild: a map with eight buildings. */
export class GuildHallView extends BaseEuiView<typeof GuildSkin> {
  static override skin: object = GuildSkin;
  static override readonly openLevel = 1;
  static override readonly navMask = 9;
  static readonly onEntranceClick = onEntranceClick;

  private readonly buttons = new Map<string, GuildCommonBtnView>();
  /**
   * The running background animations, kept so that addBackground can remove them before it makes
   * new ones.
   */
  private effects: BaseUIEntity[] = [];
  private openType = 0;
  /** The war opens with its guesses. */
  private isGuessing = false;

  constructor(layer: Group | null = null) {
    super(layer ?? layers.UI_MAIN);
  }

  override initUI(): void {
    super.initUI();
    this.addBackground();
    // Also the order of drawing: where two buildings overlap, the later one lies on top.
    for (const building of [SKILL, BOSS, DONATE, INFOMATION, SHOP, BOUNTY_BOSS, RELIC, ARMY]) {
      const button = new GuildCommonBtnView(), [x, y] = building.posBuild;
      this.ui.grpBuildings.add(Object.assign(button, { x, y, name: building.key }));
      button.initView(building);
      this.buttons.set(building.key, button);
    }
    this.ui.scrollerBg.scrollX = BEGIN_X;
  }

  override open(openType = 0): void {
    super.open();
    // Noted before the request goes out, so that onGuild finds it when the answer comes.
    this.openType = openType;
    this.isGuessing = openType === GUESS;
    GuildCtrl.ins().sendGuildInfo();
  }

  protected override addEvents(): void {
    // Both events lead to the same method; as it clears openType, the second one opens nothing.
    for (const news of ['GUILD_INFO_CHANGE', 'GET_GUILD_INFO_BACK']) GuildModel.ins().onEv(news, this.onGuild, this);
    // The relic feature may not be there yet; then the hall does without its news.
    feature('GuildRelicModel')?.onEv('GET_MAIN_INFO_BACK', this.onRelic, this);
  }

  private onGuild() {
    // The lock of the relic building depends on the guild's grade, which may have changed with
    // this info.
    this.buttons.get(RELIC.key)?.levelUpRefreshFunc();
    const key = opening[this.openType];
    // Cleared before the building opens, or later guild news would open it again. Type 0 has no
    // entry in opening, so nothing happens then.
    this.openType = 0;
    if (key) this.buttons.get(key)?.openView();
  }

  /** The war has answered; only who asked from here goes in. */
  private onRelic(isWanted?: boolean) {
    const model = feature('GuildRelicModel');
    if (!isWanted || !model) return;
    // A guess goes straight to the rise window without arguments; otherwise relicWindow picks
    // window and arguments from the state of the war.
    const [name, args] = this.isGuessing ? (['GuildRelicRiseMainView', []] as const) : relicWindow({
      ...model.relicMainInfo, live: Conf.CClubLeagueBaseData.LiveCnt, isAfterBattle: !!model.isEndPreViewTime,
      hasRise: ActivateUtils.checkIsOpen(Func.RELIC_WAR),
    });
    // Holds for one opening: the next tap on the relic building takes the ordinary way.
    this.isGuessing = false;
    void Vmgr.openNamed(name, args);
  }

  private addBackground() {
    const { gp_Eff: group } = this.ui;
    for (const effect of this.effects) effect.removeSelf();
    const picture = (source: string, y = 0) => group.add(Object.assign(new Picture(source), { y }));
    const moving = (name: string) => createDB(name, 720, 780, group);
    // The order makes the depth: sky, a moving layer, the isles, then two more moving layers in
    // front.
    picture('guild_hall_sky_jpg');
    this.effects = [moving('zhanmengbeijing_yun1')];
    picture('guild_hall_isles_png');
    this.effects.push(moving('zhanmengbeijing_zhucheng2'), moving('zhanmengbeijing_zhucheng1'));
  }
}

/*
 * Keeps the display around a running battle in step with its fighters: a life bar for each side,
 * names and powers, and the damage total. The two sides are collected once in init, and each tick
 * works out their shares anew from those lists and hands them to the bars. Where the enemy has a
 * boss, his life alone fills the enemy bar, which is then split into layers with a count beside
 * it. Assists are in the lists from the start, and whether they count is decided at each
 * calculation.
 */
import { Conf } from '../../../framework/config/Conf';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { Attr } from '../../sim/attributes';
import type { EntityInfo } from '../../sim/entity/EntityInfo';
import { BaseFightUI } from './BaseFightUI';
import type { FightBar, FightBarColour } from './FightBar';
import { FightHudSkin } from './FightHudSkin';
import { infosOf } from './infosOf';

const BOSS_LAYERS = 5;
/** The last layer of a boss is red. */
const BOSS_COLOURS: readonly FightBarColour[] = ['red', 'orange', 'gold', 'blue', 'purple'];

/** The windows around a live battle: besides the common ones the life of both sides, and the damage that is counted. */
export class FightUIView extends BaseFightUI<typeof FightHudSkin> {
  static override skin: object = FightHudSkin;
  private sideA: readonly EntityInfo[] = [];
  private sideB: readonly EntityInfo[] = [];
  private boss: EntityInfo | undefined;
  private layers = 0;

  override initUI(): void {
    super.initUI();
    // It runs out towards the edge, as the other one does.
    this.ui.lifeB.mirrored = true;
  }

  override init(): void {
    super.init();
    const { lifeA, lifeB, hurtLabGroup } = this.ui, { entityMgr } = this._fightView.battle;
    // The lists hold the fighters' live infos, so later changes of life are seen without
    // collecting them again. A new battle needs a new init.
    this.sideA = infosOf(entityMgr.getOneSide(false), entityMgr.getAssistData(false));
    this.sideB = infosOf(entityMgr.getOneSide(true), entityMgr.getAssistData(true));
    this.boss = this.sideB.find(({ _isBoss }) => _isBoss);
    hurtLabGroup.visible = false;
    lifeB.colours = this.boss ? BOSS_COLOURS : ['red'];
    // The number of layers matches the number of colours above; without a boss there is a single
    // red layer.
    lifeB.layers = this.boss ? BOSS_LAYERS : 1;
    lifeA.reset(lifeOf(this.sideA));
    lifeB.reset(this.lifeOfEnemy());
    this.showLayers();
  }

  protected override setNameInfo(): void {
    super.setNameInfo();
    const { labName, labNameB, labPowerA, labPowerB } = this.ui, { nameA, nameB, fpA, fpB } = this._fightView.battle.data;
    const boss = this._fightView.battle.entityMgr.getBoss()?.info._heroId ?? 0;
    // Fills the label only if the parent left it empty, so a name already set there wins.
    labName.text ||= nameA ?? '';
    // A boss found in the monster table gives his own name; otherwise the name from the battle
    // data is used, and an empty text if there is none.
    labNameB.text = Conf.MonsterData[boss]?.Name ?? nameB ?? '';
    labPowerA.text = fpA ? CommonUtils.transNum(fpA) : '';
    labPowerB.text = fpB ? CommonUtils.transNum(fpB) : '';
  }

  override tick(ms: number): void {
    super.tick(ms);
    const { lifeA, lifeB } = this.ui;
    show(lifeA, lifeOf(this.sideA), ms);
    show(lifeB, this.lifeOfEnemy(), ms);
    // Asked after the bar has moved in this tick, so the label changes together with the layer.
    if (lifeB.layersLeft !== this.layers) this.showLayers();
  }

  /** A boss has the bar for himself. */
  protected lifeOfEnemy(): number {
    const { boss } = this;
    // Helpers do not count beside a boss: with 250 of 1000 left he gives 0.25, however many of
    // them still stand.
    return boss ? Math.max(0, boss._com._curHp) / boss.getAttribute_f(Attr.MaxHp) : lifeOf(this.sideB);
  }

  private showLayers() {
    const { lifeB, labLayers } = this.ui;
    this.layers = lifeB.layersLeft;
    labLayers.visible = !!this.boss;
    labLayers.text = `x${lifeB.layersLeft}`;
  }

  override onRunFight(): void {
    this._isFightStart = true;
    this.ui.btnPause.visible = true;
  }

  override stopTime(): void {
    this.ui.btnPause.visible = false;
  }

  override setSkipVisible(isVisible: boolean): void {
    this.ui.btnSkip.visible = isVisible;
  }

  override onDamageChange(total: number): void {
    this.showHurt(total);
  }

  override onEnemyDamage(total: number): void {
    this.showHurt(total);
  }

  private showHurt(total: number) {
    this.ui.hurtLabGroup.visible = total > 0;
    // Called for a total of 0 too, so the text is up to date even while its group is hidden. A
    // subclass can change the text by overriding this method alone.
    this.showBossHurt(total);
  }

  /** How much a boss has lost, or taken where he loses nothing. */
  protected showBossHurt(total: number): void {
    this.ui.labHurt.text = CommonUtils.transNum(Math.floor(total));
  }
}

function show(bar: FightBar, share: number, ms: number) {
  // The new share is set before the bar's time moves on, so this tick already works towards it.
  bar.setProgress(share);
  bar.tick(ms);
}

/** How much is left of all who fight or have fought. */
function lifeOf(side: readonly EntityInfo[]): number {
  let hp = 0, most = 0;
  for (let i = 0; i < side.length; i++) {
    const info = side[i]!;
    // An assist who waits is left out of both sums. With 500 of 1000, a fallen one at -50 of 1000
    // and a waiting one at 800 of 800, the share is 500 / 2000 = 0.25; once he joins it is 1300 /
    // 2800, about 0.46. So the share can rise without any healing.
    if (info._isAssist && !info._isJoinAssist) continue;
    hp += Math.max(0, info._com._curHp);
    most += info.getAttribute_f(Attr.MaxHp);
  }
  // An empty side, or one without any maximum, counts as no life left.
  return most ? hp / most : 0;
}

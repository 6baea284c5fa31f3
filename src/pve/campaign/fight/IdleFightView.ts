import type { Group } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { FightModel } from '../../../battle/flow/FightModel';
import type { Battle } from '../../../battle/sim/Battle';
import type { FightTeamData } from '../../../battle/sim/data/FightTeamData';
import { ParseFightData } from '../../../battle/sim/data/ParseFightData';
import type { EnemyEntry, StartRecord } from '../../../battle/sim/data/StartRecord';
import { FightConst } from '../../../battle/sim/FightConst';
import { FightType } from '../../../battle/sim/fightTypes';
import { FightView } from '../../../battle/view/FightView';
import { BaseFightUI } from '../../../battle/view/hud/BaseFightUI';
import { HeroModel } from '../../../hero/HeroModel';
import { BattleModel } from '../BattleModel';
import { CampaignHelper } from '../CampaignHelper';
import { CalmPort } from './CalmPort';

/** So many blows of all heroes their foes stand together. A boss stands more of them than others. */
const BLOWS = 7;
const BOSS = 3;
/** The heroes look around, and then walk on. */
const LOOK_MS = 700;
const WALK_MS = 2200;
/** How it lies on the screen: smaller than others, its whole width in the middle, from that height of the field on. */
const SCALE = 0.6;
const TOP = 530;
const MARGIN = (FightConst.STAGE_WIDTH / SCALE - FightConst.STAGE_WIDTH) / 2;

/** The battle behind the campaign's screen: the main line-up goes from foe to foe, and never ends. */
export class IdleFightView extends FightView {
  static override readonly fightType = FightType.IDLE;
  static override readonly hud = BaseFightUI;
  protected override readonly port = new CalmPort(this);

  constructor() {
    super(null, startOf());
    Object.assign(this, { scale: SCALE, x: MARGIN * SCALE, y: -TOP * SCALE });
    this._bgLayer.x = -MARGIN;
  }

  override initData(): void {
    super.initData();
    this.refreshOn(this.renew, ...FightModel.ins().on('EVENT_GET_ON_HERO'), ...BattleModel.ins().on('CAMPAIGN_CHANGE'));
  }

  /** It rests while nobody can see it. */
  protected override pass(ms: number): void {
    if (this.isSeen) super.pass(ms);
  }

  override get isSeen(): boolean {
    for (let one: Group | null = this; one; one = one.parent) if (!one.visible) return false;
    return super.isSeen;
  }

  /** Other heroes, or another land: it begins anew. Other foes come when these have fallen. */
  private renew() {
    const start = startOf(), { owarlist, battle_bg } = this.startRecord;
    const isSame = battle_bg === start.battle_bg && JSON.stringify(owarlist) === JSON.stringify(start.owarlist);
    if (!isSame) this.nextFightStart(start);
  }

  /** The heroes lose no hit points, and need no bars for them. */
  protected override teamsOf(...battle: Parameters<FightView['teamsOf']>): FightTeamData {
    const data = super.teamsOf(...battle);
    return { ...data, teamA: data.teamA.map((one) => ({ ...one, hideBar: 1 })) };
  }

  /** Nothing comes before it, and nobody casts rage skills in it. */
  protected override setFightStartView(): void {}

  protected override async loadArt(battle: Battle): Promise<void> {
    const { teamA, teamB } = battle.data;
    await Promise.all([this.bodies.load(battle), ...[...teamA, ...teamB].map((one) => this.art.preloadOne(one))]);
  }

  protected override loadAllHeroComplete(): void {
    this.onStartEffComplete();
  }

  override onFightFinish(): void {
    const { battle } = this;
    battle.loop.getTween(this).wait(LOOK_MS).call(() => void this.walkOn(battle));
  }

  private async walkOn(battle: Battle) {
    const foes = ParseFightData.createEnemyTeamByList(startOf().ewarlist, {});
    await Promise.all(foes.map((one) => this.art.preloadOne(one)));
    if (this.battle !== battle || battle.isEnd) return;
    battle.nextRound(foes, WALK_MS);
    this.bodies.dropGone();
    await this.bodies.load(battle);
  }
}

/** The main line-up against those who stand in the level that is due. They are as strong as it takes to last a while. */
function startOf(): StartRecord {
  const { foes, currLevelId } = BattleModel.ins(), { owarlist } = FightModel.ins().fightFormation, { heroInfo } = HeroModel.ins();
  const ack = owarlist.reduce((sum, { id }) => sum + (heroInfo[id]?.attr['Ack'] ?? 0), 0);
  const weight = ({ is_boss }: (typeof foes)[number]) => (is_boss ? BOSS : 1), all = foes.reduce((sum, foe) => sum + weight(foe), 0);
  return {
    battle_type: FightType.IDLE,
    battle_bg: CampaignHelper.getLevelCnf(currLevelId)?.Back ?? CampaignHelper.getChapterCnfByLevelId(currLevelId)?.Back ?? '',
    owarlist: owarlist.map(({ id, pos }) => ({ hero_id: id, pos })),
    // Nobody comes while there is nobody to meet him.
    ewarlist: ack ? foes.map((foe): EnemyEntry => {
      const { Modle = '', Camp = 0, Career = 0 } = Conf.MonsterData[foe.no] ?? {}, hp = Math.ceil((BLOWS * ack * weight(foe)) / all);
      return { ...foe, modle: Modle, camp: Camp, career: Career, i_attr: [{ key: 'MaxHp', value: hp }, { key: 'Ack', value: 1 }] };
    }) : [],
  };
}

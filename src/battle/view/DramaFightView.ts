/*
 * Runs a battle by a table of commands. Opening the view makes an empty battle, hands the table to
 * the drama and asks for the first command; the handlers below then act on the fighters, the
 * camera zoom, the sounds and the speech tips. Some ask for the next command at once, some pass
 * that on to a callback, such as the end of loading or of a dialog, and some do not ask at all.
 * Time and drawing come from the base view, whose picture is enlarged after each drawn frame.
 */
import type { DramaFightData } from '../../../build/types/tables';
import { frames, type Group, Random, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vmgr, Vready } from '../../framework/view/ViewMgr';
import { Lock } from '../../main/bottom/lock';
import { GuideConfigsHelp } from '../../main/guide/GuideConfigsHelp';
import { Battle } from '../sim/Battle';
import { NoSkillAlComponent } from '../sim/component/NoSkillAlComponent';
import { State } from '../sim/component/StateMachineComponent';
import type { FightEntityData } from '../sim/data/FightTeamData';
import { ParseFightData } from '../sim/data/ParseFightData';
import type { StartRecord } from '../sim/data/StartRecord';
import { DramaCommand, type DramaStage } from '../sim/drama/DramaCommand';
import type { BaseEntity } from '../sim/entity/BaseEntity';
import { SkillType } from '../sim/entity/EntityInfo';
import { FightConst } from '../sim/FightConst';
import type { FightBody } from './field/FightBody';
import { DramaTipsComponent } from './field/DramaTipsComponent';
import { Storm } from './field/Storm';
import { FightView } from './FightView';
import { DramaFightUI } from './hud/DramaFightUI';

/** The story goes the same way each time. */
const SEED = 20;
const TIP_MS = 2000;
const CLEAR_MS = 3200;
const Track = { STORY_BATTLE: 1, SKIP_DRAMA: 33 } as const;
/** How near one looks, at what height of the field, and where that lies on the screen. */
const Look = { TALK: 1.4, FIGHT: 1.28, WIDE: 1.1 } as const;
const LOOK_MS = 900;
const LOOK_AT = 850;
const LOOK_FROM = 770;

const numbersIn = (text = '') => text.split(',').map(Number);
/**
 * Side 1 is team A; anything else, a missing side too, counts as B.
 */
const isB = (side: number | undefined) => side !== 1;

/** Shows a layer of the field from nearer. */
function enlarge(layer: Group, zoom: number) {
  const half = FightConst.STAGE_WIDTH / 2;
  layer.scale = zoom;
  // The middle of the stage stays where it is, and the rest moves away from it by the zoom.
  layer.x = half + (layer.x - half) * zoom;
  // At zoom 1.28 a layer at y 0 goes to 770 - 850 * 1.28 = -318, so that its point at height 850
  // lands on -318 + 1088 = 770. The result depends on where the layer was, so it has to be put
  // back before it is enlarged again.
  layer.y = LOOK_FROM + (layer.y - LOOK_AT) * zoom;
}

/** The opening battle, before a player has a role. Nobody in it decides anything: it goes by commands. */
export class DramaFightView extends FightView implements DramaStage {
  static override readonly fightType = 102;
  static override readonly lock = Lock.STORY;
  readonly isReplace = false;
  private readonly drama = new DramaCommand(this);
  private readonly storm = new Storm();
  private readonly tips = new Map<FightBody, DramaTipsComponent>();
  private readonly eye = { zoom: Look.FIGHT as number };
  /**
   * The zoom that the eye is on its way to, which differs from eye.zoom while the tween runs.
   */
  private lookedAt: number = Look.FIGHT;

  constructor(parent: Group | null, start: StartRecord = {}, readonly cfg?: unknown) {
    // The empty display record keeps the base constructor from looking one up for the start
    // record.
    super(parent, start, {});
  }

  override open(start: StartRecord = {}, _cfg?: unknown): void {
    super.open(start);
  }

  // The beginning

  override initUI(): void {
    super.initUI();
    // This has to follow super.initUI, which sets the speed that the player chose for other
    // battles.
    this.setTimeScale(1);
    this._uiContainer.add(this.storm, 0);
  }

  override initData(): void {
    super.initData();
    call('PHPReportAPI.track', Track.STORY_BATTLE);
  }

  protected override setFightUI(): DramaFightUI {
    return new DramaFightUI(this);
  }

  protected override setFightData(): void {
    // Frames pass and are drawn before the first team is loaded, and both read this.battle. The
    // empty one serves until the Enter command shows the next.
    this.battle = this.battleOf([], []);
    this._bgLayer.init(this.battle.mapId);
    // Nobody waits for it later.
    void viewCode.load('GuideFightDialogView').catch(() => {});
    this.drama.init(Conf.DramaFightData);
    this.drama.dealCommand();
  }

  private battleOf(teamA: FightEntityData[], teamB: FightEntityData[]): Battle {
    const none = { ownElfs: [], enemyElfs: [], ownMagics: [], enemyMagics: [], fpA: 0, fpB: 0 };
    const data = { mapId: GuideConfigsHelp.commonCnf.DramaBg, teamA, teamB, ...none };
    return new Battle(data, { random: new Random(SEED), fightType: this.getFightType(), port: this.port });
  }

  private teamOf(ids: readonly number[], isB: boolean): FightEntityData[] {
    // Ids without a row in the table drop out, so the team may be shorter than the list, or empty.
    return ParseFightData.createTeamByConfig(ids.flatMap((id) => Conf.guideFightConf[id] ?? []), isB);
  }

  protected override loadAllHeroComplete(): void {
    // The pictures before the battle have lain over it until now.
    Vmgr.getView('CreateRoleStoryView')?.leave();
    super.loadAllHeroComplete();
  }

  /** The story begins without a sign. */
  protected override setFightStartView(): void {}

  protected override onEntranceComplete(): void {
    // No start effect was prepared whose end could begin the battle, so the end of the entrance
    // does it.
    this.onStartEffComplete();
  }

  protected override runFight(): void {
    super.runFight();
    this.NALComponents();
    // This is the next command after Enter, which had to wait for loading and entrance.
    this.drama.dealCommand();
  }

  protected override pass(ms: number): void {
    super.pass(ms);
    // An unseen frame is not drawn, so the layers would not be put back, and enlarging them again
    // would add up.
    if (!this.isSeen) return;
    const { eye: { zoom }, battle: { camera } } = this, half = FightConst.STAGE_WIDTH / 2;
    // The tips learn which stretch of the field is on the screen. At zoom 1.25 it reaches 1 / 1.25
    // = 0.8 of half the stage width to each side of the middle.
    for (const tip of this.tips.values()) tip.draw(camera.x + half - half / zoom, camera.x + half + half / zoom);
    this.storm.draw(ms);
    this._bgLayer.x = this._bgLayer.y = 0;
    enlarge(this._bgLayer, zoom);
    // The base has just set these layers anew from camera and shake, so each frame enlarges them
    // from their plain places.
    for (const one of this.moving) enlarge(one, zoom);
  }

  /** Goes nearer, or farther away. */
  private look(zoom: number) {
    // Comparing with the goal and not with the present zoom lets a repeated order leave the
    // running tween alone.
    if (zoom === this.lookedAt) return;
    this.lookedAt = zoom;
    // Otherwise the former tween and the new one would both write the zoom.
    Tween.stop(this.eye);
    Tween.of(this.eye).to({ zoom }, LOOK_MS, 'sineInOut');
  }

  // Who acts

  NALComponents(): void {
    for (const entity of this.battle.entityMgr.getAllEntitys()) {
      entity.removeComponent('ai');
      entity.stopMove();
    }
  }

  addNSAIComponents(): void {
    // Those who arrive later get the same component in addOneHeroComplete.
    for (const entity of this.battle.entityMgr.getAllEntitys()) entity.addComponent(NoSkillAlComponent);
  }

  /** Who stands there; the story goes on without one who is gone. */
  private fighterAt(side: number | undefined, place: number | undefined): BaseEntity | undefined {
    const fighter = this.battle.entityMgr.getEntityByPos(place ?? 0, isB(side));
    // A dead fighter counts as nobody, even where the battle still finds him at his place.
    if (fighter && !fighter.info._isDied) return fighter;
    // The test of the whole story looks for lines that begin with these words, here and in say.
    console.info(`The story: nobody stands at ${side},${place}`);
    return undefined;
  }

  // Commands

  onCommandEnter({ Array1 = [], Array2 = [] }: DramaFightData): void {
    // The story rests until the battle is loaded and has made its entrance; then runFight asks for
    // the next command.
    this.show(this.battleOf(this.teamOf(Array1, false), this.teamOf(Array2, true)));
  }

  onCommandDialog({ Dialog = [] }: DramaFightData): void {
    const goOn = () => this.drama.dealCommand();
    // The dialog is given goOn to call. Where no view comes of it, goOn is called here, or the
    // story would stand still.
    void Vready('GuideFightDialogView', Dialog, goOn, this, true).then((view) => view ?? goOn());
  }

  onCommandDialog1({ Dialog: [step = 0] = [], Time }: DramaFightData): void {
    const row = GuideConfigsHelp.getStepCnf(step);
    if (!row) return this.drama.dealCommand();
    // For who has time to speak.
    if (Time && Time >= TIP_MS) this.look(Look.TALK);
    // The tip has a time of its own: a row with 0 or none shows it for 2000 ms, however long the
    // command itself lasts.
    this.say(row.coordinate?.heroNo ?? 0, row.rookieDesc ?? '', row.time || TIP_MS);
    // This happens whether or not the speaker was found, so a missing one costs only his words.
    this.drama.goOn(Time);
  }

  private say(heroNo: number, text: string, ms: number) {
    const speaker = this.battle.entityMgr.getAllEntitys().find(({ info }) => info._heroId === heroNo);
    const body = speaker && this.bodies.of(speaker);
    if (!body) return console.info(`The story: ${heroNo} is not there to speak`);
    let tip = this.tips.get(body);
    // Each body keeps one tip, made at its first words and used again for the next ones.
    if (!tip) this.tips.set(body, (tip = this._floatLayer.add(new DramaTipsComponent(body))));
    tip.showTips(text, ms);
  }

  onCommandMusic({ Skill }: DramaFightData): void {
    SoundMgr.ins().playSoundById(Number(Skill));
    this.drama.dealCommand();
  }

  onCommandOffMusic({ Skill }: DramaFightData): void {
    SoundMgr.ins().stopSoundById(Number(Skill));
    this.drama.dealCommand();
  }

  onCommandSkill({ Skill }: DramaFightData): void {
    // The text '1,5,100101,1' means side 1, place 5, skill 100101 and type 1.
    const [side, place, skillId = 0, type = 0] = numbersIn(Skill), fighter = this.fighterAt(side, place);
    if (!fighter) return;
    // An order goes before what the fighter is doing, so the running skill is broken off first.
    fighter.skill.interrCurSkill();
    fighter.skill.runSkill(skillId, type, false);
    this.look(type === SkillType.RAGE ? Look.WIDE : Look.FIGHT);
    // After the great one the sky is clear.
    if (type === SkillType.RAGE) this.storm.calm(CLEAR_MS);
  }

  onCommandAITarget({ AITarget }: DramaFightData): void {
    const [side, place, targetSide, targetPlace] = numbersIn(AITarget), fighter = this.fighterAt(side, place);
    // With '2,4,1,1' the fighter at place 4 of B aims at place 1 of A. A target place that is 0 or
    // missing, or where nobody stands, takes the set target away.
    if (fighter) fighter.info._specAITarget = (targetPlace && this.fighterAt(targetSide, targetPlace)) || null;
  }

  onCommandAddHero({ AddHero }: DramaFightData): void {
    const [side, id = 0] = numbersIn(AddHero), [record] = this.teamOf([id], isB(side));
    // Nobody will be loaded, so addOneHeroComplete will not come and the story has to be moved on
    // here.
    if (!record) return this.drama.dealCommand();
    const entity = this.addHero(record, isB(side)), { info } = entity;
    // Places count from 1 and the tables from 0, so _posId must be a place that the table has.
    const { x, y } = (info._isMonster ? FightConst.B_POS : FightConst.A_POS)[info._posId - 1]!;
    entity.removeComponent('ai');
    // The table gives places as seen from the camera. With the camera at 300, a place at 100
    // becomes 400 on the field.
    entity._x = x + info._twinOffx + this.battle.camera.x;
    entity._y = entity._ry = y;
  }

  protected override addOneHeroComplete(entity: BaseEntity): void {
    // By now the body is loaded, which the light below needs, and the story has waited for it.
    entity.state?.changeState(State.STAND);
    this.getEffect(entity);
    entity.addComponent(NoSkillAlComponent);
    this.drama.dealCommand();
  }

  /** Light falls on who arrives. */
  getEffect(entity: BaseEntity): void {
    const place = this.bodies.of(entity)?._effLocalBackLayer;
    if (place) playOnce(place, { dbName: 'chuzhanguanghuan', aniName: 'effect', y: -3 });
  }

  onCommandPreloadDB({ AddHero }: DramaFightData): void {
    const [side, id = 0] = numbersIn(AddHero), [record] = this.teamOf([id], isB(side));
    // The next command comes from preloadDBComplete once the art is there; without a record it is
    // asked for at once.
    if (record) this.preloadDb(record);
    else this.drama.dealCommand();
  }

  protected override preloadDBComplete(): void {
    this.drama.dealCommand();
  }

  onCommandFinish(): void {
    // The script decides the outcome: 1 is a victory of the player's side, whoever still stands.
    this.battle.onFightFinish(1);
  }

  // The end

  override onFightFinish(): void {}

  override onFightEnd(result: number): void {
    super.onFightEnd(result);
    // The end can come from within a step of the battle, while pass still has to draw that frame.
    // Closing waits until it is over.
    frames.nextFrame(() => Vclose(this));
  }

  /** The player has seen enough. */
  override closeSelf(): void {
    // The true arrives in close as isSkipped, which has the skipping counted.
    Vclose(this, true);
  }

  /** The story goes on with who the player will be. */
  override close(isSkipped = false): void {
    // The drama stops before super.close clears the field that its commands work on.
    this.drama.stop();
    super.close();
    // The tips and the eye have tweens of their own, which super.close does not know.
    for (const tip of this.tips.values()) Tween.stop(tip);
    Tween.stop(this.eye);
    this.storm.stop();
    if (isSkipped) call('PHPReportAPI.track', Track.SKIP_DRAMA);
    Vclose('GuideFightDialogView');
    Vmgr.showBasic('CreateRoleStoryView', 2);
  }
}

/*
 * Plays battles drawn from a seed, with the choices taken first from the address and then from the
 * buttons. A new choice runs through fight, which closes both views, writes the shared TestConfig
 * and opens a fresh SeedFightView. A second battle can run in SecondFightView, and changeBattle
 * swaps which of the two is in front. The field view names the front one; its result alone reaches
 * the banner and the host page.
 */
import { assets, host, type Parts } from '../../engine';
import { drawSetup, type Foe } from '../../../sandbox/battle/draw';
import { FightModel } from '../../battle/flow/FightModel';
import { TestConfig } from '../../battle/sim/TestConfig';
import { fillConf } from '../../framework/config/Conf';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { full, onPicture } from '../../ui/kit/look';
import { Page } from './Page';
import { SecondFightView } from './SecondFightView';
import { SeedFightView, type Tried } from './SeedFightView';

/**
 * Fetched as bytes and poured into the configuration by load.
 */
const TABLES = ['fight/a_skill_conf.cfg', 'fight/a_buff_conf.cfg'];
const BATTLE_SECONDS = 90;

/**
 * Kept as text so that they compare directly with the words of the address; Number turns them into
 * a factor where one is needed.
 */
const SPEEDS = ['1', '2', '4'];
/** What the choices are called, by the words of the address. */
const foes = { any: '随机', heroes: '英雄', monsters: '怪物', boss: '首领' };
/**
 * The keys stand in the address and go to the view, the values go on the button. The first key is
 * the default and leaves the skill test off.
 */
const tries = { all: '全技', common: '普攻', skill: '技能', rage: '怒技' };

const button = { is: 'InkButton', width: 78, height: 42 } as const;

const skin = {
  place: { is: 'Group', ...full },
  gpWinner: { is: 'Group', left: 0, right: 0, midY: -160, height: 96, visible: false, parts: {
    imgBack: { is: 'Picture', ...full, source: 'kit/notice' },
    labWinner: { is: 'Label', ...onPicture.title, size: 48, midX: 0, midY: 0 },
  } },
  labSeed: { is: 'Label', ...onPicture.note, left: 14, top: 440 },
  buttons: { is: 'Group', left: 8, top: 470, column: { gap: 2 }, parts: {
    btnNext: { ...button, label: '下局' },
    btnFoe: { ...button, label: foes.any },
    btnSpeed: { ...button, label: 'x1' },
    btnRage: { ...button, label: '常怒' },
    btnSkill: { ...button, label: tries.all },
    btnTwo: { ...button, label: '两局' },
    btnSkip: { ...button, label: '跳过' },
  } },
} satisfies Parts;

/**
 * Read once when the module loads; later changes of the address have no effect on it.
 */
const query = new URLSearchParams(location.search);
/**
 * A missing or unknown word falls back to the first: `speed=3` is not among the speeds and gives
 * '1'.
 */
const chosen = <T extends string>(key: string, words: readonly T[]) => words.find((word) => word === query.get(key)) ?? words[0]!;
/**
 * The next word, going round at the end: after '4' comes index 3 % 3 = 0, which is '1'.
 */
const after = <T>(words: readonly T[], word: T) => words[(words.indexOf(word) + 1) % words.length]!;
/**
 * Keys come in the order they are written, which makes that the order a button steps through.
 */
const wordsOf = <T extends object>(words: T) => Object.keys(words) as (keyof T & string)[];

/**
 * The battle of a seed: `?page=battle&seed=7`; with `&at=12` as it is after 12 seconds. What the buttons choose can stand
 * there too: `&foe=boss&speed=4&rage=1&skill=common&two=1&skip=1`.
 */
export class BattlePage extends Page<typeof skin> {
  static override skin = skin;
  /** It fills the screen. */
  override readonly isWide = true;
  private seed = Number(query.get('seed') ?? 7);
  private speed = chosen('speed', SPEEDS);
  private foe = chosen('foe', wordsOf(foes));
  private tried: Tried = chosen('skill', wordsOf(tries));
  /**
   * Presence alone counts, so `rage=0` turns it on as well. The same goes for `two` and `skip`.
   */
  private isRaging = query.has('rage');
  /** The one in front. */
  private view: SeedFightView | undefined;

  /** The tables that only battles need, and what lies around the field. */
  static async load() {
    // View code first, then the tables one after another, each awaited before the next is fetched.
    await viewCode.load('FightView');
    for (const table of TABLES) await fillConf(await assets.fetch(table, 'bytes'));
  }

  protected override addEvents(): void {
    const { btnNext, btnFoe, btnSpeed, btnRage, btnSkill, btnTwo, btnSkip } = this.ui;
    this.addTouchEvent(btnNext, () => this.fight(this.seed + 1));
    // The second argument exists for its side effect: arguments are evaluated before the body
    // runs, so fight already reads the new choice from the field.
    this.addTouchEvent(btnFoe, () => this.fight(this.seed, (this.foe = after(wordsOf(foes), this.foe))));
    this.addTouchEvent(btnRage, () => this.fight(this.seed, (this.isRaging = !this.isRaging)));
    this.addTouchEvent(btnSkill, () => this.fight(this.seed, (this.tried = after(wordsOf(tries), this.tried))));
    this.addTouchEvent(btnTwo, () => this.changeBattle());
    this.addTouchEvent(btnSkip, () => this.view?.skipFight());
    this.addTouchEvent(btnSpeed, () => {
      this.setSpeed(after(SPEEDS, this.speed));
      // setSpeed reaches the model but not the layers of views already open, so both battles are
      // scaled here, the hidden one too.
      for (const type of [SeedFightView, SecondFightView]) type.ins()?._UILayer.setTimeScale(Number(this.speed));
    });
    // Before the first fight, so that the model has its time scale when the view opens.
    this.setSpeed(this.speed);
    this.fight(this.seed);
    if (query.has('two')) this.changeBattle();
  }

  protected override leftStage(): void {
    super.leftStage();
    this.closeAll();
    // TestConfig is shared by the whole program; without this reset the next battle elsewhere
    // would inherit the test settings.
    Object.assign(TestConfig, { isTest: false, skillTest: false, rageSkill: false, time: 0 });
  }

  private closeAll() {
    Vclose(SecondFightView);
    Vclose(SeedFightView);
  }

  /**
   * Keeps the field, the button and the model in step.
   */
  private setSpeed(speed: string) {
    this.speed = speed;
    this.ui.btnSpeed.label = `x${speed}`;
    FightModel.ins().fightTimeScale = Number(speed);
  }

  /** Begins anew, as it is chosen. */
  private fight(seed: number, _choice?: unknown) {
    const { ui: { labSeed, btnFoe, btnRage, btnSkill, btnTwo }, foe, tried, isRaging } = this;
    // Old battles go before TestConfig changes, so they do not run on under the new settings.
    this.closeAll();
    this.seed = seed;
    labSeed.text = `${seed}`;
    btnFoe.label = foes[foe];
    btnSkill.label = tries[tried];
    btnRage.greyed = !isRaging;
    // closeAll has taken away the second battle as well, so the button offers to start one again.
    btnTwo.label = '两局';
    // Either restriction makes it a test: with 'common' and no rage, isTest and skillTest are true
    // and rageSkill is false.
    const isTest = isRaging || tried !== 'all';
    Object.assign(TestConfig, { isTest, skillTest: tried !== 'all', rageSkill: isRaging, time: BATTLE_SECONDS });
    this.open(SeedFightView, seed);
  }

  private open(type: typeof SeedFightView, seed: number) {
    const { foe, tried, ui: { place, gpWinner, labWinner } } = this;
    // 'any' is a word of this page and not a Foe, so it is passed on as undefined.
    const { start, display, heroes } = drawSetup(seed, {}, foe === 'any' ? undefined : (foe satisfies Foe));
    gpWinner.visible = false;
    const view = (this.view = Vopen(type, start, display, heroes, place, tried)!);
    view.stillAt = Number(query.get('at') ?? 0);
    view.isSkipped = query.has('skip');
    view.came = (state) => {
      // The battle behind may still report; its state must not overwrite the banner of the one in
      // front.
      if (this.view !== view) return;
      // Who measures the page from outside waits for it.
      host.page['battleIs'] = state;
      // Every state but 'won' sets the words for the right side, even 'running', but the banner is
      // hidden then.
      labWinner.text = state === 'won' ? '左方获胜' : '右方获胜';
      gpWinner.visible = state !== 'running';
    };
  }

  /** A second battle takes the screen; from then on they take turns. */
  private changeBattle() {
    // The first press finds no second view and opens one with the next seed, 8 beside 7. Later
    // presses only swap the two.
    const first = SeedFightView.ins(), second = SecondFightView.ins();
    this.ui.btnTwo.label = '换局';
    if (!second) return this.open(SecondFightView, this.seed + 1);
    this.view = this.view === second ? first : second;
    // The banner is shared and may still show the result of the battle that is leaving the front.
    this.ui.gpWinner.visible = false;
    this.view!.cutOutFight(false);
    // The manager is given a class, so the class of whichever view is now in front is read from
    // the instance.
    Vmgr.setTop(this.view!.constructor as typeof SeedFightView);
  }
}

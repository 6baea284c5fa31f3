import { assets, type Parts } from '../../engine';
import { drawSetup } from '../../../sandbox/battle/draw';
import { fillConf } from '../../framework/config/Conf';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { full, onPicture, small } from '../../ui/kit/look';
import { Page } from './Page';
import { SeedFightView } from './SeedFightView';

const TABLES = ['fight/a_skill_conf.cfg', 'fight/a_buff_conf.cfg'];
const SPEEDS = [1, 2, 4];

const skin = {
  place: { is: 'Group', ...full },
  buttons: { is: 'Group', left: 16, bottom: 330, row: { gap: 12 }, parts: {
    btnNext: { is: 'BlueButton', ...small, label: '下一局' },
    btnSpeed: { is: 'BlueButton', ...small, width: 90, label: 'x1' },
    btnSkip: { is: 'BlueButton', ...small, width: 110, label: '跳过' },
  } },
  labSeed: { is: 'Label', ...onPicture.note, left: 20, bottom: 400 },
} satisfies Parts;

const query = new URLSearchParams(location.search);

/** The battle of a seed: `?page=battle&seed=7`; with `&at=12` as it is after 12 seconds. */
export class BattlePage extends Page<typeof skin> {
  static override skin = skin;
  /** It fills the screen. */
  override readonly isWide = true;
  private seed = Number(query.get('seed') ?? 7);
  private speed = 1;
  private view: SeedFightView | undefined;

  /** The tables that only battles need, and what lies around the field. */
  static async load() {
    await viewCode.load('FightView');
    for (const table of TABLES) await fillConf(await assets.fetch(table, 'bytes'));
  }

  protected override addEvents(): void {
    const { btnNext, btnSpeed, btnSkip } = this.ui;
    this.addTouchEvent(btnNext, () => this.fight(this.seed + 1));
    this.addTouchEvent(btnSkip, () => this.view?.skipFight());
    this.addTouchEvent(btnSpeed, () => {
      this.speed = SPEEDS[(SPEEDS.indexOf(this.speed) + 1) % SPEEDS.length]!;
      btnSpeed.label = `x${this.speed}`;
      this.view?.setTimeScale(this.speed);
    });
    this.fight(this.seed);
  }

  protected override leftStage(): void {
    super.leftStage();
    Vclose(SeedFightView);
  }

  private fight(seed: number) {
    const { labSeed, place } = this.ui, { start, display, heroes } = drawSetup(seed);
    this.seed = seed;
    labSeed.text = `${seed}`;
    Vclose(SeedFightView);
    this.view = Vopen(SeedFightView, start, display, heroes, place);
    this.view!.setTimeScale(this.speed);
    this.view!.stillAt = Number(query.get('at') ?? 0);
  }
}

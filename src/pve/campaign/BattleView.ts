import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { BattleSkin } from './BattleSkin';

const MUSIC = 2;
const CAMPAIGN = 1;
const FIGURE = 1;
const SIZE = 0.95;
/** Where the heroes of the line-up stand, those behind first. */
const PLACES = [[200, 170], [420, 170], [90, 300], [310, 300], [530, 300]] as const;

/** The campaign: from here the heroes set out. */
export class BattleView extends BaseEuiView<typeof BattleSkin> {
  static override skin: object = BattleSkin;
  static override readonly openLevel = 1;
  static override readonly navMask = 9;
  override bgSoundId = MUSIC;

  constructor() {
    super(layers.UI_MAIN);
  }

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnFight, () => FightCtrl.ins().openFight(CAMPAIGN));
    this.addTouchEvent(this.ui.btnHook, () => Vopen('FastHookView'));
  }

  override addModelEvents(): void {
    FightModel.ins().onEv('EVENT_GET_ON_HERO', this.showHeroes, this);
    this.showHeroes();
  }

  private showHeroes() {
    const { grpHeroes } = this.ui;
    grpHeroes.clear();
    HeroModel.ins().lineUp.slice(0, PLACES.length).forEach(({ HeroNo }, i) => {
      const [x, y] = PLACES[i]!;
      const model = Conf.HeroData[HeroNo]?.Modle;
      // Nobody breathes in step with the others.
      const figure = { dbName: model, dbType: FIGURE, aniName: 'loading', timeScale: 0.88 + i * 0.06 };
      if (model) createDB(figure, x, y, grpHeroes, SIZE, SIZE);
    });
  }
}

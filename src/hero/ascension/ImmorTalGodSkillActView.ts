/*
 * Lists a hero's skills as a god and, while his rank is GOD, offers the half ascension in the same
 * window. Opening leaves halfGodPopParam in HeroRareModel, and a rank change that names him closes
 * the window. ImmorTalTaskView needs that parameter to play the waking and open the result, so it
 * must outlive the window after a success.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { across, onPaper } from '../../ui/kit/look';
import { HeroModel } from '../HeroModel';
import { HeroRareModel, type RareChange } from '../rare/HeroRareModel';
import { godSkills } from './godSkills';
import { GOD } from './ranks';

/** With what the half ascension costs, and without it. */
const [TALL, LOW] = [708, 410];

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: TALL, title: '元神神技', parts: {
      list: { is: 'List', rowClass: 'GodSkillRow', ...across, top: 90, reuse: false, column: { gap: 12 } },
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 388, text: '激活元神后领悟第一式神技，并开启飞升' },
      upRareCom: { is: 'HeroUpRareCom', midX: 0, bottom: 30, scale: 0.92 },
    },
  },
} satisfies Parts;

/** What a hero can do as a god. Until he is half immortal, he can become it here. */
export class ImmorTalGodSkillActView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private hero!: HeroItemInfo;
  private hasRisen = false;

  override initUI(): void {
    super.initUI();
    this.observe(HeroRareModel.ins().postHeroRareChange, this.rose);
    this.refreshOn(this.refresh, ...HeroModel.ins().on('HERO_PROP_CHANGE'));
  }

  override open(hero: HeroItemInfo): void {
    super.open();
    this.hero = hero;
    this.hasRisen = false;
    if (hero.Rare === GOD) HeroRareModel.ins().halfGodPopParam = [hero.Id, {}, true, ''];
    this.refresh();
  }

  /**
   * Closed without a rise, the parameter goes back to null; otherwise ImmorTalTaskView could take
   * a later rank change for one that was started here.
   */
  override close(): void {
    super.close();
    if (!this.hasRisen) HeroRareModel.ins().halfGodPopParam = null;
  }

  /**
   * A property change can call this before open has set a hero, hence the early return. At rank
   * GOD the frame is 708 high with hint and cost; at another rank both are hidden and it shrinks
   * to 410.
   */
  private refresh() {
    const { groupBg, list, upRareCom, labHint } = this.ui, { hero } = this;
    if (!hero) return;
    const canRise = hero.Rare === GOD;
    list.rows.replaceAll(godSkills(hero.HeroNo, hero.Rare));
    upRareCom.visible = labHint.visible = canRise;
    groupBg.height = canRise ? TALL : LOW;
    if (canRise) upRareCom.refreshHeroInfo(hero);
  }

  /** His own page shows it. */
  private rose({ data: { heroList = [] } }: RareChange) {
    // A push without heroList counts as an empty list and changes nothing. hasRisen has to be true
    // before closeSelf, because close reads it.
    if (!heroList.some(({ id }) => id === this.hero.Id)) return;
    this.hasRisen = true;
    this.closeSelf();
  }
}

/*
 * Lists the heroes whom friends lend and lets the player choose one. When the pane is added it
 * asks for them; the model's events then lead to showHeroes, which builds the rows anew from
 * allInfo. supportRow turns a hero from the server into a row and decides whether he is too
 * strong. Subclasses can replace the rows and the note through heroes and notes.
 */
import type { endlessfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { HeroModel } from '../../hero/HeroModel';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { onPaper } from '../../ui/kit/look';
import { endAbove } from './endAbove';
import type { SupportHero } from './EndLessTrialFriRenderer';
import { type SupportCtrl, supportOf } from './supportOf';

/**
 * How many heroes one request asks for; no further page is requested here.
 */
const MOST = 100;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 56, parts: {
      friList: { is: 'List', rowClass: 'EndLessTrialFriRenderer', column: { gap: 12 } },
    },
  },
  comNoHero: { is: 'CommonNoMsgBar', midX: 0, midY: -40, visible: false },
  txtDesc: { is: 'Label', ...onPaper.note, midX: 0, bottom: 8 },
} satisfies Parts;

/** The heroes whom friends lend. */
export class EndLessTrialFriTabFriPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  protected readonly ctrl: SupportCtrl = supportOf();
  /**
   * True until the list has been filled once since the pane was added; setList gets the opposite
   * as its last argument.
   */
  private isFirst = true;

  override onAdded(): void {
    const { comNoHero } = this.ui, model = this.ctrl.getModel();
    comNoHero.initBar(Lang.ENDLESS_NO_SUPPORT_HERO);
    // Listening starts before the request goes out, so its answer cannot be missed.
    for (const event of ['FRI_SUP_INFO', 'CHO_FRI_SUP_INFO']) model.onEv(event, this.showHeroes, this);
    this.isFirst = true;
    this.refreshOn(() => this.ctrl.reqFriHero(1, MOST), ...GameSceneModel.ins().newDay);
  }

  /** What is said below the list. */
  protected notes(): string {
    return Lang.ENDLESS_DESC;
  }

  /** They in their order. */
  protected heroes(): SupportHero[] {
    // Before the reply allFriHero is missing and counts as an empty list, which brings up the bar
    // for no heroes. Without an allyHero no row is selected.
    const { allFriHero = [], allyHero } = supportOf().getModel().allInfo;
    const rows = allFriHero.map((hero) => supportRow(hero, allyHero?.id === hero.id, Conf.EndlessFightCnf.SupportLimit));
    // The chosen hero comes first; score, highest first, decides between rows that are otherwise
    // equal.
    return rows.sort((a, b) => Number(b.select) - Number(a.select) || Number(b.fightOver) - Number(a.fightOver) || b.score - a.score);
  }

  private showHeroes() {
    const { scroll, friList, comNoHero, txtDesc } = this.ui, rows = this.heroes();
    EuiUtils.setList(friList, rows, null, !this.isFirst);
    this.isFirst = false;
    comNoHero.visible = !rows.length;
    txtDesc.runs = TextFlow(this.notes());
    endAbove(scroll, txtDesc);
  }
}

/** A friend's hero for whom `limit` is the most power that he may have, in percent of the player's best. */
export function supportRow(hero: endlessfight.AllyHero, select: boolean, limit: number): SupportHero {
  // With a best of 200000 and a limit of 150, most is 300000: a score of exactly 300000 still
  // passes, 300001 is too strong.
  const { id, score, no, grade, rare, camp, fashionNo, owner, ownerName } = hero, most = (HeroModel.ins().getMaxFight() * limit) / 100;
  // A hero number that the table lacks gives an empty name and no career instead of an error.
  const { Career = 0, Name = '' } = Conf.HeroData[no] ?? {};
  const avatarInfo = Object.assign(new HeroItemInfo(no), { Grade: grade, Rare: rare, Score: score, Camp: camp, FashionNo: fashionNo ?? 0 });
  const heroCareer = Career ? `[${Lang[`HERO_CAREER${Career}` as 'HERO_CAREER1']}]` : '';
  // The chosen hero stays usable even if his score is above the limit.
  return { id, score, select, fightOver: !select && most < score, heroCareer, heroName: Name, avatarInfo, owner, ownerName };
}

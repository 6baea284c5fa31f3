import type { endlessfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { HeroModel } from '../../hero/HeroModel';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';
import type { SupportHero } from './EndLessTrialFriRenderer';
import { supportOf } from './supportOf';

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
  private readonly ctrl = supportOf();
  private isFirst = true;

  override onAdded(): void {
    const { comNoHero, txtDesc } = this.ui, model = this.ctrl.getModel();
    comNoHero.initBar(Lang.ENDLESS_NO_SUPPORT_HERO);
    txtDesc.runs = TextFlow(Lang.ENDLESS_DESC);
    for (const event of ['FRI_SUP_INFO', 'CHO_FRI_SUP_INFO']) model.onEv(event, this.showHeroes, this);
    this.ctrl.reqFriHero(1, MOST);
  }

  private showHeroes() {
    const { allFriHero = [], allyHero } = this.ctrl.getModel().allInfo;
    const limit = (HeroModel.ins().getMaxFight() * Conf.EndlessFightCnf.SupportLimit) / 100;
    const rows = allFriHero.map((hero) => rowOf(hero, allyHero?.id === hero.id, limit));
    rows.sort((a, b) => Number(b.select) - Number(a.select) || Number(b.fightOver) - Number(a.fightOver) || b.score - a.score);
    EuiUtils.setList(this.ui.friList, rows, null, !this.isFirst);
    this.isFirst = false;
    this.ui.comNoHero.visible = !rows.length;
  }
}

function rowOf(hero: endlessfight.AllyHero, select: boolean, limit: number): SupportHero {
  const { id, score, no, grade, rare, camp, fashionNo, owner, ownerName } = hero;
  const { Career = 0, Name = '' } = Conf.HeroData[no] ?? {};
  const avatarInfo = Object.assign(new HeroItemInfo(no), { Grade: grade, Rare: rare, Score: score, Camp: camp, FashionNo: fashionNo ?? 0 });
  const career = Lang[`HERO_CAREER${Career}` as 'HERO_CAREER1'];
  return { id, score, select, fightOver: !select && limit < score, heroCareer: `[${career}]`, heroName: Name, avatarInfo, owner, ownerName };
}

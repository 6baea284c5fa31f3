/*
 * Previews the boss with the window of a guard. It wraps the boss's degree, heroes and score in a
 * trigger of the shape that RelicEventGuardView expects, lets that draw the hall, the power and
 * the heroes, and then writes over the texts and rewards that differ. The line at the bottom
 * weighs the boss's score against the player's own.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts, Ui } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { PropType } from '../../../records/PropType';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { across, onInk, onPaper } from '../../../ui/kit/look';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { RelicEventGuardView, guardView } from './RelicEventGuardView';
import { fightBelow } from './RelicEventSkin';

const { grpHeroes, headReward, listReward } = fightBelow;
/**
 * How far the heroes and rewards move down to make room for the description, which ends at 364 +
 * 92 = 456, and the degree line at 472.
 */
const LOWER = 64;

/**
 * Takes guardView but not the skip box, so initUI of the guard window stops before it wires one.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 930, title: '魔王预览', parts: {
      ...guardView,
      grpDesc: {
        is: 'Ink', ...across, top: 364, height: 92, parts: {
          labDesc: { is: 'Label', ...onInk.body, left: 20, right: 20, midY: 0, lineGap: 6, alignX: 'middle' },
        },
      },
      labDegree: { is: 'Label', ...onPaper.strong, ...across, top: 472, alignX: 'middle' },
      grpHeroes: { ...grpHeroes, top: grpHeroes.top + LOWER },
      headReward: { ...headReward, top: headReward.top + LOWER },
      listReward: { ...listReward, top: listReward.top + LOWER },
      grpBuff: { is: 'Ink', ...across, bottom: 26, height: 58, parts: { labBuffDesc: { is: 'Label', ...onInk.body, midX: 0, midY: 0 } } },
    },
  },
} satisfies Parts;

const PREVIEW = 46;

/** Who waits behind the last guard, and how many blessings are still wanted against him. */
export class RelicEventBigBossView extends RelicEventGuardView {
  static override skin: object = skin;

  /** What the server tells of the boss. */
  override open(boss: jet_throne.S2c_GetBossInfo | jet_throne.S2c_Trigger): void {
    const { degree, hero_info, score } = boss as jet_throne.S2c_GetBossInfo;
    // Has to run before the lines below: it fills labDesc and listReward from the cell's config,
    // and the preview then replaces both.
    super.open({ in_degree: degree, role_info: [], com_guard: { hero_info, score, battle_type: PREVIEW } });
    const ui = this.ui as Ui<typeof skin>, { BossPreviewDesc } = RelicHelp.baseCnf, { hard_no = 0 } = RelicModel.ins().uiInfo ?? {};
    ui.labDegree.text = StringUtils.format(Lang.RELIC_TOWER_BOSS_DEGREE_DESC, degree);
    ui.labDesc.runs = TextFlow(BossPreviewDesc);
    ui.labBuffDesc.runs = TextFlow(blessingsLeft(score));
    // The rewards shown are those of the chosen difficulty and not of the cell.
    ui.listReward.rows.replaceAll(PropType.getRewardList(RelicHelp.getHardCnf(hard_no)?.ShowReward ?? 0));
  }
}

function blessingsLeft(score: number): string {
  const own = RoleModel.ins().getAttrValue<number>(RoleAttr.CamMaxScore), held = RelicModel.ins().uiInfo?.buff_cnt ?? 0;
  // The boss's score over the player's own sets the need, less the blessings held. A score of 100
  // against 1000 gives 0.1 / 0.2 / 0.1 * 0.9 = 4.5; with 2 held, 2.5 are left and the text says 3.
  const needed = (score / own / 0.2 / 0.1) * 0.9 - held, { MaxBuffCnt } = RelicHelp.baseCnf;
  // Less than one whole blessing missing counts as enough. Above that the number is rounded up and
  // capped at MaxBuffCnt.
  if (needed < 1) return Lang.RELIC_TOWER_BOSS_BUFFFULL_DESC;
  return StringUtils.format(Lang.RELIC_TOWER_BOSS_BUFF_DESC, Math.min(Math.ceil(needed), MaxBuffCnt));
}

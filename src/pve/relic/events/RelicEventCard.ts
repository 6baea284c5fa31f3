/*
 * Shows one cell of the board as a card: its animated figure in the hall, its text and its
 * rewards. Calling show with another degree fills the same card again and keeps the figure's
 * object where it can.
 */
import { type Parts, Widget } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { PropType } from '../../../records/PropType';
import { full, onPaper } from '../../../ui/kit/look';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { RelicTowerMapHelper } from '../RelicTowerMapHelper';

/**
 * grpArt has no size and serves as the figure's origin: x 300 is the middle of the 600 wide hall,
 * and y 206 lies 24 above its lower edge.
 */
const skin = {
  self: { is: 'Self', width: 600, height: 470 },
  imgHall: { is: 'Picture', width: 600, height: 230, source: 'img_sxzd_bossdi_lan_png' },
  grpArt: { is: 'Group', x: 300, y: 206, width: 0, height: 0, touchable: false, childrenTouchable: false },
  labDesc: { is: 'Label', ...onPaper.body, left: 0, right: 0, top: 250, lineGap: 6, alignX: 'middle' },
  grpReward: {
    is: 'Group', ...full, top: 330, parts: { listReward: { is: 'List', rowClass: 'BasePropItemWithName', midX: 0, height: 130, row: { gap: 34 } } },
  },
} satisfies Parts;

/** Guards are as tall as the hall. */
const Size = { THING: 1.3, GUARD: 0.94 } as const;

/** What waits on a cell, what is said of it, and what it brings. */
export class RelicEventCard extends Widget<typeof skin> {
  static override skin: object = skin;
  private art: BaseUIEntity | null = null;

  show(degree: number): void {
    const { grpArt, labDesc, listReward } = this.ui, { EleType = 0, RewardNo = 0 } = RelicHelp.getAreaCnf(degree) ?? {};
    const row = Conf.JetThroneEle[EleType], score = RelicModel.ins().uiInfo?.init_degree ?? 0;
    // An element without a figure of its own, be it a missing row or an empty name, takes the one
    // of the arena that init_degree falls in.
    const dbName = row?.DragonName || Conf.JetInitDegree[RelicHelp.parseScore2Arena(score)]!.DragonName;
    // The first call creates the figure; later ones refresh it with the new name, so that figures
    // do not pile up in grpArt.
    this.art = this.art?.refresh({ dbName }) ?? createDB({ dbName }, 0, 0, grpArt);
    // Set on each call, because a figure used again still has the scale of the cell before.
    this.art.scale = RelicTowerMapHelper.isGuard(EleType) ? Size.GUARD : Size.THING;
    labDesc.runs = TextFlow(row?.TriggerDesc ?? '');
    listReward.rows.replaceAll(PropType.getRewardList(RewardNo));
  }
}

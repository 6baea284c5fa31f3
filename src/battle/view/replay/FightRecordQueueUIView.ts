import type { Parts } from '../../../engine';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { FightHudSkin } from '../hud/FightHudSkin';
import { PVEFightRecordUIView } from './PVEFightRecordUIView';
import type { ReplayParams } from './PVEFightRecordView';
import type { QueueRecordView } from './QueueRecordView';

const TEAMS = [1, 2, 3];
const SIZE = 44;
const ground = { is: 'Picture', width: SIZE, height: SIZE } as const;
const mark = { is: 'Picture', width: 34, height: 34, midX: 0, midY: 0 } as const;

const FightTeAreFightUISkin = {
  ...FightHudSkin,
  gpImgRes: { is: 'Group', midX: 0, top: 106, height: SIZE, touchable: false, row: { gap: 6 }, parts: {
    gpTeam1: { is: 'Group', width: SIZE, height: SIZE, parts: { imgResultBg1: ground, imgResult1: mark } },
    gpTeam2: { is: 'Group', width: SIZE, height: SIZE, parts: { imgResultBg2: ground, imgResult2: mark } },
    gpTeam3: { is: 'Group', width: SIZE, height: SIZE, parts: { imgResultBg3: ground, imgResult3: mark } },
  } },
} satisfies Parts;

/** Around the battles of several teams, one after the other: it tells how each has come out. */
export class FightRecordQueueUIView extends PVEFightRecordUIView {
  static override skin: object = FightTeAreFightUISkin;

  constructor(protected override readonly view: QueueRecordView, params: ReplayParams) {
    super(view, params);
  }

  override initUI(): void {
    super.initUI();
    this.resetResImg();
  }

  /** How the match has ended may be told while it is watched. */
  override onBtnPause(): void {
    super.onBtnPause();
    if (!this.view.mayFightAgain) DisplayUtils.setVisibleAndLayout(this.ui.btnAgain, false);
  }

  /** The others may arrive while the first one is watched. */
  override init(): void {
    super.init();
    const { teams } = this.view;
    for (const team of TEAMS) DisplayUtils.setVisibleAndLayout(this.part(`gpTeam${team}`)!, teams > 1 && team <= teams);
  }
}

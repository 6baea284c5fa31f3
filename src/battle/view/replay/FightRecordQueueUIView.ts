import type { Parts } from '../../../engine';
import { FightHudSkin } from '../hud/FightHudSkin';
import type { FightRecordView } from './FightRecordView';
import { PVEFightRecordUIView } from './PVEFightRecordUIView';
import type { ReplayParams } from './PVEFightRecordView';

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

  constructor(view: FightRecordView, params: ReplayParams, private readonly teams = TEAMS.length) {
    super(view, params);
  }

  override initUI(): void {
    super.initUI();
    this.resetResImg();
    for (const team of TEAMS) if (team > this.teams) this.part(`gpTeam${team}`)!.removeSelf();
  }
}

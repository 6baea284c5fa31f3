import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A floor of the dungeon, as it was fought. */
export class DungeonFloorFightView extends PVEFightRecordView {}

/*
 * Sells investments in the main tower, which pay a reward for each listed floor that the player
 * has reached. The slice holds a list of paid floors for each row; that a list is there at all
 * means that the row was bought. The goods create the list, message 4332 adds floors to it, and
 * told and light read it for the client's page and the red tip.
 */
import type { sent } from '../../build/types/messages';
import type { TowerInvest } from '../../build/types/tables';
import { MAIN_TOWER } from '../../src/pve/tower/TowerConst';
import { drawReward, handOver } from '../bag/rewards';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers, sells } from '../rules';
import { giveDiamonds } from '../shop/orders';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** By the row of what was bought: the floors that were paid for. */
    towerInvest: Record<number, number[]>;
  }
}

const RED = 11105;

export const towerInvest = slice('towerInvest', () => ({}));

const rows = (): [id: number, row: TowerInvest][] => Object.entries(tables.TowerInvest).map(([id, row]) => [Number(id), row]);
const floorOf = ({ state }: Player) => state.tower.lv[MAIN_TOWER] ?? 0;
const floorsOf = ({ TowerLv }: TowerInvest) => Object.keys(TowerLv).map(Number);

function told(player: Player): sent.invest.S2c_Tower_ui {
  // The page stays open until each row is bought and fully taken: a row not bought gives undefined
  // here, which equals no count of floors.
  const { towerInvest } = player.state;
  return {
    is_open: rows().some(([id, row]) => towerInvest[id]?.length !== floorsOf(row).length),
    lv: floorOf(player),
    infos: rows().map(([id]) => ({ id, is_pay: !!towerInvest[id], rewards: towerInvest[id] ?? [] })),
  };
}

function light(player: Player) {
  const { towerInvest } = player.state, lv = floorOf(player);
  const waits = ([id, row]: [number, TowerInvest]) => {
    const taken = towerInvest[id];
    // With lv 50, floors 20, 40 and 60 and taken [20], floor 40 is what lights the tip.
    return !!taken && floorsOf(row).some((floor) => floor <= lv && !taken.includes(floor));
  };
  showRedTip(player, RED, rows().some(waits));
}

export const goods = sells(Object.fromEntries(rows().map(([id, { ChongZhiId, LimitTowerLv }]) => [ChongZhiId, {
  check(player: Player) {
    if (player.state.towerInvest[id]) refuse(202);
    if (floorOf(player) < LimitTowerLv) refuse(8101);
  },
  deliver(player: Player) {
    const { towerInvest } = player.state;
    // A second payment for a row brings diamonds, so the list of floors already taken is not
    // reset.
    if (towerInvest[id]) return giveDiamonds(player, ChongZhiId);
    // Even empty, this list marks the row as bought, so it has to be there before told and light
    // run.
    towerInvest[id] = [];
    player.push(4331, told(player));
    light(player);
  },
}])));

export default handlers({
  enters(player) {
    player.push(4331, told(player));
    light(player);
  },

  everyMinute: light,

  4330: told,

  4332: (player, { id, floor }) => {
    const taken = player.state.towerInvest[id], reward = tables.TowerInvest[id]?.TowerLv[floor];
    if (!taken || !reward || taken.includes(floor) || floor > floorOf(player)) refuse(8102);
    taken.push(floor);
    const rinfo = handOver(player, drawReward(reward));
    light(player);
    return { info: told(player), rinfo };
  },
});

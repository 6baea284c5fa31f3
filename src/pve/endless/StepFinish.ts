/** What the server needs to fight a battle again. */
export interface StepFinish {
  /** Battle seconds, rounded up. */
  readonly battle_time: number;
  readonly total_hurt: number;
  readonly checkdata?: Uint8Array;
}

/** A second as timers, tweens and the clock of the device count it. */
export const SECOND = 1000;

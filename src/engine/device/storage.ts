type Device = Pick<globalThis.Storage, 'getItem' | 'setItem' | 'removeItem'>;

function findDevice(): Device | null {
  try {
    return typeof document === 'undefined' ? null : localStorage;
  } catch {
    return null;
  }
}

/** What the device did not take; it lasts until the program ends. Null stands for a removed text. */
const kept = new Map<string, string | null>();
let device: Device | null | undefined;

/** Texts that outlive the program. Where the device refuses them, they last as long as it runs. */
export const storage = {
  /** Where the texts lie; null keeps them in memory. */
  set device(value: Device | null) {
    device = value;
    kept.clear();
  },

  /** The text of that key, null when there is none. */
  read(key: string): string | null {
    const value = kept.get(key);
    if (value !== undefined) return value;
    return attempt((d) => d.getItem(key), null);
  },

  write(key: string, value: string): void {
    keep(key, value, attempt((d) => (d.setItem(key, value), true), false));
  },

  remove(key: string): void {
    keep(key, null, attempt((d) => (d.removeItem(key), true), false));
  },
};

function keep(key: string, value: string | null, taken: boolean) {
  if (taken) kept.delete(key);
  else kept.set(key, value);
}

function attempt<T>(work: (device: Device) => T, otherwise: T): T {
  if (device === undefined) device = findDevice();
  try {
    return device ? work(device) : otherwise;
  } catch {
    return otherwise;
  }
}

/** Forgets everything and keeps the texts in memory. */
export function $emptyStorage() {
  storage.device = null;
}

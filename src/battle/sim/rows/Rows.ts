/** Rows of a table in the form that a battle reads. Each is made once for the whole process. */
export class Rows<T extends object> {
  private static readonly all: Rows<object>[] = [];
  private readonly known = new Map<number, T | null>();

  constructor(private readonly read: (id: number) => T | null) {
    Rows.all.push(this);
  }

  /** The row; null when the table has none. */
  get(id: number): T | null {
    let row = this.known.get(id);
    if (row === undefined) this.known.set(id, (row = this.read(id)));
    return row;
  }

  /** Reads all rows anew: the tables have changed. */
  static forget(): void {
    for (const rows of this.all) rows.known.clear();
  }
}

/** Reads "3,10,-5". Empty places at the end are no places. */
export function numbers(text: string | undefined): number[] {
  const parts = (text ?? '').split(',');
  while (parts.length && !parts.at(-1)!.trim()) parts.pop();
  return parts.map(Number);
}

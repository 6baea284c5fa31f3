/** Writes a field that the server names. What every record can do by itself has no name there. */
export function setField(record: object, key: string, value: unknown): void {
  if (!(key in Object.getPrototypeOf(record))) Object.assign(record, { [key]: value });
}

/** Resources that could not be had. */
export class AssetError extends Error {
  override name = 'AssetError';

  constructor(
    readonly names: readonly string[],
    why: string,
  ) {
    super(`${names.join(', ')}: ${why}`);
  }
}

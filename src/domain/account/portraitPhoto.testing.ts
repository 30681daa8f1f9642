/** The address of a JPEG that is nothing but its size. `before` stands between its first bytes and the segment with the size. */
export function photoAddress(width = 256, height = 256, before: readonly number[] = []): string {
  const size = [height >> 8, height & 255, width >> 8, width & 255];
  const bytes = [0xff, 0xd8, ...before, 0xff, 0xc0, 0, 11, 8, ...size, 1, 1, 17, 0];
  return `data:image/jpeg;base64,${btoa(String.fromCharCode(...bytes))}`;
}

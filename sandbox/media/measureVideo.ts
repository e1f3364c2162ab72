interface VideoSize {
  /** In seconds. */
  duration: number;
  width: number;
  height: number;
}

/** The positions in the file at which the contents of all boxes with this name begin. */
function contentsOf(file: Buffer, name: string): number[] {
  const found: number[] = [];
  for (let at = file.indexOf(name); at >= 0; at = file.indexOf(name, at + 1)) found.push(at + name.length);
  return found;
}

/** Length and picture size as an MP4 or MOV file states them; zeros for other files. */
export function measureVideo(bytes: Uint8Array): VideoSize {
  const file = Buffer.from(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const size: VideoSize = { duration: 0, width: 0, height: 0 };
  try {
    const [movie] = contentsOf(file, 'mvhd');
    if (movie === undefined) return size;
    const isLong = file[movie] === 1;
    const scale = file.readUInt32BE(movie + (isLong ? 20 : 12));
    const length = isLong ? Number(file.readBigUInt64BE(movie + 24)) : file.readUInt32BE(movie + 16);
    size.duration = scale ? length / scale : 0;

    for (const track of contentsOf(file, 'tkhd')) {
      const at = track + (file[track] === 1 ? 88 : 76);
      // Width and height are fixed-point numbers (16.16), and 0 for audio tracks.
      size.width ||= file.readUInt32BE(at) >>> 16;
      size.height ||= file.readUInt32BE(at + 4) >>> 16;
    }
  } catch (error) {
    if (!(error instanceof RangeError)) throw error;
  }
  return size;
}

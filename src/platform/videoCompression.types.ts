export interface VideoCompression {
  /**
   * Writes a smaller MPEG-4 copy of a video, over whatever lies there. It rejects when that fails; a
   * caller still looks whether the copy holds anything.
   */
  compress(video: { input: string; output: string }): Promise<void>;
}

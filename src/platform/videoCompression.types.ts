export interface VideoCompression {
  /**
   * Writes a smaller MPEG-4 copy of a video, and overwrites an existing file. Callers have to check that the copy is
   * not empty. If the encoder fails, Android rejects, and iOS copies the video as it is.
   */
  compress(video: { input: string; output: string }): Promise<void>;
}

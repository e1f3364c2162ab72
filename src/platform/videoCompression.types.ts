export interface VideoCompression {
  /**
   * Writes a smaller MPEG-4 copy of a video, and overwrites an existing file. Rejects when that fails; callers still
   * have to check that the copy is not empty.
   */
  compress(video: { input: string; output: string }): Promise<void>;
}

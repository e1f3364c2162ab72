export type OperatingSystem = 'ios' | 'android';

export interface Device {
  readonly os: OperatingSystem;
  readonly osVersion: string;
  readonly osMajorVersion: number;
  readonly appVersion: string;
  readonly buildNumber: string;
  readonly bundleId: string;
  readonly brand: string;
  readonly model: string;
  /** In bytes. */
  totalMemory(): Promise<number>;
  /** The processor's instruction sets, the preferred one first. */
  supportedABIs(): Promise<string[]>;
  ipAddress(): Promise<string>;
}

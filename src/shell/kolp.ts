/** The host platform's page bridge. Its parts may appear some time after its script has loaded. */
export interface KolpBridge {
  Task?: { closeShare?(): void };
  copy?(text: string): void;
}

export interface Certification {
  is_succeed?: boolean;
  age_group?: string;
}

/** The host platform's certification service. */
export interface KolpCertificationService {
  isCertified?(answer: (record?: Certification) => void): void;
  /** Leads the user through the platform's own certification. */
  init?(answer: (record?: Certification) => void): void;
}

/** The JSON in the page query key "nainfo". */
export interface KolpDeviceRecord {
  platform?: string;
  device?: string;
  osVer?: string;
  isWifi?: string | boolean;
  env?: number | string;
}

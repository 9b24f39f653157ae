/** A host's own files. Each operation throws when it fails. */
export interface HostFiles {
  writeFileSync(path: string, data: Uint8Array): void;
  readFileSync(path: string, encoding: "utf8"): string;
  unlinkSync(path: string): void;
}

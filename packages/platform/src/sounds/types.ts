export interface Sound {
  /** From the start, beside whatever other apps play; resolves when it has ended. */
  play(): Promise<void>;
}

export interface Sounds {
  /** Rejects when the file can't be played. */
  load(file: number): Promise<Sound>;
}

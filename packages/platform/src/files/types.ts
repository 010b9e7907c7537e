export interface DownloadResult {
  status: number;
  mimeType: string | undefined;
}

/** Files in the app's own folders. Paths are the facility's: join them with "/" behind one of the two folders. */
export interface Files {
  documentsFolder: string;
  cacheFolder: string;
  /** Of a file or a folder. */
  exists(path: string): Promise<boolean>;
  readText(path: string): Promise<string>;
  readBase64(path: string): Promise<string>;
  /** Writing replaces the file and makes the folders on the way to it. */
  writeText(path: string, text: string): Promise<void>;
  writeBase64(path: string, base64: string): Promise<void>;
  /** A folder goes with all that is in it; what is not there needs no removing. */
  remove(path: string): Promise<void>;
  /** Replaces a file that is already there. */
  move(from: string, to: string): Promise<void>;
  makeFolder(path: string): Promise<void>;
  /** Writes the body whatever the status is; the caller checks it. */
  download(url: string, path: string): Promise<DownloadResult>;
}

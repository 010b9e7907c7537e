import { resetAtLogout } from '#/utils/src/async/session-scope';
import { useRemoteFile } from '../remote-file/use-remote-file';
import { parseSvg } from './parse-svg';
import type { SvgNode } from './svg-node';

/** A row that scrolls back into view has its picture at once. */
const documents = new Map<string, SvgNode>();
resetAtLogout(() => documents.clear());

export function useSvgDocument(uri: string | undefined, onError?: () => void): SvgNode | undefined {
  const known = uri ? documents.get(uri) : undefined;
  const loaded = useRemoteFile(known ? undefined : uri, readDocument, onError);
  return known ?? loaded;
}

async function readDocument(response: Response, uri: string): Promise<SvgNode> {
  const document = parseSvg(await response.text());
  documents.set(uri, document);
  return document;
}

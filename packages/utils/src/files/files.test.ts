import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeSharing } from '#/platform/src/sharing/fake';
import { fetchPDFAsBase64 } from './fetch-pdf-as-base64';
import { fixFilePath } from './fix-file-path';
import { isCORSRestrictedURL, isPDFUrl } from './pdf';
import { shareAndUnlinkPDF } from './share-and-unlink-pdf';
import { uploadBase64 } from './upload-base64';

const url = 'https://example.com/results.pdf';
const document = Buffer.from('%PDF-1.4').toString('base64');

afterEach(() => {
  jest.useRealTimers();
  fakeDevice.reset();
  fakeFiles.reset();
  fakeSharing.reset();
});

test('an error page is no document, and does not stay on the phone', async () => {
  fakeFiles.downloads.set(url, { status: 403, text: 'expired' });
  await expect(fetchPDFAsBase64(url)).rejects.toThrow('status 403');
  expect(fakeFiles.contents.size).toBe(0);
});

test.each([
  ['shared', undefined],
  ['not shared', new Error('no sheet')],
])('a document that was %s leaves no copy', async (_, error) => {
  fakeFiles.downloads.set(url, { base64: document });
  fakeSharing.error = error;
  const { base64Data, filePath } = await fetchPDFAsBase64(url);
  expect(base64Data).toBe(document);
  await shareAndUnlinkPDF(base64Data, filePath, { filename: 'Lab results 3/4' });
  expect(fakeSharing.sharedFiles.map(({ path }) => path.split('/').pop())).toEqual(
    error ? [] : ['Lab results 3 4.pdf'],
  );
  expect(fakeFiles.contents.size).toBe(0);
});

test('on Android the other app has a minute to read the document', async () => {
  jest.useFakeTimers();
  fakeDevice.become({ os: 'android' });
  await shareAndUnlinkPDF(document, 'file:///cache/fetched.pdf', { filename: 'results.pdf' });
  expect([...fakeFiles.contents.keys()]).toEqual([expect.stringMatching(/\/results\.pdf$/)]);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(fakeFiles.contents.size).toBe(0);
});

test('a picture reaches the storage byte by byte', async () => {
  const received: Buffer[] = [];
  const storage = await startStorage((request, response) => {
    request.on('data', (chunk) => received.push(chunk));
    request.on('end', () => response.setHeader('content-type', 'application/json').end('{"size":4}'));
  });
  const { data } = await uploadBase64(storage.address, Buffer.from([0, 255, 128, 10]).toString('base64'));
  storage.stop();
  expect(data?.size).toBe(4);
  expect([...Buffer.concat(received)]).toEqual([0, 255, 128, 10]);
});

test('an upload that the storage never confirms ends after a silent minute', async () => {
  const storage = await startStorage(() => {});
  jest.useFakeTimers();
  const upload = expect(uploadBase64(storage.address, 'AAAA')).rejects.toThrow();
  await jest.advanceTimersByTimeAsync(60_000);
  await upload;
  storage.stop();
});

async function startStorage(listener: RequestListener) {
  const storage = createServer(listener);
  await new Promise<void>((resolve) => storage.listen(0, resolve));
  const { port } = storage.address() as AddressInfo;
  const stop = () => {
    storage.closeAllConnections();
    storage.close();
  };
  return { address: `http://localhost:${port}/photo`, stop };
}

test.each([
  ['ios', 'file:///var/photo.jpg', '/var/photo.jpg'],
  ['ios', '/var/photo.jpg', '/var/photo.jpg'],
  ['android', 'file:///var/photo.jpg', 'file:///var/photo.jpg'],
] as const)('on %s %s is read as %s', (os, path, fixed) => {
  fakeDevice.become({ os });
  expect(fixFilePath(path)).toBe(fixed);
});

test('documents are told by the end of their address', () => {
  expect([url, `${url}?page=1`, 'https://example.com/results.PDF'].map(isPDFUrl)).toEqual([true, false, false]);
  expect([url, 'https://my.pravel.invalid/results.pdf'].map(isCORSRestrictedURL)).toEqual([false, true]);
});

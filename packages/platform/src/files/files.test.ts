import 'fake-indexeddb/auto';
import { fakeFiles, files as ofTests } from './fake';
import { files as ofBrowser } from './index';

const photo = Buffer.from([0, 255, 128, 10, 13]).toString('base64');

// What tests run on must behave like what people run on.
describe.each([
  ['browser', ofBrowser],
  ['tests', ofTests],
])('files in the %s', (_, files) => {
  const folder = `${files.documentsFolder}/content`;

  test('keep texts and bytes as they are', async () => {
    await files.writeText(`${folder}/names.json`, '{"name":"שלום 👋"}');
    await files.writeBase64(`${folder}/photo.jpg`, photo);
    expect(await files.readText(`${folder}/names.json`)).toBe('{"name":"שלום 👋"}');
    expect(await files.readBase64(`${folder}/photo.jpg`)).toBe(photo);
    await expect(files.readText(`${folder}/absent`)).rejects.toThrow();

    const long = 'שלום'.repeat(50_000);
    await files.writeText(`${folder}/long`, long);
    expect(await files.readText(`${folder}/long`)).toBe(long);
    expect(await files.readBase64(`${folder}/long`)).toBe(Buffer.from(long).toString('base64'));
  });

  test('move over an older file', async () => {
    await files.writeText(`${folder}/new`, 'new');
    await files.writeText(`${folder}/old`, 'old');
    await files.move(`${folder}/new`, `${folder}/old`);
    expect(await files.readText(`${folder}/old`)).toBe('new');
    expect(await files.exists(`${folder}/new`)).toBe(false);
  });

  test('go with their folder, and no others', async () => {
    await files.makeFolder(`${folder}/empty`);
    await files.writeText(`${folder}/a/b/c`, 'c');
    await files.writeText(`${folder}-2/a`, 'a');
    expect(await files.exists(`${folder}/empty`)).toBe(true);
    expect(await files.exists(`${folder}/a`)).toBe(true);
    await files.remove(folder);
    await files.remove(folder);
    expect(await files.exists(`${folder}/a/b/c`)).toBe(false);
    expect(await files.exists(`${folder}-2/a`)).toBe(true);
  });

  test('hold what was downloaded, whatever the status', async () => {
    fakeFiles.downloads.set('data:text/plain,gone', { text: 'gone', mimeType: 'text/plain' });
    const result = await files.download('data:text/plain,gone', `${files.cacheFolder}/answer`);
    expect(result).toEqual({ status: 200, mimeType: 'text/plain' });
    expect(await files.readText(`${files.cacheFolder}/answer`)).toBe('gone');
  });
});

describe('a download', () => {
  const path = `${ofBrowser.cacheFolder}/result.pdf`;
  const pause = () => new Promise((resolve) => setTimeout(resolve, 20_000));

  /** Sends a part every twenty seconds, and then ends or falls silent. */
  function answers(parts: string[], isWhole: boolean) {
    return async (_: unknown, request?: RequestInit) => {
      const left = [...parts];
      const body = new ReadableStream({
        start: (stream) => request?.signal?.addEventListener('abort', () => stream.error(new Error('given up'))),
        async pull(stream) {
          await pause();
          const part = left.shift();
          if (part) stream.enqueue(Buffer.from(part));
          else if (isWhole) stream.close();
          else await new Promise(() => {});
        },
      });
      return new Response(body);
    };
  }

  const unanswered = (_: unknown, request?: RequestInit) =>
    new Promise<Response>((_, reject) => {
      request?.signal?.addEventListener('abort', () => reject(new Error('given up')));
    });

  beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
  afterEach(() => {
    jest.restoreAllMocks();
    jest.useRealTimers();
  });

  test.each([
    ['that nothing answers', unanswered],
    ['that stops halfway', answers(['The ', 'res'], false)],
  ])('%s fails, so that whoever waits for it can ask again', async (_, answer) => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
    const failure = expect(ofBrowser.download('https://documents.example', path)).rejects.toThrow('given up');
    await jest.advanceTimersByTimeAsync(120_000);
    await failure;
  });

  test('may take long as long as something arrives', async () => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(answers(['The ', 'res', 'ult'], true));
    const download = ofBrowser.download('https://documents.example', path);
    await jest.advanceTimersByTimeAsync(120_000);
    await download;
    expect(await ofBrowser.readText(path)).toBe('The result');
  });
});

import { afterEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { uploadVideo } from './uploadVideo.ts';

vi.mock('./posting.ts', () => ({ getUploadURL: async () => ({ url: 'https://storage.example/a', keypath: 'a' }) }));
afterEach(() => void vi.unstubAllGlobals());

async function startUpload(path = 'file:///clip.mp4') {
  const request = {
    status: 0,
    upload: {} as { onprogress?: (event: object) => void },
    onloadend: () => {},
    open: vi.fn(),
    setRequestHeader: vi.fn(),
    send: vi.fn(),
    abort: vi.fn(),
  };
  vi.stubGlobal('XMLHttpRequest', new Proxy(Object, { construct: () => request }));
  vi.useFakeTimers();
  const onProgress = vi.fn();
  const result = uploadVideo(path, onProgress);
  await vi.advanceTimersByTimeAsync(0);
  return { request, onProgress, result };
}

test.each([
  ['ios', []],
  ['android', [['Content-Type', 'video/mp4']]],
] as const)('on %s the file is put with the headers %j', async (phone, headers) => {
  runOnPhone({ phone });
  const { request, result } = await startUpload();
  request.status = 200;
  request.onloadend();
  expect(await result).toEqual({ keypath: 'a' });
  expect(request.open).toHaveBeenCalledWith('PUT', 'https://storage.example/a');
  expect(request.setRequestHeader.mock.calls).toEqual(headers);
  expect(request.send).toHaveBeenCalledWith({ uri: 'file:///clip.mp4' });
  expect(vi.getTimerCount()).toBe(0);
});

test('Android reads a file by its address only', async () => {
  runOnPhone({ phone: 'android' });
  const { request } = await startUpload('/storage/clip.mp4');
  expect(request.send).toHaveBeenCalledWith({ uri: 'file:///storage/clip.mp4' });
});

test('an upload fails after 60 seconds without progress, however long it has run', async () => {
  const { request, onProgress, result } = await startUpload();
  for (const total of [0, 4]) {
    vi.advanceTimersByTime(59_000);
    request.upload.onprogress?.({ loaded: 1, total });
  }
  expect(request.abort).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect(await result).toEqual({});
  expect(request.abort).toHaveBeenCalledOnce();
  expect(onProgress.mock.calls).toEqual([[0.25]]);
});

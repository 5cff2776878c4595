import { Platform } from 'react-native';
import { uuidV4 } from '#utils/ids.ts';
import { getUploadURL } from './posting.ts';

const CONTENT_TYPE = 'video/mp4';
const STALL_MS = 60_000;

type OnProgress = (fraction: number) => void;

/** Bypasses the client: the storage takes no app headers and sends no envelope. */
function putFile(url: string, uri: string, onProgress: OnProgress): Promise<boolean> {
  return new Promise((resolve) => {
    const request = new XMLHttpRequest();
    let stallTimer: ReturnType<typeof setTimeout> | undefined;
    const end = (isStored: boolean) => {
      clearTimeout(stallTimer);
      request.upload.onprogress = null;
      resolve(isStored);
    };
    const watchForStall = () => {
      clearTimeout(stallTimer);
      stallTimer = setTimeout(() => {
        end(false);
        request.abort();
      }, STALL_MS);
    };
    request.upload.onprogress = ({ loaded, total }) => {
      watchForStall();
      if (total > 0) onProgress(loaded / total);
    };
    request.onloadend = () => end(request.status === 200);
    request.open('PUT', url);
    // iOS sets the type from the file, and also reads a plain path.
    const isAndroid = Platform.OS === 'android';
    if (isAndroid) request.setRequestHeader('Content-Type', CONTENT_TYPE);
    request.send({ uri: isAndroid && uri.startsWith('/') ? `file://${uri}` : uri } as unknown as Blob);
    watchForStall();
  });
}

/** Uploads a local video file under a new name. Resolves to its key path, which is missing if the upload failed. */
export async function uploadVideo(videoPath: string, onProgress: OnProgress): Promise<{ keypath?: string }> {
  const { url, keypath } = await getUploadURL(`${uuidV4()}.mp4`, CONTENT_TYPE);
  return url && keypath && (await putFile(url, videoPath, onProgress)) ? { keypath } : {};
}

import { removeSize } from './image-url';

const MOST = 1000;

/** The largest size of each picture that the phone has loaded since the app was started. */
const loaded = new Map<string, string>();

export function rememberLoaded(uri: string) {
  const picture = removeSize(uri);
  // The size in the URL always has the same number of digits, so the URL of a larger size is also the greater string.
  if (picture === uri || uri <= (loaded.get(picture) ?? '')) return;
  if (loaded.size >= MOST) loaded.clear();
  loaded.set(picture, uri);
}

/** Returns the URL of the picture's largest loaded size if that is smaller than the size in `uri`, otherwise null. */
export function findSmaller(uri: string) {
  const known = loaded.get(removeSize(uri));
  return known !== undefined && known < uri ? known : null;
}

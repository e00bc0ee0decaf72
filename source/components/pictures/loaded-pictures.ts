import { removeSize } from './image-url';

const MOST = 1000;

/** The largest size of each picture that the phone has loaded since the app was started. */
const loaded = new Map<string, string>();

export function rememberLoaded(uri: string) {
  const picture = removeSize(uri);
  // The size stands in the address with always as many digits, so the larger one comes later in the alphabet.
  if (picture === uri || uri <= (loaded.get(picture) ?? '')) return;
  if (loaded.size >= MOST) loaded.clear();
  loaded.set(picture, uri);
}

/** The address of the same picture in a smaller size that the phone has. */
export function findSmaller(uri: string) {
  const known = loaded.get(removeSize(uri));
  return known !== undefined && known < uri ? known : null;
}

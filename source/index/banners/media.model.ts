const MP4_MEDIA_TYPE = 'mp4';

/** Returns the part after the last dot, or the whole URL if it has no dot, in lower case. */
export const getMediaExtension = (address: string | null | undefined) =>
  (address ?? '').split('.').at(-1)!.toLowerCase();

export const getIsVideo = (extension: string) => extension === MP4_MEDIA_TYPE;

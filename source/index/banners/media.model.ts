const MP4_MEDIA_TYPE = 'mp4';

/** What stands after the last dot, in small letters; the whole address where there is none. */
export const getMediaExtension = (address: string | null | undefined) =>
  (address ?? '').split('.').at(-1)!.toLowerCase();

export const getIsVideo = (extension: string) => extension === MP4_MEDIA_TYPE;

import { useEffect, useRef } from 'react';
import type { VideoView as VideoViewType } from './video-view.types';

/** Unlike on the phone, the app can't set how much of the video is loaded ahead: the browser decides that itself. */
export const VideoView: VideoViewType = ({ uri, isPaused, isLoop, isMuted = false, fit, onError }) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const film = video.current!;
    if (isPaused) return;
    let isWanted = true;
    film.muted = isMuted;
    film.play().catch((error: Error) => {
      // Nobody has touched the page yet, so the browser refuses to make a sound.
      if (error.name !== 'NotAllowedError' || !isWanted) return;
      film.muted = true;
      film.play().catch(() => {});
    });
    return () => {
      isWanted = false;
      film.pause();
    };
  }, [uri, isPaused, isMuted]);

  return (
    <video
      ref={video}
      src={uri}
      loop={isLoop}
      playsInline
      onError={({ currentTarget: { error } }) => onError(new Error(error?.message || `Media error ${error?.code}`))}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
    />
  );
};

import type { ReactNode } from 'react';

type VideoViewProps = {
  /** The URL of a video file. */
  uri: string;
  isPaused: boolean;
  /** Restarts the video when it ends. */
  isLoop?: boolean;
  isMuted?: boolean;
  fit: 'contain' | 'cover';
  onError: (error: Error) => void;
};

/** Plays a video without showing controls. The view fills its parent. */
export type VideoView = (props: VideoViewProps) => ReactNode;

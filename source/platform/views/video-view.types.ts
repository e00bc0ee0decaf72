import type { ReactNode } from 'react';

type VideoViewProps = {
  /** The address of a film file. */
  uri: string;
  isPaused: boolean;
  /** Begins again at its end. */
  isLoop?: boolean;
  isMuted?: boolean;
  fit: 'contain' | 'cover';
  onError: (error: Error) => void;
};

/** Plays a film, without controls of its own. It fills its holder. */
export type VideoView = (props: VideoViewProps) => ReactNode;

import { StyleSheet, View } from 'react-native';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { RetryOfPicture } from '../../components/pictures/failed-pictures';
import { Picture } from '../../components/pictures/picture';
import { useStateFor } from '../../components/use-state-for';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useIsAppActive } from '../../core/lifecycle/use-is-app-active';
import { VideoView } from '../../platform/views/video-view';

type MutedVideoProps = { uri: string; width: number; height: number; isVisible: boolean };

/**
 * A muted, looping video in place of a picture. It plays only while the customer can see it, and doesn't load before
 * that.
 */
export function MutedVideo({ uri, width, height, isVisible }: MutedVideoProps) {
  const isFocused = useIsScreenFocused();
  const isAppActive = useIsAppActive();
  const isPlaying = isVisible && isFocused && isAppActive;
  const [hasPlayed, setHasPlayed] = useStateFor(uri, false);
  if (isPlaying && !hasPlayed) setHasPlayed(true);
  const [attempt, setAttempt] = useStateFor<'first' | 'failed' | 'repeated'>(uri, 'first');

  const fail = (error: Error) => {
    logger.warn(unknownToError(error).setScope('SilentFilm [silent-film]', { uri }));
    setAttempt('failed');
  };

  return (
    <View testID="silent-film" style={[styles.video, { width, height }]}>
      {/* After a failure. During a retry, the placeholder stays visible behind the video until the video plays. */}
      {attempt !== 'first' && <Picture width={width} height={height} />}
      {attempt === 'failed' ? (
        <RetryOfPicture onRetry={() => setAttempt('repeated')} />
      ) : (
        hasPlayed && <VideoView uri={uri} isPaused={!isPlaying} isLoop isMuted fit="cover" onError={fail} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ video: { overflow: 'hidden' } });

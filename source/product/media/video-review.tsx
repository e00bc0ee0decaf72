import { StyleSheet, View } from 'react-native';
import { useStore, type StoreApi } from 'zustand';
import { color } from '../../components/theme/style.constants';
import { toWellFormed } from '../../core/requests/endpoint';
import { buildSettings } from '../../platform/build-settings/build-settings';
import { WebPage } from '../../platform/views/web-page';
import type { Playback } from './playback';

type VideoReviewProps = { id: string; playback: StoreApi<Playback> };

/** The player of the video service. It is mounted only while in view, because nothing else would reliably stop it. */
export function VideoReview({ id, playback }: VideoReviewProps) {
  const isShown = useStore(playback, ({ shown }) => shown === 'video');
  return (
    <View testID="video-review" style={styles.frame}>
      <View style={styles.player}>
        {isShown && <WebPage uri={`${buildSettings.videoPlayerUrl}${encodeURIComponent(toWellFormed(id))}/`} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, justifyContent: 'center', backgroundColor: color.black },
  // The player doesn't fill the slide's height, so that the buttons over the slide don't cover the player's controls.
  player: { aspectRatio: 16 / 9 },
});

import { Pressable, StyleSheet } from 'react-native';
import { useStore, type StoreApi } from 'zustand';
import { Icon } from '../../components/icons/icon';
import { color, convertHexToRgba, pressableStyle } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { AutoplaySlideType, Playback } from './playback';

type PlayPauseControlsProps = { playback: StoreApi<Playback>; type: AutoplaySlideType };

export function PlayPauseControls({ playback, type }: PlayPauseControlsProps) {
  const { i18n } = useLocalesContext();
  const isPlaying = useStore(playback, ({ playing }) => playing === type);
  return (
    <Pressable
      testID={isPlaying ? 'pause' : 'play'}
      role="button"
      aria-label={isPlaying ? i18n._('D4mbmV') /* Пауза */ : i18n._('NnIz+M') /* Відтворити */}
      style={(state) => [styles.button, pressableStyle(state)]}
      onPress={() => playback.getState().press(type)}
    >
      <Icon name={isPlaying ? 'pause' : 'play'} height={isPlaying ? 24 : 18} fill={color.white} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: convertHexToRgba(color.dark, 0.7),
  },
});

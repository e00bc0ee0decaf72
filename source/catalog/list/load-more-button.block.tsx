import { Pressable, Text } from 'react-native';
import { FORM_BUTTON_HEIGHT } from '../../components/buttons/button';
import { LoaderDots } from '../../components/loading/loader-dots';
import { font, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';

type LoadMoreButtonProps = { handler: () => void; isProgress: boolean };

/**
 * Unlike the kit's button, it accepts taps while it shows the loading dots, so that the customer can try again if an
 * answer never arrives.
 */
export function LoadMoreButton({ handler, isProgress }: LoadMoreButtonProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const caption = i18n._('M3V3uR'); // Показати ще

  return (
    <Pressable
      role="button"
      aria-label={caption}
      aria-busy={isProgress}
      onPress={() => handler()}
      style={(state) => [styles.button, pressableStyle(state)]}
    >
      {isProgress ? <LoaderDots /> : <Text style={styles.caption}>{caption}</Text>}
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: FORM_BUTTON_HEIGHT,
    margin: indent.medial,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: tone.border,
    backgroundColor: tone.block,
  },
  caption: { fontSize: font.defaultFont, fontWeight: '700', color: tone.ink },
}));

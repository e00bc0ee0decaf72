import { Pressable, Text } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { dimWhenPressed, font, indent } from '../../components/theme/style.constants';
import { createStyle, useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';

/** Looks like a search field, but only leads to the screen that has one. */
export function SearchInputButton({ onPress }: { onPress: () => void }) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const { paleInk } = useTone();

  return (
    <Pressable role="button" onPress={() => onPress()} style={(state) => [styles.box, dimWhenPressed(state)]}>
      <Icon name="search" width={14} height={14} fill={paleInk} />
      <Text style={[styles.text, { color: paleInk }]}>{i18n._('Js4R17') /* Я шукаю... */}</Text>
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.medial,
    height: 44,
    marginTop: indent.default,
    marginHorizontal: indent.large / 2,
    paddingHorizontal: indent.medium,
    borderWidth: 1,
    borderRadius: indent.medial,
    borderColor: tone.border,
    backgroundColor: tone.block,
  },
  text: { fontSize: font.defaultFont },
}));

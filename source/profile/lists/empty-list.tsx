import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Icon, type IconProps } from '../../components/icons/icon';
import { Heading } from '../../components/text/heading';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';

type EmptyListProps = {
  picture: Pick<IconProps, 'name' | 'drawing'>;
  title: string;
  text: ReactNode;
  /** Adds a button that opens the home screen. */
  withShopping?: boolean;
};

export function EmptyList({ picture, title, text, withShopping }: EmptyListProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <Icon {...picture} width={100} height={100} style={styles.picture} />
      <Heading level={2} center>
        {title}
      </Heading>
      <Text style={styles.text}>{text}</Text>
      {withShopping && (
        <Button primary onPress={() => navigate('main')} style={styles.button}>
          <ButtonText>{i18n._('6r+fhQ') /* Перейти до покупок */}</ButtonText>
        </Button>
      )}
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  block: {
    alignItems: 'center',
    gap: indent.medial,
    paddingVertical: indent.big,
    paddingHorizontal: indent.default,
  },
  picture: { marginBottom: indent.medial },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.paleInk,
  },
  button: { alignSelf: 'stretch', marginTop: indent.default },
}));

import { memo } from 'react';
import { Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Icon } from '../../components/icons/icon';
import { color, font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';

/** Icons for what an account stores for the customer. */
const KEPT = ['heart', 'cartFill', 'present'] as const;

export const AuthProposalBlock = memo(function AuthProposalBlock() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();
  return (
    <View testID="auth-proposal" style={styles.band}>
      <View style={styles.content}>
        <Text style={styles.text}>{i18n._('Cs1hzW') /* Увійдіть і ми збережемо всі товари, що вас зацікавили */}</Text>
        <Button primary onPress={() => navigate('authorizationModalScreen')} style={styles.button}>
          <View style={styles.half}>
            <ButtonText>{i18n._('mnCqYq') /* Увійти */}</ButtonText>
          </View>
          <View style={styles.line} />
          <View style={[styles.half, styles.icons]}>
            {KEPT.map((name) => (
              <Icon key={name} name={name} width={24} height={24} fill={color.dark} />
            ))}
          </View>
        </Button>
      </View>
    </View>
  );
});

const useStyles = createStyle(({ tone }) => ({
  band: {
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: tone.rule,
    backgroundColor: tone.block,
  },
  content: { width: '80%', paddingTop: indent.extraLarge2, paddingBottom: indent.big },
  text: {
    marginBottom: 22,
    paddingHorizontal: indent.large,
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.ink,
  },
  button: { borderRadius: indent.small },
  half: { flex: 1, alignItems: 'center' },
  icons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  line: { width: 1, height: 28, backgroundColor: color.dark },
}));

import { Button } from '../components/buttons/button';
import { ButtonText } from '../components/buttons/button-text';
import { indent } from '../components/theme/style.constants';

/** A button that starts what a gallery page demonstrates. */
export function SampleButton({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Button whiteBordered onPress={onPress} style={{ paddingHorizontal: indent.default }}>
      <ButtonText>{name}</ButtonText>
    </Button>
  );
}

import { StyleSheet } from 'react-native';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { color, indent } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { useBoolean } from '../../components/use-boolean';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';
import { getMissingPicture, getSampleLogo, getSamplePicture } from '../sample-pictures';

const box = { width: 98, height: 130 };
const getSquare = (number: number) => getImageMobile(getSamplePicture(number), box.height, box.height);

export default function PicturesPage() {
  const isDark = useThemeContext((theme) => theme.isDark);
  const [isDropped, dropped] = useBoolean();
  return (
    <>
      <Sample title="contain, cover, stretch" row>
        {(['contain', 'cover', 'stretch'] as const).map((mode) => (
          <Picture key={mode} uri={getSquare(0)} resizeMode={mode} {...box} style={styles.frame} />
        ))}
      </Sample>
      <Sample title="plain view, fading in, both" row>
        <Picture uri={getSquare(1)} useNative {...box} style={styles.frame} />
        <Picture uri={getSquare(2)} isAnimated {...box} style={styles.frame} />
        <Picture uri={getSquare(3)} useNative isAnimated {...box} style={styles.frame} />
      </Sample>
      <Sample title="no address, an address that fails" row>
        <Picture {...box} style={styles.frame} />
        <Picture
          testID="failing"
          uri={isDropped ? null : getMissingPicture()}
          isAnimated
          {...box}
          style={styles.frame}
        />
        <SampleButton name="Drop it" onPress={dropped.on} />
      </Sample>
      <Sample title="logos, filtered in the dark theme" row>
        {['murvento', 'klyvar', 'sontreg', 'ostrella', 'drivako', 'belquor'].map((brand) => (
          <Picture key={brand} uri={getSampleLogo(brand)} willGrayscaled={isDark} width={box.width} height={49} />
        ))}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderColor: color.greyBorder, borderRadius: indent.medial },
});

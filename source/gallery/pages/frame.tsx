import { useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppScreen } from '../../components/frame/app-screen';
import { Loader } from '../../components/loading/loader';
import { useRefreshControl } from '../../components/scrolling/use-refresh-control';
import { indent } from '../../components/theme/style.constants';
import { useBoolean } from '../../components/use-boolean';
import { NoteText } from '../note-text';
import { SampleButton } from '../sample-button';

export const isWholeScreen = true;

const REFRESH_TIME = 1200;

/**
 * A whole screen with pull to refresh. Every second refresh fails. The "Veil" button shows a loader that covers
 * everything but the header, and the back arrow removes the loader again.
 */
export default function FramePage() {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const [tries, setTries] = useState(0);
  const [edition, setEdition] = useState(1);
  const [isVeiled, veil] = useBoolean();

  const { refreshControl } = useRefreshControl(async () => {
    setTries(tries + 1);
    await new Promise((resolve) => setTimeout(resolve, REFRESH_TIME));
    if (tries % 2 === 1) throw new Error('Every second refresh of the gallery fails');
    setEdition(edition + 1);
  });

  return (
    <AppScreen title="Frame" scrollRef={scrollRef} customGoBackAction={veil.off}>
      <ScrollView testID="content" ref={scrollRef} refreshControl={refreshControl}>
        <View style={styles.line}>
          <SampleButton name="Veil" onPress={veil.on} />
        </View>
        {Array.from({ length: 40 }, (_, line) => (
          <NoteText key={line} style={styles.line}>
            Edition {edition}, line {line + 1}
          </NoteText>
        ))}
      </ScrollView>
      {isVeiled && <Loader fullsScreen hideTitle />}
    </AppScreen>
  );
}

const styles = StyleSheet.create({ line: { padding: indent.default } });

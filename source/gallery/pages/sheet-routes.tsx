/*
 * Tries out sheets together with navigation, inside a small stack that is separate from the app's
 * own. The first screen opens a sheet in two ways, as a route of the stack and as a modal held in
 * its own state, and prints the current routes so that the difference can be seen. The other
 * screen is there to be opened from within the modal.
 */
import { NavigationContainer, NavigationIndependentTree, useNavigationState } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, Text, View } from 'react-native';
import { AppScreen } from '../../components/frame/app-screen';
import { BottomSheetModal } from '../../components/sheets/bottom-sheet.modal';
import { ModalizeWrap } from '../../components/sheets/modalize-wrap';
import { useModalState } from '../../components/sheets/use-modal-state';
import { color, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { SampleButton } from '../sample-button';
import { SampleRows } from '../sample-rows';

export const isWholeScreen = true;

type Routes = { first: undefined; sheet: undefined; other: undefined };
/**
 * Created once at module level: a navigator made during render would be a new component each time,
 * and its screens would lose their state.
 */
const Stack = createNativeStackNavigator<Routes>();

/**
 * The independent tree lets this container sit inside the app's container, and the disabled
 * document title keeps the inner routes from renaming the browser tab. The sheet's route is a
 * transparent modal, so the screen beneath stays visible, and the stack adds no animation of its
 * own.
 */
export default function SheetRoutesPage() {
  return (
    <NavigationIndependentTree>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="first" component={FirstScreen} />
          <Stack.Screen name="other" component={OtherScreen} />
          <Stack.Screen
            name="sheet"
            component={SheetScreen}
            options={{ presentation: 'transparentModal', animation: 'none' }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}

function FirstScreen({ navigation }: NativeStackScreenProps<Routes>) {
  // Subscribes to the stack, so the text follows each change: it reads "first, sheet" while the
  // sheet's route is open and "first" once it has gone.
  const routes = useNavigationState((state) => state.routes);
  // This sheet is plain state and adds no route. The button inside it navigates without calling
  // close itself.
  const [isOpen, { open, close }] = useModalState();
  // Asks for the route to be popped 20 ms after it was opened, to show what remains of a sheet
  // that gets almost no time to open.
  const leaveAtOnce = () => {
    navigation.navigate('sheet');
    setTimeout(() => navigation.pop(), 20);
  };

  return (
    <AppScreen title="Sheets and routes" withoutGoBack>
      <View style={styles.content}>
        <Text style={styles.routes}>Routes: {routes.map(({ name }) => name).join(', ')}</Text>
        <SampleButton name="A route that is a sheet" onPress={() => navigation.navigate('sheet')} />
        <SampleButton name="The same, left at once" onPress={leaveAtOnce} />
        <SampleButton name="A sheet of this screen" onPress={open} />
      </View>
      <BottomSheetModal isOpen={isOpen} onClosed={close} adjustToContentHeight>
        <View style={styles.content}>
          <SampleButton name="Another screen" onPress={() => navigation.navigate('other')} />
        </View>
      </BottomSheetModal>
    </AppScreen>
  );
}

/**
 * No open flag is passed here, because the presence of the route is what mounts the sheet.
 */
function SheetScreen() {
  const { i18n } = useLocalesContext();
  return (
    <ModalizeWrap headingTitle={i18n._('PhlY0e') /* Умови акції */} adjustToContentHeight>
      <SampleRows count={4} />
    </ModalizeWrap>
  );
}

function OtherScreen({ navigation }: NativeStackScreenProps<Routes>) {
  return (
    <AppScreen title="Another screen" withoutGoBack>
      <View style={styles.content}>
        <SampleButton name="Back" onPress={navigation.goBack} />
      </View>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: indent.doubleMiddle, padding: indent.default },
  routes: { color: color.gray },
});

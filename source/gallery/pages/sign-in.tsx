/*
 * Shows the phone form in its editing mode, once active and once disabled, and opens the sign-in
 * screen with and without a destination for afterwards. The active form reports through its
 * callback, and the page keeps that number in state to display it.
 */
import { useState } from 'react';
import { AuthByPhoneBlock } from '../../account/sign-in/auth-by-phone.block';
import { useNavigation } from '../../routing/navigation.model';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

export default function SignInPage() {
  const { navigate } = useNavigation();
  // Stays empty until the form calls back, which is why the note tests it before printing a
  // number.
  const [proved, setProved] = useState('');

  return (
    <>
      <Sample title="A new number for the customer: sent when complete, like its code">
        <AuthByPhoneBlock isEditUser callBackPhone={setProved} />
        <NoteText>{proved ? `Proved: ${proved}` : 'No new number yet'}</NoteText>
      </Sample>
      <Sample title="The customer's number, only to read">
        <AuthByPhoneBlock isEditUser disabled />
      </Sample>
      <SampleButton name="Sign in" onPress={() => navigate('authorizationModalScreen')} />
      <SampleButton
        name="Sign in on the way to the brands"
        onPress={() => navigate('authorizationModalScreen', { navigateAfterLogin: { screen: 'brandsScreen' } })}
      />
    </>
  );
}

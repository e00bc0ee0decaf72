import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useTone } from '../../components/theme/theme.provider';
import { appConfig } from '../../core/config';
import { BarcodeCamera, cameraPermission } from '../../platform/camera/camera';
import { appState } from '../../platform/device/app-state';
import { clipboard } from '../../platform/device/clipboard';
import { showAlert } from '../../platform/dialogs/alert';
import { share } from '../../platform/dialogs/share';
import { requestStoreReview } from '../../platform/dialogs/store-review';
import { links } from '../../platform/links/links';
import { BotCheck } from '../../platform/sign-in/bot-check';
import { googleSignIn } from '../../platform/sign-in/google-sign-in';
import { HtmlView } from '../../platform/views/html-view';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

const askYesOrNo = () =>
  new Promise((answer) =>
    showAlert({
      message: 'Go on?',
      buttons: [
        { text: 'No', isCancel: true, onPress: () => answer('no') },
        { text: 'Yes', onPress: () => answer('yes') },
      ],
    }),
  );

const questions: Record<string, () => Promise<unknown>> = {
  'launch link': links.getLaunchLink,
  alert: askYesOrNo,
  clipboard: () => clipboard.write('A-100').then(clipboard.read),
  share: () => share({ message: 'A-100' }),
  'store review': requestStoreReview,
  'Google sign-in': googleSignIn.getIdToken,
  'camera permission': cameraPermission.request,
};

const makeHtml = () => `<body style="background: white; font-family: sans-serif">
  <p onclick="this.textContent = 'A script ran'">Scripts are off</p>
  <script>document.write('A script ran')</script>
  <a href="tel:0800500700" target="_blank"><b>A link</b></a>
  <a href="ua.zelvora://brands">Into the app</a>
  <img src="${appConfig.api}/html/picture" alt="" width="1" height="1">
  <iframe src="${appConfig.api}/html/frame"></iframe>
  <object data="${appConfig.api}/html/object" width="1" height="1"></object>
  <link rel="prefetch" href="${appConfig.api}/html/prefetch">
  <meta http-equiv="refresh" content="0; url=${appConfig.api}/html/refresh">
  <style>@import "${appConfig.api}/html/styles";</style>
  <form action="${appConfig.api}/html/form"><input aria-label="A form"></form>`;

/** Tries out the phone's features, and shows the latest result or event. */
export default function PhonePage() {
  const [said, say] = useState('');
  const [running, setRunning] = useState<'camera' | 'bot check'>();
  const ink = { color: useTone().ink };
  useEffect(() => links.subscribe(say), []);
  useEffect(() => appState.subscribe(say), []);

  const ask = (question: () => Promise<unknown>) =>
    question().then(
      (answer) => say(String(answer ?? 'nothing')),
      (error: Error) => say(`failed: ${error.message}`),
    );
  const finish = (result: string) => {
    say(result);
    setRunning(undefined);
  };

  return (
    <>
      <Sample title="the phone said">
        <Text role="status" style={ink}>
          {said || '…'}
        </Text>
      </Sample>
      <Sample title="ask it" row>
        {Object.entries(questions).map(([name, question]) => (
          <SampleButton key={name} name={name} onPress={() => ask(question)} />
        ))}
        {(['camera', 'bot check'] as const).map((name) => (
          <SampleButton key={name} name={name} onPress={() => setRunning(name)} />
        ))}
      </Sample>
      {running === 'bot check' && <BotCheck onMessage={finish} />}
      <Sample title="HTML from outside">
        <HtmlView html={makeHtml()} onLinkPress={say} style={styles.frame} />
      </Sample>
      <BarcodeCamera isActive={running === 'camera'} isTorchOn={false} onScan={finish} style={styles.frame} />
    </>
  );
}

const styles = StyleSheet.create({ frame: { height: 130 } });

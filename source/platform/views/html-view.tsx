import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { isOwnPage, isSafeLink, makePage, type HtmlViewProps } from './html-view.types';

export function HtmlView({ html, onLinkPress, style }: HtmlViewProps) {
  function shouldLoad({ url }: { url: string }) {
    if (isSafeLink(url)) onLinkPress?.(url);
    return isOwnPage(url);
  }

  return (
    <View style={style}>
      <WebView
        source={{ html: makePage(html) }}
        javaScriptEnabled={false}
        // Without the next two props, some links would open outside the app without a call of `shouldLoad`.
        originWhitelist={['*']}
        setSupportMultipleWindows={false}
        onShouldStartLoadWithRequest={shouldLoad}
        scalesPageToFit={false}
        nestedScrollEnabled
        style={styles.page}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });

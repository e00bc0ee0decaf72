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
        // Without these two, some links would go to the browser unasked.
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

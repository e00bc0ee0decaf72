import { StyleSheet, View } from 'react-native';
import { GuardedWebView } from './guarded-web-view';
import { isOwnPage, isSafeLink, makePage, type HtmlViewProps } from './html-view.types';

export function HtmlView({ html, onLinkPress, style }: HtmlViewProps) {
  function shouldLoad({ url }: { url: string }) {
    if (isSafeLink(url)) onLinkPress?.(url);
    return isOwnPage(url);
  }

  return (
    <View style={style}>
      <GuardedWebView
        source={{ html: makePage(html) }}
        javaScriptEnabled={false}
        onShouldStartLoadWithRequest={shouldLoad}
        scalesPageToFit={false}
        nestedScrollEnabled
        style={styles.page}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });

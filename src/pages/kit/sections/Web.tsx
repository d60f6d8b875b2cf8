import { useRef, useState } from 'react';
import { View } from 'react-native';
import { buildConfig } from '#/config/buildConfig';
import { WebViewCore, type WebViewCoreHandle } from '#/features/webPage';
import { scaleStyle } from '#/theme';
import { Example, Tries } from '../components/Example';

export default function Web() {
  const view = useRef<WebViewCoreHandle>(null);
  const [answer, setAnswer] = useState<unknown>();
  const handlerOf = (name: string) => (payload: unknown) => setAnswer({ [name]: payload });
  return (
    <Example title="WebViewCore" answer={answer}>
      <Tries
        tries={{
          goBack: () => view.current?.goBack(),
          reload: () => view.current?.reload(),
          postToken: () => view.current?.postToken(JSON.stringify({ ttID: 1, name: '小明' })),
          payCallBack: () => view.current?.payCallBack(JSON.stringify({ code: 'success' })),
        }}
      />
      <View style={styles.frame}>
        <WebViewCore
          ref={view}
          source={{ uri: `${buildConfig.H5_PREFIX_TT}/bridge` }}
          onMessage={handlerOf('onMessage')}
          onShare={handlerOf('onShare')}
          onPageReady={handlerOf('onPageReady')}
          onCid={handlerOf('onCid')}
          onPay={handlerOf('onPay')}
          onPaySuccess={handlerOf('onPaySuccess')}
          onNavigationStateChange={handlerOf('onNavigationStateChange')}
        />
      </View>
    </Example>
  );
}

const styles = scaleStyle({ frame: { height: 1000, marginTop: 20 } });

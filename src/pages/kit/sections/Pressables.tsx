import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  BounceTouchable,
  type BounceTouchableHandle,
  Button,
  Divider,
  LinearGradient,
  PressView,
  TextInput,
} from '#/components';
import { scaleStyle, themeMap } from '#/theme';
import { Example, Tries } from '../components/Example';

export default function Pressables() {
  return (
    <>
      <PressViews />
      <BounceTouchables />
      <Buttons />
      <Example title="LinearGradient">
        <View style={styles.column}>
          <LinearGradient colors={['#FF6134', '#FA331D']} style={styles.gradient} />
          <LinearGradient colors={[themeMap.$Brand, themeMap.$Green]} end={{ x: 1, y: 1 }} style={styles.gradient} />
        </View>
      </Example>
    </>
  );
}

function PressViews() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  const label = (name: string) => <Text style={styles.text}>{name}</Text>;
  return (
    <Example title="PressView" answer={`${presses} presses`}>
      <View style={styles.row}>
        <PressView style={styles.box} onPress={press}>
          {label('bounce')}
        </PressView>
        <PressView bounce={false} vibrate style={styles.box} onPress={press}>
          {label('dim')}
        </PressView>
        <PressView disable style={styles.box} onPress={press}>
          {label('disable')}
        </PressView>
        <PressView debounceTime={0} style={styles.box} onPress={press}>
          {label('at once')}
        </PressView>
        <PressView noEarlyPress style={styles.box} onPress={press}>
          {label('no early press')}
        </PressView>
        <PressView hideKeyboard={false} style={styles.box} onPress={press}>
          {label('keep keyboard')}
        </PressView>
      </View>
      <TextInput placeholder="點此輸入，再按上面的按鈕" style={styles.input} />
    </Example>
  );
}

function BounceTouchables() {
  const touchable = useRef<BounceTouchableHandle>(null);
  const [letters, setLetters] = useState(4);
  const [answer, setAnswer] = useState<string>();
  return (
    <Example title="BounceTouchable" answer={answer}>
      <View style={styles.row}>
        <BounceTouchable
          ref={touchable}
          style={styles.box}
          onPress={() => setAnswer(`${touchable.current?.width} wide`)}
        >
          <Text style={styles.text}>{'寬'.repeat(letters)}</Text>
        </BounceTouchable>
      </View>
      <Divider height={20} />
      <Tries tries={{ wider: () => setLetters(letters + 2), narrower: () => setLetters(Math.max(letters - 2, 2)) }} />
    </Example>
  );
}

function Buttons() {
  const [isLoading, setIsLoading] = useState(false);
  const load = () => {
    setIsLoading(true);
    setTimeout(() => setIsLoading(false), 1500);
  };
  return (
    <Example title="Button">
      <View style={styles.column}>
        <Button title="Solid" onPress={() => {}} />
        <Button title="Outline" type="Outline" onPress={() => {}} />
        <Button title="Gradient" isGradient gradientColor={['#FF6134', '#FA331D']} onPress={() => {}} />
        <Button title="提交" loading={isLoading} onPress={load} />
        <Button title="disable" disable />
      </View>
    </Example>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  column: { gap: 20 },
  box: { paddingVertical: 20, paddingHorizontal: 24, borderRadius: 12, backgroundColor: '$PageBg' },
  text: { fontSize: 26, color: '$BlackS' },
  input: {
    height: 72,
    marginTop: 16,
    fontSize: 28,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$BlackXL',
  },
  gradient: { height: 80, borderRadius: 12 },
});

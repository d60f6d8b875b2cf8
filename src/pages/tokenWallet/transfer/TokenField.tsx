import { useState } from 'react';
import { Text } from 'react-native';
import { FieldBox, Icon, Image, ModalSelect, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import { tokenIcons, type TokenName } from '../tokens';
import { Field } from './Field';

const OPTIONS = [
  { label: 'BNB', value: 'BNB', icon: tokenIcons.bnb },
  { label: 'USDT', value: 'USDT', icon: tokenIcons.usdt },
  { label: 'MIRELCOIN', value: 'MIRELCOIN', icon: tokenIcons.mirelcoin },
] as const;

interface TokenFieldProps {
  token: TokenName | undefined;
  onSelect: (token: TokenName) => void;
}

export function TokenField({ token, onSelect }: TokenFieldProps) {
  const [isChoosing, setIsChoosing] = useState(false);
  const chosen = OPTIONS.find(({ value }) => value === token);
  return (
    <>
      <PressView bounce={false} onPress={() => setIsChoosing(true)}>
        <Field title="選擇幣種">
          <FieldBox>
            {chosen && <Image src={chosen.icon} style={styles.icon} />}
            <Text style={[styles.name, !chosen && styles.placeholder]}>{chosen?.label ?? '請選擇幣種'}</Text>
            <Icon name="right" size={scalePx(30)} color="#C4C4C4" />
          </FieldBox>
        </Field>
      </PressView>
      <ModalSelect<TokenName>
        isVisible={isChoosing}
        title="幣種類型"
        options={OPTIONS}
        selectKey={token}
        onSelect={({ value }) => onSelect(value)}
        onClose={() => setIsChoosing(false)}
      />
    </>
  );
}

const styles = scaleStyle({
  icon: { width: 44, height: 44 },
  name: { flex: 1, fontSize: 28, color: '$BlackS' },
  placeholder: { color: '$BlackXL' },
});

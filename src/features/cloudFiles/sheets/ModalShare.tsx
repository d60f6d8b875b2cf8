import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Button, Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { CloudShare, NetworkDiskFile } from '#/net/contract/cloud';
import { createCloudShare } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { scaleStyle } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { DAY, nowInSeconds } from '#/utils/time/time';
import { RadioChoiceGroup } from '../RadioChoiceGroup';
import { addressOf } from '../shareLink';
import { CloudSheet, type SheetProps } from './CloudSheet';

const VALIDITIES = [7, 30, 90, 180].map((value) => ({ label: `${value}天內有效`, value }));

/** A validity that begins when it is selected, not when the link is created. */
const validFor = (days: number) => ({ days, expireTime: nowInSeconds() + days * DAY });
type Validity = ReturnType<typeof validFor>;

interface ShareLink extends Pick<CloudShare, 'ID' | 'SharePassword' | 'ExpireTime'> {
  validity: Validity;
}

interface ModalShareProps extends SheetProps {
  /** Selected files, of which the first is shared. */
  data: NetworkDiskFile[];
}

/** Creates a share link with a password and an expiry date. The link is kept until another file is selected. */
export const ModalShare = ({ data, ...sheet }: ModalShareProps) => (
  <ShareSheet key={data[0]?.ID} file={data[0]} {...sheet} />
);

function ShareSheet({ file, ...sheet }: SheetProps & { file?: NetworkDiskFile }) {
  const [validity, setValidity] = useState(() => validFor(7));
  const [link, setLink] = useState<ShareLink>();
  const [isCreating, setCreating] = useState(false);
  const newest = useRef(0);

  async function createShareInfo(chosen: Validity) {
    if (!file) return;
    const own = ++newest.current;
    setCreating(true);
    const done = await attempt(
      () => createCloudShare({ body: { ID: file.ID, expireTime: chosen.expireTime } }).then(expectSuccess),
      '分享失敗，請稍後再試',
    );
    if (own !== newest.current) return;
    setCreating(false);
    const data = done?.answer.Data;
    if (data) setLink({ ...data, validity: chosen });
    // The former link stays, so its validity is selected again.
    else if (link) setValidity(link.validity);
  }
  function handleSelectExpireTime(days: number) {
    const next = validFor(days);
    setValidity(next);
    createShareInfo(next);
  }
  function copy() {
    if (!link) return Toast.showError('沒有可以復制的東西');
    // Copied in simplified characters, unlike the label on the screen.
    copyWithToast(`${addressOf(link)}    提取码：${link.SharePassword}`, '復制成功');
    sheet.onClose();
  }

  return (
    <CloudSheet title="分享" {...sheet}>
      <View style={styles.content}>
        <RadioChoiceGroup
          data={VALIDITIES}
          value={validity.days}
          onChange={({ value }) => handleSelectExpireTime(value)}
        />
        {link ? (
          <>
            <View style={styles.link}>
              <Text selectable style={styles.text}>
                {addressOf(link)}
              </Text>
              <Text selectable style={styles.text}>{`提取碼：${link.SharePassword}`}</Text>
            </View>
            <View style={styles.buttons}>
              <Button title="復制鏈接" disable={isCreating} style={[styles.button, styles.blue]} onPress={copy} />
              <Button
                title="知道了"
                type="Outline"
                style={[styles.button, styles.plain]}
                textStyle={styles.plainText}
                onPress={sheet.onClose}
              />
            </View>
          </>
        ) : (
          <Button
            title="生成鏈接"
            disable={isCreating}
            style={[styles.single, styles.blue]}
            onPress={() => createShareInfo(validity)}
          />
        )}
      </View>
    </CloudSheet>
  );
}

const styles = scaleStyle({
  content: { gap: 36, padding: 36 },
  link: { gap: 12, padding: 24, borderRadius: 12, backgroundColor: '#F7F8FA' },
  text: { fontSize: 26, lineHeight: 38, color: '#333' },
  buttons: { flexDirection: 'row', gap: 24 },
  button: { flex: 1, height: 84 },
  single: { height: 84 },
  blue: { backgroundColor: '#2695ff' },
  plain: { borderColor: '#2695ff' },
  plainText: { color: '#2695ff' },
});

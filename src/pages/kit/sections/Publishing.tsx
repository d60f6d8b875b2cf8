import { useState } from 'react';
import { ModalDropDown, type PublishOption, PublishOptions, VideoCompressStatus } from '#/features/publishing';
import { Example, Tries } from '../components/Example';

const initialOptions: PublishOption[] = [
  { type: 1, label: '是否原創', isChecked: true },
  { type: 2, label: '鑄造NFT', isChecked: false },
];

export default function Publishing() {
  const [status, setStatus] = useState('');
  const [options, setOptions] = useState(initialOptions);
  const [isOpen, setIsOpen] = useState(false);
  const [range, setRange] = useState(0);
  return (
    <>
      <Example title="VideoCompressStatus">
        <VideoCompressStatus status={status} style={{ marginBottom: 10 }} />
        <Tries tries={{ 'a text': () => setStatus('上傳中 45%'), none: () => setStatus('') }} />
      </Example>
      <Example title="PublishOptions">
        <PublishOptions
          options={options}
          onChangeOption={(pressed) =>
            setOptions(
              options.map((option) => (option === pressed ? { ...option, isChecked: !option.isChecked } : option)),
            )
          }
        />
      </Example>
      <Example title="ModalDropDown" answer={range}>
        <Tries tries={{ open: () => setIsOpen(true) }} />
        <ModalDropDown
          modalVisible={isOpen}
          selected={range}
          top={360}
          dismiss={() => setIsOpen(false)}
          onSelected={(value) => {
            setRange(value);
            setIsOpen(false);
          }}
        />
      </Example>
    </>
  );
}

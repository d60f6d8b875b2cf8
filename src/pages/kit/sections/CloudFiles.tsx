import { useState } from 'react';
import { ModalRenewal, ModalSearch } from '#/features/cloudFiles';
import { Example, Tries } from '../components/Example';

export default function CloudFiles() {
  const [sheet, setSheet] = useState<'renewal' | 'search'>();
  const [answer, setAnswer] = useState<string>();
  const close = () => setSheet(undefined);
  const confirm = (text?: string) => {
    setAnswer(text ?? 'nothing');
    close();
  };
  return (
    <Example title="ModalRenewal, ModalSearch" answer={answer}>
      <Tries tries={{ ModalRenewal: () => setSheet('renewal'), ModalSearch: () => setSheet('search') }} />
      <ModalRenewal isVisible={sheet === 'renewal'} onClose={close} onConfirm={(choice) => confirm(choice?.label)} />
      <ModalSearch isVisible={sheet === 'search'} onClose={close} onConfirm={confirm} />
    </Example>
  );
}

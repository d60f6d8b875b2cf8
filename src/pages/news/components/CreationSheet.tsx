import { useEffect, useRef } from 'react';
import { CreationCenter, type CreationCenterHandle } from '#/features/publishing';

/** The creation centre as a chunk of its own. It opens when it is drawn; a new `key` opens it again. */
export default function CreationSheet() {
  const sheet = useRef<CreationCenterHandle>(null);
  useEffect(() => sheet.current?.showCreateModal(true), []);
  return <CreationCenter ref={sheet} />;
}

import { useEffect, useRef } from 'react';
import { CreationCenter, type CreationCenterHandle } from '#/features/publishing';

/** The sheet for creating a post, loaded lazily. It opens when mounted; a new `key` opens it again. */
export default function CreationSheet() {
  const sheet = useRef<CreationCenterHandle>(null);
  useEffect(() => sheet.current?.showCreateModal(true), []);
  return <CreationCenter ref={sheet} />;
}

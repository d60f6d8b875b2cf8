import type { PictureProps } from './Picture';

export function Picture({
  source,
  fit,
  isPreload = true,
  blurRadius,
  accessibilityLabel = '',
  onLoad,
  onError,
}: PictureProps) {
  const { uri } = source as { uri: string };
  return (
    <img
      key={uri}
      alt={accessibilityLabel}
      loading={isPreload ? 'eager' : 'lazy'}
      decoding="async"
      draggable={false}
      src={uri}
      onLoad={onLoad}
      onError={({ currentTarget }) => {
        // The browser would draw its broken picture.
        currentTarget.style.visibility = 'hidden';
        onError?.();
      }}
      style={{ ...fill, objectFit: fit, ...(blurRadius && { filter: `blur(${blurRadius}px)`, ...spill }) }}
    />
  );
}

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
/** A blurred picture fades out towards its edges, so they lie outside. */
const spill = { transform: 'scale(1.2)' };

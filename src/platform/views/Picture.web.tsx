import type { PictureProps } from './Picture';

export function Picture({
  source,
  fit,
  isPreload = true,
  priority,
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
      // The browser itself knows best which pictures are urgent: those in view.
      fetchPriority={priority === 'low' ? 'low' : 'auto'}
      // With "async", Chrome may never paint a large picture that lies in a strip which scrolls sideways.
      decoding="auto"
      draggable={false}
      src={uri}
      onLoad={onLoad}
      onError={({ currentTarget }) => {
        // The browser would draw its broken picture.
        currentTarget.style.visibility = 'hidden';
        onError?.();
      }}
      style={{ ...fill, objectFit: fit, ...(blurRadius && blurred(blurRadius)) }}
    />
  );
}

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
/** A blurred picture fades out towards its edges, so they lie outside. */
const blurred = (radius: number) => {
  const side = `calc(100% + ${4 * radius}px)`;
  return { filter: `blur(${radius}px)`, inset: -2 * radius, width: side, height: side };
};

import type { PictureProps } from './Picture';

export function Picture({
  source,
  fit,
  isPreload = true,
  recyclingKey,
  priority,
  blurRadius,
  accessibilityLabel = '',
  onLoad,
  onError,
}: PictureProps) {
  // In browsers, pictures of the app have an address, too.
  const { uri } = source as { uri: string };
  return (
    <img
      key={recyclingKey ?? uri}
      alt={accessibilityLabel}
      loading={isPreload ? 'eager' : 'lazy'}
      // Browsers prioritise visible pictures by themselves.
      fetchPriority={priority === 'low' ? 'low' : 'auto'}
      // With "async", Chrome sometimes never paints a large picture inside a horizontal scroll view.
      decoding="auto"
      draggable={false}
      src={uri}
      onLoad={({ currentTarget }) => {
        currentTarget.style.visibility = '';
        onLoad?.();
      }}
      onError={({ currentTarget }) => {
        // Hides the browser's icon for broken pictures, until another picture has loaded.
        currentTarget.style.visibility = 'hidden';
        onError?.();
      }}
      style={{ ...fill, objectFit: fit, ...(blurRadius && blurred(blurRadius)) }}
    />
  );
}

/** The alternative text is transparent, because Firefox shows it until the picture has loaded. */
const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%', color: 'transparent' } as const;
/** Blurring makes a picture's edges transparent, so they are moved outside of the frame. */
const blurred = (radius: number) => {
  const side = `calc(100% + ${4 * radius}px)`;
  return { filter: `blur(${radius}px)`, inset: -2 * radius, width: side, height: side };
};

/** Statuses of redirects that repeat the request as it was; after the others it becomes a plain GET. */
const REPEATING = [307, 308];

/**
 * Like `fetch`, but a redirect to another host takes neither the user's login nor the request's body along, which may
 * hold a password. The phones' own clients would send them there.
 */
export async function safeFetch(address: string, request: RequestInit, redirectsLeft = 5): Promise<Response> {
  const response = await fetch(address, { ...request, redirect: 'manual' });
  const place = response.status >= 300 && response.status < 400 && response.headers.get('Location');
  if (!place || !redirectsLeft) return response;
  const next = new URL(place, address);
  const isForeign = next.hostname !== new URL(address).hostname;
  const isRepeating = REPEATING.includes(response.status);
  if (isForeign && isRepeating && request.body) return response;
  const headers = new Headers(request.headers);
  if (isForeign) ['token', 'Authorization'].forEach((name) => headers.delete(name));
  return safeFetch(next.href, { ...(isRepeating ? request : { signal: request.signal }), headers }, redirectsLeft - 1);
}

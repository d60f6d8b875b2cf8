let links: Record<string, string[]> | undefined;

/** The build writes them into index.html (tools/chunks). */
export function linkedScreens(route: string) {
  links ??= JSON.parse(document.getElementById('linked-screens')?.textContent ?? '{}');
  return links?.[route] ?? [];
}

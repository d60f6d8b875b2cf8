let leads: Record<string, string[]> | undefined;

/** The build writes them into the page (tools/chunks). */
export function leadsOf(route: string) {
  leads ??= JSON.parse(document.getElementById('screen-leads')?.textContent ?? '{}');
  return leads?.[route] ?? [];
}

function originOf(address: string) {
  try {
    const { protocol, origin } = new URL(address);
    return /^https?:$/.test(protocol) ? origin : null;
  } catch {
    return null;
  }
}

/** Whether the address is a page of one of the sites: the same scheme, host and port, not just the same beginning. */
export function isPageOf(sites: string[], address: string) {
  const origin = originOf(address);
  return origin !== null && sites.some((site) => originOf(site) === origin);
}

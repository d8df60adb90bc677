/**
 * Appends parameters to an address in the way that the server reads them: "bounds[northEast][latitude]=1", and of lists
 * "reasons[]=near&reasons[]=new" or, with records in them, "cursor[0][after]=7".
 * What is `undefined` or `null` is left out.
 */
export function withQuery(url: string, parameters: object = {}): string {
  const query = Object.entries(parameters).flatMap(([name, value]) => write(name, value));
  if (query.length === 0) return url;
  return url + (url.includes('?') ? '&' : '?') + query.join('&');
}

function write(name: string, value: unknown): readonly string[] {
  if (value === undefined || value === null) return [];
  if (value instanceof Date) return write(name, value.toISOString());
  if (typeof value !== 'object') return [`${encode(name)}=${encode(String(value))}`];
  const isPlainList = Array.isArray(value) && value.every((item) => typeof item !== 'object');
  return Object.entries(value).flatMap(([key, part]) => write(`${name}[${isPlainList ? '' : key}]`, part));
}

/** Leaves colons, dollars and commas as they are, which are common in addresses, and writes a space as "+". */
const encode = (text: string) =>
  encodeURIComponent(text)
    .replace(/%(3A|24|2C)/g, (code) => decodeURIComponent(code))
    .replace(/%20/g, '+');

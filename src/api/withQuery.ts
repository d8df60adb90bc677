/**
 * Appends parameters to a URL in the form that the server reads: "bounds[northEast][latitude]=1", for lists
 * "reasons[]=near&reasons[]=new" or, for lists of records, "cursor[0][after]=7". `undefined` and `null` are left out.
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

/** Leaves colons, dollars and commas as they are, since the server accepts them, and writes a space as "+". */
const encode = (text: string) =>
  encodeURIComponent(text)
    .replace(/%(3A|24|2C)/g, (code) => decodeURIComponent(code))
    .replace(/%20/g, '+');

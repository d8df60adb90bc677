/** A readable id: "Črpalka Vršina" becomes "solvena-crpalka-vrsina". */
export function slug(name: string): string {
  const letters = name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
  return `solvena-${letters.replace(/[^a-z0-9]+/g, '-')}`;
}

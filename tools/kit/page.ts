import type { ServerResponse } from 'node:http';

/**
 * The preview of the user interface kit: the application's own page, as Expo's development server on `expoPort` makes
 * it, with another script. Nothing of the application knows of it.
 */
export async function sendKitPage(url: string, expoPort: number, response: ServerResponse): Promise<void> {
  const theme = new URL(url, 'http://localhost').searchParams.get('kit');
  response.setHeader('content-type', 'text/html');
  if (!theme) return void response.end(bothThemes);
  const page = await fetch(`http://localhost:${expoPort}/`);
  response.end((await page.text()).replace('/src/index.ts.bundle', '/tools/kit/index.tsx.bundle'));
}

const phone = (theme: string) => `<iframe title="${theme}" src="/?kit=${theme}"></iframe>`;

const bothThemes = `<!DOCTYPE html>
<title>Brumo's kit</title>
<style>
  body { display: flex; justify-content: center; gap: 8px; height: 100vh; margin: 0; background: #808080 }
  iframe { flex: 0 1 480px; min-width: 320px; border: 0 }
</style>
${phone('light')}${phone('dark')}`;

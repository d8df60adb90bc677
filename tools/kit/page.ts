import type { Plugin } from 'vite';

/** The preview of the user interface kit: the application's own page with another script. */
export const withKit: Plugin = {
  name: 'kit',
  transformIndexHtml: {
    order: 'pre',
    handler: (html) =>
      html.replace(
        ' src="/src/index.ts">',
        ">location.search.startsWith('?kit=') ? import('/tools/kit/index.tsx') : import('/src/index.ts')",
      ),
  },
};

const phone = (theme: string) => `<iframe title="${theme}" src="/?kit=${theme}"></iframe>`;

export const bothThemes = `<!DOCTYPE html>
<title>Brumo's kit</title>
<style>
  body { display: flex; justify-content: center; gap: 8px; height: 100vh; margin: 0; background: #808080 }
  iframe { flex: 0 1 480px; min-width: 320px; border: 0 }
</style>
${phone('light')}${phone('dark')}`;

import { spawn } from 'node:child_process';

/** Opens the address with the desktop's own opener; does nothing where there is no desktop, or BROWSER is "none". */
export function openInBrowser(url: string): void {
  const [command, ...args] = opener();
  if (!command) return;
  const child = spawn(command, [...args, url], { detached: true, stdio: 'ignore' });
  child.on('error', () => {});
  child.unref();
}

function opener(): string[] {
  if (process.env.BROWSER === 'none') return [];
  if (process.platform === 'darwin') return ['open'];
  if (process.platform === 'win32') return ['cmd', '/c', 'start', ''];
  return process.env.DISPLAY || process.env.WAYLAND_DISPLAY ? ['xdg-open'] : [];
}

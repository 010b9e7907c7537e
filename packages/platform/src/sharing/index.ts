import { files } from '../files';
import type { Sharing } from './types';

export const sharing: Sharing = {
  async share({ title, message, subject, url }) {
    if ('share' in navigator) return shareInSheet({ title, text: message, url });
    const text = [message, url].filter(Boolean).join(' ');
    window.location.assign(
      `mailto:?subject=${encodeURIComponent(subject ?? title ?? '')}&body=${encodeURIComponent(text)}`,
    );
    return true;
  },
  /** A browser passes a file on by saving it. */
  async shareFile(path, mimeType) {
    const link = document.createElement('a');
    link.href = `data:${mimeType};base64,${await files.readBase64(path)}`;
    link.download = path.slice(path.lastIndexOf('/') + 1);
    link.click();
  },
};

async function shareInSheet(content: ShareData): Promise<boolean> {
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return false;
    throw error;
  }
}

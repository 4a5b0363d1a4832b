/** Puts a text on the clipboard; resolves with whether it did. Call it directly in the handler of a tap or key. */
export async function copyText(text: string): Promise<boolean> {
  try {
    // Browsers offer the clipboard object only over HTTPS and on localhost.
    if (!navigator.clipboard) return copyByCommand(text);
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false; // no clipboard, or no permission
  }
}

/** The older way. A listener supplies the text, because selecting it could open a phone's keyboard. */
function copyByCommand(text: string): boolean {
  const supply = (event: ClipboardEvent): void => {
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
  };
  document.addEventListener('copy', supply);
  const isCopied = document.execCommand('copy');
  document.removeEventListener('copy', supply);
  return isCopied;
}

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

/** The older way. Older versions of Safari need a selection; one that cannot be edited opens no keyboard. */
function copyByCommand(text: string): boolean {
  const selected = document.createElement('span');
  selected.textContent = text;
  selected.style.cssText = 'position: fixed; opacity: 0; -webkit-user-select: text; user-select: text';
  const supply = (event: ClipboardEvent): void => {
    event.clipboardData?.setData('text/plain', text); // without the style
    event.preventDefault();
  };
  document.body.append(selected);
  document.getSelection()?.selectAllChildren(selected);
  document.addEventListener('copy', supply);
  const isCopied = document.execCommand('copy');
  document.removeEventListener('copy', supply);
  selected.remove();
  return isCopied;
}

/** Lets the browser save a UTF-8 text file. */
export function downloadText(name: string, text: string): void {
  const link = document.createElement('a');
  link.download = name;
  link.href = URL.createObjectURL(new Blob([text], { type: 'text/plain;charset=utf-8' }));
  link.click();
  URL.revokeObjectURL(link.href);
}

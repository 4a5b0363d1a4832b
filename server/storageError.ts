/** An error that says in one line why a file of the data folder cannot be used; `ifDamaged` is the advice for that case. */
export function storageError(file: string, cause: unknown, ifDamaged: string): Error {
  const { code = '', message } = cause as { code?: string; message: string };
  let advice = 'Check that the folder exists and is writable, or set DATA to another folder.';
  if (/^SQLITE_(CORRUPT|NOTADB)/.test(code))
    return new Error(`${file} is damaged (${message}). ${ifDamaged}`, { cause });
  if (/^(ENOSPC|EDQUOT|SQLITE_FULL|SQLITE_IOERR)/.test(code)) {
    advice = 'The disk is full or failing: free some space, or set DATA to a folder on another disk.';
  }
  return new Error(`Cannot use ${file} (${message}). ${advice}`, { cause });
}

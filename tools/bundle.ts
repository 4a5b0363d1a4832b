import { fileURLToPath } from 'node:url';
import { build, type Rolldown } from 'vite';

/** Bundles a program and its imports into one script for the browser, and returns the code. */
export async function bundle(program: URL, { output, ...options }: Rolldown.RolldownOptions = {}): Promise<string> {
  const built = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      minify: false,
      target: 'es2022',
      rolldownOptions: { ...options, input: fileURLToPath(program), output: { codeSplitting: false, ...output } },
    },
  });
  const [first] = [built].flat();
  return first && 'output' in first ? first.output[0].code : '';
}

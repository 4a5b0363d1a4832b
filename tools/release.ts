/**
 * `npx tsx tools/release.ts VERSION`, after `npm run build`: writes the game to `build/release` as a phone package
 * contains it and the update server serves it, with the manifests against which installed games check for updates.
 */
import { createHash } from 'node:crypto';
import { cpSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Manifest } from '#engine';
import pro from '../assets/resources/jsons/customManifestStrAndroidPro.ts';

/** The pack that contains the shipped manifest. It is not listed, because a file cannot contain its own checksum. */
const OWN = 'assets/resources/jsons.json';

/** Writes the manifests of all files below `folder`. */
export function writeManifests(folder: string, version: string, addresses: Manifest = pro): Manifest {
  const names = (readdirSync(folder, { recursive: true }) as string[])
    .map((name) => name.split(sep).join('/'))
    .filter((name) => name !== OWN && !name.endsWith('.manifest') && statSync(join(folder, name)).isFile());
  const assets = Object.fromEntries(
    names.map((name) => {
      const bytes = readFileSync(join(folder, name));
      return [name, { size: bytes.length, md5: createHash('md5').update(bytes).digest('hex') }];
    }),
  );
  const manifest = { ...addresses, version, assets };
  writeFileSync(join(folder, 'project.manifest'), JSON.stringify(manifest));
  writeFileSync(join(folder, 'version.manifest'), JSON.stringify({ ...manifest, assets: {} }));
  return manifest;
}

function release(version: string): void {
  const folder = 'build/release';
  rmSync(folder, { recursive: true, force: true });
  cpSync('build/page', folder, { recursive: true });
  cpSync('build/assets', join(folder, 'assets'), { recursive: true });
  const manifest = writeManifests(folder, version);
  const pack = JSON.parse(readFileSync(join(folder, OWN), 'utf8'));
  pack['jsons/customManifestStrAndroidPro'] = manifest;
  writeFileSync(join(folder, OWN), JSON.stringify(pack));
  console.log(`${folder}: version ${version}, ${Object.keys(manifest.assets).length} files`);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const [version] = process.argv.slice(2);
  if (!version) throw new Error('Which version? npx tsx tools/release.ts 1.0.6');
  release(version);
}

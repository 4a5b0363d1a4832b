import type { Manifest } from '#engine';

/** Where newer versions are had, and the version of the package; `tools/release.ts` adds the list of its files. */
export function manifest(channel: string, version: string): Manifest {
  const folder = `https://update.volley-heroes.example/hotUpdate/skyVolley/${channel}/`;
  return {
    packageUrl: folder,
    remoteManifestUrl: `${folder}project.manifest`,
    remoteVersionUrl: `${folder}version.manifest`,
    version,
    assets: {},
  };
}

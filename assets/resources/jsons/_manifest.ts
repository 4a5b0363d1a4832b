import type { Manifest } from '#engine';

/** The update URLs and the package version. `tools/release.ts` adds the file list. */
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

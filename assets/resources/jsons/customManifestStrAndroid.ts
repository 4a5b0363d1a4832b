/*
 * Builds the manifest for channel anTest at package version 1.0.21.
 */
import { manifest } from './_manifest.ts';

export default manifest('anTest', '1.0.21');

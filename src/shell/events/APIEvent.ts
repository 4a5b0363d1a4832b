/*
 * Names the events that carry host replies to the game and ties each to its arguments, so that a
 * listener or an emit on `API.event` with the wrong payload does not compile.
 */
import type { EventsOf } from './EventsOf.ts';

/** Events that the native host's replies are emitted as, on `API.event`. */
export const APIEvent = {
  AD_INCENTIVE_VIDEO_OPEN_CALLBACK: 'adIncentiveVideoOpenCallBack',
  AD_INCENTIVE_VIDEO_FINAL_SUCCESS: 'adIncentiveVideoFinalSuccess',
  AD_INCENTIVE_VIDEO_FAIL: 'adIncentiveVideoFail',
  SHARE_SUCCESS: 'shareSuccess',
  SHARE_FAIL: 'shareFail',
  LOGIN_SUCCESS: 'loginSuccess',
  LOGIN_ERROR: 'loginError',
  PAY_SUCCESS: 'paySuccess',
  PAY_ERROR: 'payError',
  CLOUD_UPLOAD_SUCCESS: 'cloudUploadSuccess',
  CLOUD_UPLOAD_ERROR: 'cloudUploadError',
  CLOUD_DOWNLOAD_SUCCESS: 'cloudDownloadSuccess',
  CLOUD_DOWNLOAD_ERROR: 'cloudDownloadError',
  GET_QUDAO_BACK: 'GET_QUDAO_BACK',
  GET_BASEVERSION_BACK: 'GET_BASEVERSION_BACK',
} as const;

/**
 * An event listed in neither record takes no arguments: `EventsOf` gives it an empty tuple, as for
 * `SHARE_SUCCESS`.
 */
export type APIEvents = EventsOf<
  typeof APIEvent,
  Record<'LOGIN_SUCCESS' | 'GET_QUDAO_BACK' | 'GET_BASEVERSION_BACK' | 'CLOUD_DOWNLOAD_SUCCESS', [text: string]> &
    Record<'LOGIN_ERROR' | 'PAY_SUCCESS' | 'PAY_ERROR' | 'AD_INCENTIVE_VIDEO_FAIL', [text?: string]>
>;

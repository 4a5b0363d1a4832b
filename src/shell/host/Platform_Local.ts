import { APIEvent } from '../events/APIEvent.ts';
import { API } from './API.ts';
import { Platform_Base } from './Platform_Base.ts';
import { waitTip } from './waitTip.ts';

/** Platform for desktop builds: there is no host, so it replies with canned data. */
export class Platform_Local extends Platform_Base {
  override share(): void {
    API.event.emit(APIEvent.SHARE_SUCCESS);
  }

  override login(): void {
    waitTip.close();
    API.event.emit(APIEvent.LOGIN_SUCCESS, '1234567');
  }

  override cloud_upload(): void {
    super.cloud_upload();
    API.event.emit(APIEvent.CLOUD_UPLOAD_SUCCESS);
  }

  override cloud_download(): void {
    super.cloud_download();
    API.event.emit(APIEvent.CLOUD_DOWNLOAD_SUCCESS, '{}');
  }
}

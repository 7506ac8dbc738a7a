import type { LoginAnswer } from '../api/company/global-api-service';
import type { SessionRecord } from '../core/session/session';

/** The session of a login; none when the answer lacks what the app cannot work without. */
export function sessionFrom(answer: LoginAnswer): SessionRecord | undefined {
  const { auth_token, user_data, currency_data, basics, site_info = {} } = answer;
  if (!auth_token || !user_data || !currency_data || !basics) {
    return undefined;
  }
  const prmissionData = basics;
  const applicationLogo = site_info.logo_thumb;
  return { auth_token, user_data, currency_data, prmissionData, site_info, applicationLogo };
}

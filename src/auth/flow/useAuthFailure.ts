import { SavoraError } from '@/core/api/errors';
import { useAlert } from '@/ui/alert/useAlert';
import {
  EXPIRED_AUTH_TOKEN_ALERT_CONFIG,
  FORBIDDEN_ALERT_CONFIG,
  RATE_LIMIT_ALERT_CONFIG,
} from './authAlerts';
import { type AuthFailure, findAuthFailure } from './authFailure';

const alerts = {
  'expired token': EXPIRED_AUTH_TOKEN_ALERT_CONFIG,
  forbidden: FORBIDDEN_ALERT_CONFIG,
  'too many tries': RATE_LIMIT_ALERT_CONFIG,
};

/** Tells the member why a step has failed. A screen names the failures that it tells apart. */
export function useAuthFailure() {
  const { fromConfig, withError } = useAlert();
  return (failure: unknown, known?: AuthFailure[]) => {
    const found = findAuthFailure(failure, known);
    if (found) fromConfig(alerts[found]);
    else withError(SavoraError.fromUnknown(failure, 'Please try again'));
  };
}

import { type NavigationRoute, NavigationRouteContext, type ParamListBase } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { getSessionRiderId } from '@/api/sessionConnection';
import { SignedInRoutes } from '@/model/routes';
import { findInterruptedCamera } from '@/platform/interruptedCamera';

/** A screen with a picker. */
export type FormRoute = Pick<NavigationRoute<ParamListBase, string>, 'name' | 'params'>;

/** What the camera was opened for. */
export interface CapturePurpose {
  readonly rider: string;
  readonly picker: 'imagePicker' | 'videoPicker';
  readonly form: FormRoute;
}

let interrupted: Awaited<ReturnType<typeof findInterruptedCamera<CapturePurpose>>>;

/**
 * Finds out at the start whether the application ended while the rider was taking a photo or a video. Resolves with the
 * form that it was for. The form's picker gets the file when it opens.
 */
export async function findInterruptedForm(): Promise<FormRoute | undefined> {
  interrupted = await findInterruptedCamera<CapturePurpose>();
  if (interrupted?.purpose.rider !== getSessionRiderId()) interrupted = undefined;
  const { name, params } = interrupted?.purpose.form ?? {};
  // The onboarding opens by itself.
  if (!name || name === SignedInRoutes.Onboarding) return undefined;
  // A video with which the composer was opened is in its draft, unless the rider has removed it.
  return { name, params: { ...params, localMedia: undefined, setMediaLoading: undefined } };
}

/**
 * Returns the purpose with which a picker opens the camera. Calls `onCapture` with the path of an interrupted photo or
 * video that is for this picker.
 */
export function useCapturePurpose(
  picker: CapturePurpose['picker'],
  form: FormRoute | undefined,
  onCapture: (path: string) => void,
): CapturePurpose {
  const { name = '', params } = useContext(NavigationRouteContext) ?? {};
  const passOnCapture = useEffectEvent(() => {
    if (interrupted?.purpose.picker !== picker || interrupted.purpose.form.name !== name) return;
    const { path } = interrupted;
    interrupted = undefined;
    onCapture(path);
  });
  useEffect(() => passOnCapture(), []);
  return { rider: getSessionRiderId(), picker, form: form ?? { name, params } };
}

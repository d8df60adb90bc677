import { type NavigationRoute, NavigationRouteContext, type ParamListBase } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { currentRider } from '@/api/sessionConnection';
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
 * Looks at the start whether the application has ended while the rider was taking a photo or a video. Resolves with the
 * form for which that was. Its picker gets the file when the form is open.
 */
export async function findInterruptedForm(): Promise<FormRoute | undefined> {
  interrupted = await findInterruptedCamera<CapturePurpose>();
  if (interrupted?.purpose.rider !== currentRider()) interrupted = undefined;
  const { name, params } = interrupted?.purpose.form ?? {};
  // The first steps of a new rider open by themselves.
  if (!name || name === SignedInRoutes.Onboarding) return undefined;
  // The composer may have begun with a video. That is in its draft, unless the rider has removed it.
  return { name, params: { ...params, localMedia: undefined, setMediaLoading: undefined } };
}

/**
 * Returns the purpose with which a picker opens the camera. Calls `take` with the path of an interrupted photo or video
 * that is for this picker.
 */
export function useCapturePurpose(
  picker: CapturePurpose['picker'],
  form: FormRoute | undefined,
  take: (path: string) => void,
): CapturePurpose {
  const { name = '', params } = use(NavigationRouteContext) ?? {};
  const claim = useEffectEvent(() => {
    if (interrupted?.purpose.picker !== picker || interrupted.purpose.form.name !== name) return;
    const { path } = interrupted;
    interrupted = undefined;
    take(path);
  });
  useEffect(() => claim(), []);
  return { rider: currentRider(), picker, form: form ?? { name, params } };
}

import { useRef, useState } from 'react';
import { createAction } from '@/api/actions';
import { isFinalRefusal } from '@/api/command';
import { sendEachInOrder } from '@/api/sendInOrder';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Skill } from '@/model/records';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

/** Skills that the rider creates. They are saved on the server at once, independently of the page's own save. */
export function useCustomSkills() {
  const notificationBar = useNotificationBar();
  const [added, setAdded] = useState<readonly Skill[]>([]);
  const [removed, setRemoved] = useState<readonly string[]>([]);
  const unsent = useRef(new Set<Skill>());

  const sendCommand = (type: ActionTypes, skill: Skill & { readonly removable?: true }) =>
    sendEachInOrder(`skill:${skill.objectID}`, () => createAction(type, skill));

  async function send(skill: Skill): Promise<void> {
    try {
      await sendCommand(ActionTypes.SKILL_CUSTOM_ADD, skill);
    } catch (error) {
      if (isFinalRefusal(error)) {
        unsent.current.delete(skill);
        setAdded((others) => others.filter((other) => other !== skill));
        notificationBar.error(error, I18n.t('client.errors.general'));
      }
      throw error;
    }
    unsent.current.delete(skill);
  }

  /** Rejects when the skill could not be sent. Unless the server has refused it, `sendUnsent` sends it again. */
  async function add(skill: Skill): Promise<void> {
    setAdded((others) => [...others, skill]);
    unsent.current.add(skill);
    await send(skill);
  }

  /** Restores the skill when the server refuses. */
  async function remove(skill: Skill): Promise<void> {
    // The next skill moves under the finger.
    blockDoubleTap();
    setRemoved((others) => [...others, skill.objectID]);
    unsent.current.delete(skill);
    try {
      await sendCommand(ActionTypes.SKILL_CUSTOM_REMOVE, { ...skill, removable: true });
    } catch (error) {
      logger.error(error);
      notificationBar.error(error, I18n.t('client.errors.general'));
      setRemoved((others) => others.filter((id) => id !== skill.objectID));
    }
  }

  const sendUnsent = () => Promise.all([...unsent.current].map(send));

  return { added, removed, add, remove, sendUnsent };
}

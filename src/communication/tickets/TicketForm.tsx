import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type SupportCase } from '@/core/api/records/support';
import { APP_VARIANT, IS_PARTNER_APP } from '@/core/config';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import {
  PARTNER_SUPPORT_CATEGORIES,
  PLAYER_SUPPORT_CATEGORIES,
  type SupportCategory,
} from '@/core/domain/supportTopics';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { type AuthSession } from '@/core/session/authSession';
import { appVersion } from '@/platform/buildFacts';
import { osVersion } from '@/platform/device';
import { Button } from '@/ui/button/Button';
import { MenuSection } from '@/ui/card/MenuSection';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { Notice } from '@/ui/form/Notice';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CountedField } from './CountedField';
import { createTicketing } from './createTicket';
import { type Photo } from './photos';
import { SupportImagePicker } from './SupportImagePicker';
import { TopicCard } from './TopicCard';

const topics: readonly SupportCategory[] = IS_PARTNER_APP ? PARTNER_SUPPORT_CATEGORIES : PLAYER_SUPPORT_CATEGORIES;

const subjectLength = { least: 4, most: 180 };
const messageLength = { least: 10, most: 3000 };

type Draft = { topic: SupportCategory | undefined; subject: string; message: string; photos: Photo[] };

const isComplete = ({ topic, subject, message }: Draft) =>
  topic !== undefined && subject.trim().length >= subjectLength.least && message.trim().length >= messageLength.least;

type TicketFormProps = {
  session: AuthSession;
  /** The ticket is there, whatever becomes of its photos. */
  onCreated: (ticket: SupportCase, photos: Photo[]) => void;
  /** The user still sees the form. */
  onDone: (ticket: SupportCase, photos: Photo[]) => void;
};

export function TicketForm({ session, onCreated, onDone }: TicketFormProps) {
  const router = useRouter();
  const params = useRouteParams('/support-ticket-create');
  const [create] = useState(createTicketing);

  const send = async ({ topic, subject, message, photos }: Draft) => {
    const { relatedEntityType, relatedEntityId } = params;
    const { accessToken, academyId, academyName, playerId, playerName } = session;
    const ticket = await create(
      {
        app_variant: APP_VARIANT,
        category: topic!.id,
        subject: subject.trim(),
        message: message.trim(),
        ...(IS_PARTNER_APP ? { academy_id: academyId } : { player_id: playerId }),
        ...(relatedEntityType &&
          relatedEntityId && { related_entity_type: relatedEntityType, related_entity_id: relatedEntityId }),
        client_context: {
          app_version: appVersion || 'unknown',
          platform: 'android',
          os_version: osVersion,
          app_variant: APP_VARIANT,
        },
      },
      IS_PARTNER_APP ? academyName : playerName,
      accessToken,
    );
    onCreated(ticket, photos);
    return { ticket, photos };
  };

  const editor = useEditor<Draft, [], Awaited<ReturnType<typeof send>>>(
    {
      topic: topics.find(({ id }) => id === params.category),
      subject: (params.subject ?? '').slice(0, subjectLength.most),
      message: '',
      photos: [],
    },
    {
      save: send,
      failure: 'Unable to create the support ticket.',
      onDone: ({ ticket, photos }) => onDone(ticket, photos),
    },
  );
  const { fields, save, isSaving, error } = editor;
  const [topic, setTopic] = useField(fields.topic);
  const [photos] = useField(fields.photos);
  const canSubmit = useEntered(editor, isComplete);
  const isUrgent = topic?.id === 'safety_privacy' || topic?.id === 'safety_fraud';

  return (
    <AppScreen
      header={
        <ScreenHeader
          title="NEW SUPPORT TICKET"
          subtitle="Kevrando Support will reply inside the app"
          onBack={() => navigateBack(router, params.from, '/help-support')}
        />
      }
    >
      <FormError title="Ticket not submitted">{error}</FormError>
      <MenuSection title="TOPIC">
        <TopicCard topics={topics} topic={topic} onChange={setTopic} />
      </MenuSection>
      <MenuSection title="TICKET DETAILS">
        <FormCard onSubmit={canSubmit ? save : undefined}>
          <CountedField
            {...subjectLength}
            countsFrom={140}
            label="SUBJECT"
            placeholder="Briefly describe the problem"
            field={fields.subject}
          />
          <CountedField
            {...messageLength}
            countsFrom={2600}
            lines={5}
            label="WHAT HAPPENED?"
            placeholder="Tell us what you expected, what happened, and what you already tried."
            field={fields.message}
          />
          <SupportImagePicker
            disabled={isSaving}
            photos={photos}
            onChange={(change) => fields.photos.write(change(fields.photos.read()))}
          />
        </FormCard>
      </MenuSection>
      {isUrgent ? (
        <Notice tone="warning" icon="shield-alert-outline">
          Safety and fraud reports are prioritised and visible only to authorised Kevrando administrators. Contact local
          emergency services for immediate danger.
        </Notice>
      ) : (
        <Notice tone="neutral">
          Account and device details are attached automatically. Never include passwords, OTPs, or complete card
          numbers.
        </Notice>
      )}
      <Button icon="send-outline" disabled={!canSubmit} loading={isSaving} loadingLabel="SUBMITTING…" onPress={save}>
        SUBMIT TICKET
      </Button>
    </AppScreen>
  );
}

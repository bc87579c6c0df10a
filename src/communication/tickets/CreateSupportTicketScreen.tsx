import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type SupportCase } from '@/core/api/records/support';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';

import { type Photo } from './photos';
import { SignInFirst } from './SignInFirst';
import { TicketCreated } from './TicketCreated';
import { TicketForm } from './TicketForm';
import { usePhotoSending } from './usePhotoSending';

export function CreateSupportTicketScreen() {
  const { session, login } = useAuth();
  return session ? (
    <NewTicket key={login} session={session} />
  ) : (
    <SignInFirst reason="Sign in before creating a support ticket." />
  );
}

function NewTicket({ session }: { session: AuthSession }) {
  const router = useRouter();
  const [ticketId, setTicketId] = useState<string>();
  const open = (id: string) =>
    replaceRoute(router, { pathname: '/support-ticket', params: { id, from: '/help-support' } });
  const sending = usePhotoSending({
    accessToken: session.accessToken,
    success: 'Your ticket was created',
    onDone: ({ caseId }) => open(caseId),
  });

  /** They belong to the first message. */
  const sendPhotos = ({ id, messages: [message] }: SupportCase, photos: Photo[]) => {
    setTicketId(id);
    if (message) sending.send({ caseId: id, messageId: message.id }, photos);
  };

  if (ticketId !== undefined) return <TicketCreated sending={sending} onOpen={() => open(ticketId)} />;
  return (
    <TicketForm
      session={session}
      onCreated={sendPhotos}
      onDone={(ticket, photos) => {
        if (photos.length === 0 || ticket.messages.length === 0) open(ticket.id);
      }}
    />
  );
}

type Mail = { to: string; subject: string; link: string; at: number };

/** Letters that the house would send. They wait at the desk, newest first. */
export function createMails() {
  const sent: Mail[] = [];
  return {
    sent,
    send(to: string, subject: string, link: string) {
      sent.unshift({ to, subject, link, at: Date.now() });
    },
  };
}

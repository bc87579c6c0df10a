/** What a screen about plans says to a login without players. */
export const noPlayer = (body: string) =>
  ({
    icon: 'account-plus-outline',
    title: 'Create player profile',
    body,
    actionLabel: 'Create profile',
    actionIcon: 'account-plus-outline',
    actionHref: '/add-player',
  }) as const;

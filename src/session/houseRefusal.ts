/** The house has answered, and said no. Of any other failure one can't tell what it would say. */
export const isHouseRefusal = (error: Error): boolean =>
  error.message.startsWith('GraphQL error: ');

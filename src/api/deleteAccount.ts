import { boolean, mutation } from './codec';

/** Ends the client's account (client API). False means that the house has refused. */
export const DeleteCustomerProfile = mutation(
  'deleteCustomerProfile',
  {},
  { deleteCustomerProfile: boolean },
);

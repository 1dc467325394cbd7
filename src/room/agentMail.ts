/** What the bid department is told, in its own language, by a client who bids for somebody else. */
export const agentMail = (saleNumber: string, auctionTitle: string, accountInfo: string) => ({
  subject: `${saleNumber} Bidding agent verification`,
  body: [
    `Sale name: ${auctionTitle}`,
    `Account: ${accountInfo} `,
    'You indicated you are acting as an agent.',
    '',
    'Please provide the information listed below.',
    '1. Name of your principal.',
    '2. Attach photo ID of your principal.',
    "3. Attach proof of principal's address if not included on their photo ID.",
    '4. Attach written authorization from principal.',
    '',
    'Our Bids team may contact the principal by phone to obtain verbal verification.',
    '',
    'Thank you.',
  ].join('\r\n'),
});

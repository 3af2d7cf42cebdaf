export const orderLawyerAlias = 'order-lawyer';

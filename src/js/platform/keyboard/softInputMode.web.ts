export function setSoftInputMode(): void {}

export function newPasswordComplaint(password: string, confirmation: string) {
  if (password.length < 8) return 'Password must be at least 8 characters.';
  return password === confirmation ? undefined : 'Password and confirm password must match.';
}

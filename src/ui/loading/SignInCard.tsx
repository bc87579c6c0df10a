import { StateCard } from './StateCard';

type SignInCardProps = {
  title?: string;
  /** What the login is for. */
  children: string;
  action?: 'Login' | 'Sign in';
};

/** Stands in the place of what needs a login. */
export const SignInCard = ({ title = 'Login needed', children, action = 'Login' }: SignInCardProps) => (
  <StateCard
    icon="lock-outline"
    title={title}
    body={children}
    actionLabel={action}
    actionIcon="login"
    actionHref="/sign-in"
  />
);

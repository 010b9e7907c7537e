import type { CallMember, CallUser } from '#/platform/src/video/types';

export function getDoctor(members: CallMember[] | undefined): CallUser | undefined {
  return members?.find(({ role }) => role === 'doctor')?.user;
}

import { useAnnouncement } from '../accessibility/use-announcement';
import { Color } from '../color';
import { Typography } from '../typography';
import { Text, type TextProps } from './text';

interface AlertTextProps extends TextProps {
  children: string | undefined;
}

/** What went wrong, beside the control that it is about. Screen readers say it as soon as it appears. */
export function AlertText({ children, ...rest }: AlertTextProps) {
  useAnnouncement(children);
  return (
    <Text role="alert" typo={Typography.InfoInfo} color={Color.VensaTextError} {...rest}>
      {children}
    </Text>
  );
}

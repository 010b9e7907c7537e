import { memo } from 'react';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { GrowingBar } from './growing-bar';
import { StepMarks } from './step-marks';

interface ProgressBarProps {
  /** From 0 to 1; at 0 there is no bar. */
  progress?: number;
  numberOfSteps?: number;
  /** Colours as they stand, not names. */
  backgroundColor?: string;
  barContainerColor?: string;
  /** A step back shrinks the bar from where it is; otherwise it starts again from empty. */
  persistStatusOnUndo?: boolean;
}

/** A thin bar that grows as the work gets done. */
export const ProgressBar = memo(function ProgressBar({
  progress = 0,
  numberOfSteps,
  backgroundColor = numberOfSteps ? 'rgba(255, 255, 255, 0.25)' : 'transparent',
  barContainerColor,
  persistStatusOnUndo = false,
}: ProgressBarProps) {
  const ink = colorFromTheme(useTheme(), Color.BackgroundNotChat);
  if (!progress) return null;
  return (
    <GrowingBar
      progress={progress}
      color={barContainerColor ?? ink}
      backgroundColor={backgroundColor}
      startsOver={!persistStatusOnUndo}
    >
      {!!numberOfSteps && <StepMarks count={numberOfSteps} color={ink} />}
    </GrowingBar>
  );
});

import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReviewEngagementInteractionType as Grade } from '@/analytics/enums';
import { StringConstants } from '@/localisation/stringConstants';
import { Button } from '@/ui/buttons/Button';
import { EnvelopeIcon, SmileDissatisfied, SmileIndifferent, SmileSatisfactory } from '@/ui/icons';
import { LiveRegion } from '@/ui/LiveRegion';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { HeadlineBold20 } from '@/ui/typography';
import { deviceHeight, isTablet } from '@/utils';

type StepProps = { onClose: () => void };

const faces = [
  { grade: Grade.SAD, Face: SmileDissatisfied },
  { grade: Grade.NEUTRAL, Face: SmileIndifferent },
  { grade: Grade.POSITIVE, Face: SmileSatisfactory },
];

export const GradeExperienceStep = ({
  onRate,
  onClose,
}: StepProps & { onRate: (grade: Grade) => void }) => (
  <View style={styles.step}>
    <HeadlineBold20 role="heading" style={styles.title}>
      {StringConstants.didYouEnjoyApp()}
    </HeadlineBold20>
    <View style={styles.faces}>
      {faces.map(({ grade, Face }) => (
        <Touchable key={grade} accessibilityLabel={grade} onPress={() => onRate(grade)}>
          <Face />
        </Touchable>
      ))}
    </View>
    <Button
      size="small"
      title={StringConstants.maybeLater()}
      style={styles.small}
      onPress={onClose}
    />
  </View>
);

type ProposalStepProps = StepProps & { title: string; label: string; onPress: () => void };

/** Asks the client for something more. */
export const ProposalStep = ({ title, label, onPress, onClose }: ProposalStepProps) => (
  <View style={styles.step}>
    <HeadlineBold20 role="heading" style={styles.title}>
      {title}
    </HeadlineBold20>
    <View style={styles.choices}>
      <Button size="large" title={label} onPress={onPress} />
      <Button
        size="large"
        variant="secondary"
        title={StringConstants.maybeLater()}
        onPress={onClose}
      />
    </View>
  </View>
);

const thanksTime = 1500;

export function FeedbackRecievedStep({ onClose }: StepProps) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const timer = setTimeout(() => close(), thanksTime);
    return () => clearTimeout(timer);
  }, []);
  return (
    <LiveRegion
      role="status"
      text={StringConstants.feedbackReceived()}
      style={[styles.step, styles.thanks]}
    >
      <EnvelopeIcon />
      <HeadlineBold20 style={styles.title}>{StringConstants.feedbackReceived()}</HeadlineBold20>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  step: { gap: 32, paddingVertical: 16 },
  title: { textAlign: 'center', color: color.black },
  // On the smallest phones they need a little more than the text.
  faces: { flexDirection: 'row', justifyContent: 'space-around', marginHorizontal: -12 },
  small: { alignSelf: 'center' },
  choices: { gap: 12 },
  thanks: { alignItems: 'center', paddingTop: isTablet ? 16 : deviceHeight / 4 },
});

import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { Topic, type ReviewEngagementInteractionType } from '@/analytics/enums';
import { reviewEngagementFeedbackSentEvent } from '@/analytics/eventBuilders/app';
import { trackEvent } from '@/analytics/tracker';
import { StringConstants } from '@/localisation/stringConstants';
import { Button } from '@/ui/buttons/Button';
import { LabeledTextField } from '@/ui/fields/LabeledTextField';
import { maxHeight } from '@/ui/layers/BottomSheet';
import { color } from '@/ui/theme';
import { BodyRegular15, HeadlineBold20 } from '@/ui/typography';
import { deviceHeight, isAndroid, isTablet } from '@/utils';

const topics = [
  { topic: Topic.GENERAL, label: StringConstants.generalComment },
  { topic: Topic.ISSUE, label: StringConstants.issue },
  { topic: Topic.SUGGESTION, label: StringConstants.suggestion },
];

type FeedbackStepProps = {
  grade: ReviewEngagementInteractionType;
  onSubmit: () => void;
  onClose: () => void;
};

/** Lets the client say what they miss. */
export function FeedbackStep({ grade, onSubmit, onClose }: FeedbackStepProps) {
  const [topic, setTopic] = useState<Topic>(Topic.GENERAL);
  const [comment, setComment] = useState('');
  const [isSent, setSent] = useState(false);
  const submit = () => {
    setSent(true);
    trackEvent(reviewEngagementFeedbackSentEvent({ source: grade, subject: topic, body: comment }));
    onSubmit();
  };
  return (
    <KeyboardAvoidingView
      behavior="height"
      enabled={!isTablet}
      keyboardVerticalOffset={stepTop}
      style={styles.step}
    >
      <HeadlineBold20 role="heading">{StringConstants.weValueYourFeedback()}</HeadlineBold20>
      <BodyRegular15 style={styles.about}>{StringConstants.pleaseSelectTopic()}</BodyRegular15>
      <View style={styles.topics}>
        {topics.map((each) => (
          <Button
            key={each.topic}
            size="small"
            title={each.label()}
            variant={each.topic === topic ? 'primary' : 'secondary'}
            accessibilityState={{ selected: each.topic === topic }}
            style={styles.topic}
            onPress={() => setTopic(each.topic)}
          />
        ))}
      </View>
      <LabeledTextField
        autoFocus
        multiline
        label={StringConstants.addComment()}
        value={comment}
        textAlignVertical="top"
        style={styles.comment}
        onChangeText={setComment}
      />
      <View style={styles.choices}>
        <Button
          size="large"
          variant="secondary"
          title={StringConstants.maybeLater()}
          style={styles.choice}
          onPress={onClose}
        />
        <Button
          size="large"
          title={StringConstants.submit()}
          disabled={isSent}
          style={styles.choice}
          onPress={submit}
        />
      </View>
    </KeyboardAvoidingView>
  );
}

/** Where the step begins in the window: below the handle of a sheet of full height. */
const stepTop = deviceHeight - maxHeight + 31;

/** Leaves the keyboard its room. */
const isSmall = deviceHeight < (isAndroid ? 700 : 820);
const commentShare = isSmall ? 0.15 : isAndroid ? 0.25 : 0.2;

const styles = StyleSheet.create({
  step: { gap: 16, paddingVertical: 8 },
  about: { color: color.grey80 },
  topics: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  topic: { borderRadius: 20, paddingHorizontal: 11 },
  // Some keyboards need more than that, and the buttons are to stand above them.
  comment: { height: commentShare * deviceHeight, flexShrink: 1, minHeight: 56 },
  choices: { flexDirection: 'row', gap: 12 },
  choice: { flex: 1 },
});

/*
 * Lets the client declare whether they bid for themselves or for somebody else, with two radio
 * buttons in one group. The component holds no state: a tap leaves a breadcrumb and reports the
 * answer through onPress, and the selection changes only when the parent passes new properties
 * back.
 */
import { StyleSheet, View } from 'react-native';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { RadioButton } from '@/ui/fields/RadioButton';
import { color } from '@/ui/theme';
import { HeadlineMedium14 } from '@/ui/typography';
import { useSideSpacing } from '@/ui/useSideSpacing';

/**
 * Two flags describe three states: hasSelected false leaves both buttons empty whatever isAgent
 * says, while true with isAgent false marks the first and true with isAgent true the second.
 */
type Props = {
  /** The client bids for somebody else. */
  isAgent: boolean;
  /** Before the first answer neither is chosen. */
  hasSelected: boolean;
  onPress: (isAgent: boolean, hasSelected: boolean) => void;
};

/** For whom the client bids. */
export function BiddingAgentSelection({ isAgent, hasSelected, onPress }: Props) {
  const sides = useSideSpacing(112, 0);
  // Returns the handler instead of running it, so each button binds its own label and answer while
  // rendering. The breadcrumb carries the label as the client read it.
  const choose = (label: string, answer: boolean) => () => {
    addActionBreadcrumb('bidding', `User is bidding as: "${label}"`);
    // Any tap counts as an answer, hence the fixed true; nothing here leads back to the state
    // without a choice.
    onPress(answer, true);
  };
  const forMyself = StringConstants.iAmBiddingForMyselfOrCompany();
  const forSomeoneElse = StringConstants.iAmBiddingForSomeoneElse();
  return (
    <View style={[styles.block, sides.padding]} testID="BiddingAgentSelection">
      <HeadlineMedium14 allowFontScaling={false}>{StringConstants.iDeclareThat()}</HeadlineMedium14>
      <View accessibilityRole="radiogroup">
        <RadioButton
          label={forMyself}
          selected={hasSelected && !isAgent}
          allowFontScaling={false}
          onPress={choose(forMyself, false)}
          style={styles.choice}
        />
        <View style={styles.rule} />
        <RadioButton
          label={forSomeoneElse}
          selected={hasSelected && isAgent}
          allowFontScaling={false}
          onPress={choose(forSomeoneElse, true)}
          style={[styles.choice, { maxWidth: '94%' }]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    minHeight: 150,
    paddingTop: 48,
    paddingBottom: 52,
    gap: 8,
  },
  choice: { paddingVertical: 16 },
  rule: { height: 1, backgroundColor: color.grey30 },
});
